import { tryRefreshPost } from '@/services/post/posted';
import { selectCurrency } from '@/state/exchangeRate/selectors';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import { loadExchangeRate } from '../listing/loadExchangeRate';
import { offeredOptions } from './delivery';

/**
 * Reads the listing and its exchange rates again, since both may have changed during the checkout. Resolves with what
 * could not be read, if anything.
 */
export const refreshListingAndRates =
  (listingId: string): AppThunk<Promise<'listing' | 'rate' | undefined>> =>
  async (dispatch, getState) => {
    const isListingRead = (await dispatch(tryRefreshPost(listingId))) !== undefined;
    const { sales } = selectReview(getState(), listingId) ?? {};
    const prices = [sales?.price, ...offeredOptions(sales).map(({ price }) => price)];
    const currencies = new Set(prices.flatMap((price) => price?.currency ?? []));
    const to = selectCurrency(getState());
    // With a maximum age of 0, rates are loaded even if they are fresh.
    const areRatesNew = await Promise.all([...currencies].map((from) => dispatch(loadExchangeRate(from, to, 0))));
    if (!isListingRead) return 'listing';
    return areRatesNew.every(Boolean) ? undefined : 'rate';
  };
