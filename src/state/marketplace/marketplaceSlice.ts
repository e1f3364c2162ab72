import { createSlice, type PayloadAction } from '@reduxjs/toolkit';

import type { BuyerAddress } from '../records/marketplace';

interface MarketplaceState {
  /** The address of the last order; empty if the phone has none. */
  buyerAddress: Partial<BuyerAddress> | null;
  /** Whether an order is being sent or paid, by the id of its listing. */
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
