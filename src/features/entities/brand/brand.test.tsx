/*
 * Tests the brand page as a whole, with a real store and a sandbox in place of the server. A test
 * looks up a brand by name in the sandbox, opens the page by its id and then acts through the
 * screen. Results are checked on the screen, in the store and in the requests that the sandbox has
 * recorded. `server` and `store` are shared with the helpers and replaced before each test, so the
 * helpers have to read them when called and not earlier.
 */
import { fireEvent, screen } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { asVisitor, listInFront, openPage, press, reachEnd, settle } from '@test/openPage';
import type { startSandbox } from '@test/startSandbox';

import { selectBrandProductList, selectProduct } from '@/state/products/selectors';
import type { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';
import { getLatestHistory } from '@/tracking/analytics';

import { Brand } from './Brand';

jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  // The outer parentheses are required, since a statement that starts with a brace would be read
  // as a block.
  ({ server, store } = asVisitor());
});

const brandRow = (name: string) => server.world.brands.named(name);
/**
 * Query values are strings, hence '0' and '20' in the expectations.
 */
const pagesAsked = () => server.requests.filter(({ path }) => path.endsWith('v1/products')).map(({ query }) => query);
const events = () => getLatestHistory().map(({ event }) => event);

const others = ['Product', 'WebViewContainer', 'PostStack', 'AddToCollectionStack', 'SimpleSignUp'];

/**
 * The record is `unknown` so that a test can pass as little as an id.
 */
const open = (routeRecord: unknown) =>
  openPage({
    name: 'Brand',
    params: { brand: routeRecord, previousScreen: 'product' },
    screens: { Brand },
    others,
    store,
  });

/** The names of the products in the store's list of a brand, in their order. */
const listed = (id: string) => {
  const state = store.getState();
  // Read from the store, because a long list need not have all its rows drawn.
  return selectBrandProductList(state, id).items.map((product) => selectProduct(state, product).name);
};
/**
 * Returns the item itself and not its text, so that `toBe` can compare identity.
 */
const firstTile = () => listInFront().data[0];

test.each(['_id', 'slugId'] as const)(
  'the page opens by the brand’s %s, and requests its products by _id',
  async (kind) => {
    // The route gets either kind of id, but the products must be requested by `_id`, which a page
    // opened by slug learns only from the loaded record.
    const row = brandRow('Nutcraft');
    await open({ _id: row[kind] });
    expect(screen.getByText('3 products')).toBeOnTheScreen();
    expect(screen.getByText(/Smoked Almond Feta/)).toBeOnTheScreen();
    // Comparing the whole array also proves that the first page is requested just once.
    expect(pagesAsked()).toEqual([expect.objectContaining({ brand: row._id, skip: '0' })]);
  },
);

// Pages hold 20 products. For 47 the requests skip 0, 20 and 40, and the last page, with 7, ends
// the list. For exactly 20 the first page is full, so a second request is needed to find out that
// nothing follows.
test.each([
  ['Good Spread', 20, ['0', '20']],
  ['Cacao Atlas', 47, ['0', '20', '40']],
])('the products of %s, %d in all, load page by page', async (name, count, skips) => {
  const { _id } = brandRow(name);
  await open({ _id });
  // Reaches the end more often than there are pages, so a request too many would show up in the
  // skips.
  for (let page = 0; page < 4; page += 1) await reachEnd();
  expect(pagesAsked().map(({ skip }) => skip)).toEqual(skips);
  // The set drops duplicates, so a product that was listed twice in place of another would make
  // the size too small.
  expect(new Set(listed(_id)).size).toBe(count);
});

test('the page says so when a brand has no products or does not exist', async () => {
  await open({ _id: brandRow('Not Yet Foods')._id });
  expect(screen.getByText('0 products')).toBeOnTheScreen();
  expect(screen.getByText('There are no products yet. Be the first to review one!')).toBeOnTheScreen();
  expect(screen.queryByText('Recent')).toBeNull();
  screen.unmount();
  // No brand has this id, so there is no record to show and nothing to share.
  await open({ _id: '0123456789abcdef01234567' });
  expect(screen.getByText('No brand found')).toBeOnTheScreen();
  expect(screen.queryByTestId('actions-share')).toBeNull();
});

