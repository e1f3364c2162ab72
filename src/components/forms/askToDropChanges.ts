import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';

/** Asks whether to discard the unsaved changes of a form; for `useAskBeforeLeaving`. */
export function askToDropChanges(leave: () => void): void {
  const texts = (key: 'title' | 'message' | 'no' | 'yes') => i18n.t(`app.formDiscardAlert.${key}`);
  dialogs.alert(texts('title'), texts('message'), [
    { text: texts('no'), style: 'cancel' },
    { text: texts('yes'), onPress: leave },
  ]);
}
