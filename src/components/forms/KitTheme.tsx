import type { ReactNode } from 'react';
import { ThemeProvider } from 'react-native-paper';
import { MD2LightTheme } from 'react-native-paper/lib/module/styles/themes/v2/LightTheme';

import { appTheme } from '@/app/theme';

/** The Material Design 2 theme of `react-native-paper`, with the app's colours and fonts. */
const theme = { ...MD2LightTheme, ...appTheme, colors: { ...MD2LightTheme.colors, ...appTheme.colors } };

/** Needed around components of `react-native-paper`, the control kit. Most of the app does without them. */
export const KitTheme = ({ children }: { children: ReactNode }) => (
  <ThemeProvider theme={theme}>{children}</ThemeProvider>
);
