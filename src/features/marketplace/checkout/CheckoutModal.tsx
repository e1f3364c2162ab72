import { useRef } from 'react';
import { StyleSheet, View } from 'react-native';

import { CustomText } from '@/components/CustomText';
import { lazyScreen } from '@/components/lazyScreen';
import { PageModal } from '@/components/PageModal';
import { useTranslation } from '@/i18n/i18n';
import { useAppSelector } from '@/state/hooks';
import { selectReview } from '@/state/reviews/selectors';

import type { DeliveryPageHandle } from './BuyerDeliveryAddress';
import type { CheckoutProps } from './Checkout';
import { isDonation } from './delivery';

/** Loaded on demand: the forms and the phone number rules are large, and every listing has a buy button. */
const Checkout = lazyScreen(async () => (await import('./Checkout')).Checkout);

interface Props extends Pick<CheckoutProps, 'listingId' | 'initialQuantity' | 'screen' | 'handleSubmit'> {
  handleClose: () => void;
}

/** The checkout of a listing. Mount it only while it is open. */
export function CheckoutModal({ handleClose, ...purchase }: Props) {
  const { t } = useTranslation();
  const deliveryPage = useRef<DeliveryPageHandle>(null);
  const listing = useAppSelector((state) => selectReview(state, purchase.listingId));
  const { sales, status } = listing ?? {};
  return (
    <PageModal
      onClose={handleClose}
      // Android's back button returns from the address form first.
      onRequestClose={() => (deliveryPage.current ? deliveryPage.current.goBack() : handleClose())}
      title={t(isDonation(sales) ? 'app.donate' : 'checkoutModal.title')}
    >
      {listing && sales && status !== 'deleted' ? (
        <Checkout {...purchase} listing={listing} ref={deliveryPage} sales={sales} />
      ) : (
        <View style={styles.gone}>
          <CustomText>{t('review.notFound')}</CustomText>
        </View>
      )}
    </PageModal>
  );
}

const styles = StyleSheet.create({ gone: { flex: 1, alignItems: 'center', justifyContent: 'center', padding: 24 } });
