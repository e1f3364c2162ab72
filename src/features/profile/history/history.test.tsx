/*
 * Opens the page of liked items and the page of poked businesses against a sandbox server, then
 * compares the rows of the list in front with the server's records and the sent requests with the
 * ids that were passed in. Each test begins with a new server and store and a member who is logged
 * in; the visitor test replaces both again. Scrolling is done by `reachEnd`, one call for each
 * attempt to load more. Most checks read the data of the list instead of the drawn text, so rows
 * that are off the screen count too.
 */
import { screen } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { asVisitor, listInFront, openPage, press, reachEnd, settle } from '@test/openPage';
import type { startSandbox } from '@test/startSandbox';

import { i18n } from '@/i18n/i18n';
import type { ScreenParams } from '@/navigation/screenParams';
import { type makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { LikedItemsGrid } from './LikedItemsGrid';
import { Poked } from './Poked';

jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  ({ server, store } = asVisitor());
  logIn(server, store);
});

const screens = { LikedItemsGrid, Poked };
const others = ['Review', 'Article', 'Collection', 'Restaurant', 'Brand'];
/**
 * The store is read at the moment of the call, so a test that assigns another one has to do so
 * before it opens the page.
 */
const open = <Name extends keyof typeof screens>(name: Name, params?: ScreenParams[Name]) =>
  openPage({ name, params, screens, others, store, wait: 1000 });

const requestsTo = (part: string) => server.requests.filter(({ path }) => path.includes(part));
/**
 * One array of ids for each matching request, in the order of sending: a request with `in=a,b`
 * gives `['a', 'b']`, and one without the parameter gives an empty array.
 */
const requestedIds = (part: string, name: string) => requestsTo(part).map(({ query }) => query[name]?.split(',') ?? []);
const names = () => (listInFront().data as { name: string }[]).map(({ name }) => name);

describe('the items that the viewer applauded', () => {
  test('include reviews, in pages without repetitions', async () => {
    await open('LikedItemsGrid');
    for (let page = 0; page < 3; page += 1) await reachEnd();
    const reviews = (listInFront().data as { reviews: { _id: string }[] }[]).flatMap((row) => row.reviews);
    expect(new Set(reviews.map(({ _id }) => _id)).size).toBe(reviews.length);
    // A page holds at most 15 reviews, so two pages give no more than 30. A higher number proves
    // that a third page was loaded.
    expect(reviews.length).toBeGreaterThan(30);
    const { _id: robin } = server.world.people.named('robin');
    expect(reviews.every(({ _id }) => server.world.reviews.get(_id)?.likes.includes(robin))).toBe(true);
  });

  test('include lists with their owners, without requests after the last id', async () => {
    const { likedCollections } = server.world.people.named('robin');
    await open('LikedItemsGrid', { likedCollections });
    await press('Lists');
    await reachEnd();
    await reachEnd();
    const pages = requestedIds('v2/collections', 'id');
    // The ids are requested from the end of the member's list to its start. The comparison is
    // exact, so a page that was requested twice would make the flat list too long.
    expect(pages.flat()).toEqual(likedCollections.toReversed());
    expect(names()).toEqual(server.world.collections.pick(likedCollections.toReversed()).map(({ name }) => name));
    expect(screen.getAllByText('mayalim')).not.toHaveLength(0);
  });

  test('show the owners of lists after a retry', async () => {
    const { likedCollections } = server.world.people.named('robin');
    // Only the first request for the owners fails. `getLists` then still returns the lists, but
    // without the names of their owners, and that is the state checked before the retry.
    server.refuse({ path: 'v2/users', status: 500, times: 1 });
    await open('LikedItemsGrid', { likedCollections });
    await press('Lists');
    expect([names().length > 0, screen.queryByText('mayalim')]).toEqual([true, null]);
    await press('Retry');
    expect(screen.getAllByText('mayalim')).not.toHaveLength(0);
    expect(screen.queryByText('Retry')).toBeNull();
  });

  test('include articles, and repeat a page that failed, also when the member returns to them', async () => {
    const { likedArticles } = server.world.people.named('robin');
    // The two refusals are used up by the first visit to the tab and by the return to it, so the
    // request after "Retry" is the first to succeed.
    server.refuse({ path: 'articles/query', status: 500, times: 2 });
    await open('LikedItemsGrid', { likedArticles });
    await press('Articles');
    expect(screen.queryByText('Like what you see?')).toBeNull();
    await press('Lists');
    await press('Articles');
    await press('Retry');
    await reachEnd();
    await reachEnd();
    // The first two requests are the refused ones. They must have asked for the same ids as the
    // third, and only the requests from the third on may add up to the whole list.
    const [first, second, ...pages] = requestedIds('articles/query', 'in');
    expect([first, second]).toEqual([pages[0], pages[0]]);
    expect(pages.flat()).toEqual(likedArticles.toReversed());
  });

  test('are replaced by the sign-up for visitors, even if a link has opened the page', async () => {
    ({ server, store } = asVisitor());
    store.dispatch({ type: 'LOG_OUT' });
    await open('LikedItemsGrid');
    expect(screen.getByText('Sign up or log in')).toBeOnTheScreen();
    expect(requestsTo('liked-reviews')).toEqual([]);
  });

  test('are not requested when there are no ids', async () => {
    await open('LikedItemsGrid', { likedArticles: [], likedCollections: [] });
    // Counted after the page has opened, so that only requests caused by the two tabs can change
    // the number.
    const before = server.requests.length;
    await press('Lists');
    expect(screen.getByText(/by clapping the collection!/)).toBeOnTheScreen();
    await press('Articles');
    expect(screen.getByText(/by clapping the article!/)).toBeOnTheScreen();
    expect(server.requests).toHaveLength(before);
  });
});

