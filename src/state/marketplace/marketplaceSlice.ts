import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { BuyerAddress } from '../records/marketplace';

interface MarketplaceState {
  /** Of the last order; an empty one when the phone has none. */
  buyerAddress: Partial<BuyerAddress> | null;
  /** Whether an order is on its way to the server or to its payment, by listing. */
  checkouts: Partial<Record<string, { isLoading: boolean }>>;
}

const initialState: MarketplaceState = { buyerAddress: null, checkouts: {} };

const marketplaceSlice = createSlice({
  name: 'marketplace',
  initialState,
  reducers: {
    updateBuyerAddress(state, { payload }: PayloadAction<Partial<BuyerAddress>>) {
      state.buyerAddress = payload;
    },
    setIsCheckingOut(state, { payload }: PayloadAction<{ listingId: string; isLoading: boolean }>) {
      state.checkouts[payload.listingId] = { isLoading: payload.isLoading };
    },
  },
});

export const { updateBuyerAddress, setIsCheckingOut } = marketplaceSlice.actions;
export const marketplaceReducer = marketplaceSlice.reducer;
