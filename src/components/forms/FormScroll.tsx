import type { ComponentPropsWithRef } from 'react';
import { KeyboardAvoidingView, ScrollView, StyleSheet } from 'react-native';

import { device } from '@/platform/device';

/** The scrolled area of a form, which makes room for the keyboard. A tap beside the fields closes it. */
export const FormScroll = (props: ComponentPropsWithRef<typeof ScrollView>) => (
  // iOS moves the scrolled area by itself.
  <KeyboardAvoidingView behavior="padding" enabled={device.os === 'android'} style={styles.frame}>
    <ScrollView
      automaticallyAdjustKeyboardInsets
      keyboardDismissMode={device.os === 'ios' ? 'on-drag' : 'none'}
      keyboardShouldPersistTaps="handled"
      showsVerticalScrollIndicator={false}
      {...props}
    />
  </KeyboardAvoidingView>
);

const styles = StyleSheet.create({ frame: { flex: 1 } });
