import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

interface Props extends TextInputProps {
  /** Is given the input itself, to focus or empty it. */
  inheritedRef?: Ref<TextInput>;
}

/** A plain text field in the app's font and, like all texts, in one size. What stands around it shows where the typing goes. */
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

/** Phones let a field of several lines grow with its text by themselves; browsers have to be told. */
const growing = { fieldSizing: 'content' } as object;

const styles = StyleSheet.create({
  input: {
    // Browsers make it as wide as some twenty letters otherwise.
    minWidth: 0,
    padding: 0,
    fontFamily: FONTS.Montserrat[400],
    fontSize: 16,
    color: COLORS.liquorice.p100,
    // Browsers take the width only together with a style.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
