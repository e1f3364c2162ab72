import { useState, type ReactNode } from 'react';
import { Animated, Easing, Platform, Pressable, type PressableProps } from 'react-native';

interface Props extends Omit<PressableProps, 'children' | 'onPressIn' | 'onPressOut'> {
  children: ReactNode;
}

/** A pressable area whose content grows to one and a half times its size while it is held. */
export function AnimatedButton({ children, ...pressable }: Props) {
  const [growth] = useState(() => new Animated.Value(0));

  const growTo = (toValue: number) => () =>
    Animated.timing(growth, {
      toValue,
      duration: 250,
      easing: Easing.linear,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
  const scale = growth.interpolate({ inputRange: [0, 0.5, 1], outputRange: [1, 1.25, 1.5] });

  return (
    <Pressable accessibilityRole="button" {...pressable} onPressIn={growTo(1)} onPressOut={growTo(0)}>
      <Animated.View style={{ transform: [{ scale }] }}>{children}</Animated.View>
    </Pressable>
  );
}
