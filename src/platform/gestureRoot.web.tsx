import { StyleSheet, View } from 'react-native';

import type { GestureRoot as GestureRootType } from './gestureRoot.types';

/**
 * The library brings an animation library of 750 kB along, which the first screens do without. What needs
 * its gestures in the browser brings its own root with its own screen.
 */
export const GestureRoot: GestureRootType = ({ children }) => <View style={styles.root}>{children}</View>;

const styles = StyleSheet.create({ root: { flex: 1 } });
