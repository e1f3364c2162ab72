import { createAsyncThunk } from '@reduxjs/toolkit';

import { http } from '@/api/http';
import { config } from '@/app/config';
import { setItem } from '@/app/storage';
import { getCurrencyCode } from '@/state/exchangeRate/money';
import type { RootState } from '@/state/types';

import { GetExchangeRatesDocument } from './graphqlDocuments';

/** The value of one unit of `from` in the currency `to`; undefined when the server does not know it. */
export async function fetchExchangeRate(from: string, to: string): Promise<number | undefined> {
  const query = { query: GetExchangeRatesDocument, variables: { currencyPair: { from, to } } };
  const { data } = await http.post(config.api.graphql, query, {
    headers: { 'Content-Type': 'application/json' },
    outlivesSession: true,
  });
  return data?.data?.exchangeRate?.value;
}

/** Stores the currency of a new member. It applies from the next time that the viewer is fetched. */
export const setCurrencyFromLocation = createAsyncThunk(
  'exchangeRate/setCurrencyFromLocation',
  async (location?: Pick<RootState['location'], 'country'>) => {
    const currencyCode = getCurrencyCode(location?.country.countryCode);
    await setItem('currencyCode', currencyCode);
    return currencyCode;
  },
);
