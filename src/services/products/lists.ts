import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import * as types from '@/state/products/actionTypes';
import type { ProductRecord } from '@/state/records/product';

import { fetchData } from '../fetchData';
import { fetchList } from '../fetchList';

interface BrandPage {
  brandID: string;
  /** A product to leave out. */
  productID?: string;
  sort: string;
  skip: number;
  limit: number;
  /** Starts the list anew. */
  initial?: boolean;
}

export const fetchBrandProducts = ({ productID, brandID, sort, skip, limit, initial }: BrandPage) => {
  const query = toQuery({
    query: 'brand',
    brand: brandID,
    sort,
    ascending: false,
    skip,
    limit,
    platform: device.os,
    ...(productID && { product: productID }),
  });
  return fetchData({
    path: `${config.api.products}?${query}`,
    type: 'products',
    subtype: initial ? 'brandInitial' : 'brandMore',
    _id: brandID,
  });
};

const firstFew = () => ({ skip: 0, limit: 7, platform: device.os });

/** For the page of a product: the most popular other products of the same brand. */
export const fetchMoreFromBrand = (product: string, brand: string) => {
  const query = toQuery({ query: 'brand', brand, sort: 'popular', ascending: false, product, ...firstFew() });
  const path = `${config.api.products}?${query}`;
  return fetchData({ path, type: 'products', subtype: 'moreFromBrand', _id: product });
};

export const fetchSimilarProducts = (product: string) => {
  const path = `${config.api.products}?${toQuery({ query: 'similar', product, ...firstFew() })}`;
  return fetchData({ path, type: 'products', subtype: 'recommendations', _id: product });
};

interface ProductSearch {
  brandID: string;
  skip?: number;
  limit: number;
  /** Starts the list anew. */
  initial?: boolean;
  /** What was typed. */
  query?: string;
}

const firstPage = {
  fetching: types.FETCHING_PRODUCTS_POST_INITIAL,
  received: types.RECEIVED_PRODUCTS_POST_INITIAL,
  error: types.ERROR_FETCHING_PRODUCTS_POST_INITIAL,
} as const;

const nextPage = {
  fetching: types.FETCHING_PRODUCTS_POST_MORE,
  received: types.RECEIVED_PRODUCTS_POST_MORE,
  error: types.ERROR_FETCHING_PRODUCTS_POST_MORE,
} as const;

/** For somebody who chooses the product of a new review: the products of a brand. */
export const fetchPostProducts = ({ brandID, skip, limit, initial, query = '' }: ProductSearch) => {
  const parameters = toQuery({
    type: 'redux',
    brand: brandID,
    platform: device.os,
    skip: initial ? 0 : skip,
    limit,
    sort: 'alphabetical',
    text: query,
  });
  const steps = initial ? firstPage : nextPage;
  return fetchList<ProductRecord[]>({
    path: `${config.api.products}?${parameters}`,
    list: 'products.post',
    fetching: { type: steps.fetching },
    received: (data) => ({ type: steps.received, data, _id: brandID }),
    failed: { type: steps.error },
  });
};
