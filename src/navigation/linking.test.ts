import { findFocusedRoute } from '@react-navigation/native';

import { config } from '@/app/config';
import { openedLinks } from '@/platform/links.web';

import { linking, parseURL } from './linking';
import { navigateFromURL } from './navigateFromURL';
import { addressOf } from './screenAddress';

type State = ReturnType<NonNullable<typeof linking.getStateFromPath>>;

const open = (path: string): State => linking.getStateFromPath?.(path, undefined);

/** The routes from the root to the one in front, those underneath it in round brackets. */
function trail(state: State): string {
  if (!state) return '';
  const { name, state: inner } = state.routes.at(-1) ?? {};
  const below = state.routes.slice(0, -1).map((route) => `(${route.name}) `);
  return `${below.join('')}${name}${inner ? ` > ${trail(inner)}` : ''}`;
}

describe('an address from outside', () => {
  const dishId = '5f0c1a2b3c4d5e6f7a8b9c0d';

  test.each([
    ['/feed', 'Main > FeedTab > Feed', undefined],
    ['/activity', 'Main > FeedTab > (Feed) Activity', undefined],
    ['/create/review', 'Main > FeedTab > (Feed) Step0TypeOrOnboarding', undefined],
    ['/create/social', 'Main > FeedTab > (Feed) GeneralPostFormModal', undefined],
    ['/create/listing', 'Main > FeedTab > (Feed) CreatePost', { type: 'listing' }],
    ['/articles/ten-soups', 'Main > ExploreTab > (Explore) Article', { article: { slug: 'ten-soups' } }],
    ['/brands/oat-brand', 'Main > ExploreTab > (Explore) Brand', { brand: { _id: 'brand' } }],
    ['/collections/best-5f', 'Main > ExploreTab > (Explore) Collection', { collection: { _id: '5f' } }],
    ['/dishes/green-curry-12345678', 'Main > ExploreTab > (Explore) Dish', { dish: { slugId: 12345678 } }],
    [`/dishes/${dishId}`, 'Main > ExploreTab > (Explore) Dish', { dish: { _id: dishId } }],
    ['/dishes/green-curry-1234', 'Main > ExploreTab > (Explore) Dish', { dish: null }],
    ['/hashtags/%23vegan', 'Main > ExploreTab > (Explore) Tags', { tag: 'vegan' }],
    ['/hashtags/#vegan', 'Main > ExploreTab > (Explore) Tags', { tag: 'vegan' }],
    ['/products/oat-milk-5f', 'Main > ExploreTab > (Explore) Product', { product: { _id: '5f' } }],
    ['/restaurants/green-fork-5f', 'Main > ExploreTab > (Explore) Restaurant', { restaurant: { _id: '5f' } }],
    ['/reviews/abc', 'Main > ExploreTab > (Explore) Review', { review: { _id: 'abc' } }],
    ['/listings/abc', 'Main > ExploreTab > (Explore) Review', { review: { _id: 'abc' } }],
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
    ['/partners', 'Main > ImpactTab > (Challenge) GiveToPartners', undefined],
    ['/signup', 'SimpleSignUp > (SignUpSingleAuth) SignUpFormNew', undefined],
    ['/signup/email', 'SimpleSignUp > SignUpSingleAuth', { auth: 'email' }],
    ['/postscript', '', undefined],
    ['/', '', undefined],
  ])('%s', (path, expected, params) => {
    const state = open(path);
    expect(trail(state)).toBe(expected);
    expect(state && findFocusedRoute(state)?.params).toEqual(params);
  });
});

