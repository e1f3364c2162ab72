import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

interface Props extends TextInputProps {
  /** A ref to the input itself, to focus or empty it. */
  inheritedRef?: Ref<TextInput>;
}

/** A plain text field in the app's font and in one size. It has no outline: the box around it shows the focus. */
export const SharedTextInput = ({ inheritedRef, style, ...props }: Props) => (
  <TextInput
    allowFontScaling={false}
    placeholderTextColor={COLORS.liquorice.p70}
    ref={inheritedRef}
    underlineColorAndroid="transparent"
    {...props}
    style={[styles.input, props.multiline && growing, style]}
  />
);

/** Makes a field of several lines grow with its text in browsers. On phones, such fields always do. */
const growing = { fieldSizing: 'content' } as object;

const styles = StyleSheet.create({
  input: {
    // Without this, browsers make every field at least some twenty letters wide.
    minWidth: 0,
    padding: 0,
    fontFamily: FONTS.Montserrat[400],
    fontSize: 16,
    color: COLORS.liquorice.p100,
    // Without this, browsers ignore the width of the outline.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
