import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { BuyerAddress } from '../records/marketplace';

interface MarketplaceState {
  /** Of the last checkout; an empty one when the address page found nothing stored. */
  buyerAddress: Partial<BuyerAddress> | null;
}

const initialState: MarketplaceState = { buyerAddress: null };

const marketplaceSlice = createSlice({
  name: 'marketplace',
  initialState,
  reducers: {
    updateBuyerAddress(state, { payload }: PayloadAction<Partial<BuyerAddress>>) {
      state.buyerAddress = payload;
    },
  },
});

export const { updateBuyerAddress } = marketplaceSlice.actions;
export const marketplaceReducer = marketplaceSlice.reducer;