describe('a link that is tapped in the app', () => {
  const { webRootURL } = config.app;

  /** Where it leads: the nested screens, or the address that the system's browser opens. */
  function follow(home: string, url: string): string {
    openedLinks.length = 0;
    const passed: string[] = [];
    const navigate = (name: string, params?: object) => {
      let next: { screen?: string; params?: object } | undefined = params;
      passed.push(name);
      while (next?.screen) {
        passed.push(next.screen);
        next = next.params;
      }
    };
    navigateFromURL({ getState: () => ({ routeNames: [home] }), navigate }, url);
    return [...passed, ...openedLinks].join(' > ');
  }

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
    ['Feed', 'https://www.zorvela.example.evil.example/products/a', 'https://www.zorvela.example.evil.example/products/a'],
    ['Feed', 'http://[broken', 'http://[broken'],
    ['Feed', 'javascript:alert(1)', ''],
  ])('on %s: %s', (home, url, expected) => {
    expect(follow(home, url)).toBe(expected);
  });

  test('keeps the section of the explore screen, under its name of today', () => {
    const navigate = jest.fn();
    navigateFromURL({ getState: () => ({ routeNames: ['Explore'] }), navigate }, '/posts');
    expect(navigate.mock.calls[0][1].params.params).toEqual({ sectionKey: 'reviews' });
  });
});

describe('the address bar', () => {
  const inFeedTab = (name: string, params?: object) => ({
    routes: [{ name: 'Main', state: { routes: [{ name: 'FeedTab', state: { routes: [{ name, params }] } }] } }],
  });
  const dish = { _id: '5f0c1a2b3c4d5e6f7a8b9c0d', name: 'Green curry', image: { path: 'x' } };

  test.each([
    ['Dish', { dish, previousScreen: 'feed' }, '/dishes/5f0c1a2b3c4d5e6f7a8b9c0d', { dish: { _id: dish._id } }],
    ['Dish', { dish: { slugId: 123456 } }, '/dishes/00123456', { dish: { slugId: 123456 } }],
    ['Tags', { tag: 'vegan food' }, '/hashtags/vegan%20food', { tag: 'vegan food' }],
    ['Explore', { sectionKey: 'dishes', searchTerm: '' }, '/explore?sectionKey=dishes', { sectionKey: 'dishes' }],
    ['Marketplace', undefined, '/marketplace', {}],
    ['Settings', undefined, '/open/Settings', {}],
    ['Collections', { isViewer: true }, '/open/Collections?isViewer=true', { isViewer: true }],
    ['Followers', { userID: '42', title: 'x' }, '/open/Followers?userID=%2242%22&title=x', { userID: '42', title: 'x' }],
    ['Cuisines', { from: 'restaurant', updateCuisines: () => {} }, '/open/Cuisines?from=restaurant', { from: 'restaurant' }],
    [
      'AddToCollection',
      { dish, type: 'dish' },
      `/open/AddToCollection?dish=${encodeURIComponent(`{"_id":"${dish._id}"}`)}&type=dish`,
      { dish: { _id: dish._id }, type: 'dish' },
    ],
  ])('%s %j is told by %s', (name, params, address, reopened) => {
    expect(addressOf(inFeedTab(name, params))).toBe(address);
    const route = findFocusedRoute(open(address) ?? { routes: [{ name: 'nothing' }] });
    expect(route).toMatchObject({ name, params: reopened });
  });

  test('belongs to no screen before the tabs are there', () => {
    expect(addressOf({ routes: [{ name: 'SignUpIntro' }] })).toBe('/');
  });

  test('opens single screens in the browser only', () => {
    expect(linking.filter?.('https://www.zorvela.example/open/DeleteAccount')).toBe(false);
    expect(linking.filter?.('https://www.zorvela.example//open/DeleteAccount')).toBe(false);
    expect(linking.filter?.('https://www.zorvela.example/dishes/a-12345678')).toBe(true);
  });
});

test('an address is taken apart', () => {
  expect(parseURL('https://a.example/a//b?x=1&y=')).toMatchObject({
    host: 'a.example',
    splitPaths: ['a', 'b'],
    query: { x: '1', y: '' },
  });
  expect(parseURL('no address')).toBeNull();
});
