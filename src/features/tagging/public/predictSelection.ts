import type { OperatingSystem } from '@/platform/device.types';

import type { Span } from './parts';

const isShorter = (text: string, oldText: string) => text.length < oldText.length;

/** The cursor after something was removed. If nothing was selected, the end of the text is the best guess. */
const findCursorChangeShorterInputText = ({ start, end }: Span, text: string): Span => {
  const cursor = start === end ? text.length : start;
  return { start: cursor, end: cursor };
};

/** The selection after something was added: probably a single character, except at the start of the text. */
const findCursorChangeLongerInputText = ({ start, end }: Span, text: string, oldText: string): Span => {
  const shift = start === 0 ? Math.max(text.length - oldText.length, 1) : 1;
  return { start: start + shift, end: end + shift };
};

/** The selection after an edit. iOS has reported it already; Android reports it later, so it is predicted. */
export function generateNewSelection(os: OperatingSystem, selection: Span, text: string, oldText: string): Span {
  if (os !== 'android') return selection;
  return isShorter(text, oldText)
    ? findCursorChangeShorterInputText(selection, text)
    : findCursorChangeLongerInputText(selection, text, oldText);
}
