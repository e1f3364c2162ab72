import {
  type CompositionEvent,
  type CSSProperties,
  useImperativeHandle,
  useLayoutEffect,
  useRef,
  useState,
} from 'react';
import { StyleSheet, TextInput } from 'react-native';

import type { ColouredInputProps, TextSelection } from './colouredInput.types';

/** Replaces the part of the text that has changed, as if it had been typed, so that the browser can undo it. */
function retype(field: HTMLTextAreaElement, text: string): void {
  const { value } = field;
  const most = Math.min(value.length, text.length);
  let start = 0;
  while (start < most && value[start] === text[start]) start += 1;
  let end = 0;
  while (end < most - start && value.at(-1 - end) === text.at(-1 - end)) end += 1;
  field.setSelectionRange(start, value.length - end);
  const typed = text.slice(start, text.length - end);
  document.execCommand(typed ? 'insertText' : 'delete', false, typed);
}

/** Tests have no page, and read the text from the field's props. */
const hasPage = typeof document !== 'undefined';

/** The field may have lost the focus to a press. Nothing may move under the pointer before that press has ended. */
function afterPress(action: () => void): void {
  if (hasPage && document.querySelector(':active')) {
    addEventListener('mouseup', () => setTimeout(action), { once: true });
  } else action();
}

/** The part of the text that an input method is composing: it is before the cursor, or still to be inserted there. */
function composedPart({ data, target }: CompositionEvent): TextSelection {
  const { value, selectionStart } = target as HTMLTextAreaElement;
  const isThere = value.slice(0, selectionStart).endsWith(data);
  const start = isThere ? selectionStart - data.length : selectionStart;
  return { start, end: start + data.length };
}

/**
 * A field that draws parts of its text in other colours. Browsers have none, so the coloured text lies over a normal
 * field with transparent letters. Both are as tall as the text, and scroll together.
 */
export function ColouredInput({
  pieces,
  onChange,
  onSelectionChange,
  onLeave,
  offers,
  handle,
  font,
  placeholder = '',
  placeholderColor,
  padding,
  minHeight,
  maxHeight,
  ...props
}: ColouredInputProps) {
  const scroller = useRef<HTMLDivElement>(null);
  const input = useRef<TextInput>(null);
  const isComposing = useRef(false);
  const [composed, setComposed] = useState<TextSelection>();
  const text = pieces.map((piece) => piece.text).join('');

  /**
   * Not a controlled field: React would set the text after each letter, and undo would go letter by letter. While an
   * input method is composing, nothing may touch the text.
   */
  const settle = () => {
    const field = input.current as unknown as HTMLTextAreaElement;
    if (hasPage && !isComposing.current && field.value !== text) field.value = text;
  };
  useLayoutEffect(settle);

  // The browser scrolls to the cursor too early, before the field has grown with the text.
  useLayoutEffect(() => {
    const field = input.current as unknown as HTMLTextAreaElement;
    if (!hasPage || document.activeElement !== field || field.selectionEnd < text.length) return;
    scroller.current?.scrollTo({ top: scroller.current.scrollHeight });
  }, [text]);

  useImperativeHandle(handle, () => ({
    focus: () => input.current?.focus(),
    show(next, cursor) {
      const field = input.current as unknown as HTMLTextAreaElement;
      field.focus();
      if (!hasPage || isComposing.current) return;
      retype(field, next);
      field.setSelectionRange(cursor, cursor);
    },
  }));

  const startComposing = (event: CompositionEvent) => {
    isComposing.current = true;
    setComposed(composedPart(event));
  };
  const endComposing = () => {
    isComposing.current = false;
    setComposed(undefined);
    settle();
  };

  // Browsers undo typing in one step only if no element was removed from the page meanwhile. So the placeholder is a
  // piece like any other, and the character that gives an empty last line its height is part of the last piece.
  const shown = text === '' ? [{ text: placeholder, color: placeholderColor }] : pieces;
  const lineEnd = text.endsWith('\n') ? '\u200B' : '';
  const letters: CSSProperties = { ...layer, ...font, padding, lineHeight: `${font.lineHeight}px` };
  return (
    <div className="coloured-input" ref={scroller} style={{ ...frame, maxHeight, scrollPaddingBlock: padding }}>
      <style href="coloured-input" precedence="default">
        {invisibleLetters}
      </style>
      <div
        onCompositionEnd={endComposing}
        onCompositionStart={startComposing}
        onCompositionUpdate={({ data }) => setComposed((part) => part && { ...part, end: part.start + data.length })}
        style={{ position: 'relative', flex: '1 0 auto', minHeight }}
      >
        <TextInput
          {...props}
          multiline
          onBlur={({ nativeEvent }) => {
            const { relatedTarget } = nativeEvent as unknown as Partial<FocusEvent>;
            if (!(relatedTarget as Element | null)?.closest?.(`[id="${offers}"]`)) afterPress(() => onLeave?.());
          }}
          onChange={({ nativeEvent, target }) => {
            const { inputType } = nativeEvent as unknown as Partial<InputEvent>;
            const { selectionStart: start, selectionEnd: end } = Object(target) as Partial<HTMLTextAreaElement>;
            onChange({
              text: nativeEvent.text,
              ...(start != null && end != null && { selection: { start, end } }),
              isUndo: inputType?.startsWith('history'),
            });
          }}
          onSelectionChange={({ nativeEvent }) => onSelectionChange?.(nativeEvent.selection)}
          placeholder={placeholder}
          placeholderTextColor="transparent"
          ref={input}
          style={[styles.field, font, { padding }]}
          value={hasPage ? undefined : text}
        />
        <div aria-hidden dir="auto" style={letters}>
          {shown.map((piece, index) => (
            <span key={index} style={{ color: piece.color }}>
              {piece.text + (index === shown.length - 1 ? lineEnd : '')}
            </span>
          ))}
        </div>
        {composed && (
          <div aria-hidden dir="auto" style={{ ...letters, ...overlay }}>
            {text.slice(0, composed.start)}
            <u style={{ textDecorationColor: font.color }}>{text.slice(composed.start, composed.end)}</u>
            {text.slice(composed.end)}
          </div>
        )}
      </div>
    </div>
  );
}

/** The browser's own colour of a selection would hide coloured letters. */
const invisibleLetters = `
.coloured-input textarea, .coloured-input textarea::selection { -webkit-text-fill-color: transparent; }
.coloured-input textarea::selection { background: rgb(41 121 255 / 25%); }
`;

const frame: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flexGrow: 1,
  width: '100%',
  overflowX: 'hidden',
  overflowY: 'auto',
  overscrollBehavior: 'contain',
};

/** Breaks its lines as the field does. */
const layer: CSSProperties = {
  position: 'relative',
  boxSizing: 'border-box',
  pointerEvents: 'none',
  userSelect: 'none',
  whiteSpace: 'pre-wrap',
  overflowWrap: 'break-word',
  unicodeBidi: 'plaintext',
};
const overlay: CSSProperties = { position: 'absolute', inset: 0, color: 'transparent' };

const styles = StyleSheet.create({
  field: {
    ...StyleSheet.absoluteFill,
    // Browsers make it as tall as two lines otherwise.
    height: '100%',
    overflow: 'hidden',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
