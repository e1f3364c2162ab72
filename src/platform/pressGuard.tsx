import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

/** Every touch passes here on its way down, also one that begins in a modal. */
const isTakenHere = ({ nativeEvent: { pageX, pageY, target } }: GestureResponderEvent) =>
  isLatePress({ x: pageX, y: pageY, target });

export const PressGuard: PressGuardType = ({ children }) => (
  <View onStartShouldSetResponderCapture={isTakenHere} style={styles.whole} testID="press-guard">
    {children}
  </View>
);

const styles = StyleSheet.create({ whole: { flex: 1 } });
