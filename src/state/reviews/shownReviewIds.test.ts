import type { ReviewRecord } from '../records/review';
import { makeStore } from '../store';
import { selectTagReviewIds, selectUserReviewIds } from './shownReviewIds';

const review = (_id: string) => ({ _id, type: 'dish', user: { _id: 'u1', username: 'ana' } }) as ReviewRecord;

test('a like draws none of the lists on the screen again, however many there are', () => {
  const { dispatch, getState } = makeStore();
  for (const [reviewTypes, _id] of [['dish,product', 'r1'], ['general,sales', 'r2']]) {
    dispatch({ type: 'RECEIVED_REVIEWS_USER_INITIAL', _id: 'u1', reviewTypes, data: [review(_id!)] });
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
  shown().forEach((ids, index) => expect(ids).toBe(before[index]));
  dispatch({ type: 'DELETED_REVIEW', reviewID: 'r3', viewerID: 'u1', reviewType: 'dish' });
  expect(shown()).toEqual([['r1'], ['r2'], ['r4']]);
});
