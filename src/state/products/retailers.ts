import { sentLength } from '@/platform/nulls';

import { getEntry } from '../getEntry';
import type { RetailerRecord } from '../records/retailer';
import type { ProductsAction } from './actions';
import * as types from './actionTypes';

/** Where one product can be bought in one country. */
export interface RetailerList {
  items: RetailerRecord[];
  isLoading: boolean;
  error: boolean;
  hasMore: boolean;
  /** Which page to ask for next; the first one is asked for without a number. */
  page?: number;
}

/** By the id of the product, and then by the code of the country. */
type RetailersByProduct = Readonly<Record<string, Readonly<Record<string, RetailerList>>>>;

const pageSize = 20;

const noLists: RetailersByProduct = {};
export const noRetailers: RetailerList = { items: [], isLoading: false, error: false, hasMore: true };

type Received = Extract<ProductsAction, { type: 'RECEIVED_PRODUCT_RETAILERS' }>;

/** Adds a page to the list. A first page replaces the list, and the next request asks for the second page. */
function received({ items, page = 1 }: RetailerList, { data, isFirst }: Received): RetailerList {
  const known = isFirst ? [] : items;
  const ids = new Set(known.map(({ id }) => id));
  return {
    isLoading: false,
    error: false,
    items: [...known, ...data.filter(({ id }) => !ids.has(id))],
    hasMore: sentLength(data) === pageSize,
    page: isFirst ? 2 : page + 1,
  };
}

export function retailers(state = noLists, action: ProductsAction): RetailersByProduct {
  const changed = (
    { productId, countryCode }: { productId: string; countryCode: string },
    change: (list: RetailerList) => RetailerList,
  ): RetailersByProduct => {
    const lists = getEntry(state, productId) ?? {};
    return { ...state, [productId]: { ...lists, [countryCode]: change(lists[countryCode] ?? noRetailers) } };
  };
  switch (action.type) {
    case types.FETCHING_PRODUCT_RETAILERS:
      return changed(action, (list) => ({ ...list, isLoading: true, error: false }));
    case types.RECEIVED_PRODUCT_RETAILERS:
      return changed(action, (list) => received(list, action));
    case types.ERROR_FETCHING_PRODUCT_RETAILERS:
      return changed(action, (list) => ({ ...list, isLoading: false, error: true }));
    default:
      return state;
  }
}
