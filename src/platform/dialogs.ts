import { Alert, Keyboard, Platform } from 'react-native';

import { appState } from './appState';
import type { Dialogs } from './dialogs.types';

type Dialog = Parameters<Dialogs['alert']>;

/** Dialogs that were replaced by a later one before anybody answered them. */
const pushedAside: Dialog[] = [];

/**
 * Android closes a dialog as soon as another one opens, and shows none while the app is in the background. Nobody could
 * answer these, so they are shown again.
 */
function showOnAndroid(...dialog: Dialog): void {
  const [title, message, buttons = [{ text: 'OK' }], { cancelable = false } = {}] = dialog;
  if (appState.current() === 'background') {
    const stop = appState.onChange((state) => {
      if (state !== 'active') return;
      stop();
      showOnAndroid(...dialog);
    });
    return;
  }
  const thenReopen = (onPress?: () => void) => () => {
    onPress?.();
    const last = pushedAside.pop();
    if (last) showOnAndroid(...last);
  };
  Alert.alert(
    title,
    message,
    buttons.map((button) => ({ ...button, onPress: thenReopen(button.onPress) })),
    {
      cancelable,
      // Nobody can dismiss a dialog that is not cancelable, so another one has closed it.
      onDismiss: cancelable
        ? thenReopen(buttons.find(({ style }) => style === 'cancel')?.onPress)
        : () => void pushedAside.push(dialog),
    },
  );
}

export const dialogs: Dialogs = {
  alert(...dialog) {
    const [title, message, buttons] = dialog;
    if (Platform.OS === 'android') showOnAndroid(...dialog);
    else Alert.alert(title, message, buttons);
  },
  dismissKeyboard: () => Keyboard.dismiss(),
};
