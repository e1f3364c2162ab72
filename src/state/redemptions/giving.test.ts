/*
 * Drives a whole store with plain actions dispatched by hand and reads the resulting state, so it
 * covers how the reducers for gifts, impact credits, partners and diary entries react without
 * sending a request. Each test starts with a store of its own and follows the order a screen would
 * cause: a request begins, then it succeeds or fails. Several tests send a second request or a
 * failure after a success, to pin down which values survive it.
 */
import { RECEIVED_DIARY_ENTRIES, SAVED_DIARY_ENTRY } from '../diaryEntries/actionTypes';
import { ERROR_FETCHING_IMPACT, FETCHING_IMPACT, RECEIVED_IMPACT } from '../impact/actionTypes';
import { ERROR_FETCHING_PARTNERS, FETCHING_PARTNERS, RECEIVED_PARTNERS } from '../partners/actionTypes';
import { makeStore } from '../store';
import * as types from './actionTypes';

/**
 * `state` is the store's `getState` itself, not a snapshot, so each `state()` after a dispatch
 * reads the current state.
 */
function start() {
  const { dispatch, getState } = makeStore();
  return { dispatch, state: getState };
}

test('a gift shows at once, as pending, in front of the earlier ones', () => {
  const { dispatch, state } = start();
  const earlier = { partnerId: 'p0', amount: 3, status: 'approved' };
  dispatch({ type: types.RECEIVED_REDEEMED_REDEMPTIONS, data: [earlier] });
  dispatch({ type: types.GIVING_TO_PARTNERS });
  expect(state().redemptions.post).toEqual({ isLoading: true, completed: false, error: false });
  // The zero for `p2` shows that the reducer doesn't filter by amount: both partners get a row.
  dispatch({ type: types.GAVE_TO_PARTNERS, partners: { p1: 5, p2: 0 } });

  const { post, redeemed } = state().redemptions;
  expect(post).toEqual({ isLoading: false, completed: true, error: false });
  // `toMatchObject` leaves out the times, which come from the clock, but an array must still have
  // the same length and order. The new rows follow the key order of `partners`, and the earlier
  // gift comes last.
  expect(redeemed.items).toMatchObject([
    { partnerId: 'p1', amount: 5, status: 'pending', user: {} },
    { partnerId: 'p2', amount: 0, status: 'pending' },
    earlier,
  ]);
  // The reducer takes the time itself, so the test can only ask for a recent one; ten seconds
  // leave room for a slow run.
  expect(redeemed.items[0]?.createdAt).toBeGreaterThan(Date.now() - 10_000);
});

test('the gifts of other members are stored separately for each of them', () => {
  const { dispatch, state } = start();
  const gift = { partnerId: 'p', amount: 2 };
  dispatch({ type: types.RECEIVED_REDEEMED_REDEMPTIONS_USER, _id: 'ada', data: [gift] });
  // Nothing was stored for `bob` before, so the failure has to create his list.
  dispatch({ type: types.ERROR_FETCHING_REDEEMED_REDEMPTIONS_USER, _id: 'bob' });
  const { user } = state().redemptions;
  expect(user.ada).toEqual({ isLoading: false, items: [gift], fetched: true, error: false });
  expect(user.bob).toMatchObject({ isLoading: false, fetched: false, error: true });
  dispatch({ type: types.FETCHING_REDEEMED_REDEMPTIONS_USER, _id: 'ada' });
  // Fetching again empties the list of another member, whereas the viewer's own list keeps its
  // items meanwhile.
  expect(state().redemptions.user.ada).toEqual({ isLoading: true, items: [], fetched: false, error: false });
});

test('the totals stay while they are fetched again, and when that fails', () => {
  const { dispatch, state } = start();
  const totals = { totalDonated: 10, newTotalDonated: 12, partnerCount: 3, lastFetchedDate: 1 };
  dispatch({ type: types.RECEIVED_REDEMPTION_STATS, data: totals });
  dispatch({ type: types.FETCHING_REDEMPTION_STATS });
  dispatch({ type: types.ERROR_FETCHING_REDEMPTION_STATS });
  // `toEqual` compares the whole object, so all four totals must have come through both later
  // actions unchanged.
  expect(state().redemptions.statistics).toEqual({ ...totals, isLoading: false, error: true });
});

test('the credits count as fetched only after an answer that has them', () => {
  const { dispatch, state } = start();
  dispatch({ type: FETCHING_IMPACT });
  // Without `impact` the answer changes neither flag: the credits still count as being fetched.
  dispatch({ type: RECEIVED_IMPACT });
  expect(state().impact).toMatchObject({ isFetching: true, impactCreditsFetched: false });
  const impact = { impactCredits: 7, totalDonations: 2, totalPendingDonations: 1 };
  dispatch({ type: RECEIVED_IMPACT, impact });
  expect(state().impact).toEqual({ ...impact, isFetching: false, hasError: false, impactCreditsFetched: true });
  dispatch({ type: ERROR_FETCHING_IMPACT });
  // After a failure the old numbers remain, but `impactCreditsFetched` goes back to false, so the
  // flag speaks of the latest attempt.
  expect(state().impact).toMatchObject({ ...impact, hasError: true, impactCreditsFetched: false });
});

test('stored partners replace the error when partners could not be fetched', () => {
  const { dispatch, state } = start();
  dispatch({ type: FETCHING_PARTNERS });
  dispatch({ type: ERROR_FETCHING_PARTNERS });
  expect(state().partners.challenge).toEqual({ isLoading: false, items: [], error: true });
  dispatch({
    type: RECEIVED_PARTNERS,
    data: [
      { _id: 'p2', name: 'Reef' },
      { _id: 'p1', name: 'Trees' },
    ],
  });
  // The ids keep the order of the answer, `p2` before `p1`, while the records themselves are found
  // by id in `all`.
  expect(state().partners.challenge).toEqual({ isLoading: false, items: ['p2', 'p1'], error: false });
  expect(state().partners.all.p1?.name).toBe('Trees');
});

test('a diary entry is dated at the beginning of its day', () => {
  const { dispatch, state } = start();
  const entry = { id: 'd', year: 2023, month: 1, day: 31, text: 'Lentils' };
  dispatch({ type: RECEIVED_DIARY_ENTRIES, diaryEntries: [entry] });
  const stored = state().diaryEntries.all.d;
  // Months count from 1 in an entry but from 0 in `Date`, so month 1 becomes 0 and the result is
  // 31 January, at midnight local time.
  expect(stored).toEqual({ ...entry, date: new Date(2023, 0, 31) });
  dispatch({ type: SAVED_DIARY_ENTRY, diaryEntry: { ...stored!, text: 'Beans' } });
  expect(state().diaryEntries.all.d).toEqual({ ...stored, text: 'Beans' });
});
