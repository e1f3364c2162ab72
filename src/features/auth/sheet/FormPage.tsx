import type { ReactNode } from 'react';
import { ScrollView, StyleSheet, View } from 'react-native';
import { useSafeAreaInsets } from 'react-native-safe-area-context';

import { device } from '@/platform/device';

interface Props {
  children: ReactNode;
  /** At the bottom of the sheet if there is room, otherwise after the form. */
  footer: ReactNode;
}

/** The body of the sheet, which scrolls when the keyboard takes its room. */
export function FormPage({ children, footer }: Props) {
  const { bottom } = useSafeAreaInsets();
  return (
    <ScrollView
      automaticallyAdjustKeyboardInsets
      contentContainerStyle={[styles.content, { paddingBottom: 16 + bottom }]}
      keyboardDismissMode={device.os === 'ios' ? 'on-drag' : 'none'}
      keyboardShouldPersistTaps="handled"
    >
      {children}
      <View style={styles.room} />
      {footer}
    </ScrollView>
  );
}

const styles = StyleSheet.create({
  content: { flexGrow: 1, paddingTop: 16, paddingHorizontal: 24 },
  room: { flexGrow: 1, minHeight: 8 },
});
