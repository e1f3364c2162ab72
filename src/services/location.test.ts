/*
 * Tests the country choice at start-up and the handling of the member's position, with real stores
 * against a sandbox server. The country tests look at two places: the codes in the state, and the
 * JSON stored under `country` for the next start. A new store stands for a new start of the app,
 * while storage carries over. The position tests set a reading first and then dispatch the actions
 * that take it in or send it on.
 */
import { waitFor } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { getItem, setItem } from '@/app/storage';
import { setPosition } from '@/platform/location.web';
import { makeStore } from '@/state/store';

import { location } from './location';
import { selectViewerCurrentPosition } from './location/selectors';

/**
 * Runs the start-up step and picks out the three codes, so that `toEqual` does not depend on other
 * fields of the country state.
 */
const chosen = async (store: ReturnType<typeof makeStore>) => {
  await store.dispatch(location.loadLocation());
  const { countryFeed, postReview, countryCode } = store.getState().location.country;
  return { countryFeed, postReview, countryCode };
};

test.each([
  ['a country with two posts is chosen', [{}, {}], 'SG'],
  ['a country with a single post is not', [{}], ''],
])('at the first start, %s', async (_, posts, code) => {
  const server = startSandbox();
  // With status 200 this serves a fixed list of posts instead of a failure.
  server.refuse({ path: 'reviews/query', status: 200, body: posts });
  expect(await chosen(makeStore())).toEqual({ countryFeed: code, postReview: code, countryCode: 'SG' });
  const [lookup, posted] = ['/ipinfo', 'reviews/query'].map((part) =>
    server.requests.find(({ path }) => path.includes(part)),
  );
  expect(lookup?.headers).not.toHaveProperty('authorization');
  // Two rows are enough to tell a single post from several, so no more are requested.
  expect(posted?.query).toEqual({ images: 'true', countryCode: 'SG', limit: '2' });
  // With a single post, the three stored codes are empty, although the state has SG as its
  // `countryCode`.
  const stored = { postReview: code, countryFeed: code, countryCode: code };
  expect(JSON.parse((await getItem('country'))!)).toEqual(stored);
});

test('a chosen feed country is kept for the next start if other countries are stored already', async () => {
  const server = startSandbox();
  const store = makeStore();
  const choice = { key: 'countryFeed', countryCode: 'FR' } as const;
  await store.dispatch(location.changeCountryCode(choice));
  // With nothing stored yet, the choice lives in the state alone.
  expect(await getItem('country')).toBeUndefined();

  await location.setCountryInLocalStorage('DE');
  await store.dispatch(location.changeCountryCode(choice));
  // Without a connection, the new store can take its countries only from storage.
  server.goOffline();
  expect(await chosen(makeStore())).toEqual({ countryFeed: 'FR', postReview: 'DE', countryCode: 'DE' });

  // Unreadable JSON must not break the start: the codes come out empty.
  await setItem('country', '{broken');
  expect(await chosen(makeStore())).toEqual({ countryFeed: '', postReview: '', countryCode: '' });
});

// An empty code is a real choice, the whole world, and must not be mistaken for no choice yet.
test.each([
  ['a country is chosen during the look-up', '/ipinfo', 'FR'],
  ['the whole world is chosen while posts are counted', 'reviews/query', ''],
])('the first start does not replace the feed’s country when %s', async (_, path, countryCode) => {
  const server = startSandbox();
  const store = makeStore();
  server.refuse({ path: 'reviews/query', status: 200, body: [{}, {}] });
  server.beSlow(50);
  const settled = chosen(store);
  // Polls every millisecond, so that the choice below is made while the slowed answer is still
  // awaited.
  await waitFor(() => expect(server.requests.some((request) => request.path.includes(path))).toBe(true), {
    interval: 1,
  });
  await store.dispatch(location.changeCountryCode({ key: 'countryFeed', countryCode }));
  // Only the feed keeps the member's choice; `postReview` still receives the country that was
  // looked up.
  expect(await settled).toEqual({ countryFeed: countryCode, postReview: 'SG', countryCode: 'SG' });
  expect(JSON.parse((await getItem('country'))!)).toMatchObject({ countryFeed: countryCode, postReview: 'SG' });
});

test.each([
  ['a refusal', 'refused', { code: 1 }, { code: 1 }],
  ['a latitude of 0', { latitude: 0, longitude: 103.8 }, 'No latitude or longitude received', {}],
  ['a latitude above 90', { latitude: 91, longitude: 103.8 }, 'Invalid latitude or longitude received', {}],
] as const)('%s does not count as a position, and clears the last one', async (_, reading, error, trace) => {
  startSandbox();
  const store = makeStore();
  // A valid position comes first, so that the nulls at the end prove it was cleared and not just
  // never set.
  setPosition({ latitude: 1.35, longitude: 103.82 });
  await store.dispatch(location.getPosition());
  expect(selectViewerCurrentPosition(store.getState())).toEqual([1.35, 103.82]);

  setPosition(reading);
  // The action resolves with the error instead of rejecting, so callers have to check the result.
  expect(await store.dispatch(location.getPosition())).toEqual({ error });
  expect(store.getState().location.position).toMatchObject({ denied: true, latitude: null, ...trace });
  expect(selectViewerCurrentPosition(store.getState())).toEqual([null, null]);
});

test('a member’s position is sent to the server only after they have moved far enough', async () => {
  const server = startSandbox();
  const store = makeStore();
  const { latitude = 0, longitude = 0 } = logIn(server, store);
  /** Degrees to the north; a thousandth is 111 metres. */
  const walk = async (degrees: number) => {
    // Each walk is measured from the log-in position, so the distances do not add up.
    setPosition({ latitude: latitude + degrees, longitude });
    await store.dispatch(location.getPosition());
    await store.dispatch(location.updateUserLocation);
    return server.requests.map(({ body }) => body);
  };
  // 0.0009 degrees is about 100 metres and sends nothing; 0.0012 is about 133 metres and does.
  expect(await walk(0.0009)).toEqual([]);
  expect((await walk(0.0012))[0]).toEqual({ latitude: latitude + 0.0012, longitude });
});
