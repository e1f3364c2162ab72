import type { ComponentProps } from 'react';
import { StyleSheet, Text } from 'react-native';

import { config } from '@/app/config';
import { FONTS } from '@/app/constants/fonts';

/** The app's text: its own font, and one size whatever the phone's font-size setting says. */
export function CustomText({ style, children, ...props }: ComponentProps<typeof Text>) {
  return (
    <Text
      suppressHighlighting
      {...props}
      allowFontScaling={false}
      maxFontSizeMultiplier={1}
      style={[styles.text, style]}
    >
      {children}
    </Text>
  );
}

const styles = StyleSheet.create({
  text: { fontFamily: FONTS.Montserrat[400], fontSize: 14, color: config.colors.black },
});
