import { StyleSheet, View } from 'react-native';

import type { GestureRoot as GestureRootType } from './gestureRoot.types';

/**
 * Replaces the gesture library's own root, which would load an animation library of 750 kB that the first screens do
 * not need. Screens that use the library's gestures in browsers have to bring its root themselves.
 */
export const GestureRoot: GestureRootType = ({ children }) => <View style={styles.root}>{children}</View>;

const styles = StyleSheet.create({ root: { flex: 1 } });
