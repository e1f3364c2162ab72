import { payments } from '@/platform/payments';
import type { PaymentOrder } from '@/platform/payments.types';
import { getMarketplaceConfig } from '@/services/marketplace';
import { selectAccountCountryCodes } from '@/state/stripe/selectors';
import { setAccountCountryCodes } from '@/state/stripe/stripeSlice';
import type { AppThunk } from '@/state/types';
import { fetchFlag } from '@/tracking/featureFlags';

/** What a payment needs beside its order. */
export interface Payment extends Pick<PaymentOrder, 'publishableKey' | 'merchantCountry'> {
  hasGooglePay: boolean;
}

/** Where the payment counts as made when the product has no account in the country of the listing. */
const HOME = 'US';

/** Gets everything ready for payments in a country. It rejects where nothing can be paid. */
export const preparePayment =
  (countryCode: string): AppThunk<Promise<Payment>> =>
  async (dispatch, getState) => {
    const query = getMarketplaceConfig.initiate({ countryCode }, { subscribe: false });
    const [{ publishableKey, stripeAccountCountryCodes = [] }, hasGooglePay] = await Promise.all([
      dispatch(query).unwrap(),
      fetchFlag('google-pay', false),
    ]);
    if (!publishableKey) throw new Error(`There is no key for payments in ${countryCode}`);
    dispatch(setAccountCountryCodes(stripeAccountCountryCodes));
    await payments.start(publishableKey);
    const merchantCountry = selectAccountCountryCodes(getState()).has(countryCode) ? countryCode : HOME;
    return { publishableKey, merchantCountry, hasGooglePay };
  };
