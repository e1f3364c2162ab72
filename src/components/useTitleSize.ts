import { useLayoutEffect, useRef, useState } from 'react';
import type { Text, View } from 'react-native';

const FULL_SIZE = 16;
const LEAST_SIZE = 12;
// Where nothing is drawn, as in tests, nothing has a width.
const widthOf = (view: View | Text | null) => (view && 'offsetWidth' in view ? Number(view.offsetWidth) : 0);

/**
 * How wide the right side of a header is, and how large the letters of its title may be: one that is too long becomes
 * smaller before it is cut. All is measured before anybody sees it.
 */
export function useTitleSize(title: string, leastLeft: number) {
  const row = useRef<View>(null);
  const right = useRef<View>(null);
  const text = useRef<Text>(null);
  const [measured, setMeasured] = useState({ title: '', text: 0, right: 0, room: 0 });
  const isNew = measured.title !== title;

  const measure = () => {
    const rightWidth = widthOf(right.current);
    const next = {
      title,
      // The widths are rounded, and a title that lacks half a point is cut.
      text: isNew ? widthOf(text.current) + 1 : measured.text,
      right: rightWidth,
      room: widthOf(row.current) - rightWidth - leastLeft,
    };
    if (isNew || next.right !== measured.right || next.room !== measured.room) setMeasured(next);
  };
  useLayoutEffect(measure);

  const fitting = measured.text > measured.room ? (FULL_SIZE * measured.room) / measured.text : FULL_SIZE;
  return {
    row,
    right,
    text,
    measure,
    rightWidth: measured.right,
    /** The title stands outside of the row, where nothing makes it narrower. */
    isMeasuring: isNew,
    fontSize: Math.max(LEAST_SIZE, fitting),
  };
}
