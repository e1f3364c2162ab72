import { waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { startSandbox } from '@test/startSandbox';

import { storage } from '@/app/storage';
import { signIn } from '@/platform/signIn';
import { clearMemory } from '@/platform/storage.web';
import {
  CHANGE_FEED_CATEGORY,
  UPDATE_GENERAL_POST_FIELD,
  UPDATE_LISTING_FIELD,
  UPDATE_POST_FIELD,
} from '@/state/reviews/actionTypes';
import { makeStore } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';

import { fetchPartners } from '../partners';
import { services } from '../services';

type Store = ReturnType<typeof makeStore>;

const stored = jest.spyOn(storage, 'set');

async function logIn(store: Store, username: string) {
  const user = await signIn.signInWithEmailAndPassword(`${username}@sandbox.test`, 'plant-based');
  await store.dispatch(services.auth.logIn({ loginData: { token: await user.getIdToken() }, user }));
  await waitFor(() => expect(store.getState().collections.index.isRead).toBe(true));
}

/** Opens much of what the app shows to everybody. */
async function lookAround({ dispatch }: Store, { world }: Sandbox) {
  const { location, categories, restaurants, brands, reviews, users, challenge, collections } = services;
  await dispatch(location.loadLocation());
  await Promise.all([
    dispatch(categories.fetchCategories()),
    dispatch(fetchPartners()),
    dispatch(services.fetchRestaurantsForNewPost({ latitude: 1.28, longitude: 103.84 })),
    dispatch(restaurants.fetchOne(world.restaurants.named('Green Fork')._id)),
    dispatch(brands.fetchOne(world.brands.named('Nutcraft')._id)),
    dispatch(reviews.fetchFeedTabReviews({ feedType: 'country', isFetchInitial: true, countryCode: '' })),
    dispatch(users.fetchUser('priya')),
    dispatch(challenge.getOrFetchRedemptionStats()),
    dispatch(collections.fetchExploreLists({ countryCode: 'SG' })),
  ]);
}

/** Leaves traces of a member wherever that is possible. */
async function settleIn({ dispatch, getState }: Store, { world }: Sandbox) {
  const { restaurants, reviews, users, impact, challenge, collections, mentions } = services;
  const { _id: viewerID = '' } = selectViewer(getState());
  const { _id, name } = world.restaurants.named('Green Fork');
  const saving = { item: { _id, name }, type: 'restaurant', name: 'My places' } as const;
  await Promise.all([
    dispatch(restaurants.follow({ restaurantID: _id, viewerID, isFollowing: false })),
    dispatch(collections.createAndSaveToCollection(saving)),
    dispatch(reviews.fetchFeedTabReviews({ feedType: 'following', isFetchInitial: true })),
    dispatch(reviews.fetchTags({ tags: 'tempeh', newSearch: true, sort: 'createdAt' })),
    dispatch(users.checkFollowing({ users: [world.people.named('priya')._id] })),
    dispatch(impact.fetchImpact()),
    dispatch(challenge.fetchRedemptions({ isUserViewer: true, userID: viewerID })),
    dispatch(mentions.findHashtag('tempeh')),
  ]);
  dispatch({ type: CHANGE_FEED_CATEGORY, category: 'following' });
  for (const type of [UPDATE_POST_FIELD, UPDATE_GENERAL_POST_FIELD, UPDATE_LISTING_FIELD] as const) {
    dispatch({ type, category: 'text', value: 'My words' });
  }
}

/** Everything in the state and in the storage, except for what differs every time. */
function knownTo({ getState }: Store): unknown {
  // Unfinished posts and messages are kept for their writer.
  const keys = [...new Set(stored.mock.calls.map(([key]) => key))].filter((key) => !key.startsWith('unsent')).sort();
  const known = { ...getState(), stored: Object.fromEntries(keys.map((key) => [key, storage.get(key)])) };
  const changingFields = ['time', 'draftId', 'lastFetchedDate', 'totalDonated', 'redemptionStats', 'token', 'uniqueId'];
  return JSON.parse(
    JSON.stringify(known, (key, value) => {
      if (changingFields.includes(key)) return undefined;
      return value instanceof Set ? [...value] : value;
    }),
  );
}

/** What mayalim finds on a phone, which somebody else may have had before. */
async function foundOnPhone(server: Sandbox, formerMember?: string): Promise<unknown> {
  clearMemory();
  const store = makeStore();
  if (formerMember) {
    await logIn(store, formerMember);
    await lookAround(store, server);
    await settleIn(store, server);
    await store.dispatch(services.auth.logOut());
  }
  await logIn(store, 'mayalim');
  await lookAround(store, server);
  const found = knownTo(store);
  await store.dispatch(services.auth.logOut());
  return found;
}

test('after a log-out, the next member finds nothing of the former one in the store or the storage', async () => {
  const server = startSandbox();
  // The first log-in of mayalim adds the phone's details to her record, so its result differs from all later ones.
  await foundOnPhone(server, 'robin');
  expect(await foundOnPhone(server, 'robin')).toEqual(await foundOnPhone(server));
});
