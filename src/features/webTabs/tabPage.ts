import { StyleSheet } from 'react-native';

import { COLORS } from '@/app/constants/colors';

/** The tab bar takes care of the bottom edge. */
export const tabPage = {
  edges: ['left', 'top', 'right'],
  ...StyleSheet.create({ style: { flex: 1, backgroundColor: COLORS.white } }),
} as const;
