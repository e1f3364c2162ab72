/*
 * Tests the product page as a whole, against a sandbox server and a real store, with the other
 * screens given only by name. Each test starts as a visitor located in Singapore, opens the page
 * through `open`, and then checks what is on the screen, which requests the server received, where
 * navigation went or what analytics recorded. Tests that need other data change the server's rows
 * or its availability before they open the page. `server` and `store` are shared by the helpers
 * and replaced before each test.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { View } from 'react-native';
import type { ReactTestInstance } from 'react-test-renderer';

import { logIn } from '@test/logIn';
import { asVisitor, openPage, press, reachEnd, settle } from '@test/openPage';
import { renderOverHome } from '@test/renderOverHome';
import type { startSandbox } from '@test/startSandbox';

import { ERROR_FETCHING_IP_COUNTRY, RECEIVED_IP_COUNTRY } from '@/state/location/actionTypes';
import type { ProductRecord } from '@/state/records/product';
import type { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { Product } from './Product';
import { ProductInformation } from './ProductInformation';

// Timers fire only when a test moves the clock, so long waits such as the one in the offline test
// cost no real time.
jest.useFakeTimers();

/**
 * The helpers below read both variables when they are called, so a test may replace them, as the
 * one about the failed country lookup does.
 */
let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

/**
 * Puts the viewer in a country by dispatching the result of a finished lookup, so no lookup
 * request is needed. The default position is the one that makes the nearest shop 0.03 km away in a
 * later test.
 */
function beIn(countryCode: string, lat = 1.285, lng = 103.832) {
  const data = { json: {}, city: '', region: '', countryCode, position: { lat, lng } };
  store.dispatch({ type: RECEIVED_IP_COUNTRY, data } as never);
}

beforeEach(() => {
  ({ server, store } = asVisitor());
  beIn('SG');
});

const productRow = (name = 'Cashew brie') => server.world.products.named(name);
/**
 * Matches any part of the path, so `/products` also finds the ratings request of a product. An
 * empty result therefore rules out both.
 */
const asked = (part: string) => server.requests.filter(({ path }) => path.includes(part));
/**
 * Returns the data of each matching event, not only whether there was one, so that a test can also
 * detect a duplicate report.
 */
const reported = (event: string) =>
  getLatestHistory()
    .filter((entry) => entry.event === event)
    .map(({ data }) => data);

const pages = ['Brand', 'Retailers', 'WhereToBuy', 'WebViewContainer', 'Review', 'Report'];
const others = [...pages, 'PostStack', 'AddToCollectionStack', 'SimpleSignUp'];

/**
 * The route record is `unknown` because tests also pass null, an empty object and incomplete
 * records.
 */
const open = (routeRecord: unknown, wait?: number) =>
  openPage({
    name: 'Product',
    params: { product: routeRecord, previousScreen: 'feed' },
    screens: { Product },
    others,
    store,
    wait,
  });

test.each<[string, (row: ReturnType<typeof productRow>) => unknown]>([
  ['long id', ({ _id }) => ({ _id })],
  ['short id of a link', ({ slugId }) => ({ _id: slugId })],
])('the page opens by the product’s %s, and requests everything else by the long id', async (_, toRouteRecord) => {
  const row = productRow();
  await open(toRouteRecord(row));
  expect(screen.getByText(/^Cashew Brie/)).toBeOnTheScreen();
  expect(screen.getByText('amelie')).toBeOnTheScreen();
  expect(screen.getByLabelText(/^5: \d+%$/)).toBeOnTheScreen();
  // The exact list proves two things: the ratings are requested once, and with the long id even if
  // the route had the short one.
  expect(asked('/ratings').map(({ path }) => path)).toEqual([`/api/v1/products/${row._id}/ratings`]);
  expect(asked('v2/retailers').map(({ query }) => query.productId)).toEqual([row._id]);
});

// Each case is wrapped in an array of its own because `test.each` spreads a row into arguments.
// The last case has an id, but one that must not lead to a request.
test.each([[null], [{}], [{ _id: 'follow' }]])(
  'no product is found for %j, and no request is sent',
  async (routeRecord) => {
    await open(routeRecord);
    expect(screen.getByText('No product found')).toBeOnTheScreen();
    expect(asked('/products')).toEqual([]);
  },
);

test('while offline, the page of a product shows what it knows, and a retry loads everything', async () => {
  const { _id } = productRow();
  server.goOffline();
  // The name comes from the route alone, since no request can succeed. The long wait gives the
  // page time to give up loading and offer the retry.
  await open({ _id, name: 'cashew brie' }, 70_000);
  expect(screen.getByText('Cashew Brie')).toBeOnTheScreen();
  server.comeBack();
  await press('Retry');
  expect(screen.getByText('amelie')).toBeOnTheScreen();
  expect(screen.getByLabelText(/^5: \d+%$/)).toBeOnTheScreen();
  expect(screen.getByText('Suggested by members')).toBeOnTheScreen();
  expect(screen.queryByText('Retry')).toBeNull();
});

