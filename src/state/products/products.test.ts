import type { ProductRecord } from '../records/product';
import type { RetailerRecord } from '../records/retailer';
import { makeStore } from '../store';
import type { ProductsAction } from './actions';
import { selectBrandProducts, selectMoreFromBrand, selectProduct, selectRetailers } from './selectors';

const brie: ProductRecord = { _id: 'p0', slugId: '12345678', name: 'Cashew brie' };

const products = (count: number): ProductRecord[] =>
  Array.from({ length: count }, (_, index) => ({ _id: `p${index}`, name: `Product ${index}` }));

const shops = (count: number, name = 'Shop'): RetailerRecord[] =>
  Array.from({ length: count }, (_, index) => ({ id: `${name}${index}`, name }));

function stateAfter(...actions: ProductsAction[]) {
  const store = makeStore();
  actions.forEach(store.dispatch);
  return store.getState();
}

test('a new sorting leaves the brand’s list alone until its first page is asked for', () => {
  const listed: ProductsAction[] = [
    { type: 'RECEIVED_PRODUCTS_BRAND_INITIAL', data: products(20), _id: 'b1' },
    { type: 'UPDATE_PRODUCTS_BRAND_SORT', value: 'recent' },
  ];
  const sorted = stateAfter(...listed);
  expect(sorted.products.brand).toMatchObject({ sort: 'recent', hasMore: true, skip: 20 });
  expect(selectBrandProducts(sorted)).toEqual(products(20));

  const asked = stateAfter(...listed, { type: 'FETCHING_PRODUCTS_BRAND_INITIAL', _id: 'b2' });
  expect(asked.products.brand).toMatchObject({ _id: 'b2', sort: 'recent', items: [], skip: 0, isLoading: true });
});

test('related products stand under the product beside which they are shown', () => {
  const state = stateAfter(
    { type: 'RECEIVED_PRODUCT', data: brie },
    { type: 'RECEIVED_PRODUCTS_MORE_FROM_BRAND', data: products(3).slice(1), _id: 'p0' },
    { type: 'ERROR_FETCHING_PRODUCTS_MORE_FROM_BRAND', _id: 'p0' },
    { type: 'ERROR_FETCHING_PRODUCT_RECOMMENDATIONS', _id: 'p0' },
  );
  expect(selectProduct(state, '12345678')).toMatchObject({ ...brie, complete: true });
  expect(selectMoreFromBrand(state, 'p0')).toEqual(products(3).slice(1));
  expect(state.products.recommendations.p0).toEqual({ isLoading: false, items: [], error: true, fetched: false });
});

describe('retailers', () => {
  const received = (countryCode: string, data: RetailerRecord[], isFirst = false): ProductsAction => ({
    type: 'RECEIVED_PRODUCT_RETAILERS',
    ...{ countryCode, data, isFirst },
  });
  const opened: ProductsAction = { type: 'FETCHING_PRODUCT', _id: 'p1' };

  test('come page by page for each country', () => {
    const american = [received('US', shops(20), true), received('US', shops(19, 'More'))];
    const state = stateAfter(opened, ...american, received('FR', shops(1)));
    expect(selectRetailers(state, 'US')).toHaveLength(39);
    expect(selectRetailers(state, 'FR')).toEqual(shops(1));
    expect(selectRetailers(state, 'SG')).toEqual([]);
    expect(state.products.retailers).toMatchObject({ page: { US: 3, FR: 2 }, hasMore: { US: false, FR: false } });
  });

  test('begin anew with a first page, and the second one follows it', () => {
    const first = received('US', shops(20), true);
    const state = stateAfter(first, received('US', shops(20, 'More')), first);
    expect(selectRetailers(state, 'US')).toEqual(shops(20));
    expect(state.products.retailers.page).toEqual({ US: 2 });
  });

  test('belong to the product that was opened last', () => {
    const state = stateAfter(received('US', shops(2), true), opened);
    expect(selectRetailers(state, 'US')).toEqual([]);
    expect(state.products.retailers).toEqual({ isLoading: false, error: false, page: {}, hasMore: {}, limit: 20 });
  });
});
