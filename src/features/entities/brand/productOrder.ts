import { services } from '@/services/services';
import type { BrandProductsSort } from '@/state/products/actions';
import { UPDATE_PRODUCTS_BRAND_SORT } from '@/state/products/actionTypes';
import { selectBrandProductList } from '@/state/products/selectors';
import type { AppThunk } from '@/state/types';

/** Fetches the first page of a brand's products, in the order that is chosen for them. */
export const fetchFirstProducts =
  (brandID: string): AppThunk<Promise<unknown>> =>
  (dispatch, getState) => {
    const { sort, limit } = selectBrandProductList(getState(), brandID);
    return dispatch(services.products.fetchBrandProducts({ brandID, sort, skip: 0, limit, initial: true }));
  };

/** Changes the order at once, even while a page in the old order is still on its way. */
export const switchSort =
  (brandID: string, sort: BrandProductsSort): AppThunk =>
  (dispatch, getState) => {
    if (sort === selectBrandProductList(getState(), brandID).sort) return;
    dispatch({ type: UPDATE_PRODUCTS_BRAND_SORT, _id: brandID, value: sort });
    void dispatch(fetchFirstProducts(brandID));
  };

/** When the page of a brand opens: sorts its products in the order that was last chosen for any brand. */
export const restoreLastSort =
  (brandID: string): AppThunk =>
  (dispatch, getState) => {
    const { brandSort } = getState().products;
    if (brandSort === selectBrandProductList(getState(), brandID).sort) return;
    dispatch({ type: UPDATE_PRODUCTS_BRAND_SORT, _id: brandID, value: brandSort });
  };
