import { Alert, Keyboard } from 'react-native';

import type { Dialogs } from './dialogs.types';

export const dialogs: Dialogs = {
  alert(title, message, buttons, { cancelable } = {}) {
    const onDismiss = buttons?.find(({ style }) => style === 'cancel')?.onPress;
    Alert.alert(title, message, buttons, { cancelable, onDismiss });
  },
  dismissKeyboard: () => Keyboard.dismiss(),
};
