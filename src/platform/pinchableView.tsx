/*
 * Enlarges its child while two fingers are on it, and lets it glide back afterwards. The second
 * touch makes the view the responder, which records where the fingers start and asks for the
 * view's centre; each move turns these into a shift and a scale. Animated values carry the result,
 * so following the fingers needs no render.
 */
import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, type View } from 'react-native';

import { isPair, pairOf, pinchTransform } from './pinch';
import type { PinchableProps } from './pinchableView.types';

const isPinch = ({ nativeEvent }: GestureResponderEvent) => isPair(nativeEvent.touches);

interface Pinch {
  from: ReturnType<typeof pairOf>;
  centre?: { x: number; y: number };
}

/** Two fingers can enlarge the picture inside, until one of them lifts. */
export function PinchableView({ children }: PinchableProps) {
  const view = useRef<View>(null);
  const pinch = useRef<Pinch>(null);
  const [transform] = useState(() => ({
    x: new Animated.Value(0),
    y: new Animated.Value(0),
    scale: new Animated.Value(1),
  }));

  const begin = ({ nativeEvent }: GestureResponderEvent) => {
    const newPinch: Pinch = { from: pairOf(nativeEvent.touches) };
    pinch.current = newPinch;
    // The answer goes to the pinch that asked for it, so a late one cannot give a newer pinch an
    // old centre.
    view.current?.measure((_x, _y, width, height, pageX, pageY) => {
      newPinch.centre = { x: pageX + width / 2, y: pageY + height / 2 };
    });
    // Keeps the touches here: otherwise the list around the picture takes them over as soon as the fingers move.
    return true;
  };
  const end = () => {
    pinch.current = null;
    const back = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: 200, useNativeDriver: false });
    Animated.parallel([back(transform.x, 0), back(transform.y, 0), back(transform.scale, 1)]).start();
  };
  const move = (event: GestureResponderEvent) => {
    if (!pinch.current?.centre) return;
    // The release comes only when no finger is left, so the lifting of one shows here. Later moves
    // find no pinch.
    if (!isPinch(event)) {
      end();
      return;
    }
    // Fingers that spread from 100 to 200 around a spot 50 right of the centre give scale 2 and x
    // = 50 * (1 - 2) = -50.
    const next = pinchTransform(pinch.current.from, pairOf(event.nativeEvent.touches), pinch.current.centre);
    transform.x.setValue(next.x);
    transform.y.setValue(next.y);
    transform.scale.setValue(next.scale);
  };

  return (
    <Animated.View
      onMoveShouldSetResponderCapture={isPinch}
      onResponderGrant={begin}
      onResponderMove={move}
      onResponderRelease={end}
      onResponderTerminate={end}
      onResponderTerminationRequest={() => false}
      onStartShouldSetResponderCapture={isPinch}
      ref={view}
      style={{ transform: [{ translateX: transform.x }, { translateY: transform.y }, { scale: transform.scale }] }}
    >
      {children}
    </Animated.View>
  );
}
