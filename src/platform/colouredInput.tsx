import { useEffect, useImperativeHandle, useRef } from 'react';
import { Text, TextInput } from 'react-native';

import type { ColouredInputProps, TextSelection } from './colouredInput.types';

/** A field that draws parts of its text in other colours. */
export function ColouredInput({
  pieces,
  onChange,
  onSelectionChange,
  handle,
  font,
  placeholderColor,
  padding,
  minHeight,
  maxHeight,
  ...props
}: ColouredInputProps) {
  const input = useRef<TextInput>(null);
  const wantedCursor = useRef<number>(undefined);

  useImperativeHandle(handle, () => ({
    focus: () => input.current?.focus(),
    show(_text, cursor) {
      input.current?.focus();
      wantedCursor.current = cursor;
    },
  }));

  useEffect(() => {
    const cursor = wantedCursor.current;
    wantedCursor.current = undefined;
    if (cursor === undefined) return;
    // The phone takes the call at once, but the new text with the next frame.
    requestAnimationFrame(() => input.current?.setSelection(cursor, cursor));
  });

  return (
    <TextInput
      {...props}
      allowFontScaling={false}
      multiline
      onChange={({ nativeEvent }) => {
        // The toolkit's types do not know of it.
        const { selection } = nativeEvent as { selection?: TextSelection };
        onChange({ text: nativeEvent.text, selection });
      }}
      onSelectionChange={({ nativeEvent }) => onSelectionChange?.(nativeEvent.selection)}
      placeholderTextColor={placeholderColor}
      ref={input}
      style={[font, { padding, minHeight, maxHeight, textAlignVertical: 'top' }]}
      underlineColorAndroid="transparent"
    >
      {pieces.map(({ text, color }, index) => (
        <Text allowFontScaling={false} key={index} style={{ color: color ?? font.color }}>
          {text}
        </Text>
      ))}
    </TextInput>
  );
}
