import type { ComponentPropsWithRef } from 'react';
import { StyleSheet, Text, type TextStyle } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';

const weights: Record<string, TextStyle> = StyleSheet.create(
  Object.fromEntries(
    Object.values(FONTS).flatMap((family) =>
      Object.entries(family).map(([weight, name]) => [name, { fontWeight: weight as TextStyle['fontWeight'] }]),
    ),
  ),
);

/**
 * The app's text: its own font, and one size whatever the phone's font-size setting says. Scripts that the
 * font lacks are drawn by the system's own, which knows the weight only when it is told.
 */
export function CustomText({ style, children, ...props }: ComponentPropsWithRef<typeof Text>) {
  const { fontFamily = FONTS.Montserrat[400] } = StyleSheet.flatten(style) ?? {};
  return (
    <Text
      // As the system's own labels: no letter of a Japanese sentence is left alone on its last line.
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
