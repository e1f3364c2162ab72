import { findFocusedRoute } from '@react-navigation/native';

import { config } from '@/app/config';
import { links } from '@/platform/links';
import { links as phoneLinks } from '@/platform/links.ts';
import { openedLinks } from '@/platform/links.web';

import { claimedPaths } from './claimedPaths';
import { linking, parseURL } from './linking';
import { navigateFromURL } from './navigateFromURL';
import { addressOf } from './screenAddress';

/**
 * The library declares `getStateFromPath` as optional, hence `NonNullable`. The result includes
 * undefined, which means that no screen opens.
 */
type State = ReturnType<NonNullable<typeof linking.getStateFromPath>>;

/**
 * The second argument would be the link configuration; `linking` ignores it and uses its own
 * `linkTable`.
 */
const open = (path: string): State => linking.getStateFromPath?.(path, undefined);

/**
 * A record id in its long form, with 24 hexadecimal digits. For dishes the form decides the param:
 * this one arrives as `_id`, an eight-digit one as `slugId`.
 */
const _id = '5f0c1a2b3c4d5e6f7a8b9c0d';

/** The routes from the root to the one in front, those underneath it in round brackets. */
function trail(state: State): string {
  // The empty text stands for "opens nothing" and is what the rows for foreign pages expect.
  if (!state) return '';
  // A state made from a link may have no index, so the last route counts as the one in front, as
  // in `getActiveRouteName`.
  const { name, state: inner } = state.routes.at(-1) ?? {};
  const below = state.routes.slice(0, -1).map((route) => `(${route.name}) `);
  // For "/activity" the tab's routes are Feed and Activity, which gives "Main > FeedTab > (Feed)
  // Activity". The part in brackets proves that the back button has a screen to return to.
  return `${below.join('')}${name}${inner ? ` > ${trail(inner)}` : ''}`;
}

/** Whether Android hands a page of the site to the app. */
const isClaimed = (page: string) => {
  // Only the path is compared with the claims, so query and anchor are cut off: "/hashtags/#vegan"
  // is tested as "/hashtags/". The host merely completes relative addresses.
  const { pathname } = new URL(page, 'https://www.zorvela.example');
  // A `path` must match completely, a `pathPrefix` only at the start. "/posts" is claimed as a
  // whole and "/posts/" as a beginning, so "/postscript" matches neither and stays in the browser.
  return claimedPaths().some((claim) =>
    'path' in claim ? claim.path === pathname : pathname.startsWith(claim.pathPrefix),
  );
};

