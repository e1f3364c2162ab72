import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

/** What moves less, in points, has not gone from under a finger. */
const STEP = 8;

/** A text that changes with the press is centred anew: its middle stays where it was. */
function middleOf(target: GestureResponderEvent['target']) {
  const { x, y, width, height } = target.getBoundingClientRect();
  return { x: x + width / 2, y: y + height / 2 };
}

/** Every touch passes here on its way down, also one that begins in a modal. */
function isTakenHere({ target, nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): boolean {
  const { x, y } = middleOf(target);
  const isThere = () => {
    const place = middleOf(target);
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
