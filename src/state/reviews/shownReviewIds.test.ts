/*
 * Runs the list selectors against a real store: pages of posts are dispatched as if received, then
 * posts are liked, deleted or hidden, and the ids are read again. The first test compares arrays
 * by identity, because a new array with equal ids would still count as a change; the second
 * compares the contents of several kinds of list.
 */
import type { ReviewRecord } from '../records/review';
import { blockReview, setBlockedReviews } from '../blockContent/blockContentSlice';
import { makeStore } from '../store';
import * as select from './shownReviewIds';
import { selectTagReviewIds, selectUserReviewIds } from './shownReviewIds';

const review = (_id: string) => ({ _id, type: 'dish', user: { _id: 'u1', username: 'ana' } }) as ReviewRecord;

test('a like does not change the lists of ids, so that no list is drawn again', () => {
  const { dispatch, getState } = makeStore();
  for (const [reviewTypes, _id] of [
    ['dish,product', 'r1'],
    ['general,sales', 'r2'],
  ] as const) {
    // Both lists belong to the same member, so the test also covers that each combination of
    // member and types remembers its own result.
    dispatch({ type: 'RECEIVED_REVIEWS_USER_INITIAL', _id: 'u1', reviewTypes, data: [review(_id)] });
  }
  dispatch({ type: 'RECEIVED_REVIEWS_TAGS_INITIAL', _id: 'vegan', data: [review('r3'), review('r4')] });
  const shown = () => [
    selectUserReviewIds(getState(), 'u1', 'dish,product'),
    selectUserReviewIds(getState(), 'u1', 'general,sales'),
    selectTagReviewIds(getState(), 'vegan'),
  ];

  const before = shown();
  expect(before).toEqual([['r1'], ['r2'], ['r3', 'r4']]);
  dispatch({ type: 'LIKING_REVIEW', reviewID: 'r1' });
  // The selectors take all reviews as input, so a changed record makes them compute again. They
  // still return the earlier array if the ids are equal.
  shown().forEach((ids, index) => expect(ids).toBe(before[index]));
  dispatch({ type: 'DELETED_REVIEW', reviewID: 'r3', viewerID: 'u1', reviewType: 'dish' });
  expect(shown()).toEqual([['r1'], ['r2'], ['r4']]);
});

test('no list shows hidden, deleted or missing posts, or the same post twice', () => {
  const { dispatch, getState } = makeStore();
  // `r1` comes twice and must be listed once, at its first position.
  const data = ['r1', 'r2', 'r3', 'r1', 'r4'].map(review);
  dispatch({ type: 'RECEIVED_REVIEWS_FEED_INITIAL', data });
  dispatch({ type: 'RECEIVED_REVIEWS_COUNTRY_INITIAL', data });
  dispatch({ type: 'RECEIVED_REVIEWS_PERSONALISED_FEED_INITIAL', data });
  for (const subject of ['DISH', 'PRODUCT', 'TAGS'] as const) {
    dispatch({ type: `RECEIVED_REVIEWS_${subject}_INITIAL`, _id: 'x', data });
  }
  dispatch({ type: 'RECEIVED_REVIEWS_USER_INITIAL', _id: 'x', reviewTypes: 'dish,product', data });
  const lists = () => [
    select.selectFollowingFeedIds(getState()),
    select.selectCountryFeedIds(getState()),
    select.selectPersonalisedFeedIds(getState()),
    select.selectDishReviewIds(getState(), 'x'),
    select.selectProductReviewIds(getState(), 'x'),
    select.selectTagReviewIds(getState(), 'x'),
    select.selectUserReviewIds(getState(), 'x', 'dish,product'),
  ];
  // The length must match the number of selectors in `lists`.
  const all = (...ids: string[]) => Array.from({ length: 7 }, () => ids);
  expect(lists()).toEqual(all('r1', 'r2', 'r3', 'r4'));

  dispatch(blockReview('r2'));
  expect(lists()).toEqual(all('r1', 'r3', 'r4'));
  dispatch({ type: 'DELETED_REVIEW', reviewID: 'r3', viewerID: 'u1', reviewType: 'dish' });
  dispatch({ type: 'FETCHING_REVIEW', _id: 'r3' });
  expect(lists()).toEqual(all('r1', 'r4'));
  // This reply carries an id, so only its status can keep the post out.
  dispatch({ type: 'RECEIVED_REVIEW', _id: 'r3', data: { ...review('r3'), status: 'deleted' } });
  expect(lists()).toEqual(all('r1', 'r4'));

  // A value that is not a list of ids hides nothing: `r2` returns, while `r3` stays out because it
  // is deleted.
  dispatch(setBlockedReviews({ damaged: true } as never));
  expect(lists()).toEqual(all('r1', 'r2', 'r4'));
});
