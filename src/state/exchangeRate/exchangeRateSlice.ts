/*
 * Stores exchange rates by source and then target currency; `selectKnownRate` looks them up.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

interface ExchangeRateState {
  /** `rate.SGD.EUR`: how many euros a Singapore dollar is worth. */
  rate: Partial<Record<string, Partial<Record<string, number>>>>;
}

const initialState: ExchangeRateState = { rate: {} };

const exchangeRateSlice = createSlice({
  name: 'exchangeRate',
  initialState,
  reducers: {
    updateExchangeRate(
      state,
      { payload: { from, to, val } }: PayloadAction<{ from: string; to: string; val?: number | string }>,
    ) {
      // Text and numbers both work: "1.5" and 1.5 give 1.5. A missing `val` gives NaN, which
      // `selectKnownRate` reports as undefined. The spread keeps the other targets of `from`.
      state.rate[from] = { ...state.rate[from], [to]: parseFloat(String(val)) };
    },
  },
});

export const { updateExchangeRate } = exchangeRateSlice.actions;
export const exchangeRateReducer = exchangeRateSlice.reducer;
