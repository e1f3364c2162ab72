import { Platform, StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';

/** Between a text and the sides of the screen. */
export const MARGIN = 20;

const monospaced = Platform.select({ ios: 'Menlo', android: 'monospace', default: 'ui-monospace, Menlo, monospace' });

const heading = { fontFamily: FONTS.Montserrat[600] };

/** The text styles. Those of inline elements hold only what differs from the text around them. */
export const textStyles = StyleSheet.create({
  body: { fontSize: 14, lineHeight: 23 },
  h1: { ...heading, fontSize: 22, lineHeight: 30 },
  h2: { ...heading, fontSize: 20, lineHeight: 28 },
  h3: { ...heading, fontSize: 18, lineHeight: 26 },
  h4: { ...heading, fontSize: 16, lineHeight: 28 },
  h5: { ...heading, fontSize: 14, lineHeight: 23 },
  h6: { ...heading, fontSize: 14, lineHeight: 23, textAlign: 'center' },
  code: { fontFamily: monospaced, fontSize: 13, lineHeight: 20 },

  strong: { fontFamily: FONTS.Montserrat[700] },
  // iOS does not slant a font without italic letters, so emphasised words are heavier there.
  em: Platform.select({ ios: { fontFamily: FONTS.Montserrat[600] }, default: { fontStyle: 'italic' } }),
  s: { textDecorationLine: 'line-through' },
  code_inline: { fontFamily: monospaced, fontSize: 13, backgroundColor: COLORS.liquorice.p30 },
  link: { color: COLORS.ocean.p100 },
});
