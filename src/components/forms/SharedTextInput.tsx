import type { Ref } from 'react';
import { StyleSheet, TextInput, type TextInputProps } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

interface Props extends TextInputProps {
  /** A ref to the input itself, to focus or empty it. */
  inheritedRef?: Ref<TextInput>;
}

/** A plain text field in the app's font and in one size. No focus outline: its surroundings show the focus. */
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
    // Otherwise browsers make it at least some twenty letters wide.
    minWidth: 0,
    padding: 0,
    fontFamily: FONTS.Montserrat[400],
    fontSize: 16,
    color: COLORS.liquorice.p100,
    // Browsers ignore the width if there is no style.
    outlineStyle: 'solid',
    outlineWidth: 0,
  },
});
