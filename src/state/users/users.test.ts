/*
 * Runs the users state and its selectors together in a real store: each test dispatches actions,
 * then reads the outcome through selectors or from the raw `users` state. `storeWith` makes a new
 * store with a logged-in viewer, so nothing leaks from one test to the next. The `viewer` part
 * holds who is logged in and the flags of the request, while later edits go to the table `all`.
 * That is why edits are checked with `selectViewer`, but loading and payment data with
 * `users().viewer`. `usernames` leads from a name to an id, and `userProfiles` keeps the state of
 * each lookup by name.
 */
import { DEFAULT_AVATARS } from '@/app/constants/defaultAvatars';

import { LOG_OUT } from '../auth/actionTypes';
import type { ViewerRecord } from '../records/user';
import { makeStore } from '../store';
import type { UsersAction } from './actions';
import * as types from './actionTypes';
import type { UserEntry } from './all';
import * as select from './selectors';

/**
 * Shared by the tests, which spread it instead of changing it. `reviewsCount` agrees with the
 * single entry in `reviews`, and the avatar, referral code and collections are absent on purpose
 * of the tests that need them missing.
 */
const ada = {
  _id: 'ada1',
  username: 'ada',
  followedBrands: ['b1', 'b2'],
  reviews: ['r1'],
  reviewsCount: 1,
};

/**
 * Hands out functions instead of a snapshot, because each change replaces the state object:
 * `users()` and `state()` have to be called again after a dispatch to see its effect.
 */
function storeWith(viewer: ViewerRecord = ada) {
  const store = makeStore();
  // Typed with `UsersAction`, so that the action literals in the tests are checked against the
  // same union that the reducers take.
  const dispatch = (action: UsersAction) => store.dispatch(action);
  dispatch({ type: types.RECEIVED_VIEWER, data: viewer });
  return { dispatch, users: () => store.getState().users, state: store.getState };
}

test('there is no viewer before a log-in and after a log-out, but the member’s record stays', () => {
  const { getState, dispatch } = makeStore();
  // Before the first answer, the viewer is an empty object and not undefined, and `fetched` is
  // still false.
  expect([select.selectViewer(getState()), select.selectIsViewerFetched(getState())]).toEqual([{}, false]);
  dispatch({ type: types.RECEIVED_VIEWER, data: ada });
  // `toEqual` would fail on an extra `fetched`, so that flag of the viewer part must not leak into
  // the selected record. `complete` is not in the dispatched data: the state adds it.
  expect(select.selectViewer(getState())).toEqual({ ...ada, isLoading: false, error: false, complete: true });

  dispatch({ type: LOG_OUT });
  // Two reads of one state must give the same object. A selector that built a new `{}` on each
  // call would make its components render again after unrelated actions.
  expect(select.selectViewer(getState())).toBe(select.selectViewer(getState()));
  expect(select.selectViewerId(getState())).toBeUndefined();
  // A log-out resets the viewer but leaves `fetched` true: it is known that nobody is logged in,
  // which differs from not having asked yet.
  expect(select.selectIsViewerFetched(getState())).toBe(true);
  expect(select.selectUsername(getState(), 'ada1')).toBe('ada');
});

test('a record without an id does not become the viewer', () => {
  const { getState, dispatch } = makeStore();
  // Sets `error` first, so that there is something to lose: `viewer` alone would answer
  // RECEIVED_VIEWER with a new object and `error: false`. The same reference afterwards shows that
  // the users state as a whole ignored the action.
  dispatch({ type: types.ERROR_FETCHING_VIEWER });
  const before = getState().users;
  for (const data of [{}, undefined]) dispatch({ type: types.RECEIVED_VIEWER, data: data as ViewerRecord });
  expect(getState().users).toBe(before);
  expect(before.viewer.error).toBe(true);
});

// Following a brand again moves it to the end and makes no duplicate: `b1` turns `b1, b2` into
// `b2, b1`. Unfollowing a brand that is not in the list leaves the list as it was. `as const`
// keeps the action types literal, as `dispatch` needs them.
test.each([
  ['FOLLOWING_BRAND', 'b1', ['b2', 'b1']],
  ['FOLLOWING_BRAND', 'b3', ['b1', 'b2', 'b3']],
  ['UNFOLLOWING_BRAND', 'b1', ['b2']],
  ['UNFOLLOWING_BRAND', 'b3', ['b1', 'b2']],
] as const)('after %s %s, the viewer follows the brands %j', (type, brandID, followedBrands) => {
  const { dispatch, state } = storeWith();
  dispatch({ type, viewerID: 'ada1', brandID });
  expect(select.selectViewer(state()).followedBrands).toEqual(followedBrands);
});

