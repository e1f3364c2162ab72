import type { PaymentOrder } from '@/platform/payments.types';
import { checkout } from '@/services/marketplace';
import type { CheckoutRequest } from '@/state/records/marketplace';
import type { AppThunk } from '@/state/types';
import { fetchFlag } from '@/tracking/featureFlags';

import { preparePayment } from './preparePayment';

const MERCHANT = 'zorvela';

/** An order is sent once its payment can follow, and answers what that needs. */
export const placeOrder =
  (order: CheckoutRequest): AppThunk<Promise<PaymentOrder>> =>
  async (dispatch) => {
    const [payment, hasGooglePay] = await Promise.all([
      dispatch(preparePayment(order.countryCode)),
      fetchFlag('google-pay', false),
    ]);
    const secrets = await checkout(order);
    const googlePayCurrency = hasGooglePay ? order.tip.currency : undefined;
    return { ...payment, ...secrets, merchantName: MERCHANT, googlePayCurrency };
  };
