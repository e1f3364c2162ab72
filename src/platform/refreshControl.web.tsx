import { useRef, useState } from 'react';
import { ActivityIndicator, type GestureResponderEvent, StyleSheet, View } from 'react-native';

import type { RefreshControlProps } from './refreshControl.types';

/** How far a finger has to pull, in points, to refresh the list. */
const FULL_PULL = 96;

interface Point {
  pageX: number;
  pageY: number;
}

/** The finger, if it is the only one on the screen. */
const fingerOf = ({ nativeEvent: { touches } }: GestureResponderEvent): Point | undefined =>
  touches.length === 1 ? touches[0] : undefined;

/** Whether everything that can scroll under the finger is at its top. */
function isAtTop({ target, currentTarget }: GestureResponderEvent): boolean {
  let node = target as unknown as Element | null;
  while (node && node !== (currentTarget as unknown)) {
    if (node.scrollTop > 0) return false;
    node = node.parentElement;
  }
  return true;
}

/** React Native's own control does nothing in browsers. */
export function RefreshControl({ refreshing, onRefresh, color, style, children }: RefreshControlProps) {
  const start = useRef<Point>(undefined);
  const [pull, setPull] = useState(0);
  // The current distance; the state may lag behind the finger.
  const pulled = useRef(0);
  const pullTo = (distance: number) => {
    pulled.current = distance;
    setPull(distance);
  };

  const move = (event: GestureResponderEvent) => {
    const finger = fingerOf(event);
    if (!start.current || !finger) return;
    const down = finger.pageY - start.current.pageY;
    const aside = Math.abs(finger.pageX - start.current.pageX);
    // A finger that moves up scrolls the list, and one that moves sideways a row of pictures. Neither is a pull.
    if (pulled.current === 0 && (down < 0 || aside > down)) start.current = undefined;
    else pullTo(Math.max(0, Math.min(down, FULL_PULL)));
  };
  const release = () => {
    const isFull = pulled.current === FULL_PULL;
    start.current = undefined;
    pullTo(0);
    if (isFull && !refreshing) onRefresh();
  };

  return (
    <View
      onTouchCancel={() => pullTo(0)}
      onTouchEnd={release}
      onTouchMove={move}
      onTouchStart={(event) => {
        start.current = isAtTop(event) ? fingerOf(event) : undefined;
      }}
      style={style}
    >
      {children}
      {(refreshing || pull > 0) && (
        <View
          style={[styles.spinner, { top: refreshing ? 16 : pull / 2 - 32, opacity: refreshing ? 1 : pull / FULL_PULL }]}
        >
          <ActivityIndicator animating={refreshing || pull === FULL_PULL} color={color} hidesWhenStopped={false} />
        </View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  spinner: {
    position: 'absolute',
    alignSelf: 'center',
    padding: 8,
    borderRadius: 24,
    backgroundColor: 'white',
    boxShadow: '0 1px 6px rgba(0, 0, 0, 0.25)',
    pointerEvents: 'none',
  },
});
