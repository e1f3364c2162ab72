/*
 * Keeps a separate paged list of product ids for each brand, under the brand's id. Requests,
 * answers and failures pass through `changed`, which applies a step from `pagedIds` to the list of
 * the brand that the action names. Choosing an order only stores `sort`; the items are dropped or
 * kept when the first page is requested next.
 */
import * as pages from '../records/pagedIds';
import type { BrandProductsSort, ProductsAction } from './actions';
import * as types from './actionTypes';

export interface BrandProducts extends pages.PagedIds {
  sort: BrandProductsSort;
  /** The order in which `items` were requested. */
  listedBy?: BrandProductsSort;
}

export const noBrandProducts: BrandProducts = { ...pages.emptyList, sort: 'most reviewed' };

const noLists: pages.ListsByOwner<BrandProducts> = {};

/** The products of each brand that was opened. */
export function brand(state = noLists, action: ProductsAction): typeof noLists {
  const changed = (id: string, change: (list: BrandProducts) => BrandProducts) =>
    pages.changedList(state, id, noBrandProducts, change);
  switch (action.type) {
    case types.FETCHING_PRODUCTS_BRAND_INITIAL:
      return changed(action._id, (list) => ({
        ...pages.firstPageRequested(list),
        // If the member has chosen another order, the old items do not stay until the new page arrives.
        items: list.listedBy === list.sort ? list.items : [],
        listedBy: list.sort,
      }));
    case types.RECEIVED_PRODUCTS_BRAND_INITIAL:
      return changed(action._id, (list) => pages.firstPageReceived(list, action.data));
    case types.ERROR_FETCHING_PRODUCTS_BRAND_INITIAL:
      return changed(action._id, pages.firstPageFailed);
    case types.FETCHING_PRODUCTS_BRAND_MORE:
      return changed(action._id, pages.nextPageRequested);
    case types.RECEIVED_PRODUCTS_BRAND_MORE:
      return changed(action._id, (list) => pages.nextPageReceived(list, action.data));
    case types.ERROR_FETCHING_PRODUCTS_BRAND_MORE:
      return changed(action._id, pages.nextPageFailed);
    case types.UPDATE_PRODUCTS_BRAND_SORT:
      // Leaves `listedBy` at the old order, and the next first-page request relies on that
      // difference. After a change from "most reviewed" to "recent", that request empties `items`
      // and sets `listedBy` to "recent"; a repeated request then finds both equal and keeps the
      // items.
      return changed(action._id, (list) => ({ ...list, sort: action.value }));
    default:
      return state;
  }
}
