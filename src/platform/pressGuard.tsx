import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

/** What moves less, in points, has not gone from under a finger. */
const STEP = 8;

/** No control is lower, in points. */
const LOWEST = 28;

type Shown = NonNullable<GestureResponderEvent['target']['parentElement']>;

/** What is drawn on a control, such as its sign or its words, may change with the press. */
function controlOf(touched: Shown): Shown {
  const around = touched.getBoundingClientRect().height < LOWEST ? touched.parentElement : null;
  return around ? controlOf(around) : touched;
}

/** Every touch passes here on its way down, also one that begins in a modal. */
function isTakenHere({ target: touched, nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): boolean {
  const target = controlOf(touched);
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
