/*
 * Combines the parts of the product state. Product records are kept once, in `all`, while the
 * lists in `brand`, `moreFromBrand`, `recommendations` and `post` hold ids that selectors look up
 * there. Each action reaches all parts, so one received page fills both the table and its list.
 */
import { combineReducers } from '@reduxjs/toolkit';

import { patched, withPartialRecords, withSlug, withWholeRecord } from '../records/entityTable';
import * as pages from '../records/pagedIds';
import type { BrandProductsSort, ProductEntry, ProductsAction } from './actions';
import * as types from './actionTypes';
import { brand } from './brand';
import { moreFromBrand, recommendations } from './related';
import { retailers } from './retailers';

/** A deleted product leaves null behind. */
type ProductTable = Record<string, ProductEntry | null>;

const noProducts: ProductTable = {};

function all(state = noProducts, action: ProductsAction): ProductTable {
  switch (action.type) {
    case types.FETCHING_PRODUCT:
      return patched(state, action._id, { isLoading: true, error: false });
    case types.RECEIVED_PRODUCT:
      // Replaces the entry instead of merging, so a field that the new record lacks disappears.
      // `slug` handles the same action and notes the short id.
      return withWholeRecord(state, action.data);
    case types.ERROR_FETCHING_PRODUCT:
      return patched(state, action._id, { isLoading: false, error: true });
    case types.UPDATED_PRODUCTS:
      // The key stays with null as its value, so lists may go on naming a deleted product:
      // `entriesOf` leaves out null entries.
      return action.value ? patched(state, action._id, action.value) : { ...state, [action._id]: null };
    case types.RECEIVED_PRODUCTS_MORE_FROM_BRAND:
    case types.RECEIVED_PRODUCT_RECOMMENDATIONS:
    case types.RECEIVED_PRODUCTS_BRAND_INITIAL:
    case types.RECEIVED_PRODUCTS_BRAND_MORE:
    case types.RECEIVED_PRODUCTS_POST_INITIAL:
    case types.RECEIVED_PRODUCTS_POST_MORE:
      // Merging matters because these records may be shorter than the stored ones. A product that
      // was read whole keeps its other fields and `complete: true` when it turns up in a list.
      return withPartialRecords(state, action.data);
    default:
      return state;
  }
}

/** The search for the product that a new review is about. */
function post(state = pages.emptySearch, action: ProductsAction): pages.ItemSearch {
  switch (action.type) {
    case types.FETCHING_PRODUCTS_POST_INITIAL:
      return pages.searchStarted(state);
    case types.RECEIVED_PRODUCTS_POST_INITIAL:
      return { ...pages.firstPageReceived(state, action.data), _id: action._id };
    case types.ERROR_FETCHING_PRODUCTS_POST_INITIAL:
      return pages.firstPageFailed(state);
    case types.FETCHING_PRODUCTS_POST_MORE:
      return pages.nextPageRequested(state);
    case types.RECEIVED_PRODUCTS_POST_MORE:
      // Clears the mark that an earlier failed attempt at a further page may have left.
      return { ...pages.nextPageReceived(state, action.data), error: false };
    case types.ERROR_FETCHING_PRODUCTS_POST_MORE:
      return pages.nextPageFailed(state);
    case types.UPDATE_PRODUCTS_POST_QUERY:
      // Only the text changes here; the products found so far stay in the list.
      return { ...state, query: action.value };
    default:
      return state;
  }
}

const noSlugs: Readonly<Record<string, string>> = {};

/** The id of each product, by the short id that links have. */
const slug = (state = noSlugs, action: ProductsAction) =>
  action.type === types.RECEIVED_PRODUCT ? withSlug(state, action.data) : state;

/** The order that was chosen last for the products of any brand; the next brand begins with it. */
const brandSort = (state: BrandProductsSort = 'most reviewed', action: ProductsAction) =>
  action.type === types.UPDATE_PRODUCTS_BRAND_SORT ? action.value : state;

/**
 * `findEntry` takes `all` and `slug` from this state by name, so those two keys must stay as they
 * are.
 */
export const productsReducer = combineReducers({
  all,
  brand,
  brandSort,
  moreFromBrand,
  recommendations,
  post,
  retailers,
  slug,
});
