/*
 * Fills the screen with the live camera picture and lays the controls over it. The camera handle
 * sits in a ref that is shared with the photo hook, which takes the picture and decides when to
 * leave. Torch and facing are local state passed down to the picture, while the picture reports
 * back when it is ready, and the shutter does nothing before that.
 */
import { type ReactNode, useEffect, useEffectEvent, useRef, useState } from 'react';
import { Pressable, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FocusStatusBar } from '@/components/FocusStatusBar';
import { CameraCaptureIcon } from '@/components/icons/CameraCaptureIcon';
import { ChevronLeftIcon } from '@/components/icons/ChevronLeftIcon';
import { FlashIcon } from '@/components/icons/FlashIcon';
import { RefreshIcon } from '@/components/icons/RefreshIcon';
import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { CameraPicture } from '@/platform/camera';
import type { CameraHandle } from '@/platform/camera.types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { useCameraPhoto } from './useCameraPhoto';

/** Takes one photo for whatever the picker was opened for. */
export function Camera({ navigation, route }: ScreenProps<'CameraImages'>) {
  // Falls back to 'post' like the picker, so both work on the same draft when no params are given.
  const { entityType = 'post', screen } = route.params ?? {};
  const { top, bottom } = useSafeAreaInsets();
  const camera = useRef<CameraHandle>(null);
  const [facing, setFacing] = useState<'back' | 'front'>('back');
  const [torch, setTorch] = useState(false);
  // Set by the picture's `onReady` and not set back to false here, so switching between the
  // cameras leaves the shutter enabled.
  const [isReady, setIsReady] = useState(false);
  const { isCapturing, takePhoto } = useCameraPhoto({
    camera,
    entityType,
    screen,
    // A function and not a value, so the hook can ask at the moment it matters. A photo may take a
    // while, and the person may have left the screen by then.
    isOpen: () => navigation.isFocused(),
    // The hook says how many screens to close: 1 returns to the screen below, 2 also closes that
    // one.
    leave: (screens) => navigation.pop(screens),
  });

  const trackView = useEffectEvent(
    () => void sendEvent({ event: EVENT_NAMES.media.viewCamera, data: { screen_name: screen, media_type: 'image' } }),
  );
  // The empty list ties the view event to the mount; turning the torch on or switching the camera
  // renders again but does not track another view.
  useEffect(() => trackView(), []);

  // Serves the button and Android's back handling alike. It leaves first and tracks without
  // waiting, so a slow event cannot delay the way out; true marks the press as handled.
  const goBack = () => {
    leaveScreen(navigation);
    void sendEvent({ event: EVENT_NAMES.media.dismissCameraModal, data: { screen_name: screen } });
    return true;
  };
  useAndroidBackButton(goBack);

  // The picture comes before the controls because later siblings are drawn on top. Both bars are
  // placed from the safe area insets: with an inset of 44, the back button starts at 44 + 12 = 56.
  return (
    <View style={styles.screen}>
      <FocusStatusBar barStyle="light-content" />
      <CameraPicture
        facing={facing}
        onReady={() => setIsReady(true)}
        ref={camera}
        style={StyleSheet.absoluteFill}
        torch={torch}
      />
      <View style={[styles.top, { top: top + 12 }]}>
        <CameraButton label="back" onPress={goBack}>
          <View style={styles.back}>
            {/* The view box centres the arrow in its circle. */}
            <ChevronLeftIcon color={COLORS.white} height={20} viewBox="-6 0 24 24" width={20} />
          </View>
        </CameraButton>
      </View>
      <View style={[styles.bottom, { bottom: bottom + 32 }]}>
        <CameraButton label="flash" isOn={torch} onPress={() => setTorch(!torch)}>
          <FlashIcon color={COLORS.white} height={40} isOn={torch} width={40} />
        </CameraButton>
        <CameraButton isDisabled={!isReady || isCapturing} label="take photo" onPress={isReady ? takePhoto : undefined}>
          <CameraCaptureIcon color={COLORS.white} height={72} width={72} />
        </CameraButton>
        <CameraButton label="switch camera" onPress={() => setFacing(facing === 'back' ? 'front' : 'back')}>
          <RefreshIcon color={COLORS.white} height={40} width={40} />
        </CameraButton>
      </View>
    </View>
  );
}

interface ButtonProps {
  label: string;
  onPress?: () => void;
  /**
   * Leave it undefined for a plain button. Either boolean makes it a switch for screen readers, so
   * a torch that is off is still announced as a switch.
   */
  isOn?: boolean;
  /**
   * Changes only the look and the announced state. To block presses, the caller must leave out
   * `onPress`, as the shutter does until the camera is ready.
   */
  isDisabled?: boolean;
  children: ReactNode;
}

const CameraButton = ({ label, onPress, isOn, isDisabled = false, children }: ButtonProps) => (
  <Pressable
    accessibilityLabel={label}
    accessibilityRole={isOn === undefined ? 'button' : 'switch'}
    aria-checked={isOn}
    aria-disabled={isDisabled}
    onPress={onPress}
    style={({ pressed }) => [styles.button, (pressed || isDisabled) && styles.pressed]}
  >
    {children}
  </Pressable>
);

const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.black },
  top: { position: 'absolute', left: 12 },
  bottom: {
    position: 'absolute',
    left: 0,
    right: 0,
    flexDirection: 'row',
    alignItems: 'center',
    justifyContent: 'space-evenly',
  },
  button: { minWidth: 48, minHeight: 48, alignItems: 'center', justifyContent: 'center' },
  pressed: { opacity: 0.6 },
  back: {
    width: 40,
    height: 40,
    borderRadius: 20,
    alignItems: 'center',
    justifyContent: 'center',
    backgroundColor: 'rgba(255,255,255,0.3)',
  },
});
