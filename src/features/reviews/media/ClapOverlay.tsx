import { useEffect, useState } from 'react';
import { Animated, Platform, StyleSheet } from 'react-native';

import { ClapIcon } from '@/components/icons/ClapIcon';

/** In ms. */
const DURATION = 1000;

/** A large clap over the media for a moment after a like. The first one of a card grows from nothing. */
export function ClapOverlay({ isFirst }: { isFirst: boolean }) {
  const [isOver, setIsOver] = useState(false);
  const [size] = useState(() => new Animated.Value(isFirst ? 0 : 1));

  useEffect(() => {
    const spring = Animated.spring(size, { toValue: 1, useNativeDriver: Platform.OS !== 'web' });
    spring.start();
    const end = setTimeout(() => setIsOver(true), DURATION);
    return () => {
      clearTimeout(end);
      spring.stop();
    };
  }, [size]);

  if (isOver) return null;
  return (
    <Animated.View pointerEvents="none" style={[styles.middle, { transform: [{ scale: size }] }]} testID="clap-overlay">
      <ClapIcon height={160} width={160} />
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  middle: { position: 'absolute', inset: 0, alignItems: 'center', justifyContent: 'center' },
});
