import { useEffect, useState } from 'react';
import { Animated, Platform } from 'react-native';

const DURATION = 800;

const fadeIn = (opacity: Animated.Value, delay = 0) =>
  Animated.timing(opacity, { toValue: 1, duration: DURATION, delay, useNativeDriver: Platform.OS !== 'web' });

/** Opacities that rise one after another, each after its own delay in ms; `showAll` ends the delays. */
export function useFades(delays: readonly number[]) {
  const [fades] = useState(() => delays.map((delay) => ({ delay, opacity: new Animated.Value(0) })));

  useEffect(() => {
    const rise = Animated.parallel(fades.map(({ opacity, delay }) => fadeIn(opacity, delay)));
    rise.start();
    return () => rise.stop();
  }, [fades]);

  const showAll = () => Animated.parallel(fades.map(({ opacity }) => fadeIn(opacity))).start();
  return { opacities: fades.map(({ opacity }) => opacity), showAll };
}
