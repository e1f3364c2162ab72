/*
 * Stores the seller id of each country next to the set of countries where the marketplace has an
 * account. The single and the batch action both write through `setSellerId`, so they treat an
 * entry alike.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { SellerAccount } from '../records/user';

/**
 * The upper-case pattern keeps `accountCountryCodes` out of the index signature, so the set can
 * share one object with the entries.
 */
export type CountryCode = Uppercase<string>;

/** The viewer's seller accounts, by country code. */
type StripeState = {
  /** Where the marketplace itself has an account with the payment service. */
  accountCountryCodes: ReadonlySet<string>;
} & { [countryCode: CountryCode]: Pick<SellerAccount, 'sellerId'> };

const initialState: StripeState = { accountCountryCodes: new Set() };

function setSellerId(state: StripeState, countryCode: string, sellerId?: string) {
  // The cast converts nothing: "sg" would get an entry apart from "SG".
  const code = countryCode as CountryCode;
  state[code] = { ...state[code], sellerId };
}

const stripeSlice = createSlice({
  name: 'stripe',
  initialState,
  reducers: {
    setStripeSellerId(state, { payload }: PayloadAction<{ countryCode: string; val?: string }>) {
      setSellerId(state, payload.countryCode, payload.val);
    },
    batchSetStripeSellerId(state, { payload }: PayloadAction<Partial<Record<string, SellerAccount>>>) {
      for (const [countryCode, account] of Object.entries(payload)) {
        setSellerId(state, countryCode, account?.sellerId);
      }
    },
    setAccountCountryCodes(state, { payload }: PayloadAction<readonly string[]>) {
      // The set is replaced, not edited, because Immer can draft a set only with its
      // `enableMapSet` plugin.
      state.accountCountryCodes = new Set(payload);
    },
  },
});

export const { setStripeSellerId, batchSetStripeSellerId, setAccountCountryCodes } = stripeSlice.actions;
export const stripeReducer = stripeSlice.reducer;
