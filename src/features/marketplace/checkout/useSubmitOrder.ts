import { useEffect, useRef, useState } from 'react';

import { isSame } from '@/app/utils/changedFields';
import { ask } from '@/components/ask';
import { useOnePress } from '@/components/useOnePress';
import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { purposeChanged } from '@/platform/latePress';
import type { PaymentOrder } from '@/platform/payments.types';
import { priceOf } from '@/state/exchangeRate/money';
import { useAppDispatch, useAppStore } from '@/state/hooks';
import type { BuyerAddress } from '@/state/records/marketplace';
import type { SalesDetails } from '@/state/records/review';
import { selectReview } from '@/state/reviews/selectors';
import { selectTipPrice } from '@/state/tip/selectors';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { canBeBought, isDonation } from './delivery';
import { type Choice, type Order, orderOf, termsOf } from './order';
import { placeOrder } from './placeOrder';
import { refreshListingAndRates } from './refreshListingAndRates';
import { tellCheckoutFailure } from './tellCheckoutFailure';

const offerRetry = () =>
  ask({ title: i18n.t('checkoutModal.rateError'), no: i18n.t('app.cancel'), yes: i18n.t('activity.retryButton') });

interface Submission {
  listingId: string;
  /** The analytics key of the screen that shows the listing's card. */
  screen: string;
  countryCode: string;
  sales: SalesDetails;
  choice: Choice;
  /** The order as the buyer sees it. */
  order: Order;
  deliveryAddress?: Partial<BuyerAddress>;
  /** Called with the data for the payment sheet. */
  handleSubmit: (payment: PaymentOrder) => void;
}

/**
 * Nobody pays a price that they have not seen. The server sets the price when it gets the order, so the listing is read
 * again after that. If it has changed, this order stays unpaid, and the buyer has to press again.
 */
export function useSubmitOrder(submission: Submission) {
  const { listingId, screen, countryCode, sales, choice, order, deliveryAddress, handleSubmit } = submission;
  const dispatch = useAppDispatch();
  const { getState } = useAppStore();
  const [isChanged, setIsChanged] = useState(false);
  const isOpen = useRef(false);
  useEffect(() => {
    isOpen.current = true;
    return () => {
      isOpen.current = false;
    };
  }, []);

  const buy = async () => {
    const data = { listing_id: listingId, user_id: selectViewerId(getState()), screen_name: screen };
    void sendEvent({ event: EVENT_NAMES.salesPost.initiateBuy, data });
    dialogs.dismissKeyboard();
    setIsChanged(false);
    const request = {
      countryCode,
      salesPostID: listingId,
      delivery: { address: deliveryAddress ?? {}, option: order.option?.order ?? 0 },
      quantity: order.quantity,
      tip: isDonation(sales) ? priceOf(selectTipPrice(getState())) : { amount: '0', currency: order.currency },
    };
    let failure: unknown;
    const payment = await dispatch(placeOrder(request)).catch((error: unknown) => {
      failure = error;
    });
    let unread = await dispatch(refreshListingAndRates(listingId));
    // Without the current exchange rates, the buyer decides whether to try again.
    while (payment && isOpen.current && unread === 'rate') {
      if (!(await offerRetry())) return;
      unread = await dispatch(refreshListingAndRates(listingId));
    }
    // The buyer has closed the checkout.
    if (!isOpen.current) return;
    const currentListing = selectReview(getState(), listingId);
    // The checkout itself shows that the listing is sold or deleted.
    if (!currentListing?.sales || !canBeBought(currentListing)) return;
    const currentOrder = orderOf(getState(), currentListing.sales, choice);
    if (!isSame(termsOf(currentOrder), termsOf(order))) {
      // The second press of a double tap was meant for the old order.
      purposeChanged();
      setIsChanged(true);
    } else if (payment && !unread) handleSubmit(payment);
    else tellCheckoutFailure(failure);
  };
  const [submit, isChecking] = useOnePress(buy);
  return { submit, isChecking, isChanged };
}
