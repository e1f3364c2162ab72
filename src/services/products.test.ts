import { waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { getPurchaseLinkForUserCountry } from '@/app/utils/purchaseLink';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';
import { selectProductPhotoList } from '@/state/images/selectors';
import {
  selectBrandProductList,
  selectMoreFromBrand,
  selectFoundProducts,
  selectProduct,
  selectRecommendations,
  selectRetailerList,
} from '@/state/products/selectors';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { products } from './products';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  setDefaultAuthorization(LOGGED_OUT_ACCESS_TOKEN);
});

const product = (name: string) => server.world.products.named(name);
const lastQuery = () => server.requests.at(-1)?.query;
const namesOf = (records: { name?: string }[]) => records.map(({ name }) => name);

const open = (_id: string, countryCode = 'SG') =>
  store.dispatch(products.fetchOne({ page: 'feed', _id, location: { countryCode } }));

describe('opening a product', () => {
  const linkEvents = () => getLatestHistory().filter(({ event }) => event === 'display product purchase link');

  test('also loads its photos, more of its brand and similar products', async () => {
    const { _id, slugId } = product('Barista oat drink');
    await open(slugId);
    await waitFor(() => expect(selectRecommendations(store.getState(), _id)).not.toEqual([]));
    const state = store.getState();
    expect(selectProduct(state, slugId)).toMatchObject({ _id, brand: { name: 'Oat & Co' }, isLoading: false });
    expect(namesOf(selectMoreFromBrand(state, _id)).sort()).toEqual(['Blueberry oatgurt', 'Cocoa oat drink']);
    expect(namesOf(selectRecommendations(state, _id))).not.toContain('Barista oat drink');
    expect(selectProductPhotoList(state, _id)).toMatchObject({ isLoading: false, error: false });
    expect(linkEvents()[0]?.data).toMatchObject({ product_id: _id, brand_name: 'Oat & Co', screen_name: 'feed' });
  });

  test('reports a purchase link to analytics only if there is one for the country', async () => {
    const before = linkEvents();
    await open(product('Barista oat drink')._id, 'JP');
    expect(linkEvents()).toEqual(before);
  });

  test.each([{ error: 'No such product' }, {}, undefined])(
    'fails without a retry when the server answers %j',
    async (body) => {
      server.refuse({ path: 'v1/products', status: 200, body: body ?? null });
      await open('p1');
      expect(selectProduct(store.getState(), 'p1')).toEqual({ isLoading: false, error: true });
      expect(server.requests).toHaveLength(1);
    },
  );

  test('also loads photos and similar products if it has no brand', async () => {
    const { _id } = product('Barista oat drink');
    product('Barista oat drink').brand = '';
    await open(_id);
    await waitFor(() => expect(selectRecommendations(store.getState(), _id)).not.toEqual([]));
    await waitFor(() => expect(selectProductPhotoList(store.getState(), _id).isLoading).toBe(false));
    expect(selectProduct(store.getState(), _id)).toMatchObject({ name: 'Barista oat drink', error: false });
    expect(selectProductPhotoList(store.getState(), _id)).toMatchObject({ error: false });
  });
});

test('the products of a brand load page by page, in the requested order', async () => {
  const brandID = server.world.brands.named('Nutcraft')._id;
  const template = product('Cashew brie');
  for (let count = 0; count < 22; count += 1) {
    server.world.products.add({ ...template, _id: server.world.newId(), name: `Brie ${count}` });
  }
  const fetchPage = (page: object) =>
    store.dispatch(products.fetchBrandProducts({ brandID, sort: 'recent', skip: 0, limit: 20, ...page }));
  await fetchPage({ initial: true });
  const list = () => selectBrandProductList(store.getState(), brandID);
  const newest = list().items.slice(0, 2);
  expect(namesOf(newest.map((id) => selectProduct(store.getState(), id)))).toEqual(['Brie 21', 'Brie 20']);
  expect(lastQuery()).not.toHaveProperty('product');

  await fetchPage({ skip: list().skip });
  expect(list()).toMatchObject({ items: { length: 25 }, hasMore: false });
});

test.each([200, 500])(
  'the product search for a new review ignores the late answer to an older search (status %i)',
  async (status) => {
    const brandID = server.world.brands.named('Oat & Co')._id;
    const search = (query?: string) =>
      store.dispatch(products.fetchPostProducts({ brandID, limit: 20, initial: true, query }));
    server.beSlow(150);
    const older = search();
    await waitFor(() => expect(server.requests).toHaveLength(1));
    server.comeBack();
    await search('drink');
    if (status === 500) server.refuse({ path: 'v1/products', status });
    await older;
    expect(namesOf(selectFoundProducts(store.getState()))).toEqual(['Barista oat drink', 'Cocoa oat drink']);
    expect(store.getState().products.post.error).toBe(false);
  },
);

describe('the shops of a product', () => {
  const ask = (productId: string, countryCode = 'SG', rest = {}) =>
    store.dispatch(products.fetchProductRetailers({ productId, countryCode, ...rest }));
  const listOf = (productId: string, countryCode = 'SG') =>
    selectRetailerList(store.getState(), productId, countryCode);
  const shops = (productId: string, countryCode?: string) => namesOf(listOf(productId, countryCode).items);

  test('are stored by product and country, from Z to A, even if another product is opened meanwhile', async () => {
    const { _id: oat, slugId } = product('Barista oat drink');
    const { _id: tempeh } = product('Classic tempeh');
    server.beSlow(150);
    const late = ask(oat, 'SG', { isFirst: true });
    await waitFor(() => expect(lastQuery()).toHaveProperty('countryCodes'));
    expect(lastQuery()).not.toHaveProperty('page');
    server.comeBack();
    await ask(tempeh);
    await late;
    expect(shops(oat)).toEqual(['Tiong Bahru Provisions', 'Green Basket']);
    expect(shops(tempeh)).toEqual(['Wet Market Stall 23', 'Green Basket']);

    await open(oat);
    await ask(slugId, 'DE');
    expect(shops(oat, 'DE')).toEqual(['The Good Larder', 'Bio am Kanal']);
    expect(shops(slugId)).toHaveLength(2);
    await ask(oat, 'SG', { page: listOf(oat).page });
    expect(lastQuery()).toMatchObject({ page: '2', limit: '20' });
    expect(shops(oat)).toHaveLength(2);
  });

  test('can be requested again after a failure, which does not affect the shops in other countries', async () => {
    const { _id } = product('Classic tempeh');
    server.goOffline();
    await ask(_id);
    expect([listOf(_id), listOf(_id, 'DE')]).toMatchObject([{ error: true }, { error: false }]);
    server.comeBack();
    await ask(_id);
    expect(shops(_id)).toHaveLength(2);
  });
});

test.each([
  [{ SG: 'sg', '*': 'all' }, 'SG', 'sg'],
  [{ SG: 'sg', '*': 'all' }, 'FR', 'all'],
  [{ SG: 'sg', '*': 'all' }, '', 'all'],
  [{ SG: 'sg' }, 'FR', ''],
  [undefined, 'SG', ''],
])('from the purchase links %j, a member in "%s" gets "%s"', (purchasability, countryCode, link) => {
  expect(getPurchaseLinkForUserCountry(purchasability, countryCode)).toBe(link);
});
