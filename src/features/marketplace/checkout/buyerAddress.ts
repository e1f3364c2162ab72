import { getItem, setItem } from '@/app/storage';
import { updateBuyerAddress } from '@/state/marketplace/marketplaceSlice';
import type { BuyerAddress } from '@/state/records/marketplace';
import type { AppThunk } from '@/state/types';

const KEY = 'userAddress';

/** Finds the address of the last order again, also after a restart. */
export const loadBuyerAddress = (): AppThunk<Promise<void>> => async (dispatch) => {
  let stored: Partial<BuyerAddress> | null = null;
  try {
    stored = JSON.parse((await getItem(KEY)) ?? 'null');
  } catch {
    // What cannot be read counts as nothing.
  }
  dispatch(updateBuyerAddress(stored ?? {}));
};

export const saveBuyerAddress =
  (address: BuyerAddress): AppThunk =>
  (dispatch) => {
    void setItem(KEY, address);
    dispatch(updateBuyerAddress(address));
  };