describe('the order of a brand’s products', () => {
  // A skip of 0 marks a list that begins anew, so this gives the orders in which the list was
  // started.
  const firstPages = () =>
    pagesAsked()
      .filter(({ skip }) => skip === '0')
      .map(({ sort }) => sort);

  test('a new order replaces the previous one, even if the answer for that arrives late', async () => {
    const { _id } = brandRow('Cacao Atlas');
    await open({ _id });
    // Answers are held back by 1000 while the taps follow each other after 100, so earlier orders
    // are still being fetched when the next one is chosen.
    server.beSlow(1000);
    // The repeated 'Best Rated' must not cause a request, as `switchSort` returns early when the
    // order stays the same.
    for (const order of ['Recent', 'Best Rated', 'Best Rated']) {
      fireEvent.press(screen.getByText(order));
      await settle(100);
    }
    await settle(3000);
    server.beSlow(0);
    const best = listed(_id).slice(0, 20);
    // The slice allows 20 at most, so this length means that a full first page is there.
    expect([firstPages(), best.length]).toEqual([['most reviewed', 'recent', 'best rated'], 20]);
    await press('Recent');
    // Without this difference between the two orders, the last comparison would prove nothing.
    expect(listed(_id).slice(0, 20)).not.toEqual(best);
    await press('Best Rated');
    expect(listed(_id).slice(0, 20)).toEqual(best);
  });

  test('a new order can be retried after a failure', async () => {
    const { _id } = brandRow('Good Spread');
    await open({ _id });
    server.refuse({ path: 'v1/products', status: 500 });
    await press('Recent');
    server.comeBack();
    await press('Retry');
    // 'recent' appears twice, for the refused request and for the retry: the failure does not undo
    // the chosen order.
    expect(firstPages()).toEqual(['most reviewed', 'recent', 'recent']);
    expect(listed(_id)).toHaveLength(20);
  });
});

test('the next brand opens in the order chosen last, and the one below keeps its own', async () => {
  const { push, goBack } = await open({ _id: brandRow('Good Spread')._id });
  await press('Recent');
  await push({ brand: { _id: brandRow('Nutcraft')._id } });
  // Nothing was chosen for this brand yet, so its first request shows the order taken over from
  // the other page.
  expect(pagesAsked().at(-1)).toMatchObject({ brand: brandRow('Nutcraft')._id, sort: 'recent' });
  // Changes only the brand in front; the page below must still have 'Recent' selected after going
  // back.
  await press('Best Rated');
  await goBack();
  expect(screen.getByRole('button', { name: 'Recent', selected: true })).toBeOnTheScreen();
});

test('two stacked brand pages keep their own products, also after going back', async () => {
  const [cacao, spread] = [brandRow('Cacao Atlas'), brandRow('Good Spread')];
  const { push, goBack } = await open({ _id: cacao._id });
  const first = firstTile();
  await push({ brand: { _id: spread._id } });
  await goBack();
  expect(firstTile()).toBe(first);
  for (let page = 0; page < 4; page += 1) await reachEnd();
  // Only the page in front was scrolled to its end, so it has all 47 while the other brand stays
  // at its first 20.
  expect([listed(cacao._id), listed(spread._id)]).toMatchObject([{ length: 47 }, { length: 20 }]);
});

test('following a brand shows at once, and is reverted if the server refuses', async () => {
  const { _id } = brandRow('Good Spread');
  logIn(server, store);
  await open({ _id });
  const follows = () => selectViewer(store.getState()).followedBrands?.includes(_id);
  server.refuse({ path: 'followBrand', status: 500 });
  fireEvent.press(screen.getByLabelText('follow button touchable'));
  // Checked before `settle`, so the change is visible without waiting for the server, whose
  // refusal then takes it back.
  expect(follows()).toBe(true);
  await settle();
  expect(follows()).toBe(false);
  server.comeBack();
  await press('follow button touchable');
  expect([follows(), events()[0]]).toEqual([true, 'follow brand']);
});

test('the page of a brand shows the name from the card while loading, and no link to an invalid website', async () => {
  const { _id } = brandRow('Nutcraft');
  server.beSlow(1000);
  // Alters the record on the server only; the route still passes just the id and the name.
  Object.assign(brandRow('Nutcraft'), { website: 'javascript:alert(1)', image: undefined, banner: undefined });
  await open({ _id, name: 'Nutcraft' });
  expect(screen.getByText('Nutcraft')).toBeOnTheScreen();
  // No number may appear yet, because the record from the card says nothing about products.
  expect(screen.queryByText(/\d+ products/)).toBeNull();
  await settle(3000);
  expect(screen.getByText('3 products')).toBeOnTheScreen();
  expect(screen.queryByText('View website')).toBeNull();
});

test('the page of a brand can be drawn even if fields of the record are null', async () => {
  const { _id, name } = brandRow('Nutcraft');
  // Used here to answer successfully with a body of its own. Null matters because defaults in
  // destructuring replace only undefined.
  server.refuse({
    path: _id,
    status: 200,
    body: { _id, name, website: null, image: null, banner: null, description: null },
  });
  await open({ _id });
  expect(screen.getByText(name)).toBeOnTheScreen();
});

test('"Review a product" lets members choose one of the brand’s products', async () => {
  const { _id } = brandRow('Nutcraft');
  logIn(server, store);
  const { where } = await open({ _id });
  await press('Review a product');
  expect(where()).toMatchObject({ name: 'PostStack', params: { screen: 'Step2SelectItem' } });
  // The review in the store already has the brand, though the product is still to be chosen.
  expect(store.getState().reviews.post).toMatchObject({ type: 'product', brand: { _id } });
});
