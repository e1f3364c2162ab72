/*
 * Sends sequences of product actions through a store and compares the resulting state, mostly as
 * the selectors return it, so reducers and selectors are tested together. The helpers build
 * records with predictable ids, which lets the tests overlap pages on purpose.
 */
import type { ProductRecord } from '../records/product';
import type { RetailerRecord } from '../records/retailer';
import { makeStore } from '../store';
import type { ProductsAction } from './actions';
import { selectBrandProductList, selectMoreFromBrand, selectProduct, selectRetailerList } from './selectors';

const brie: ProductRecord = { _id: 'p0', slugId: '12345678', name: 'Cashew brie' };

/**
 * Ids count up from `p0`, so a shorter list is the beginning of a longer one, and
 * `products(21).slice(18)` repeats `p18` and `p19` of a first page of 20.
 */
const products = (count: number): ProductRecord[] =>
  Array.from({ length: count }, (_, index) => ({ _id: `p${index}`, name: `Product ${index}` }));

/**
 * The name is part of the id: `shops(20)` and `shops(20, 'More')` have no id in common, while
 * `shops(1)` repeats `Shop0`.
 */
const shops = (count: number, name = 'Shop'): RetailerRecord[] =>
  Array.from({ length: count }, (_, index) => ({ id: `${name}${index}`, name }));

function stateAfter(...actions: ProductsAction[]) {
  const store = makeStore();
  actions.forEach(store.dispatch);
  return store.getState();
}

test('each brand has its own list, page and order, even after another brand was opened', () => {
  // The actions of two brands are interleaved, so a list that both shared would fail here. The
  // last page for `b1` brings `p18` to `p20`, of which only `p20` is new, hence 21 ids without
  // repeats.
  const state = stateAfter(
    { type: 'FETCHING_PRODUCTS_BRAND_INITIAL', _id: 'b1' },
    { type: 'RECEIVED_PRODUCTS_BRAND_INITIAL', data: products(20), _id: 'b1' },
    { type: 'UPDATE_PRODUCTS_BRAND_SORT', value: 'recent', _id: 'b1' },
    { type: 'FETCHING_PRODUCTS_BRAND_INITIAL', _id: 'b2' },
    { type: 'RECEIVED_PRODUCTS_BRAND_INITIAL', data: [brie], _id: 'b2' },
    { type: 'ERROR_FETCHING_PRODUCTS_BRAND_MORE', _id: 'b2' },
    { type: 'RECEIVED_PRODUCTS_BRAND_MORE', data: products(21).slice(18), _id: 'b1' },
  );
  const items = products(21).map(({ _id }) => _id);
  expect(selectBrandProductList(state, 'b1')).toMatchObject({
    items,
    sort: 'recent',
    skip: 40,
    hasMore: false,
    error: false,
  });
  // `skip` advances by 20 for a page, however few products came: one product gives 20 here, and
  // two pages give 40 for `b1`. The failure of the next page marks only this brand.
  expect(selectBrandProductList(state, 'b2')).toMatchObject({
    items: ['p0'],
    sort: 'most reviewed',
    skip: 20,
    error: true,
  });
  expect(selectBrandProductList(state, 'b3').items).toEqual([]);
});

test('related products are stored by the id of the product on whose page they are shown', () => {
  const state = stateAfter(
    { type: 'RECEIVED_PRODUCT', data: brie },
    { type: 'RECEIVED_PRODUCTS_MORE_FROM_BRAND', data: products(3).slice(1), _id: 'p0' },
    { type: 'ERROR_FETCHING_PRODUCTS_MORE_FROM_BRAND', _id: 'p0' },
    { type: 'ERROR_FETCHING_PRODUCT_RECOMMENDATIONS', _id: 'p0' },
  );
  expect(selectProduct(state, '12345678')).toMatchObject({ ...brie, complete: true });
  // The failure that followed the answer must not remove the two products already listed.
  expect(selectMoreFromBrand(state, 'p0')).toEqual(products(3).slice(1));
  // Nothing was received for this list, so the failure is laid over the defaults and `fetched`
  // stays false.
  expect(state.products.recommendations.p0).toEqual({ isLoading: false, items: [], error: true, fetched: false });
});

describe('retailers', () => {
  const received = (
    countryCode: string,
    data: RetailerRecord[],
    { isFirst = false, productId = 'p1' } = {},
  ): ProductsAction => ({ type: 'RECEIVED_PRODUCT_RETAILERS', ...{ productId, countryCode, data, isFirst } });

  test('load page by page, with separate loading and error flags for each product and country', () => {
    const state = stateAfter(
      received('US', shops(20), { isFirst: true }),
      received('US', [...shops(1), ...shops(18, 'More')]),
      received('FR', shops(1)),
      received('US', shops(2), { productId: 'p2' }),
      { type: 'FETCHING_PRODUCT_RETAILERS', productId: 'p1', countryCode: 'SG' },
      { type: 'ERROR_FETCHING_PRODUCT_RETAILERS', productId: 'p1', countryCode: 'FR' },
    );
    const listOf = (productId: string, countryCode: string) => selectRetailerList(state, productId, countryCode);
    // The second page has 19 shops, one of them the known `Shop0`: 20 + 18 = 38 items. Since 19 is
    // less than a full page of 20, `hasMore` becomes false.
    expect(listOf('p1', 'US')).toMatchObject({ items: { length: 38 }, page: 3, hasMore: false, isLoading: false });
    // A list without a page number counts as being at page 1, so this answer moves it to 2 even
    // without `isFirst`. The later failure changes only the flags.
    expect(listOf('p1', 'FR')).toEqual({ items: shops(1), page: 2, hasMore: false, isLoading: false, error: true });
    expect(listOf('p1', 'SG')).toEqual({ items: [], hasMore: true, isLoading: true, error: false });
    expect(listOf('p2', 'US').items).toEqual(shops(2));
    expect(listOf('p2', 'FR')).toEqual({ items: [], hasMore: true, isLoading: false, error: false });
  });

  test('begin again when their first page is read again, and the second page then comes next', () => {
    const first = received('US', shops(20), { isFirst: true });
    // Before the last action the list has 40 shops and `page` is 3. Reading the first page again
    // must drop the 20 "More" shops and set `page` back to 2.
    const state = stateAfter(first, received('US', shops(20, 'More')), first);
    expect(selectRetailerList(state, 'p1', 'US')).toMatchObject({ items: shops(20), page: 2, hasMore: true });
  });
});
