import { useIsFocused } from '@react-navigation/native';

import { CustomModal } from '@/components/CustomModal';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';

/** Shows an error of the payment service. */
export function StripeErrorModal() {
  const { t } = useTranslation('app.stripeError');
  const body = useAppSelector((state) => state.ui.displayModal.body);
  // Only on the screen in front: other forms show their errors through the same state.
  return useIsFocused() && <CustomModal body={body} footer={t('footer')} title={t('title')} />;
}
