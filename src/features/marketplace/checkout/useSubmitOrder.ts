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
import { readOrderAnew } from './readOrderAnew';
import { tellCheckoutFailure } from './tellCheckoutFailure';

const offerRetry = () =>
  ask({ title: i18n.t('checkoutModal.rateError'), no: i18n.t('app.cancel'), yes: i18n.t('activity.retryButton') });

interface Agreement {
  listingId: string;
  /** The analytics key of where its card stands. */
  screen: string;
  countryCode: string;
  sales: SalesDetails;
  choice: Choice;
  /** As the buyer sees it. */
  order: Order;
  deliveryAddress?: Partial<BuyerAddress>;
  /** Is given what opens the payment sheet. */
  handleSubmit: (payment: PaymentOrder) => void;
}

/**
 * Nobody pays anything else than what they have seen. The server puts the price on an order when it gets it, so the
 * listing is read after that: where it has changed, the order is left unpaid, and the new one waits for another press.
 */
export function useSubmitOrder(agreement: Agreement) {
  const { listingId, screen, countryCode, sales, choice, order, deliveryAddress, handleSubmit } = agreement;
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
    let unread = await dispatch(readOrderAnew(listingId));
    while (payment && isOpen.current && unread === 'rate') {
      if (!(await offerRetry())) return;
      unread = await dispatch(readOrderAnew(listingId));
    }
    // Whoever has closed the checkout buys nothing.
    if (!isOpen.current) return;
    const now = selectReview(getState(), listingId);
    // The summary says by itself that the thing is sold.
    if (!now?.sales || !canBeBought(now)) return;
    if (!isSame(termsOf(orderOf(getState(), now.sales, choice)), termsOf(order))) {
      // The second of two quick presses was for the order as it was.
      purposeChanged();
      setIsChanged(true);
    } else if (payment && !unread) handleSubmit(payment);
    else tellCheckoutFailure(failure);
  };
  const [submit, isChecking] = useOnePress(buy);
  return { submit, isChecking, isChanged };
}
