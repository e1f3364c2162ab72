import { StyleSheet, View } from 'react-native';

import type { GestureRoot as GestureRootType } from './gestureRoot.types';

/**
 * Not the gesture library's own root: that would load an animation library of 750 kB, which the first screens do not
 * need. Screens that use its gestures in browsers have to bring that root themselves.
 */
export const GestureRoot: GestureRootType = ({ children }) => <View style={styles.root}>{children}</View>;

const styles = StyleSheet.create({ root: { flex: 1 } });
