import type { PaymentOrder } from '@/platform/payments.types';
import { checkout } from '@/services/marketplace';
import type { CheckoutRequest } from '@/state/records/marketplace';
import type { AppThunk } from '@/state/types';
import { fetchFlag } from '@/tracking/featureFlags';

import { preparePayment } from './preparePayment';

const MERCHANT = 'zorvela';

/** Prepares the payment, then sends the order. Resolves with the data for the payment sheet. */
export const placeOrder =
  (order: CheckoutRequest): AppThunk<Promise<PaymentOrder>> =>
  async (dispatch) => {
    const [payment, hasGooglePay] = await Promise.all([
      dispatch(preparePayment(order.countryCode)),
      fetchFlag('google-pay', false),
    ]);
    const secrets = await checkout(order);
    // The tip is in the currency of the order, even if it is zero.
    const googlePayCurrency = hasGooglePay ? order.tip.currency : undefined;
    return { ...payment, ...secrets, merchantName: MERCHANT, googlePayCurrency };
  };
