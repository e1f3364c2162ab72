import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

/** Touches that begin closer together, in ms, are one double tap, however late a busy phone tells of the second. */
const DOUBLE_TAP = 300;

let touchedAt = -Infinity;

/** Every touch passes here on its way down, also one that begins in a modal. */
function isTakenHere({ nativeEvent: { pageX, pageY, target, timestamp } }: GestureResponderEvent): boolean {
  const isDouble = timestamp - touchedAt < DOUBLE_TAP;
  const isLate = isLatePress({ x: pageX, y: pageY, target }, isDouble || undefined);
  if (!isLate) touchedAt = timestamp;
  return isLate;
}

export const PressGuard: PressGuardType = ({ children }) => (
  <View onStartShouldSetResponderCapture={isTakenHere} style={styles.whole} testID="press-guard">
    {children}
  </View>
);

const styles = StyleSheet.create({ whole: { flex: 1 } });