test('actions about unknown members or lists change nothing', () => {
  const { dispatch, users } = storeWith();
  const before = users().all;
  // The member exists here, but her record has no list of collections to add to.
  dispatch({ type: 'FOLLOW_COLLECTIONS', viewerID: 'ada1', collectionID: 'c' });
  // `constructor` is inherited by every plain object, so a lookup that did not check for own keys
  // would find a function and take it for a member.
  dispatch({ type: 'FOLLOWING_BRAND', viewerID: 'constructor', brandID: 'b' });
  dispatch({ type: 'DELETED_REVIEW', viewerID: 'bob1', reviewID: 'r', reviewType: 'dish' });
  dispatch({ type: types.UPDATED_USERNAME, _id: 'bob1', newUsername: 'rob', oldUsername: 'bob' });
  // The same reference, not just equal content: an action without effect must not cause a render.
  expect(users().all).toBe(before);
});

const ownPhoto = 'https://images.example.com/ada.jpg';

// The columns are the title, the avatar before, the update and the avatar after. An avatar follows
// the identity only if it is missing or a default one, and only if the identity is the sole field
// of the update. In the last row `name` comes along, so the vegetarian avatar stays although the
// identity becomes omnivore.
test.each<[string, string | undefined, UserEntry, string | undefined]>([
  ['a default avatar changes, too', DEFAULT_AVATARS.vegetarian, { identity: 'omnivore' }, DEFAULT_AVATARS.omnivore],
  ['a missing avatar is added', undefined, { identity: 'flexitarian' }, DEFAULT_AVATARS.flexitarian],
  ['a photo of the member’s own stays', ownPhoto, { identity: 'omnivore' }, ownPhoto],
  ['an empty one has a default avatar, too', DEFAULT_AVATARS.omnivore, { identity: '' }, DEFAULT_AVATARS.noIdentity],
  [
    'the avatar stays if other fields change as well',
    DEFAULT_AVATARS.vegetarian,
    { name: 'Ada', identity: 'omnivore' },
    DEFAULT_AVATARS.vegetarian,
  ],
])('when a member’s identity changes, %s', (_, avatar, value, expected) => {
  const { dispatch, state } = storeWith({ ...ada, avatar });
  dispatch({ type: types.UPDATED_USERS, _id: 'ada1', value });
  expect(select.selectViewer(state())).toMatchObject({ ...value, avatar: expected });
});

test('a new username also changes the referral code, if there is one', () => {
  const rename = {
    type: types.UPDATED_USERNAME,
    _id: 'ada1',
    newUsername: 'lady-ada',
    oldUsername: 'ada',
  } as const;
  // The referral code is the new username in capitals: `lady-ada` gives `LADY-ADA`.
  const ambassador = storeWith({ ...ada, referralCode: 'ADA' });
  ambassador.dispatch(rename);
  expect(select.selectViewer(ambassador.state())).toMatchObject({ username: 'lady-ada', referralCode: 'LADY-ADA' });

  const member = storeWith();
  member.dispatch(rename);
  expect(select.selectViewer(member.state())).not.toHaveProperty('referralCode');
  // The old name still leads to the same id, so a lookup by it keeps finding the member.
  expect(member.users().usernames).toEqual({ ada: 'ada1', 'lady-ada': 'ada1' });
});

test('all posts of a member are listed, but only reviews are counted', () => {
  const { dispatch, state } = storeWith();
  const counts = () => {
    const { reviews, reviewsCount } = select.selectViewer(state());
    return [reviews, reviewsCount];
  };
  const post = (_id: string, type: 'dish' | 'general') =>
    dispatch({ type: 'POST_REVIEW_COMPLETE', data: { _id, type, user: ada } });
  const remove = (reviewID: string, reviewType: string) =>
    dispatch({ type: 'DELETED_REVIEW', viewerID: 'ada1', reviewID, reviewType });

  // New posts go to the front of the list. A general one leaves the count at 1, while the dish
  // after it raises the count to 2.
  post('g', 'general');
  expect(counts()).toEqual([['g', 'r1'], 1]);
  post('d', 'dish');
  expect(counts()).toEqual([['d', 'g', 'r1'], 2]);
  // Step by step, the count goes from 2 to 2 (general), 1 (dish), 0 (product). `r0` was never in
  // the list, and its removal must not take the count to -1.
  remove('g', 'general');
  remove('d', 'dish');
  remove('r1', 'product');
  remove('r0', 'dish');
  expect(counts()).toEqual([[], 0]);
});