describe('an address from outside the app', () => {
  // Each row holds an address, its trail and the params of the screen in front. "/create/listing"
  // matches among the explore tab's links, but `inTabWithScreen` moves it to the feed tab with
  // Feed underneath. "/users/dishes" is a profile, because a section name counts only as the whole
  // path or after "/explore/". "/postscript" is rewritten to "/reviewscript" by `normalizePath`
  // and then matches no link.
  test.each([
    ['/feed', 'Main > FeedTab > Feed', undefined],
    ['/activity', 'Main > FeedTab > (Feed) Activity', undefined],
    ['/create/review', 'Main > FeedTab > (Feed) Step0TypeOrOnboarding', undefined],
    ['/create/social', 'Main > FeedTab > (Feed) GeneralPostFormModal', undefined],
    ['/create/listing', 'Main > FeedTab > (Feed) CreatePost', { type: 'listing' }],
    ['/articles/ten-soups', 'Main > ExploreTab > (Explore) Article', { article: { slug: 'ten-soups' } }],
    [`/brands/oat-${_id}`, 'Main > ExploreTab > (Explore) Brand', { brand: { _id } }],
    ['/collections/best-01234567', 'Main > ExploreTab > (Explore) Collection', { collection: { _id: '01234567' } }],
    ['/dishes/green-curry-01234567', 'Main > ExploreTab > (Explore) Dish', { dish: { slugId: '01234567' } }],
    [`/dishes/${_id}`, 'Main > ExploreTab > (Explore) Dish', { dish: { _id } }],
    ['/dishes/green-curry-1234', 'Main > ExploreTab > (Explore) Dish', { dish: null }],
    ['/hashtags/%23vegan', 'Main > ExploreTab > (Explore) Tags', { tag: 'vegan' }],
    ['/hashtags/#vegan', 'Main > ExploreTab > (Explore) Tags', { tag: 'vegan' }],
    ['/products/oat-milk-4711', 'Main > ExploreTab > (Explore) Product', { product: { _id: '4711' } }],
    [`/restaurants/fork-${_id}`, 'Main > ExploreTab > (Explore) Restaurant', { restaurant: { _id } }],
    [`/reviews/${_id}`, 'Main > ExploreTab > (Explore) Review', { review: { _id } }],
    [`/listings/${_id}`, 'Main > ExploreTab > (Explore) Review', { review: { _id } }],
    ['/users/jane', 'Main > ExploreTab > (Explore) Profile', { username: 'jane' }],
    ['/users/dishes', 'Main > ExploreTab > (Explore) Profile', { username: 'dishes' }],
    ['/users/jane/store', 'Main > ExploreTab > (Explore) StoreFront', { username: 'jane' }],
    ['/users/jane/collections', 'Main > ExploreTab > (Explore) Collections', { username: 'jane' }],
    ['/dishes', 'Main > ExploreTab > Explore', { sectionKey: 'dishes' }],
    ['/posts', 'Main > ExploreTab > Explore', { sectionKey: 'posts' }],
    ['/explore/marketplace', 'Main > ExploreTab > Explore', { sectionKey: 'marketplace' }],
    ['/explore/dishes/foo', 'Main > ExploreTab > Explore', { sectionKey: 'foo' }],
    ['/near', 'Main > MapTab > Map', undefined],
    ['/marketplace', 'Main > MarketplaceTab > Marketplace', {}],
    ['/marketplace/npo', 'Main > MarketplaceTab > Marketplace', { category: 'npo' }],
    ['/impact', 'Main > ImpactTab > Challenge', undefined],
    ['/redemption-history', 'Main > ImpactTab > (Challenge) RedemptionHistory', undefined],
    ['/partners', 'Main > ImpactTab > (Challenge) GiveToPartners', undefined],
    ['/signup', 'SimpleSignUp > (SignUpSingleAuth) SignUpFormNew', undefined],
    ['/signup/email', 'SimpleSignUp > SignUpSingleAuth', { auth: 'email' }],
    ['/postscript', '', undefined],
    ['/policies/terms', '', undefined],
    ['/reset-password?code=1', '', undefined],
    ['/en/map', '', undefined],
  ])('%s opens "%s"', (path, expected, params) => {
    const state = open(path);
    expect(trail(state)).toBe(expected);
    // Android's claims and the link table have to agree. A page that is claimed but opens nothing
    // would leave the user in the app without the page, and one that opens but is not claimed
    // would stay in the browser.
    expect(isClaimed(path)).toBe(expected !== '');
    expect(state && findFocusedRoute(state)?.params).toEqual(params);
  });
});

test('the link back from the payment service opens the app, but no screen', () => {
  const back = '/?comingFromStripeOnboarding=true';
  // The front page is claimed by the exact path "/", which the query does not affect, while the
  // link table has no screen for it.
  expect([isClaimed(back), open(back)]).toEqual([true, undefined]);
});

