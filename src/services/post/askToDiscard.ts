/*
 * Puts a question with two answers into a dialog and returns at once; the discarding itself is
 * left to the caller's `onDiscard`.
 */
import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';

interface Answers {
  onDiscard: () => void;
  onCancel?: () => void;
}

/** Asks whether to discard what somebody has typed. */
export const askToDiscard = (title: string, { onDiscard, onCancel }: Answers): void =>
  dialogs.alert(title, '', [
    { text: i18n.t('app.cancel'), style: 'cancel', onPress: onCancel },
    { text: i18n.t('app.discard'), style: 'destructive', onPress: onDiscard },
  ]);
