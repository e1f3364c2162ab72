import { useEffect, useState, useSyncExternalStore, type Ref } from 'react';
import { Animated, Platform, Pressable, StyleSheet, View } from 'react-native';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { usePictureChange } from '@/platform/usePictureChange';

import { CustomText } from '../CustomText';
import { ErrorBoundary } from '../errors/ErrorBoundary';
import { useAnnouncement } from '../useAnnouncement';
import { flashStore, hideFlashMessage, type Flash } from './showFlashMessage';

type FlashPosition = 'top' | 'bottom' | { top: number } | { bottom: number };

export interface FlashHostProps {
  /** Floats over the screen instead of pushing it away. */
  floating?: boolean;
  position?: FlashPosition;
  ref?: Ref<View>;
}

const positionStyle = (position: FlashPosition) => (typeof position === 'object' ? position : { [position]: 0 });

/** Draws the message that `showFlashMessage` asked for, one at a time. */
export function FlashHost({ floating = false, position = 'top', ref }: FlashHostProps) {
  const flash = useSyncExternalStore(flashStore.subscribe, flashStore.get);
  if (!flash) return null;
  return (
    <View ref={ref} pointerEvents="box-none" style={[floating && styles.floating, positionStyle(position)]}>
      <ErrorBoundary resetKey={String(flash.id)} source="FlashMessage">
        <FlashCard key={flash.id} flash={flash} />
      </ErrorBoundary>
    </View>
  );
}

function FlashCard({ flash }: { flash: Flash }) {
  const [appearance] = useState(() => new Animated.Value(0));
  // So that the second of two quick presses does not hit a message that has just appeared.
  usePictureChange(true);
  useAnnouncement(flash.message);

  useEffect(() => {
    Animated.timing(appearance, {
      toValue: 1,
      duration: 200,
      useNativeDriver: Platform.OS !== 'web',
    }).start();
    if (!flash.autoHide) return;
    const timer = setTimeout(hideFlashMessage, flash.duration);
    return () => clearTimeout(timer);
  }, [appearance, flash]);

  const press = () => {
    // Before `onPress`, which may show the next message.
    if (flash.hideOnPress) hideFlashMessage();
    flash.onPress();
  };
  const slide = appearance.interpolate({ inputRange: [0, 1], outputRange: [-16, 0] });

  return (
    <Animated.View style={{ opacity: appearance, transform: [{ translateY: slide }] }}>
      <Pressable
        accessibilityLiveRegion="polite"
        accessibilityRole="alert"
        // A message that stays has its own close button, which screen readers could not reach inside a control.
        accessible={flash.hideOnPress}
        onPress={press}
        style={{ backgroundColor: flash.backgroundColor }}
      >
        {flash.message !== '' && <CustomText style={styles.message}>{flash.message}</CustomText>}
        {flash.renderCustomContent?.()}
      </Pressable>
    </Animated.View>
  );
}

const styles = StyleSheet.create({
  floating: { position: 'absolute', left: 0, right: 0, zIndex: 100 },
  message: { padding: 16, fontFamily: FONTS.Montserrat[500], color: COLORS.liquorice.p100 },
});
