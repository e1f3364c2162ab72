import { useIsFocused } from '@react-navigation/native';

import { CustomModal } from '@/components/CustomModal';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';

/** What the payment service had to say. */
export function StripeErrorModal() {
  const { t } = useTranslation('app.stripeError');
  const body = useAppSelector((state) => state.ui.displayModal.body);
  // Other forms have the same switch for theirs.
  return useIsFocused() && <CustomModal body={body} footer={t('footer')} title={t('title')} />;
}