test('a product keeps its details when a list returns a shorter record of it', async () => {
  const { _id } = productRow();
  await open({ _id });
  const data = [{ _id, name: 'cashew brie' }];
  // This list belongs to another product but contains this one with only an id and a name. Merging
  // it into the store must not remove the description or the brand.
  act(() => void store.dispatch({ type: 'RECEIVED_PRODUCT_RECOMMENDATIONS', _id: 'another', data }));
  expect(screen.getByText(/Bloomy rind/)).toBeOnTheScreen();
  expect(screen.getByText('by Nutcraft')).toBeOnTheScreen();
});

test('the viewer’s country is looked up again if that failed at the start', async () => {
  // Starts over with a new visitor, because `beforeEach` has already given the current one a
  // country.
  ({ server, store } = asVisitor());
  store.dispatch({ type: ERROR_FETCHING_IP_COUNTRY });
  await open(productRow());
  await settle();
  expect(screen.getByText(/^(Where to buy|Other buying options)$/)).toBeOnTheScreen();
  expect(asked('ipinfo')).toHaveLength(1);
});

test('the view of a product is reported to analytics once, when its shops are known', async () => {
  const { _id, brand } = productRow('Night owl coffee');
  // Filters by product, since the second product pushed below may report a view of its own.
  const views = () => reported('view product').filter((data) => data?.product_id === _id);
  // While the shops are unknown, the event could not say whether there are any, so nothing may be
  // reported yet.
  server.refuse({ path: 'v2/retailers', status: 500 });
  await open({ _id });
  expect(views()).toEqual([]);
  // Removes the first page, so that the next `open` mounts a new one that has not reported
  // anything.
  screen.unmount();

  server.comeBack();
  const { push, goBack } = await open({ _id });
  // Going to another product and back must not report the first one again.
  await push({ product: { _id: productRow()._id } });
  await goBack();
  const about = { brand_id: brand, brand_name: 'Moonlight Roasters', product_name: 'Night owl coffee' };
  expect(views()).toEqual([expect.objectContaining({ ...about, are_retailers_displayed: true })]);
});

test('a button loads more reviews of a product, even after going back from another one', async () => {
  const count = (id: string) => server.world.reviews.filter(({ product }) => product === id).length;
  // Needs a product with more than 20 reviews, so that there is still something to load after the
  // first page.
  const many = server.world.products.find(({ _id }) => count(_id) > 20)!;
  const { push, goBack } = await open({ _id: many._id });
  await reachEnd();
  // Reaching the end of the page loads only the first reviews; further ones wait for the button.
  expect(asked('reviews/query')).toHaveLength(1);
  await push({ product: { _id: productRow()._id } });
  await goBack();

  // The refused request must not count as a loaded page. The second press then brings the list to
  // 20 reviews, and all must belong to this product although another one was opened in between.
  server.refuse({ path: 'reviews/query', status: 500 });
  await press('Load more reviews');
  server.comeBack();
  await press('Load more reviews');
  const { items } = store.getState().reviews.product[many._id]!;
  const listed = items.map((id) => store.getState().reviews.all[id]?.product?._id);
  expect(listed).toEqual(Array(20).fill(many._id));
});

