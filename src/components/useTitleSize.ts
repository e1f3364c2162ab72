import { useLayoutEffect, useRef, useState } from 'react';
import type { Text, View } from 'react-native';

const FULL_SIZE = 16;
const MIN_SIZE = 12;

// Without layout, as in tests, there is no width.
const widthOf = (view: View | Text | null) => (view && 'offsetWidth' in view ? Number(view.offsetWidth) : 0);

/**
 * Measures the right side of a header, and finds the font size of its title: one that is too long becomes smaller
 * before it is cut. All of this happens in layout effects, before anybody sees the header.
 */
export function useTitleSize(title: string, minLeftWidth: number) {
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

  const room = measured.row - measured.right - minLeftWidth;
  const isTooLong = !isMeasuring && measured.row > 0 && measured.text > room;
  return {
    row,
    right,
    text,
    /** For `onLayout`: widths change with another label, a turned phone, or a font that a browser loads late. */
    measureAgain: () => {
      const isOther = widthOf(right.current) !== measured.right || widthOf(row.current) !== measured.row;
      if (isOther && title !== '') setMeasured({ ...measured, title: '' });
    },
    rightWidth: measured.right,
    /** True while measuring. The title then has to stand outside of the row, where nothing makes it narrower. */
    isMeasuring,
    fontSize: isTooLong ? Math.max(MIN_SIZE, (FULL_SIZE * room) / measured.text) : FULL_SIZE,
  };
}
