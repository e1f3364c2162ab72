import type { RetailerRecord } from '../records/retailer';
import type { ProductsAction } from './actions';
import * as types from './actionTypes';

interface Paging {
  isLoading: boolean;
  error: boolean;
  /** By country code: the page to ask for next, and whether there may be one. */
  page: Readonly<Record<string, number>>;
  hasMore: Readonly<Record<string, boolean>>;
  limit: number;
}

/** Beside the paging, each country's shops stand under its code. */
export type Retailers = Paging & { readonly [countryCode: Uppercase<string>]: RetailerRecord[] | undefined };

const noRetailers: Retailers = { isLoading: false, error: false, page: {}, hasMore: {}, limit: 20 };

export const retailersIn = (retailers: Retailers, countryCode: string): RetailerRecord[] | undefined =>
  retailers[countryCode as Uppercase<string>];

type Received = Extract<ProductsAction, { type: 'RECEIVED_PRODUCT_RETAILERS' }>;

/** A first page starts the country's list anew, and the second page comes next. */
function received(retailers: Retailers, { countryCode, data, isFirst }: Received): Retailers {
  const known = isFirst ? undefined : retailersIn(retailers, countryCode);
  const page = (known && retailers.page[countryCode]) ?? 1;
  return {
    ...retailers,
    isLoading: false,
    error: false,
    [countryCode]: known ? [...known, ...data] : data,
    hasMore: { ...retailers.hasMore, [countryCode]: data.length === retailers.limit },
    page: { ...retailers.page, [countryCode]: page + 1 },
  };
}

/** Where the product that was opened last can be bought. */
export function retailers(state = noRetailers, action: ProductsAction): Retailers {
  switch (action.type) {
    case types.FETCHING_PRODUCT:
    case types.DROPPED_PRODUCT_RETAILERS:
      return noRetailers;
    case types.FETCHING_PRODUCT_RETAILERS:
      return { ...state, isLoading: true, error: false };
    case types.RECEIVED_PRODUCT_RETAILERS:
      return received(state, action);
    case types.ERROR_FETCHING_PRODUCT_RETAILERS:
      return { ...state, isLoading: false, error: true };
    default:
      return state;
  }
}
