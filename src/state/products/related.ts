/*
 * Keeps two tables of short product lists, one for products of the same brand and one for
 * recommendations. Both reducers use the same three steps, `requested`, `received` and `failed`,
 * and differ only in the actions they answer to. The lists hold ids; the records from the same
 * answers are stored in the `all` table of the product state.
 */
import { loaded } from '../records/entityTable';
import { idsOf } from '../records/pagedIds';
import { getEntry } from '../getEntry';
import type { ProductsAction } from './actions';
import * as types from './actionTypes';

/** A few products that are shown on the page of another product. */
interface RelatedProducts {
  isLoading: boolean;
  items: string[];
  error: boolean;
  /**
   * Tells an empty answer from a list that was never received. Later requests and failures leave
   * it true.
   */
  fetched: boolean;
}

/** By the id of the product on whose page they are shown. */
type RelatedTable = Readonly<Record<string, RelatedProducts>>;

const noLists: RelatedTable = {};
const noProducts: RelatedProducts = { isLoading: false, items: [], error: false, fetched: false };

/**
 * The order of the spreads matters: defaults fill a new entry, the stored entry overrides them,
 * and the flags come last. Earlier items therefore stay while the list is read again.
 */
const requested = (lists: RelatedTable, id: string): RelatedTable => ({
  ...lists,
  [id]: { ...noProducts, ...getEntry(lists, id), isLoading: true, error: false },
});

/**
 * Replaces the whole entry, since these lists have no further pages to add.
 */
const received = (lists: RelatedTable, id: string, products: { _id: string }[]): RelatedTable => ({
  ...lists,
  [id]: { ...loaded, items: idsOf(products), fetched: true },
});

const failed = (lists: RelatedTable, id: string): RelatedTable => ({
  ...lists,
  [id]: { ...noProducts, ...getEntry(lists, id), isLoading: false, error: true },
});

export function moreFromBrand(state = noLists, action: ProductsAction): RelatedTable {
  switch (action.type) {
    case types.FETCHING_PRODUCTS_MORE_FROM_BRAND:
      return requested(state, action._id);
    case types.RECEIVED_PRODUCTS_MORE_FROM_BRAND:
      return received(state, action._id, action.data);
    case types.ERROR_FETCHING_PRODUCTS_MORE_FROM_BRAND:
      return failed(state, action._id);
    default:
      return state;
  }
}

/** Similar products, of any brand. */
export function recommendations(state = noLists, action: ProductsAction): RelatedTable {
  switch (action.type) {
    case types.FETCHING_PRODUCT_RECOMMENDATIONS:
      return requested(state, action._id);
    case types.RECEIVED_PRODUCT_RECOMMENDATIONS:
      return received(state, action._id, action.data);
    case types.ERROR_FETCHING_PRODUCT_RECOMMENDATIONS:
      return failed(state, action._id);
    default:
      return state;
  }
}
