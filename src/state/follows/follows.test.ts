import { makeStore } from '../store';
import { FETCHING_FOLLOW_STATUS, RECEIVED_FOLLOW_STATUS, SET_FOLLOW_STATUS } from './actionTypes';

test('what is known of follows outlives a failed check', () => {
  const { dispatch, getState } = makeStore();
  dispatch({ type: SET_FOLLOW_STATUS, usersFollowStatus: { ada: true, bob: true } });
  dispatch({ type: FETCHING_FOLLOW_STATUS });
  expect(getState().follows.fetching).toBe(true);
  dispatch({ type: RECEIVED_FOLLOW_STATUS });
  dispatch({ type: SET_FOLLOW_STATUS, usersFollowStatus: { ada: false } });
  expect(getState().follows).toEqual({ fetching: false, followStatus: { ada: false, bob: true } });
});
