import { Platform } from 'react-native';
import { MD2LightTheme, useTheme } from 'react-native-paper';

import { COLORS } from './constants/colors';

const steps = {
  light: { name: 'Light', fontWeight: '300' },
  regular: { name: 'Regular', fontWeight: '400' },
  medium: { name: 'Medium', fontWeight: '500' },
  semiBold: { name: 'SemiBold', fontWeight: '600' },
  bold: { name: 'Bold', fontWeight: '700' },
  extraBold: { name: 'ExtraBold', fontWeight: '800' },
} as const;

type Step = keyof typeof steps;
type FontTable = Record<Step, { fontFamily: string; fontWeight?: (typeof steps)[Step]['fontWeight'] }>;
type AppFonts = FontTable & { experimental: FontTable };

function fontTable(family: string, isWeightGiven: boolean): FontTable {
  const font = ({ name, fontWeight }: (typeof steps)[Step]) => ({
    fontFamily: `${family}-${name}`,
    ...(isWeightGiven && { fontWeight }),
  });
  return Object.fromEntries(Object.entries(steps).map(([step, facts]) => [step, font(facts)])) as FontTable;
}

/** Beside a family that has the weight in its name, only iOS copes with the weight as well. */
const fonts = (isWeightGiven: boolean): AppFonts => ({
  ...fontTable('Montserrat', isWeightGiven),
  experimental: fontTable('PublicSans', true),
});

/** The material kit's version-2 look in the app's colours and fonts. */
export const appTheme = {
  ...MD2LightTheme,
  colors: {
    ...MD2LightTheme.colors,
    primary: COLORS.tangerine.p100,
    accent: COLORS.blueberry.p100,
    text: COLORS.liquorice.p100,
    surface: COLORS.white,
    background: COLORS.white,
    white: COLORS.white,
    placeholder: COLORS.liquorice.p50,
    imagePlaceholder: COLORS.liquorice.p50,
    shadow: COLORS.shadow,
    imageOverlay: 'rgba(100, 100, 100, 0.3)',
  },
  fonts: Platform.select({ ios: fonts(true), default: fonts(false) }),
};

export const useAppTheme = () => useTheme<typeof appTheme>();
