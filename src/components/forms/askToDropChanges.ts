import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';

/** Asks whether to discard the unsaved changes of a form, and calls `leave` if so. Pass it to `useAskBeforeLeaving`. */
export function askToDropChanges(leave: () => void): void {
  const textOf = (key: 'title' | 'message' | 'no' | 'yes') => i18n.t(`app.formDiscardAlert.${key}`);
  dialogs.alert(textOf('title'), textOf('message'), [
    { text: textOf('no'), style: 'cancel' },
    { text: textOf('yes'), onPress: leave },
  ]);
}
