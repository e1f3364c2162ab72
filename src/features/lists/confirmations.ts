import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';

function confirm(title: string, yes: string, onConfirm: () => void): void {
  dialogs.alert(title, undefined, [
    { text: i18n.t('app.cancel'), style: 'cancel' },
    { text: yes, style: 'destructive', onPress: onConfirm },
  ]);
}

/** Asks whether to discard the changes. */
export const openCancelEditModal = (cancelEdit: () => void): void =>
  confirm(i18n.t('collections.editScreen.exitConfirmation'), i18n.t('collections.editScreen.exitContinue'), cancelEdit);

export const openDeleteCollectionModal = (deleteCollection: () => void): void =>
  confirm(
    i18n.t('collections.editScreen.deleteConfirmation'),
    i18n.t('collections.editScreen.delete'),
    deleteCollection,
  );
