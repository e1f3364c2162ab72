/*
 * Draws the white, rounded box with a shadow that surrounds a row.
 */
import type { ReactNode } from 'react';
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';

/** The card that a row lies on. */
export const RowFrame = ({ children }: { children?: ReactNode }) => <View style={styles.frame}>{children}</View>;

/**
 * The minimum height matches the 80 of the row's square picture and its lines.
 */
const styles = StyleSheet.create({
  frame: {
    width: '100%',
    minHeight: 80,
    marginVertical: 6,
    backgroundColor: COLORS.white,
    borderRadius: 4,
    boxShadow: '0 1px 4px rgba(33, 33, 33, 0.16)',
  },
});
