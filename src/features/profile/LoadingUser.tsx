/*
 * Draws grey placeholder shapes in the outline of a profile while its data is missing. Every shape
 * is the same bar with a different size, laid out in rows above the loading tiles. It takes no
 * props and reads no state, so it can be rendered before anything about the member is known.
 */
import { StyleSheet, View, type ViewStyle } from 'react-native';

import { COLORS } from '@/app/constants/colors';

import { LoadingTiles } from './tabs/LoadingTiles';

/**
 * The caller's style comes last in the array, so it overrides the shared shape: the avatar's
 * radius of 40 replaces the 4.
 */
const Bar = ({ style }: { style: ViewStyle }) => <View style={[styles.shape, style]} />;

/** The skeleton of a profile that is still loading. */
export const LoadingUser = () => (
  <View accessibilityLabel="loading user profile" style={styles.page}>
    <View style={styles.head}>
      <View style={styles.row}>
        <Bar style={styles.avatar} />
        {[0, 1, 2].map((index) => (
          <Bar key={index} style={styles.count} />
        ))}
      </View>
      <Bar style={styles.name} />
      <Bar style={styles.bio} />
      <View style={styles.row}>
        <Bar style={styles.button} />
        <Bar style={styles.button} />
      </View>
      <View style={styles.row}>
        {[0, 1, 2].map((index) => (
          <Bar key={index} style={styles.tab} />
        ))}
      </View>
    </View>
    <LoadingTiles />
  </View>
);

/**
 * The avatar is a circle because its radius of 40 is half its side of 80.
 */
const styles = StyleSheet.create({
  page: { flex: 1, overflow: 'hidden' },
  head: { gap: 16, paddingHorizontal: 16, paddingTop: 8, paddingBottom: 16 },
  row: { flexDirection: 'row', alignItems: 'center', gap: 8 },
  shape: { backgroundColor: COLORS.liquorice.p30, borderRadius: 4 },
  avatar: { width: 80, height: 80, borderRadius: 40 },
  count: { flex: 1, height: 36 },
  name: { width: '40%', height: 16 },
  bio: { width: '90%', height: 36 },
  button: { flex: 1, height: 30 },
  tab: { flex: 1, height: 20 },
});
