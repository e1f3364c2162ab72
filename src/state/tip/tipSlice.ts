/*
 * Holds the tip as one money value that carries its own currency, starting at zero in SGD.
 */
import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import { type Money, noMoney } from '../exchangeRate/money';

interface TipState {
  price: Money;
}

const initialState: TipState = { price: noMoney('SGD') };

/** The tip that the buyer adds at the checkout. */
const tipSlice = createSlice({
  name: 'tip',
  initialState,
  reducers: {
    // Nothing is converted here; `selectTipPrice` compares the currencies when it reads.
    setTip: (_: TipState, { payload }: PayloadAction<{ val: Money }>): TipState => ({ price: payload.val }),
  },
});

export const { setTip } = tipSlice.actions;
export const tipReducer = tipSlice.reducer;
