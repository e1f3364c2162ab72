import type { ReactNode } from 'react';
import { Pressable, StyleSheet } from 'react-native';

import { config } from '@/app/config';

/** One row of what can be mentioned. */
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
