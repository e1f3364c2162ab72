/*
 * Draws a grey outline of a card: a round picture, two lines and a square. Its opacity is a tenth
 * of its index, so 6 gives 0.6 and 0 hides it while it still takes up its space. Touches pass
 * through it.
 */
import { StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';

/** The skeleton of a card; the smaller its index, the fainter it is. */
export const NotificationCardPlaceholder = ({ index }: { index: number }) => (
  <View
    accessibilityLabel="notification placeholder"
    pointerEvents="none"
    style={[styles.row, { opacity: index / 10 }]}
  >
    <View style={styles.picture} />
    <View>
      <View style={styles.line} />
      <View style={[styles.line, styles.shortLine]} />
    </View>
    <View style={styles.thumbnail} />
  </View>
);

const grey = { backgroundColor: COLORS.liquorice.p30 };

/**
 * `shortLine` is applied after `line` and has to reset `minWidth`, since a minimum of 193 would
 * override the width of 50%.
 */
const styles = StyleSheet.create({
  row: { flexDirection: 'row', alignItems: 'center', justifyContent: 'space-evenly', marginVertical: 12 },
  picture: { width: 46, height: 46, borderRadius: 23, ...grey },
  line: { minWidth: 193, height: 14, ...grey },
  shortLine: { minWidth: 0, width: '50%', marginTop: 8 },
  thumbnail: { width: 56, height: 56, borderRadius: 10, ...grey },
});
