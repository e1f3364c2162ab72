import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';

interface Props {
  count: number;
  current: number;
}

/** Which of several pages is shown. */
export const PageDots = ({ count, current }: Props) => (
  <View pointerEvents="none" style={styles.row}>
    {Array.from({ length: count }, (_, index) => (
      <View key={index} style={index === current ? styles.currentDot : styles.dot} />
    ))}
  </View>
);

const dot = { width: 8, height: 8, borderRadius: 4, backgroundColor: '#ffffff88' };

const styles = StyleSheet.create({
  row: {
    position: 'absolute',
    left: 0,
    right: 0,
    bottom: 24,
    minHeight: 10,
    // Many of them take a second row.
    flexDirection: 'row',
    flexWrap: 'wrap',
    alignItems: 'center',
    justifyContent: 'center',
    gap: 6,
    paddingHorizontal: 24,
  },
  dot,
  currentDot: { ...dot, width: 10, height: 10, borderRadius: 5, backgroundColor: COLORS.white },
});
