import { waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';
import { selectDish, selectFoundDishes } from '@/state/dishes/selectors';
import { selectDishPhotoList, selectDishPhotos } from '@/state/images/selectors';
import { makeStore } from '@/state/store';

import { dishes } from './dishes';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  setDefaultAuthorization(LOGGED_OUT_ACCESS_TOKEN);
});

test('opening a dish loads its first photos, and the next page follows them', async () => {
  const { world } = server;
  const { _id, slugId } = world.dishes.named('Moon dumplings');
  // Links carry the short id as a number.
  const linkedId = String(Number(slugId));
  const review = world.reviews.find(({ dish }) => dish === _id)!;
  for (let count = 0; count < 7; count += 1) {
    const user = review.user;
    world.pictures.add({ _id: world.newId(), path: `/${count}.jpg`, dish: _id, review: review._id, user } as never);
  }
  const total = world.pictures.filter(({ dish }) => dish === _id).length;
  const photos = () => selectDishPhotos(store.getState(), _id);

  await store.dispatch(dishes.fetchOne(linkedId));
  expect(selectDish(store.getState(), linkedId)).toMatchObject({ _id, complete: true });
  await waitFor(() => expect(photos()).toHaveLength(5));
  const { skip = 0, totalCount } = selectDishPhotoList(store.getState(), _id);
  expect(totalCount).toBe(total);

  await store.dispatch(dishes.fetchDishImages({ _id, skip, limit: 5, newSearch: false }));
  expect(photos()).toHaveLength(Math.min(total, 10));
  expect(selectDishPhotoList(store.getState(), _id).totalCount).toBe(total);
});

test('no request is sent without an id, and none for the photos of an unknown dish', async () => {
  await store.dispatch(dishes.fetchOne(''));
  expect(server.requests).toEqual([]);
  await store.dispatch(dishes.fetchOne('nowhere'));
  expect(selectDish(store.getState(), 'nowhere')).toEqual({ isLoading: false, error: true });
  expect(server.requests).toHaveLength(1);
});

test('the dishes of a restaurant can be searched by name for a new review', async () => {
  const restaurantID = server.world.restaurants.named('Green Fork')._id;
  const search = (query?: string) =>
    store.dispatch(dishes.fetchPostDishes({ restaurantID, skip: 20, limit: 20, initial: true, query }));
  const found = () => selectFoundDishes(store.getState()).map(({ name }) => name);
  await search();
  expect(found()).toEqual(['Charred cauliflower bowl', 'Miso aubergine toast', 'Oyster mushroom schnitzel']);
  expect(server.requests.at(-1)?.url).toMatch(
    /v1\/dishes\/query\/type=redux&restaurant=\w+&platform=\w+&skip=0&limit=20&sort=name&ascending=true&dishNames=$/,
  );
  await search('MISO');
  expect(found()).toEqual(['Miso aubergine toast']);
  server.goOffline();
  await search('bowl');
  expect(store.getState().dishes.post).toMatchObject({ isLoading: false, error: true, items: [] });
});
