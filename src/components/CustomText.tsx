import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';

/** The `fontWeight` of each font, by its name. */
const weights: Record<string, TextStyle> = StyleSheet.create(
  Object.fromEntries(
    Object.values(FONTS).flatMap((family) =>
      Object.entries(family).map(([weight, name]) => [name, { fontWeight: weight as TextStyle['fontWeight'] }]),
    ),
  ),
);

/**
 * The app's text: in its own font, and in one size whatever the phone's font-size setting. Scripts that the font lacks
 * are drawn in a system font, which needs an explicit `fontWeight`.
 */
export function CustomText({ style, children, ...props }: ComponentPropsWithRef<typeof Text>) {
  const { fontFamily = FONTS.Montserrat[400] } = StyleSheet.flatten(style) ?? {};
  return (
    <Text
      // As in the system's own labels: no single character of a Japanese sentence is left alone on the last line.
      lineBreakStrategyIOS="standard"
      suppressHighlighting
      {...props}
      allowFontScaling={false}
      maxFontSizeMultiplier={1}
      style={[styles.text, weights[fontFamily], style]}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: FONTS.Montserrat[400], fontSize: 14, color: config.colors.black },
});