/** Whatever a stranger puts into a link, it opens a page of the web site or nothing. */
describe('an unusual or malicious address', () => {
  // As on phones, which have no "/open/<Route>" addresses.
  beforeEach(() => void jest.replaceProperty(links, 'hasAddressBar', phoneLinks.hasAddressBar));
  // Also puts back the replaced `hasAddressBar`. The suite on the address bar below would fail
  // without this, as its "/open/" addresses would open nothing.
  afterEach(() => jest.restoreAllMocks());

  const dish = { dish: { slugId: '12345678' } };

  // An undefined name means that no state came back at all; a null param means that the page opens
  // but has no valid record to load. Paths are decoded once: "/users/%2e%2e/feed" becomes "/feed",
  // whereas "/users/%252e%252e" keeps "%2e%2e" as a user name. Of a repeated query param the first
  // value counts, so `searchTerm` is "50%" and not "x".
  test.each([
    // Anchors, and what other programs add to a link.
    ['/dishes/curry-12345678#reviews', 'Dish', dish],
    ['/dishes/curry-12345678#:~:text=so%20good?%2Fopen%2F', 'Dish', dish],
    ['/dishes/curry-12345678/?utm_source=mail&fbclid=x#top', 'Dish', dish],
    ['dishes//curry-12345678///', 'Dish', dish],
    ['/hashtags/#:~:text=vegan', 'Explore', { sectionKey: 'hashtags' }],
    ['/hashtags/vegan#top', 'Tags', { tag: 'vegan' }],
    ['/hashtags/%E3%83%93%E3%83%BC%E3%82%AC%E3%83%B3', 'Tags', { tag: 'ビーガン' }],
    // Invalid ids: the page says that it found nothing, and requests nothing.
    ['/brands/follow', 'Brand', { brand: null }],
    ['/brands/oat-', 'Brand', { brand: null }],
    ['/restaurants/x-follow', 'Restaurant', { restaurant: null }],
    ['/restaurants/x%3Fa=b', 'Restaurant', { restaurant: null }],
    ['/products/oat-12%00', undefined, undefined],
    ['/collections/best-1234567', 'Collection', { collection: null }],
    ['/reviews/12345678', 'Review', { review: null }],
    ['/articles/%20', 'Article', { article: null }],
    // A page takes only the params that its links have, and only valid values.
    ['/explore?searchTerm=50%25&searchTerm=x&sectionKey=..%2Fadmin', 'Explore', { searchTerm: '50%' }],
    ['/explore?searchTerm[]=x&username=jane&constructor=x&__proto__=y', 'Explore', undefined],
    ['/signup?email=somebody@else.example&uid=1&providerId=google.com', 'SignUpFormNew', undefined],
    ['/signup/email?fromIntro=true', 'SignUpSingleAuth', { auth: 'email' }],
    ['/users/jane?username=joe&selectedIdentity=omnivore', 'Profile', { username: 'jane' }],
    [`/users/jane?userId=${_id}`, 'Profile', { username: 'jane', userId: _id }],
    ['/users/jane/collections?userId=joe&isViewer=true', 'Collections', { username: 'jane' }],
    ['/redemption-history?user=%7B%22_id%22%3A%22joe%22%7D&username=jane', 'RedemptionHistory', undefined],
    ['/challenge?screen=Settings&params=%7B%7D', 'Challenge', undefined],
    // Attempts to get around the rules, with "..", with slashes, and with letters in other forms.
    ['/open/../aaaaaWebViewContainer?uri=https://evil.example', undefined, undefined],
    ['/open/../aaaaaOnboardingTags?uniqueTags=7', undefined, undefined],
    ['/users/%2e%2e/feed', 'Feed', undefined],
    ['/users/%2E./%2e%2e/open/Settings', undefined, undefined],
    ['/users/%252e%252e', 'Profile', { username: '%2e%2e' }],
    ['/users/..%2fopen%2fSettings', undefined, undefined],
    ['/\\evil.example/open\\Settings', undefined, undefined],
    ['//evil.example/feed', undefined, undefined],
    ['/users/%E0%A4%A', undefined, undefined],
    ['/DISHES/curry-12345678', undefined, undefined],
    ['/ｏｐｅｎ/Settings', undefined, undefined],
    ['/open', undefined, undefined],
    ['https://evil.example/feed', undefined, undefined],
  ])('%s opens the screen %s', (path, name, params) => {
    const state = open(path);
    const route = state && findFocusedRoute(state);
    expect(route?.name).toBe(name);
    // An additional param with a value fails the comparison, so this also proves that params which
    // a link does not list, such as `isViewer` for Collections, were dropped.
    expect(route?.params).toEqual(params);
  });

  test('opens nothing on phones when it begins with "/open"', () => {
    // The same address in four spellings: plain, with a doubled slash, with a "." segment, and
    // with "o" written as "%6F".
    for (const path of ['/open/Settings', '//open/Settings', '/open/./Settings', '/%6Fpen/Settings']) {
      expect(open(path)).toBeUndefined();
    }
  });

  test('may be very long', () => {
    // The slug has 200,000 characters and ends with "-", so no id follows the last dash and the
    // dish is null.
    const { params } = findFocusedRoute(open(`/dishes/${'a-'.repeat(100_000)}`)!) ?? {};
    expect(params).toEqual({ dish: null });
  });
});

