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
  const shorterLength = Math.min(value.length, text.length);
  let sameStart = 0;
  while (sameStart < shorterLength && value[sameStart] === text[sameStart]) sameStart += 1;
  let sameEnd = 0;
  while (sameEnd < shorterLength - sameStart && value.at(-1 - sameEnd) === text.at(-1 - sameEnd)) sameEnd += 1;
  field.setSelectionRange(sameStart, value.length - sameEnd);
  const typed = text.slice(sameStart, text.length - sameEnd);
  document.execCommand(typed ? 'insertText' : 'delete', false, typed);
}

/** Tests have no page. They read the text from the field's props. */
const hasPage = typeof document !== 'undefined';

/** Waits for the end of a press that is under way, since nothing may move under the pointer during a press. */
function afterPress(action: () => void): void {
  if (hasPage && document.querySelector(':active')) {
    addEventListener('mouseup', () => setTimeout(action), { once: true });
  } else action();
}

/** The part of the text that an input method is composing: it is before the cursor, or still to be inserted there. */
function composedPart({ data, target }: CompositionEvent): TextSelection {
  const { value, selectionStart } = target as HTMLTextAreaElement;
  const isInserted = value.slice(0, selectionStart).endsWith(data);
  const start = isInserted ? selectionStart - data.length : selectionStart;
  return { start, end: start + data.length };
}

/**
 * A field that draws parts of its text in other colours. Browsers have no such field, so the coloured text lies over a
 * normal one with transparent letters. Both are as tall as the text, and scroll together.
 */
export function ColouredInput({
  pieces,
  onChange,
  onSelectionChange,
  onLeave,
  suggestionsId,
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
   * Writes the text into the field, unless it is there already. The field is not controlled: React would set the text
   * after each letter, and undo would go letter by letter. While an input method is composing, nothing may touch it.
   */
  const writeText = () => {
    const field = input.current as unknown as HTMLTextAreaElement;
    if (hasPage && !isComposing.current && field.value !== text) field.value = text;
  };
  useLayoutEffect(writeText);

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
    writeText();
  };

  // Browsers undo typing in one step only if no element was removed from the page meanwhile. So the placeholder is a
  // piece like any other, and the character that gives an empty last line its height is part of the last piece.
  const shownPieces = text === '' ? [{ text: placeholder, color: placeholderColor }] : pieces;
  const lineEnd = text.endsWith('\n') ? '\u200B' : '';
  const textStyle: CSSProperties = { ...colouredText, ...font, padding, lineHeight: `${font.lineHeight}px` };
  return (
    <div className="coloured-input" ref={scroller} style={{ ...scrollerStyle, maxHeight, scrollPaddingBlock: padding }}>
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
            if (!(relatedTarget as Element | null)?.closest?.(`[id="${suggestionsId}"]`)) afterPress(() => onLeave?.());
          }}
          onChange={({ nativeEvent, target }) => {
            const { inputType } = nativeEvent as unknown as Partial<InputEvent>;
            // Tests pass no target.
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
        <div aria-hidden dir="auto" style={textStyle}>
          {shownPieces.map((piece, index) => (
            <span key={index} style={{ color: piece.color }}>
              {piece.text + (index === shownPieces.length - 1 ? lineEnd : '')}
            </span>
          ))}
        </div>
        {composed && (
          <div aria-hidden dir="auto" style={{ ...textStyle, ...underlineOverlay }}>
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

const scrollerStyle: CSSProperties = {
  display: 'flex',
  flexDirection: 'column',
  flexGrow: 1,
  width: '100%',
  overflowX: 'hidden',
  overflowY: 'auto',
  overscrollBehavior: 'contain',
};

/** The coloured text. Its lines must break exactly where those of the field do. */
const colouredText: CSSProperties = {
  position: 'relative',
  boxSizing: 'border-box',
  pointerEvents: 'none',
  userSelect: 'none',
  whiteSpace: 'pre-wrap',
  overflowWrap: 'break-word',
  unicodeBidi: 'plaintext',
};
/** Underlines what an input method is composing. */
const underlineOverlay: CSSProperties = { position: 'absolute', inset: 0, color: 'transparent' };

const styles = StyleSheet.create({
  field: {
    ...StyleSheet.absoluteFill,
    // Otherwise browsers make the field two lines tall.
    height: '100%',
    overflow: 'hidden',
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
