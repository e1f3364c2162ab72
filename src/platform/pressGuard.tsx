import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

/** What moves less, in points, has not gone from under a finger. */
const STEP = 8;

/** Every touch passes here on its way down, also one that begins in a modal. */
function isTakenHere({ target, nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): boolean {
  const { x, y } = target.getBoundingClientRect();
  const isThere = () => {
    const place = target.getBoundingClientRect();
    return target.isConnected && Math.hypot(place.x - x, place.y - y) < STEP;
  };
  return isLatePress({ x: pageX, y: pageY, at: timestamp, target, isThere });
}

export const PressGuard: PressGuardType = ({ children }) => (
  <View onStartShouldSetResponderCapture={isTakenHere} style={styles.whole} testID="press-guard">
    {children}
  </View>
);

const styles = StyleSheet.create({ whole: { flex: 1 } });