describe('a link that is tapped in the app', () => {
  // The rows append paths to this address without a slash, so it has to end with one.
  const { webRootURL } = config.app;

  /** Where a link leads: the nested screens, or the address that the system's browser opens. */
  function follow(home: string, url: string): string {
    // The array is shared with the platform module, so it is emptied in place. Otherwise the links
    // of earlier rows would appear in this result.
    openedLinks.length = 0;
    const passed: string[] = [];
    // Unpacks the nested form of a call: "Main" with `{ screen: 'FeedTab', params: { screen:
    // 'StoreFront', params } }` yields Main, FeedTab and StoreFront. The innermost params have no
    // `screen`, which ends the loop.
    const navigate = (name: string, params?: object) => {
      let next: { screen?: string; params?: object } | undefined = params;
      passed.push(name);
      while (next?.screen) {
        passed.push(next.screen);
        next = next.params;
      }
    };
    // The route names are all that tells `navigateFromURL` in which tab the link was tapped.
    navigateFromURL({ getState: () => ({ routeNames: [home] }), navigate }, url);
    // Joins both lists, so a link that opened a screen and the browser as well would fail its row.
    // An empty text means that neither happened, as for "javascript:alert(1)".
    return [...passed, ...openedLinks].join(' > ');
  }

  // The same address can lead elsewhere from another tab. "/users/jane/collections" opens a screen
  // from Explore, but the web site from Feed, because `tabLinks` has it for the explore tab only.
  // From Challenge, a shared Article stays in the impact tab, while a Restaurant moves to the
  // explore tab.
  test.each([
    ['Feed', '/users/jane/store', 'Main > FeedTab > StoreFront'],
    ['Feed', 'https://www.zorvela.example/products/oat-5f?utm=x#top', 'Main > FeedTab > Product'],
    ['Feed', 'https://zorvela.example/impact', 'https://zorvela.example/impact'],
    ['Feed', '/users/jane/collections', `${webRootURL}users/jane/collections`],
    ['Feed', '/dishes', `${webRootURL}dishes`],
    ['Explore', '/users/jane/collections', 'Main > ExploreTab > Collections'],
    ['Explore', '/posts', 'Main > ExploreTab > Explore'],
    ['Explore', '/create/listing', 'Main > FeedTab > CreatePost'],
    ['Map', `${webRootURL}restaurants/green-fork-5f`, 'Main > MapTab > Restaurant'],
    ['Marketplace', '/create/listing', 'Main > MarketplaceTab > CreatePost'],
    ['Marketplace', '/upcoming/listing', 'Main > MarketplaceTab > CreateListingComingSoon'],
    ['Challenge', '/give-to-partners', 'Main > ImpactTab > GiveToPartners'],
    ['Challenge', '/articles/ten-soups', 'Main > ImpactTab > Article'],
    ['Challenge', '/restaurants/green-fork-5f', 'Main > ExploreTab > Restaurant'],
    ['Challenge', '/feed', `${webRootURL}feed`],
    ['SignUpSingleAuth', '/users/jane', 'Main > ExploreTab > Profile'],
    ['Feed', 'https://other.example/products/oat-5f', 'https://other.example/products/oat-5f'],
    [
      'Feed',
      'https://www.zorvela.example.evil.example/products/a',
      'https://www.zorvela.example.evil.example/products/a',
    ],
    ['Feed', 'http://[broken', 'http://[broken'],
    ['Feed', 'javascript:alert(1)', ''],
  ])('on %s: %s opens "%s"', (home, url, expected) => {
    expect(follow(home, url)).toBe(expected);
  });

  test('opens the section of the explore screen by its current name', () => {
    const navigate = jest.fn();
    navigateFromURL({ getState: () => ({ routeNames: ['Explore'] }), navigate }, '/posts');
    // The second argument belongs to Main, its `params` to the tab, and the `params` in those to
    // the screen. A tapped "/posts" arrives as "reviews", unlike the same address from outside,
    // which keeps "posts".
    expect(navigate.mock.calls[0][1].params.params).toEqual({ sectionKey: 'reviews' });
  });
});

