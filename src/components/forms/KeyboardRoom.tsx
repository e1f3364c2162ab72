import { KeyboardAvoidingView, StyleSheet, type ViewProps } from 'react-native';

import { device } from '@/platform/device';

/** Keeps a scrolled form above the keyboard. It measures itself, so it has to fill all the space below the header. */
export const KeyboardRoom = ({ style, ...props }: ViewProps) => (
  // Only needed on Android: iOS moves the scrolled area by itself.
  <KeyboardAvoidingView behavior="padding" enabled={device.os === 'android'} style={[styles.room, style]} {...props} />
);

const styles = StyleSheet.create({ room: { flex: 1 } });
