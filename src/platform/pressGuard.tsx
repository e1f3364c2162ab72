import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

/** A control that has moved less than this, in points, still counts as being under the finger. */
const STEP = 8;

/** The least height of a control, in points. Anything lower is part of one. */
const LOWEST = 28;

type Shown = NonNullable<GestureResponderEvent['target']['parentElement']>;

/** The control that was touched. The icon or text on it is no target, since the press may replace that. */
function controlOf(touched: Shown): Shown {
  const around = touched.getBoundingClientRect().height < LOWEST ? touched.parentElement : null;
  return around ? controlOf(around) : touched;
}

/** Called for every touch in the capture phase, even inside a modal. True keeps the touch from the control below. */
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