describe('buying a product', () => {
  // Changes the server's row in place, so it has to run before the page is opened.
  const withShop = (purchasability: ProductRecord['purchasability'], isPremium = true) =>
    Object.assign(productRow(), { purchasability, isPremium });

  // The columns are the rest of the test's name, the shop addresses by country code, whether the
  // product is premium, the title of the link to other shops, and the address that the brand
  // button opens, or null if there is no such button.
  test.each<[string, ProductRecord['purchasability'], boolean, string, string | null]>([
    [
      'the brand’s shop and others when the brand sells it here',
      { SG: 'shop.example/brie' },
      true,
      'Other buying options',
      'https://shop.example/brie',
    ],
    ['only other shops when the brand sells it elsewhere', { FR: 'https://shop.example' }, true, 'Where to buy', null],
    [
      'only other shops when it is no premium product',
      { '*': 'https://shop.example' },
      false,
      'Other buying options',
      null,
    ],
    [
      'only other shops when the address of the brand’s shop is invalid',
      { SG: 'javascript:alert(1)' },
      true,
      'Where to buy',
      null,
    ],
  ])('the page offers %s', async (_, purchasability, isPremium, title, uri) => {
    const { _id } = withShop(purchasability, isPremium);
    const { where, goBack } = await open({ _id });
    if (uri) {
      await press('Buy from brand');
      expect(where()).toMatchObject({ name: 'WebViewContainer', params: { uri, screen: 'product' } });
      await goBack();
    } else {
      expect(screen.queryByText('Buy from brand')).toBeNull();
    }
    await press(new RegExp(title));
    // The flag goes with the title, not with the brand button: the product that is not premium has
    // no button, yet its title is "Other buying options" and the flag is true.
    const hasPurchaseLink = title === 'Other buying options';
    expect(where()).toMatchObject({ name: 'Retailers', params: { productId: _id, hasPurchaseLink } });
  });

  test('the page names the nearest shop and links to the others', async () => {
    const { where } = await open({ _id: productRow()._id });
    expect(screen.getByText('Available at Tiong Bahru Provisions')).toBeOnTheScreen();
    expect(screen.getByText('55 Tiong Bahru Road #01-53,... • 0.03 km away')).toBeOnTheScreen();
    await press('See all retailers');
    const { slugId } = productRow();
    expect(where()).toMatchObject({ name: 'WhereToBuy', params: { productName: 'Cashew brie', slugId } });
  });

  test('the distance to the nearest shop is in kilometres in the US, too, and no shop is shown when the viewer’s position is unknown', async () => {
    beIn('US', 40.7, -73.95);
    await open({ _id: productRow()._id });
    expect(screen.getByText(/• \d\.\d+ km away$/)).toBeOnTheScreen();
    screen.unmount();
    // A latitude of zero marks the position as unknown, even though the longitude is set.
    beIn('US', 0, 103);
    await open({ _id: productRow()._id });
    expect(screen.queryByText(/^Available at/)).toBeNull();
  });
});

test('a member can review the product, and a visitor is led to the sign-up', async () => {
  const { _id } = productRow();
  const { where, goBack } = await open({ _id });
  await press('Review this product');
  expect(where()?.name).toBe('SimpleSignUp');
  await goBack();
  // Logs in while the product page is still open, so the same button must now act for a member
  // without a reload.
  act(() => void logIn(server, store));
  await press('Review this product');
  expect(where()).toMatchObject({ name: 'PostStack', params: { screen: 'ReviewHub' } });
  // Starting the review has to fill the draft in the store, including the brand, before the review
  // screen uses it.
  expect(store.getState().reviews.post).toMatchObject({
    type: 'product',
    product: { _id },
    brand: { name: 'Nutcraft' },
  });
});

// Each case pairs extra fields with all the words expected. An average price of 2.4 gives "$$",
// while a price of 0, a count of 0 reviews and an empty brand name add nothing.
test.each<[Partial<ProductRecord>, string]>([
  [{}, 'Oat Drink'],
  [{ category: 'drinks', subcategory: 'plant milk' }, 'Drinks Plant Milk Oat Drink'],
  [{ reviews: 0, brand: { _id: 'b', name: '' }, price: { average: 2 } }, 'Oat Drink $$'],
  [{ reviews: 3, brand: { _id: 'b', name: 'Oat & Co' }, price: { average: 0 } }, 'Oat Drink by Oat & Co 3'],
  [{ price: { average: 2.4 } }, 'Oat Drink $$'],
])('a product with %j shows "%s"', async (fields, words) => {
  const Info = () => (
    <View testID="info">
      <ProductInformation product={{ _id: 'p', name: 'oat drink', ...fields }} />
    </View>
  );
  renderOverHome({ name: 'Info', screens: { Info }, others, store });
  await settle();
  // Collects the text in reading order and skips whatever is hidden from screen readers.
  const textOf = (node: ReactTestInstance | string): string =>
    typeof node === 'string' ? node : node.props['aria-hidden'] ? '' : node.children.map(textOf).join(' ');
  // Icon fonts place their glyphs in this private range of Unicode, so they would otherwise appear
  // among the words.
  const icons = /[\uE000-\uF8FF]/g;
  expect(textOf(screen.getByTestId('info')).replace(icons, '').trim().split(/\s+/).join(' ')).toBe(words);
});

test('each photo in view is reported to analytics once', async () => {
  const { _id } = productRow();
  await open({ _id });
  const pager = screen.getAllByLabelText(/^1 \/ \d+$/)[0]!;
  // Scrolls to offsets 750, 750 and 1500. The repeated position must not be reported again, so
  // three scrolls give two events.
  for (const photo of [1, 1, 2]) {
    fireEvent(pager, 'scroll', { currentTarget: { scrollLeft: photo * 750, style: {} } });
    await settle();
  }
  // Takes the number of photos from the pager's label, for example 4 from "1 / 4", so the test
  // does not depend on the sandbox's data.
  const [, total] = /\/ (\d+)/.exec(pager.props['aria-label']) ?? [];
  const data = { screen_name: 'product', entity_type: 'product', entity_id: _id, media_count: Number(total) };
  expect(reported('swipe media')).toEqual([expect.objectContaining(data), expect.objectContaining(data)]);
});
