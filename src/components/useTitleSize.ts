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
  const [measured, setMeasured] = useState({ title: '', text: 0, right: 0, row: 0 });
  const isMeasuring = measured.title !== title;

  useLayoutEffect(() => {
    if (!isMeasuring) return;
    // The widths are rounded, and a title that lacks half a point is cut.
    const wanted = widthOf(text.current) + 1;
    setMeasured({ title, text: wanted, right: widthOf(right.current), row: widthOf(row.current) });
  }, [isMeasuring, title]);

  const room = measured.row - measured.right - leastLeft;
  const isTooLong = !isMeasuring && measured.row > 0 && measured.text > room;
  return {
    row,
    right,
    text,
    /** For what changes its width: another label, a turned phone, a font that comes late in a browser. */
    measureAgain: () => {
      const isOther = widthOf(right.current) !== measured.right || widthOf(row.current) !== measured.row;
      if (isOther && title !== '') setMeasured({ ...measured, title: '' });
    },
    rightWidth: measured.right,
    /** The title stands outside of the row, where nothing makes it narrower. */
    isMeasuring,
    fontSize: isTooLong ? Math.max(LEAST_SIZE, (FULL_SIZE * room) / measured.text) : FULL_SIZE,
  };
}
