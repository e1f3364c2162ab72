import { StyleSheet, View, type GestureResponderEvent } from 'react-native';

import { isLatePress } from './latePress';
import type { PressGuard as PressGuardType } from './pressGuard.types';

/** A control that has moved less than this, in points, still counts as being under the finger. */
const MAX_SHIFT = 8;

/** In points. Anything lower is not a control, but part of one. */
const MIN_CONTROL_HEIGHT = 28;

type NativeElement = NonNullable<GestureResponderEvent['target']['parentElement']>;

/** The control that was touched. Its icon or text does not count as a control, since the press may replace it. */
function controlOf(touched: NativeElement): NativeElement {
  const parent = touched.getBoundingClientRect().height < MIN_CONTROL_HEIGHT ? touched.parentElement : null;
  return parent ? controlOf(parent) : touched;
}

/** Called for every touch in the capture phase, even inside a modal. If it returns true, the control gets no touch. */
function dropIfLate({ target: touched, nativeEvent: { pageX, pageY, timestamp } }: GestureResponderEvent): boolean {
  const target = controlOf(touched);
  const { x, y } = target.getBoundingClientRect();
  const isTargetInPlace = () => {
    const current = target.getBoundingClientRect();
    return target.isConnected && Math.hypot(current.x - x, current.y - y) < MAX_SHIFT;
  };
  return isLatePress({ x: pageX, y: pageY, at: timestamp, target, isTargetInPlace });
}

export const PressGuard: PressGuardType = ({ children }) => (
  <View onStartShouldSetResponderCapture={dropIfLate} style={styles.whole} testID="press-guard">
    {children}
  </View>
);

const styles = StyleSheet.create({ whole: { flex: 1 } });
