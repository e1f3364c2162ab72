/*
 * Turns made-up reviews into actions, runs them through the app's own reducers and reads the
 * result back through its selectors. Each size is timed twice, as one large page and as pages of
 * 10, so a cost that grows with the number of pages shows up separately. The last row divides the
 * times of the larger size by those of the smaller.
 */
import { combineReducers } from '@reduxjs/toolkit';

import type { ReviewRecord } from '@/state/records/review';
import { all } from '@/state/reviews/all';
import { country } from '@/state/reviews/country';
import { selectReview } from '@/state/reviews/selectors';
import { selectCountryFeedIds } from '@/state/reviews/shownReviewIds';
import type { RootState } from '@/state/types';

import { print } from './print';

/**
 * Prints how long it takes to receive a feed and to read it as its cards do. Ten times as many reviews should take
 * about ten times as long, however they arrive.
 */

const counts = [1000, 10_000];
const runs = 15;

const reducer = combineReducers({ all, country });
type Reviews = ReturnType<typeof reducer>;

const createReviews = (count: number) =>
  Array.from({ length: count }, (_, index) => {
    // Adding the index before converting gives each review its own id of 24 hex digits: index 1
    // ends in 1a2b3c4e.
    const _id = `65a0c3f1e4b0d2a7${(0x1a2b3c4d + index).toString(16)}`;
    return { _id, type: 'dish', text: `Review ${index}`, user: { _id: 'author', username: 'ana' } };
  }) as ReviewRecord[];

function receive(records: ReviewRecord[], pageSize: number): Reviews {
  let state = reducer(undefined, { type: 'LOG_OUT' });
  // 1,000 records in pages of 10 make 100 actions, but only one when the page size equals the
  // count.
  for (let skip = 0; skip < records.length; skip += pageSize) {
    const data = records.slice(skip, skip + pageSize);
    state = reducer(state, { type: 'RECEIVED_REVIEWS_COUNTRY_OLDER', data });
  }
  return state;
}

function countReadable(reviews: Reviews): number {
  // The cast hides that only these parts of the state exist, so a selector that starts to read
  // another part needs it added here.
  const state = { reviews, blockContent: { blockedReviews: [] } } as unknown as RootState;
  return selectCountryFeedIds(state).filter((id) => selectReview(state, id)?.text).length;
}

/** The median of several runs, in ms. */
function measure(count: number, pageSize: number): number {
  const records = createReviews(count);
  const times = Array.from({ length: runs }, () => {
    const start = performance.now();
    if (countReadable(receive(records, pageSize)) !== count) throw new Error('Some reviews were lost');
    return performance.now() - start;
  });
  return times.sort((a, b) => a - b)[Math.floor(runs / 2)] ?? 0;
}

print('reviews', 'at once', 'in pages of 10');
const rows = counts.map((count) => {
  const times = [measure(count, count), measure(count, 10)];
  print(count.toLocaleString('en'), ...times.map((time) => `${time.toFixed(1)} ms`));
  return times;
});
/**
 * Pairs times by position, 0 for at once and 1 for pages: 2 ms and then 20 ms give 10.0.
 */
const factors = rows[0]?.map((time, way) => (rows[1]?.[way] ?? 0) / time) ?? [];
print('10,000 / 1,000', ...factors.map((factor) => `${factor.toFixed(1)} times`));
