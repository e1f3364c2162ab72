/*
 * Draws the frame that suggestion rows share: one pressable card that lays its children out side
 * by side and leaves what a press means to the caller's `onPress`.
 */
import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { config } from '@/app/config';

/** A row in the list of suggestions. */
export const SearchCard = ({ onPress, children }: { onPress: () => void; children: ReactNode }) => (
  <Pressable accessibilityRole="button" onPress={onPress} style={styles.card}>
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  card: {
    flexDirection: 'row',
    alignItems: 'center',
    padding: 8,
    gap: 8,
    borderRadius: 4,
    backgroundColor: config.colors.veryLightGrey,
  },
});
