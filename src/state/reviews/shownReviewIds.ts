import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';

import { selectBlockedReviews } from '../blockContent/selectors';
import type { RootState } from '../types';
import type { ReviewEntry } from './all';
import { selectDishReviews, selectProductReviews, selectTagReviews, selectUserReviewsByType } from './selectors';

interface ReviewList {
  items?: string[];
  itemsNewlyPosted?: string[];
}

const none: string[] = [];

const isSameList = (a: string[], b: string[]): boolean =>
  a.length === b.length && a.every((id, index) => id === b[index]);

/** Whether there is a post to show. A deleted post that was fetched again is marked as deleted, or has no id. */
const exists = (review: ReviewEntry | null | undefined): boolean =>
  Boolean(review?._id) && review?.status !== 'deleted';

/**
 * The ids that a screen shows of a list, top to bottom: the viewer's own new posts first, each post once, without posts
 * that are gone or that the viewer has hidden. The array stays the same until the ids change, whatever happens to the
 * posts themselves; a card reads its own post with `selectReview`.
 */
const createShownIds = (selectList: (state: RootState) => ReviewList | undefined) =>
  createSelector(
    [
      (state: RootState) => selectList(state)?.items,
      (state: RootState) => selectList(state)?.itemsNewlyPosted,
      (state: RootState) => state.reviews.all,
      selectBlockedReviews,
    ],
    (items = none, itemsNewlyPosted = none, all, hidden) =>
      [...new Set([...itemsNewlyPosted, ...items])].filter((id) => exists(all[id]) && !hidden.includes(id)),
    { memoizeOptions: { resultEqualityCheck: isSameList } },
  );

/** A selector remembers only its last result, so each list on the screen gets a selector of its own. */
function createShownIdsBy<Key extends string[]>(selectList: (state: RootState, ...key: Key) => ReviewList | undefined) {
  const selectorOf = weakMapMemoize((...key: Key) => createShownIds((state) => selectList(state, ...key)));
  return (state: RootState, ...key: Key): string[] => selectorOf(...key)(state);
}

export const selectFollowingFeedIds = createShownIds((state) => state.reviews.feed);
export const selectCountryFeedIds = createShownIds((state) => state.reviews.country);
export const selectPersonalisedFeedIds = createShownIds((state) => state.reviews.personalisedFeed);

export const selectDishReviewIds = createShownIdsBy(selectDishReviews);
export const selectProductReviewIds = createShownIdsBy(selectProductReviews);
export const selectTagReviewIds = createShownIdsBy(selectTagReviews);
export const selectUserReviewIds = createShownIdsBy(selectUserReviewsByType);