describe('the address bar', () => {
  const inFeedTab = (name: string, params?: object) => ({
    routes: [{ name: 'Main', state: { routes: [{ name: 'FeedTab', state: { routes: [{ name, params }] } }] } }],
  });
  const dish = { _id: '5f0c1a2b3c4d5e6f7a8b9c0d', name: 'Green curry', image: { path: 'x' } };

  // Each row holds a screen, its params, the address and the params after reopening. Records
  // shrink to their id, and functions, empty texts and `previousScreen` are left out. The number
  // 123456 is padded to the eight digits of a short id. A screen gets an "/open/" address if its
  // link lacks a needed param, as Collections without `username`, or if `isFor` refuses, as
  // RedemptionHistory with a `user`.
  test.each([
    ['Dish', { dish, previousScreen: 'feed' }, '/dishes/5f0c1a2b3c4d5e6f7a8b9c0d', { dish: { _id: dish._id } }],
    ['Dish', { dish: { slugId: 123456 } }, '/dishes/00123456', { dish: { slugId: '00123456' } }],
    ['Tags', { tag: 'vegan food' }, '/hashtags/vegan%20food', { tag: 'vegan food' }],
    ['Explore', { sectionKey: 'dishes', searchTerm: '' }, '/explore?sectionKey=dishes', { sectionKey: 'dishes' }],
    [
      'RedemptionHistory',
      { user: { _id: dish._id }, username: 'maya', isUserViewer: false },
      `/open/RedemptionHistory?user=${encodeURIComponent(`{"_id":"${dish._id}"}`)}&username=maya&isUserViewer=false`,
      { user: { _id: dish._id }, username: 'maya' },
    ],
    ['Marketplace', undefined, '/marketplace', {}],
    ['Settings', undefined, '/open/Settings', {}],
    ['Collections', { isViewer: true }, '/open/Collections?isViewer=true', { isViewer: true }],
    ['Followers', { userID: '42', title: 'x' }, '/open/Followers?userID=42&title=x', { userID: '42', title: 'x' }],
    [
      'Cuisines',
      { from: 'restaurant', updateCuisines: () => {} },
      '/open/Cuisines?from=restaurant',
      { from: 'restaurant' },
    ],
    [
      'AddToCollection',
      { dish, type: 'dish' },
      `/open/AddToCollection?dish=${encodeURIComponent(`{"_id":"${dish._id}"}`)}&type=dish`,
      { dish: { _id: dish._id }, type: 'dish' },
    ],
  ])('shows %s %j as %s, which opens it again', (name, params, address, reopened) => {
    expect(addressOf(inFeedTab(name, params))).toBe(address);
    // If the address opens nothing, the substitute route makes the test fail on its name.
    const route = findFocusedRoute(open(address) ?? { routes: [{ name: 'nothing' }] });
    // `toMatchObject` accepts further params, so a row lists only those that must survive.
    expect(route).toMatchObject({ name, params: reopened });
  });

  test('is "/" before the tabs are open', () => {
    expect(addressOf({ routes: [{ name: 'SignUpIntro' }] })).toBe('/');
  });

  // Params are judged one by one, and a refused value does not take the others with it:
  // Collections loses `isViewer=constructor` but keeps `username`. A web view keeps its `uri` for
  // a policies page, but not for a path that climbs out with "..". Of a reported item only the id
  // remains.
  test.each([
    ['WebViewContainer?uri=https%3A%2F%2Fevil.example%2F&screen=feed', { screen: 'feed' }],
    [`WebViewContainer?uri=${config.app.webRootURL}..%2F..%2Fsandbox`, {}],
    [
      `WebViewContainer?uri=${config.app.webRootURL}policies%2Fterms`,
      { uri: `${config.app.webRootURL}policies/terms` },
    ],
    [
      'OnboardingTags?uniqueTags=7&selectedUniqueTags=%5B1%5D&selectedInterests=%5B%22a%22%5D',
      { selectedInterests: ['a'] },
    ],
    ['Cuisines?from=restaurant&customHandleBack=alert&updateCuisines=alert&cuisines=%5B%5D', { from: 'restaurant' }],
    ['AddPhotos?entityType=general&nextScreen=DeleteAccountConfirmation', { entityType: 'general' }],
    [`Report?item=%7B%22_id%22%3A%22${_id}%22%2C%22text%22%3A%22%3Cb%3E%22%7D`, { item: { _id } }],
    ['SimpleSignUp?screen=LogIn&params=%7B%7D', undefined],
    ['Collections?isViewer=constructor&username=maya', { username: 'maya' }],
  ])('passes only allowed params to a screen: %s', (address, params) => {
    expect(findFocusedRoute(open(`/open/${address}`)!)?.params).toEqual(params);
  });
});

test('parseURL splits an address into host, path and query', () => {
  // The doubled slash leaves no empty word in `splitPaths`, and a query param without a value is
  // kept as an empty text.
  expect(parseURL('https://a.example/a//b?x=1&y=')).toMatchObject({
    host: 'a.example',
    splitPaths: ['a', 'b'],
    query: { x: '1', y: '' },
  });
  // Invalid text gives null instead of an exception, so callers have to check the result.
  expect(parseURL('no address')).toBeNull();
});
