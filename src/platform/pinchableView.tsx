import { useRef, useState } from 'react';
import { Animated, type GestureResponderEvent, type View } from 'react-native';

import { isPair, pairOf, pinched } from './pinch';
import type { PinchableProps } from './pinchableView.types';

const isPinch = ({ nativeEvent }: GestureResponderEvent) => isPair(nativeEvent.touches);

interface Hold {
  from: ReturnType<typeof pairOf>;
  centre?: { x: number; y: number };
}

/** Two fingers can enlarge the picture inside, until one of them lifts. */
export function PinchableView({ children }: PinchableProps) {
  const view = useRef<View>(null);
  const hold = useRef<Hold>(null);
  const [place] = useState(() => ({
    x: new Animated.Value(0),
    y: new Animated.Value(0),
    scale: new Animated.Value(1),
  }));

  const begin = ({ nativeEvent }: GestureResponderEvent) => {
    const begun: Hold = { from: pairOf(nativeEvent.touches) };
    hold.current = begun;
    view.current?.measure((_x, _y, width, height, pageX, pageY) => {
      begun.centre = { x: pageX + width / 2, y: pageY + height / 2 };
    });
    // Otherwise the list around it takes over as soon as the fingers move.
    return true;
  };
  const end = () => {
    hold.current = null;
    const back = (value: Animated.Value, toValue: number) =>
      Animated.timing(value, { toValue, duration: 200, useNativeDriver: false });
    Animated.parallel([back(place.x, 0), back(place.y, 0), back(place.scale, 1)]).start();
  };
  const follow = (event: GestureResponderEvent) => {
    if (!hold.current?.centre) return;
    if (!isPinch(event)) {
      end();
      return;
    }
    const next = pinched(hold.current.from, pairOf(event.nativeEvent.touches), hold.current.centre);
    place.x.setValue(next.x);
    place.y.setValue(next.y);
    place.scale.setValue(next.scale);
  };

  return (
    <Animated.View
      onMoveShouldSetResponderCapture={isPinch}
      onResponderGrant={begin}
      onResponderMove={follow}
      onResponderRelease={end}
      onResponderTerminate={end}
      onResponderTerminationRequest={() => false}
      onStartShouldSetResponderCapture={isPinch}
      ref={view}
      style={{ transform: [{ translateX: place.x }, { translateY: place.y }, { scale: place.scale }] }}
    >
      {children}
    </Animated.View>
  );
}
