import type { ReactNode } from 'react';
import { ThemeProvider } from 'react-native-paper';
import { MD2LightTheme } from 'react-native-paper/lib/module/styles/themes/v2/LightTheme';

import { appTheme } from '@/app/theme';

/** The kit's Material Design 2 theme, with the app's colours and fonts. */
const theme = { ...MD2LightTheme, ...appTheme, colors: { ...MD2LightTheme.colors, ...appTheme.colors } };

/** Gives components of the control kit their theme. Most of the app does without the kit. */
export const KitTheme = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={theme}>{children}</ThemeProvider>
);
