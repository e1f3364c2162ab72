import { useEffect, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import type { PaymentOrder } from '@/platform/payments.types';
import { Reachable } from '@/platform/reachable';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectBuyerAddress } from '@/state/marketplace/selectors';
import type { SalesDetails } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';

import { listingCountryCode } from '../listing/listingCountry';
import { AmountColumn } from './Amount';
import { loadBuyerAddress } from './buyerAddress';
import { BuyerDeliveryAddress, type DeliveryPageHandle } from './BuyerDeliveryAddress';
import { addressForOption } from './delivery';
import { type Choice, orderOf } from './order';
import { preparePayment } from './preparePayment';
import { refreshListingAndRates } from './refreshListingAndRates';
import { SummaryPage } from './SummaryPage';
import { useSubmitOrder } from './useSubmitOrder';

export interface CheckoutProps {
  listing: ReviewEntry;
  listingId: string;
  /** The analytics key of the screen that shows the listing's card. */
  screen: string;
  sales: SalesDetails;
  initialQuantity: number;
  /** Called with the data for the payment sheet. */
  handleSubmit: (payment: PaymentOrder) => void;
  /** The address form, while it is open. */
  ref: Ref<DeliveryPageHandle>;
}

/** The order summary, and the address form that slides over it. */
export function Checkout({ listing, listingId, screen, sales, initialQuantity, handleSubmit, ref }: CheckoutProps) {
  const dispatch = useAppDispatch();
  const [choice, setChoice] = useState<Choice>({ quantity: initialQuantity });
  const [showDeliveryPage, setShowDeliveryPage] = useState(false);

  const exchangeRate = useAppSelector((state) => state.exchangeRate);
  const currencyCode = useAppSelector((state) => state.currencyCode);
  const order = orderOf({ exchangeRate, currencyCode }, sales, choice);
  const { option } = order;
  const deliveryAddress = addressForOption(useAppSelector(selectBuyerAddress), option, listing.country);
  const countryCode = listingCountryCode(listing.country);
  useEffect(() => {
    void dispatch(refreshListingAndRates(listingId));
  }, [dispatch, listingId]);
  useEffect(() => {
    void dispatch(loadBuyerAddress());
    // Saves time later. A failure does not matter: placing the order does this again, and then shows an error.
    dispatch(preparePayment(countryCode)).catch(() => {});
  }, [dispatch, countryCode]);

  const submission = { listingId, screen, countryCode, sales, choice, order, deliveryAddress, handleSubmit };
  const { submit, isChecking, isChanged } = useSubmitOrder(submission);
  return (
    <>
      <Reachable when={!showDeliveryPage && !isChecking}>
        {/* Otherwise screen readers would also read the summary below the address form. */}
        <View aria-hidden={showDeliveryPage} pointerEvents={isChecking ? 'none' : 'auto'} style={styles.summary}>
          <AmountColumn>
            <SummaryPage
              choose={(changes) => setChoice({ ...choice, ...changes })}
              deliveryAddress={deliveryAddress}
              handleSubmit={submit}
              isChanged={isChanged}
              isChecking={isChecking}
              listing={listing}
              order={order}
              sales={sales}
              slideIn={() => setShowDeliveryPage(true)}
            />
          </AmountColumn>
        </View>
      </Reachable>
      {showDeliveryPage && option && (
        <BuyerDeliveryAddress
          country={listing.country}
          deliveryAddress={deliveryAddress}
          deliveryOption={option}
          onClosed={() => setShowDeliveryPage(false)}
          ref={ref}
        />
      )}
    </>
  );
}

const styles = StyleSheet.create({ summary: { flex: 1 } });
