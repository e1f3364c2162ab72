import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { selectNearbyRestaurants, selectRestaurant } from '@/state/restaurants/selectors';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';

import { brands } from './brands';
import { restaurants } from './restaurants';
import { fetchRestaurantsForNewPost } from './restaurantsForNewPost';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;
let viewerID: string;
let restaurantID: string;

beforeEach(async () => {
  server = startSandbox();
  store = makeStore();
  viewerID = logIn(server, store)._id;
  restaurantID = server.world.restaurants.named('Nasi Hijau')._id;
  await store.dispatch(restaurants.fetchOne(restaurantID));
});

const place = () => selectRestaurant(store.getState(), restaurantID);
const viewer = () => selectViewer(store.getState());

test.each([
  ['restaurant', 'followedRestaurants'],
  ['brand', 'followedBrands'],
] as const)('a follow of a %s shows at once, and is reverted when the server refuses', async (entity, list) => {
  const _id = entity === 'brand' ? server.world.brands.named('Nutcraft')._id : restaurantID;
  const tap = (isFollowing: boolean) =>
    store.dispatch(
      entity === 'brand'
        ? brands.follow({ brandID: _id, viewerID, isFollowing })
        : restaurants.follow({ restaurantID: _id, viewerID, isFollowing }),
    );
  const isFollowed = () => viewer()[list]?.includes(_id);
  await tap(true);
  expect(isFollowed()).toBe(false);

  server.refuse({ path: 'update/follow', status: 200, body: { success: false }, times: 1 });
  const refused = tap(false);
  expect(isFollowed()).toBe(true);
  await refused;
  expect(isFollowed()).toBe(false);

  await tap(false);
  expect(isFollowed()).toBe(true);
  expect(server.world.people.get(viewerID)?.[list]).toContain(_id);
  server.goOffline();
  await tap(true);
  expect(isFollowed()).toBe(true);
});

test('a poke changes both the restaurant and the viewer, and is reverted when the server refuses', async () => {
  const count = server.requests.length;
  await store.dispatch(restaurants.poke({ restaurantID, viewerID, isPoked: true }));
  expect(server.requests).toHaveLength(count);

  const isPoked = () => [place().votes?.includes(viewerID), viewer().voted?.includes(restaurantID)];
  server.refuse({ path: '/votes', status: 200, body: { success: false }, times: 1 });
  const refused = store.dispatch(restaurants.poke({ restaurantID, viewerID, isPoked: false }));
  expect(isPoked()).toEqual([true, true]);
  await refused;
  expect(isPoked()).toEqual([false, false]);

  await store.dispatch(restaurants.poke({ restaurantID, viewerID, isPoked: false }));
  await store.dispatch(restaurants.fetchOne(restaurantID));
  expect(isPoked()).toEqual([true, true]);
});

test.each([
  ['/votes', 500, false, false],
  ['/votes', 0, true, false],
  ['update/voted', 500, false, false],
  ['update/voted', 0, true, true],
])(
  'after a poke whose request to %s ends with %i (done: %p), phone and server agree',
  async (path, status, isDone, isPoked) => {
    server.refuse({ path, status, isDone, times: 1 });
    await store.dispatch(restaurants.poke({ restaurantID, viewerID, isPoked: false }));
    expect(viewer().voted?.includes(restaurantID)).toBe(isPoked);
    expect(server.world.people.get(viewerID)?.voted.includes(restaurantID)).toBe(isPoked);
  },
);

describe('information from a member', () => {
  const providedInfo = { price: '$$', friendliness: 2, tags: [{ _id: 'c', title: 'Thai' }] };
  const tellings = {
    'after a review': () =>
      store.dispatch(restaurants.submitProvidedInfo({ restaurantID, viewerID, source: 'review', providedInfo })),
    'in the form on its page': () =>
      store.dispatch(
        restaurants.submitOptionals({ restaurantID, viewerID, optionals: { price: '$$', tags: ['Thai'] } }),
      ),
  };

  test.each(Object.entries(tellings))(
    'given %s counts at once, with the same result as on the server',
    async (_, tell) => {
      const before = place();
      const telling = tell();
      expect(place().submittingOptionals).toBe(true);
      await telling;
      const { price, categories, friendliness, submittingOptionals } = place();
      expect(submittingOptionals).toBe(false);
      expect(price?.[2]).toBe(before.price![2] + 1);
      expect(categories).toEqual([...before.categories!, 'Thai']);
      expect(viewer().infoProvided).toContain(restaurantID);

      await store.dispatch(restaurants.fetchOne(restaurantID));
      expect(place()).toMatchObject({ price, categories, friendliness });
    },
  );

  test.each(Object.entries(tellings))('given %s changes nothing when one of its requests fails', async (_, tell) => {
    const before = place();
    server.refuse({ path: 'update/infoProvided', status: 200, body: { success: false }, times: 1 });
    await tell();
    expect(place()).toEqual({ ...before, submittingOptionals: false });
    server.goOffline();
    await tell();
    expect(place()).toEqual({ ...before, submittingOptionals: false });
  });

  test('given in the form is not sent again when only the second request had failed', async () => {
    const row = server.world.restaurants.named('Duxton Pho');
    const answers = { restaurantID: row._id, viewerID, optionals: { tags: ['Tested'] } };
    server.refuse({ path: 'update/infoProvided', status: 500, times: 1 });
    for (const isDone of [false, true]) expect(await store.dispatch(restaurants.submitOptionals(answers))).toBe(isDone);
    expect(server.requests.filter(({ path }) => path.endsWith('/optionals'))).toHaveLength(1);
    expect(viewer().infoProvided).toContain(row._id);
  });

  test.each([200, 500])('about a brand stops loading after a refusal with status %i', async (status) => {
    const brandID = server.world.brands.named('Nutcraft')._id;
    const isWaiting = () => store.getState().brands.all[brandID]?.submittingOptionals;
    server.refuse({ path: '/provided-info', status, body: { success: false } });
    const telling = store.dispatch(brands.submitProvidedInfo({ brandID, source: 'review', providedInfo }));
    expect(isWaiting()).toBe(true);
    await telling;
    expect(isWaiting()).toBe(false);
    expect(Object.keys(server.requests.at(-1)?.body as object)).toEqual(['providedInfo', 'source', 'platform']);
  });
});

test('nearby restaurants are listed, and stay when the next request fails', async () => {
  await store.dispatch(fetchRestaurantsForNewPost({ latitude: 1.2897, longitude: 103.8501 }));
  const near = selectNearbyRestaurants(store.getState());
  expect(near.map(({ name }) => name)).toContain('Green Fork');

  await store.dispatch(fetchRestaurantsForNewPost({ longitude: 103.8501 }));
  expect(server.requests.at(-1)?.query).toMatchObject({ latitude: '', radius: '250' });
  expect(store.getState().restaurants.review.error).toBe(true);
  expect(selectNearbyRestaurants(store.getState())).toBe(near);
});

test('an id from a link cannot change the path of the request', async () => {
  await store.dispatch(restaurants.fetchOne('a/../../users?b=c'));
  expect(server.requests.at(-1)?.url).toContain('/v1/restaurants/a%2F..%2F..%2Fusers%3Fb%3Dc?platform=');
  const count = server.requests.length;
  await store.dispatch(restaurants.fetchOne('..'));
  expect(server.requests).toHaveLength(count);
  expect(selectRestaurant(store.getState(), '..').error).toBe(true);
});
