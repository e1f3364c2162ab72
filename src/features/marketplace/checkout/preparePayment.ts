import { payments } from '@/platform/payments';
import type { PaymentOrder } from '@/platform/payments.types';
import { getMarketplaceConfig } from '@/services/marketplace';
import { selectAccountCountryCodes } from '@/state/stripe/selectors';
import { setAccountCountryCodes } from '@/state/stripe/stripeSlice';
import type { AppThunk } from '@/state/types';

/** The merchant's country, unless the product has an account in the country of the listing. */
const HOME_COUNTRY = 'US';

/** Starts the payment service for the country of a listing. Rejects if no payments are possible there. */
export const preparePayment =
  (countryCode: string): AppThunk<Promise<Pick<PaymentOrder, 'publishableKey' | 'merchantCountry'>>> =>
  async (dispatch, getState) => {
    const query = getMarketplaceConfig.initiate({ countryCode }, { subscribe: false });
    const { publishableKey, stripeAccountCountryCodes = [] } = await dispatch(query).unwrap();
    if (!publishableKey) throw new Error(`There is no key for payments in ${countryCode}`);
    dispatch(setAccountCountryCodes(stripeAccountCountryCodes));
    await payments.start(publishableKey);
    const hasAccount = selectAccountCountryCodes(getState()).has(countryCode);
    return { publishableKey, merchantCountry: hasAccount ? countryCode : HOME_COUNTRY };
  };
