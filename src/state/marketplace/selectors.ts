import type { BuyerAddress } from '../records/marketplace';
import type { RootState } from '../types';

export const selectBuyerAddress = (state: RootState): Partial<BuyerAddress> | null => state.marketplace.buyerAddress;

export const selectIsCheckingOut = (state: RootState, listingId: string): boolean =>
  state.marketplace.checkouts[listingId]?.isLoading ?? false;