test('an update of the viewer stops loading after a success and after an error', () => {
  const { dispatch, users } = storeWith();
  dispatch({ type: types.UPDATING_VIEWER });
  expect(users().viewer.isLoading).toBe(true);
  dispatch({ type: types.ERROR_UPDATING_VIEWER });
  // A failed update keeps `_id`, so the viewer remains logged in, and the next success clears the
  // error.
  expect(users().viewer).toMatchObject({ _id: 'ada1', isLoading: false, error: true });
  dispatch({ type: types.UPDATED_VIEWER });
  expect(users().viewer).toMatchObject({ isLoading: false, error: false });
});

test('the viewer’s payment account can be updated and deleted', () => {
  const { dispatch, users } = storeWith();
  // Both actions merge into `stripe`: the flag is put beside the country codes, so neither update
  // may drop what the other has written.
  dispatch({ type: types.UPDATE_VIEWER_STRIPE_INFO, value: { SG: { sellerId: 's' } } });
  dispatch({ type: types.TOGGLE_CHECKING_STRIPE_STATUS, value: true });
  expect(users().viewer.stripe).toEqual({ SG: { sellerId: 's' }, isCheckingStripeStatus: true });
  // Removes the whole key, the flag included, instead of leaving an empty object behind.
  dispatch({ type: types.DELETE_STRIPE_ACCOUNT });
  expect(users().viewer).not.toHaveProperty('stripe');
});

test('a profile is found by username once it has been read', () => {
  const { dispatch, users, state } = storeWith();
  const look = (username: string) => select.selectUserByUsername(state(), username);
  // A valid user name that is also a property of every object.
  expect(look('constructor')).toEqual({});
  dispatch({ type: types.FETCHING_USER, username: 'constructor' });
  expect(users().userProfiles.constructor).toEqual({ isLoading: true, error: false, notFound: false });
  dispatch({ type: types.NO_USER_FOUND, username: 'constructor' });
  expect(users().userProfiles.constructor).toEqual({ isLoading: false, error: false, notFound: true });
  expect(look('constructor')).toEqual({});
  // The record's arrival links the username to the id `c1`. Until then, the lookup gives an empty
  // object, even with a profile entry under that name.
  dispatch({ type: types.RECEIVED_USER, data: { _id: 'c1', username: 'constructor' } });
  expect(look('constructor')._id).toBe('c1');

  dispatch({ type: types.FETCHING_USER, username: 'bob' });
  // A failed request says nothing about whether the member exists, so `notFound` stays false.
  dispatch({ type: types.ERROR_FETCHING_USER, username: 'bob' });
  expect(users().userProfiles.bob).toEqual({ isLoading: false, error: true, notFound: false });
});

test('a store front that lacks something shows empty fields', () => {
  const { dispatch, state } = storeWith();
  // Reads the state anew on each call, and lists the fields in the order of the expectations
  // below.
  const front = () =>
    [
      select.selectStoreName,
      select.selectStoreHeadline,
      select.selectStoreBackdrop,
      select.selectStoreImages,
      select.selectSustainabilityStory,
    ].map((selector) => selector(state(), 'ada1'));
  expect(front()).toEqual(['', '', '', [], undefined]);
  // A member without images and an unknown one share one empty array, so that comparisons by
  // reference see no change.
  expect(select.selectStoreImages(state(), 'ada1')).toBe(select.selectStoreImages(state(), 'bob1'));
  const images = [{ _id: 'i', path: ownPhoto }];
  // Headline and backdrop are left out of the update, and still read as empty strings afterwards.
  dispatch({ type: types.UPDATED_USERS, _id: 'ada1', value: { store: { name: 'Roots', story: 'Grown', images } } });
  expect(front()).toEqual(['Roots', '', '', images, 'Grown']);
});
