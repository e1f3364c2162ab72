/*
 * Sends follow actions and a token through a store from `makeStore`, then checks both the raw
 * `follows` state and what `selectIsFollowing` makes of it.
 */
import { HANDLE_TOKEN } from '../app/actionTypes';
import { makeStore } from '../store';
import { FETCHING_FOLLOW_STATUS, RECEIVED_FOLLOW_STATUS, SET_FOLLOW_STATUS } from './actionTypes';
import { selectIsFollowing } from './selectors';

test('known follows stay if a request for them brings none, and a new follow changes only that one', () => {
  const { dispatch, getState } = makeStore();
  dispatch({ type: SET_FOLLOW_STATUS, usersFollowStatus: { ada: true, bob: true } });
  dispatch({ type: FETCHING_FOLLOW_STATUS });
  expect(getState().follows.fetching).toBe(true);
  // Without `usersFollowStatus` the reducer spreads undefined, which adds nothing, so ada and bob
  // stay and only `fetching` ends.
  dispatch({ type: RECEIVED_FOLLOW_STATUS });
  dispatch({ type: SET_FOLLOW_STATUS, usersFollowStatus: { ada: false } });
  expect(getState().follows).toEqual({ fetching: false, followStatus: { ada: false, bob: true } });
});

test('a follow shows before the viewer’s own record is loaded, but never to a visitor', () => {
  const { dispatch, getState } = makeStore();
  // `followStatus` has no entry for ada here, so the answer rests on the record's own `isFollowed`
  // and on whether there is a member.
  const isFollowing = () => selectIsFollowing(getState(), { _id: 'ada', isFollowed: true });
  expect(isFollowing()).toBe(false);
  dispatch({ type: HANDLE_TOKEN, token: 'hers' });
  expect(isFollowing()).toBe(true);
});
