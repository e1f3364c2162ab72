/*
 * Tracks for each country whether the seller is onboarded and whether that is still being checked.
 * The two fields arrive through separate actions in any order, so every write copies the entry
 * first and then sets one field.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { SellerAccount } from '../records/user';

interface Onboarding {
  isOnboarded?: boolean;
  /** The status is still being requested. */
  isCheckingStatus?: boolean;
}

/** The state of the viewer's seller accounts, by country code. */
type StripeOnboardingState = Partial<Record<string, Onboarding>>;

const initialState: StripeOnboardingState = {};

type Mark = PayloadAction<{ countryCode: string; val: boolean }>;

const stripeOnboardingSlice = createSlice({
  name: 'stripeOnboarding',
  initialState,
  reducers: {
    setIsOnboardedOnStripe(state, { payload: { countryCode, val } }: Mark) {
      // Spreading an absent entry adds nothing, so the first mark for a country creates its entry.
      state[countryCode] = { ...state[countryCode], isOnboarded: val };
    },
    setIsCheckingStripeStatus(state, { payload: { countryCode, val } }: Mark) {
      state[countryCode] = { ...state[countryCode], isCheckingStatus: val };
    },
    batchSetIsOnboarded(state, { payload }: PayloadAction<Partial<Record<string, SellerAccount>>>) {
      for (const [countryCode, account] of Object.entries(payload)) {
        // An account that is undefined makes the status unknown again. Countries that are not in
        // the payload keep theirs, and `isCheckingStatus` is not touched.
        state[countryCode] = { ...state[countryCode], isOnboarded: account?.isOnboarded };
      }
    },
  },
});

export const { setIsOnboardedOnStripe, setIsCheckingStripeStatus, batchSetIsOnboarded } = stripeOnboardingSlice.actions;
export const stripeOnboardingReducer = stripeOnboardingSlice.reducer;
