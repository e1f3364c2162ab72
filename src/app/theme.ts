import { Platform } from 'react-native';

import { COLORS } from './constants/colors';
import { FONTS } from './constants/fonts';

const weights = { light: 300, regular: 400, medium: 500, semiBold: 600, bold: 700, extraBold: 800 } as const;

type Weight = (typeof weights)[keyof typeof weights];
type FontTable = Record<keyof typeof weights, { fontFamily: string; fontWeight?: `${Weight}` }>;
type AppFonts = FontTable & { experimental: FontTable };

function fontTable(family: keyof typeof FONTS, isWeightGiven: boolean): FontTable {
  const font = (weight: Weight) => ({
    fontFamily: FONTS[family][weight],
    ...(isWeightGiven && { fontWeight: `${weight}` }),
  });
  return Object.fromEntries(Object.entries(weights).map(([step, weight]) => [step, font(weight)])) as FontTable;
}

/** The names of the fonts include the weight. Only iOS accepts a `fontWeight` in addition. */
const fonts = (isWeightGiven: boolean): AppFonts => ({
  ...fontTable('Montserrat', isWeightGiven),
  experimental: fontTable('PublicSans', true),
});

export const appTheme = {
  colors: {
    primary: COLORS.tangerine.p100,
    accent: COLORS.blueberry.p100,
    text: COLORS.liquorice.p100,
    surface: COLORS.white,
    background: COLORS.white,
    white: COLORS.white,
    placeholder: COLORS.liquorice.p50,
    error: '#B00020',
    imagePlaceholder: COLORS.liquorice.p50,
    shadow: COLORS.shadow,
    imageOverlay: 'rgba(100, 100, 100, 0.3)',
  },
  fonts: Platform.select({ ios: fonts(true), default: fonts(false) }),
};

/** There is only one theme so far. Components take it from a hook, so that another one would reach them all. */
export const useAppTheme = () => appTheme;
