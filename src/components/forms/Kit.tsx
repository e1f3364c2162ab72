import type { ReactNode } from 'react';
import { ThemeProvider } from 'react-native-paper';
import { MD2LightTheme } from 'react-native-paper/lib/module/styles/themes/v2/LightTheme';

import { appTheme } from '@/app/theme';

/** The kit's version-2 look in the app's colours and fonts. */
const theme = { ...MD2LightTheme, ...appTheme, colors: { ...MD2LightTheme.colors, ...appTheme.colors } };

/** Stands around what comes from the control kit, which most of the app does without. */
export const Kit = ({ children }: { children: ReactNode }) => <ThemeProvider theme={theme}>{children}</ThemeProvider>;
