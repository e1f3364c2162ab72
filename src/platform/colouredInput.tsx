import { useEffect, useEffectEvent, useImperativeHandle, useRef } from 'react';
import { Keyboard, StyleSheet, Text, TextInput } from 'react-native';

import type { ColouredInputProps, TextSelection } from './colouredInput.types';

/** A field that draws parts of its text in other colours. */
export function ColouredInput({
  pieces,
  onChange,
  onSelectionChange,
  onLeave,
  suggestionsId: _suggestionsId,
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
      // The text itself comes with the next `pieces`, and the cursor can only move after that.
      wantedCursor.current = cursor;
    },
  }));

  useEffect(() => {
    const cursor = wantedCursor.current;
    wantedCursor.current = undefined;
    if (cursor === undefined) return;
    // The phone carries out `setSelection` at once, but shows the new text with the next frame.
    requestAnimationFrame(() => input.current?.setSelection(cursor, cursor));
  });

  // Android's back button closes the keyboard, but the field keeps the focus, so there is no `onBlur`.
  const leave = useEffectEvent(() => {
    if (input.current?.isFocused()) onLeave?.();
  });
  useEffect(() => {
    const subscription = Keyboard.addListener('keyboardDidHide', () => leave());
    return () => subscription.remove();
  }, []);

  return (
    <TextInput
      {...props}
      allowFontScaling={false}
      multiline
      onBlur={onLeave}
      onChange={({ nativeEvent }) => {
        // React Native's types lack this field.
        const { selection } = nativeEvent as { selection?: TextSelection };
        onChange({ text: nativeEvent.text, selection });
      }}
      onSelectionChange={({ nativeEvent }) => onSelectionChange?.(nativeEvent.selection)}
      placeholderTextColor={placeholderColor}
      ref={input}
      style={[styles.field, font, { padding, minHeight, maxHeight }]}
      underlineColorAndroid="transparent"
    >
      {pieces.map(({ text, color = font.color, fontFamily }, index) => (
        <Text allowFontScaling={false} key={index} style={fontFamily ? { fontFamily, color: font.color } : { color }}>
          {text}
        </Text>
      ))}
    </TextInput>
  );
}

const styles = StyleSheet.create({ field: { flexGrow: 1, flexShrink: 1, textAlignVertical: 'top' } });
