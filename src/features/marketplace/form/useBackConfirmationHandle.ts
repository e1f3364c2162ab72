import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { dialogs } from '@/platform/dialogs';

/**
 * Asks before typed things are dropped. What it gives back also serves `useAskBeforeLeaving`, which brings
 * its own way out.
 */
export function useBackConfirmationHandle({ callback }: { callback?: () => void } = {}) {
  const { t } = useTranslation('app.formDiscardAlert');
  const navigation = useAppNavigation();

  return (leave = callback ?? (() => leaveScreen(navigation))) =>
    dialogs.alert(t('title'), t('message'), [
      { text: t('no'), style: 'cancel' },
      { text: t('yes'), onPress: leave },
    ]);
}
