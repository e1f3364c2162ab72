import { useRef } from 'react';

import { lazyScreen } from '@/components/lazyScreen';
import { PageModal } from '@/components/PageModal';
import { useTranslation } from '@/i18n/i18n';

import type { DeliveryPage } from './BuyerDeliveryAddress';
import type { CheckoutProps } from './Checkout';
import { isDonation } from './delivery';

/** The forms and the rules of phone numbers are large, and every listing has a button for them. */
const Checkout = lazyScreen(async () => (await import('./Checkout')).Checkout);

interface Props extends Omit<CheckoutProps, 'ref'> {
  handleClose: () => void;
}

/** What is bought and for how much, before anything is ordered. Mount it while it is open. */
export function CheckoutModal({ handleClose, ...order }: Props) {
  const { t } = useTranslation();
  const deliveryPage = useRef<DeliveryPage>(null);
  return (
    <PageModal
      onClose={handleClose}
      onRequestClose={() => (deliveryPage.current ? deliveryPage.current.goBack() : handleClose())}
      title={t(isDonation(order.sales) ? 'app.donate' : 'checkoutModal.title')}
    >
      <Checkout {...order} ref={deliveryPage} />
    </PageModal>
  );
}
