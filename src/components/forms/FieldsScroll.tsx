import type { ComponentPropsWithRef } from 'react';
import { ScrollView } from 'react-native';

import { device } from '@/platform/device';

/** A scrolled area with fields, inside a `KeyboardRoom`. A tap beside the fields closes the keyboard. */
export const FieldsScroll = (props: ComponentPropsWithRef<typeof ScrollView>) => (
  <ScrollView
    automaticallyAdjustKeyboardInsets
    keyboardDismissMode={device.os === 'ios' ? 'on-drag' : 'none'}
    keyboardShouldPersistTaps="handled"
    showsVerticalScrollIndicator={false}
    {...props}
  />
);