describe('the businesses that the viewer poked', () => {
  test('come latest first, without deleted ones, until the ids run out', async () => {
    const ids = [...server.world.restaurants].slice(0, 25).map(({ _id }) => _id);
    const expected = server.world.restaurants.pick(ids).map(({ name }) => name);
    // `splice` puts two unknown ids in the places 12 and 13 and returns the two real ids that were
    // there, whose names are then taken out of the expected ones. That leaves 25 ids, but 23
    // names.
    for (const gone of ids.splice(12, 2, 'deleted-1', 'deleted-2'))
      expected.splice(expected.indexOf(server.world.restaurants.get(gone)!.name), 1);
    await open('Poked', { restaurants: ids, brands: [] });
    // The title counts the ids, including the two without a record.
    expect(screen.getByText('25 restaurants')).toBeOnTheScreen();
    for (let page = 0; page < 3; page += 1) await reachEnd();
    expect(names()).toEqual(expected.toReversed());
    // In reversed order the unknown ids have the places 11 and 12, so the second page asks for 10
    // ids and yields 8 rows. Such a short page must not end the list: the last 5 ids are still
    // requested.
    expect(requestedIds('restaurants/query', 'in').map((page) => page.length)).toEqual([10, 10, 5]);

    await press('Brands');
    expect(screen.getByText(/a request to the brand to add more vegan products/)).toBeOnTheScreen();
    expect(requestsTo('v1/brands')).toEqual([]);
  });

  test('load after a retry when the first page has failed', async () => {
    server.refuse({ path: 'restaurants/query', status: 500, times: 1 });
    await open('Poked', { restaurants: [server.world.restaurants.named('Green Fork')._id], brands: [] });
    await press('Retry');
    expect(screen.getByText('Green Fork')).toBeOnTheScreen();
    expect(screen.getByText('1 restaurant')).toBeOnTheScreen();
  });

  test('include brands, which load before their tab is opened', async () => {
    await open('Poked', { restaurants: [], brands: [server.world.brands.find(() => true)!._id] });
    expect(requestsTo('v1/brands')).toHaveLength(1);
    await press('Brands');
    // The second number is still 1, because opening the tab uses the brands that were loaded
    // together with the page.
    expect([names().length, requestsTo('v1/brands').length]).toEqual([1, 1]);
  });

  test('come from the viewer’s record after a reload', async () => {
    // Without parameters the page has no ids from the screen before it, and has to take them from
    // the viewer's record.
    const { where } = await open('Poked');
    expect(screen.getByText(/^\d\d restaurants$/)).toBeOnTheScreen();
    await press('back');
    expect(where()?.name).toBe('Home');
    expect(getLatestHistory()[0]?.data).toEqual({ source_screen: 'poked', destination_screen: 'settings' });
  });
});

test.each(['es', 'ja'] as const)('the page of poked businesses has no English left in "%s"', async (language) => {
  await i18n.changeLanguage(language);
  await open('Poked', { restaurants: [], brands: [] });
  await settle();
  expect(screen.queryByText(/restaurant\b|dishes/)).toBeNull();
  // The language is shared by the tests of this module, and the others look for English texts.
  await i18n.changeLanguage('en');
});
