import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';

interface Props {
  count: number;
  current: number;
}

/** How many dots fit into a row on every phone. If there are more pages, only those near the current one get a dot. */
const MAX_DOTS = 15;

export function PageDots({ count, current }: Props) {
  const first = Math.max(0, Math.min(current - Math.floor(MAX_DOTS / 2), count - MAX_DOTS));
  const end = Math.min(first + MAX_DOTS, count);
  // A small dot at an end says that there are more pages.
  const hasMoreBeyond = (index: number) => (index === first && first > 0) || (index === end - 1 && end < count);

  return (
    <View pointerEvents="none" style={styles.row}>
      {Array.from({ length: end - first }, (_, offset) => first + offset).map((index) => (
        <View
          key={index}
          style={[styles.dot, index === current && styles.currentDot, hasMoreBeyond(index) && styles.smallDot]}
        />
      ))}
    </View>
  );
}

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 24,
    minHeight: 10,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
  },
  // The shadow keeps the dots visible on white pictures.
  dot: { width: 8, height: 8, borderRadius: 4, backgroundColor: '#ffffff88', boxShadow: '0 0 3px rgba(0, 0, 0, 0.5)' },
  currentDot: { width: 10, height: 10, borderRadius: 5, backgroundColor: COLORS.white },
  smallDot: { transform: [{ scale: 0.6 }] },
});
