import { readStored, setItem } from '@/app/storage';
import { updateBuyerAddress } from '@/state/marketplace/marketplaceSlice';
import type { BuyerAddress } from '@/state/records/marketplace';
import type { AppThunk } from '@/state/types';

const KEY = 'userAddress';

/** Puts the address that the buyer last entered on this phone into the state. */
export const loadBuyerAddress = (): AppThunk => (dispatch) =>
  void dispatch(updateBuyerAddress(readStored<Partial<BuyerAddress>>(KEY) ?? {}));

export const saveBuyerAddress =
  (address: BuyerAddress): AppThunk =>
  (dispatch) => {
    void setItem(KEY, address);
    dispatch(updateBuyerAddress(address));
  };
