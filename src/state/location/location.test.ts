/*
 * Checks how location actions change two parts of the state at once: `location`, with its country
 * and position, and the separate top-level `position`. Each test sends a sequence through a fresh
 * store with `after` and looks at the end result, so the order of the actions matters.
 */
import { makeStore } from '../store';
import type { LocationAction } from './actions';
import * as types from './actionTypes';

const singapore = {
  json: { country: 'SG' },
  city: 'Singapore',
  region: 'SG',
  countryCode: 'SG',
  position: { lat: 1.3, lng: 103.8 },
};
const byAddress = { type: types.RECEIVED_IP_COUNTRY, data: singapore } as const;
const read = { type: types.RECEIVED_POSITION, latitude: 48.8, longitude: 2.3 } as const;
const denied = { type: types.GET_POSITION_DENIED, code: 2 } as const;
const invalid = { type: types.GET_POSITION_ERROR, error: 'No latitude' } as const;

/**
 * The top-level `position` is returned as `map`, because `location` has a `position` of its own
 * that it would overwrite.
 */
function after(...actions: LocationAction[]) {
  const { dispatch, getState } = makeStore();
  actions.forEach((action) => dispatch(action));
  const { location, position } = getState();
  return { ...location, map: position };
}

test('the IP address provides the country and a fallback position', () => {
  const { country, position } = after({ type: types.FETCHING_IP_COUNTRY }, byAddress);
  const ended = { isLoading: false, error: false, fetched: true };
  // `toEqual` compares the whole object: a country found by IP address must leave both choices
  // empty.
  expect(country).toEqual({ ...singapore, ...ended, postReview: '', countryFeed: '', chosen: {} });
  // The position by IP address goes into fields of its own; `latitude` stays null until the
  // phone's position is read.
  expect(position).toMatchObject({ latitude: null, latitudeIP: 1.3, longitudeIP: 103.8, fetched: true });

  // `fetched` means that the request has ended, so it is true after a failure, too.
  const failed = after({ type: types.FETCHING_IP_COUNTRY }, { type: types.ERROR_FETCHING_IP_COUNTRY });
  expect(failed.country).toMatchObject({ isLoading: false, error: true, fetched: true, countryCode: '' });
});

test('a refused or invalid position clears the last one, and a new position clears the error', () => {
  for (const [failure, trace] of [
    [denied, { code: 2 }],
    [invalid, { error: 'No latitude' }],
  ] as const) {
    const nowhere = { denied: true, latitude: null, longitude: null, ...trace };
    // `read` comes before the failure so that there is a position to clear; only the one by IP
    // address, 1.3, may remain.
    const { position, map } = after(byAddress, read, failure);
    expect(position).toMatchObject({ ...nowhere, latitudeIP: 1.3 });
    expect(map).toMatchObject(nowhere);
  }
  const found = { denied: false, error: '', code: 0, latitude: 48.8, longitude: 2.3, isLoading: false };
  // Both failures come first, so the new position has to reset `code` as well as `error`.
  const { position, map } = after(denied, invalid, read);
  expect([position, map]).toEqual([expect.objectContaining(found), expect.objectContaining(found)]);
});

test('the chosen countries come from storage and change one by one', () => {
  const stored = { postReview: 'FR', countryFeed: 'FR', countryCode: 'FR' };
  // The second action carries no data and must not erase what the first one brought. The third
  // empties `countryFeed` alone, while `postReview` and `countryCode` stay "FR".
  const { country } = after(
    { type: types.RECEIVED_LOCAL_STORAGE_COUNTRY, data: stored },
    { type: types.RECEIVED_LOCAL_STORAGE_COUNTRY, data: undefined },
    { type: types.CHANGE_COUNTRY_CODE, key: 'countryFeed', countryCode: '' },
  );
  expect(country).toMatchObject({ ...stored, countryFeed: '' });
});
