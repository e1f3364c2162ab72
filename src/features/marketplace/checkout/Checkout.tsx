import { useEffect, useState, type Ref } from 'react';
import { StyleSheet, View } from 'react-native';

import { Reachable } from '@/platform/reachable';
import { priceOf } from '@/state/exchangeRate/money';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectBuyerAddress } from '@/state/marketplace/selectors';
import type { CheckoutRequest } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectTipPrice } from '@/state/tip/selectors';

import { listingCountryCode } from '../listing/listingCountry';
import { loadBuyerAddress } from './buyerAddress';
import { BuyerDeliveryAddress, type DeliveryPage } from './BuyerDeliveryAddress';
import { fittingAddress, isDonation, offeredOptions } from './delivery';
import { preparePayment } from './preparePayment';
import { SummaryPage } from './SummaryPage';

export interface CheckoutProps {
  listing: ReviewEntry & { _id: string };
  sales: SalesDetails;
  initialQuantity: number;
  handleSubmit: (order: CheckoutRequest) => void;
  /** The page above the summary, while there is one. */
  ref: Ref<DeliveryPage>;
}

/** The order as the buyer puts it together: its summary, and over that the page for the address. */
export function Checkout({ listing, sales, initialQuantity, handleSubmit, ref }: CheckoutProps) {
  const dispatch = useAppDispatch();
  const [quantity, setQuantity] = useState(initialQuantity);
  const [selectedDeliveryOption, setSelectedDeliveryOption] = useState(0);
  const [showDeliveryPage, setShowDeliveryPage] = useState(false);
  const tip = useAppSelector(selectTipPrice);

  const options = offeredOptions(sales);
  const option = options[selectedDeliveryOption];
  const deliveryAddress = fittingAddress(useAppSelector(selectBuyerAddress), option, listing.country);
  const countryCode = listingCountryCode(listing.country);
  useEffect(() => {
    dispatch(loadBuyerAddress());
    // The order asks again, and tells when it fails.
    dispatch(preparePayment(countryCode)).catch(() => {});
  }, [dispatch, countryCode]);

  const submit = (currency: string) =>
    handleSubmit({
      countryCode,
      salesPostID: listing._id,
      delivery: { address: deliveryAddress ?? {}, option: option?.order ?? 0 },
      quantity,
      tip: isDonation(sales) ? priceOf(tip) : { amount: '0', currency },
    });

  return (
    <>
      <Reachable when={!showDeliveryPage}>
        {/* Phones read aloud what lies under the page for the address too. */}
        <View aria-hidden={showDeliveryPage} style={styles.summary}>
          <SummaryPage
            deliveryAddress={deliveryAddress}
            handleSubmit={submit}
            listing={listing}
            options={options}
            quantity={quantity}
            sales={sales}
            selectedDeliveryOption={selectedDeliveryOption}
            setQuantity={setQuantity}
            setSelectedDeliveryOption={setSelectedDeliveryOption}
            slideIn={() => setShowDeliveryPage(true)}
          />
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
