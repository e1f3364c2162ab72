import { useEffect, useRef, useState } from 'react';

import { logException } from '@/api/errors';
import { isSame } from '@/app/utils/changedFields';
import { useOnePress } from '@/components/useOnePress';
import { failureKey } from '@/i18n/failureKey';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { purposeChanged } from '@/platform/latePress';
import { priceOf } from '@/state/exchangeRate/money';
import { useAppDispatch, useAppStore } from '@/state/hooks';
import type { BuyerAddress, CheckoutRequest } from '@/state/records/marketplace';
import { selectReview } from '@/state/reviews/selectors';
import { selectTipPrice } from '@/state/tip/selectors';

import { canBeBought, isDonation } from './delivery';
import { type Choice, type Order, orderOf, termsOf } from './order';
import { type Payment, preparePayment } from './preparePayment';
import { readOrderAnew } from './readOrderAnew';

interface Agreement {
  listingId: string;
  countryCode: string;
  choice: Choice;
  /** As the buyer sees it. */
  order: Order;
  deliveryAddress?: Partial<BuyerAddress>;
  handleSubmit: (order: CheckoutRequest, payment: Payment) => void;
}

/** Nobody pays anything else than what they have seen: an order that has changed meanwhile waits for another press. */
export function useSubmitOrder({ listingId, countryCode, choice, order, deliveryAddress, handleSubmit }: Agreement) {
  const { t } = useTranslation();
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

  const check = async () => {
    const tip = priceOf(selectTipPrice(getState()));
    dialogs.dismissKeyboard();
    setIsChanged(false);
    // It may take a while, in which the order can change: so it comes first.
    const payment = await dispatch(preparePayment(countryCode)).catch((error: unknown) => {
      logException(error, 'marketplace checkout error');
      return undefined;
    });
    const isRead = payment && (await dispatch(readOrderAnew(listingId)));
    // Whoever has closed the checkout buys nothing.
    if (!isOpen.current) return;
    if (!isRead) {
      dialogs.alert(t(failureKey('checkoutModal.error')));
      return;
    }
    const { sales, status } = selectReview(getState(), listingId) ?? {};
    // The summary says by itself that the thing is sold.
    if (!sales || !canBeBought({ sales, status })) return;
    if (!isSame(termsOf(orderOf(getState(), sales, choice)), termsOf(order))) {
      // The second of two quick presses was for the order as it was.
      purposeChanged();
      setIsChanged(true);
      return;
    }
    const request = {
      countryCode,
      salesPostID: listingId,
      delivery: { address: deliveryAddress ?? {}, option: order.option?.order ?? 0 },
      quantity: order.quantity,
      tip: isDonation(sales) ? tip : { amount: '0', currency: order.currency },
    };
    handleSubmit(request, payment);
  };
  const [submit, isChecking] = useOnePress(check);
  return { submit, isChecking, isChanged };
}
