import { payments } from '@/platform/payments';
import { getMarketplaceConfig } from '@/services/marketplace';
import { setAccountCountryCodes } from '@/state/stripe/stripeSlice';
import type { AppThunk } from '@/state/types';

/** Gets everything ready for payments in a country, and gives its key. It rejects where nothing can be paid. */
export const preparePayment =
  (countryCode: string): AppThunk<Promise<string>> =>
  async (dispatch) => {
    const query = getMarketplaceConfig.initiate({ countryCode }, { subscribe: false });
    const { publishableKey, stripeAccountCountryCodes = [] } = await dispatch(query).unwrap();
    if (!publishableKey) throw new Error(`There is no key for payments in ${countryCode}`);
    dispatch(setAccountCountryCodes(stripeAccountCountryCodes));
    await payments.start(publishableKey);
    return publishableKey;
  };
