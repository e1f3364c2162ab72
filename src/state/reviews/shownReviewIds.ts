import { createSelector, weakMapMemoize } from '@reduxjs/toolkit';

import { selectBlockedReviews } from '../blockContent/selectors';
import type { RootState } from '../types';
import {
  selectDishReviews,
  selectProductReviews,
  selectTagReviews,
  selectUserReviewsByType,
} from './selectors';

interface ReviewList {
  items?: string[];
  itemsNewlyPosted?: string[];
}

const none: string[] = [];

const isSameList = (a: string[], b: string[]): boolean =>
  a.length === b.length && a.every((id, index) => id === b[index]);

/**
 * What a screen shows of a list, top to bottom: the viewer's own new posts first, each post once, and only
 * posts whose record is there. It stays the same object until it looks different, whatever happens to the
 * posts themselves; a card reads its own with `selectReview`.
 */
const createShownIds = (
  selectList: (state: RootState) => ReviewList | undefined,
  selectHidden: (state: RootState) => string[] = () => none,
) =>
  createSelector(
    [
      (state: RootState) => selectList(state)?.items,
      (state: RootState) => selectList(state)?.itemsNewlyPosted,
      (state: RootState) => state.reviews.all,
      selectHidden,
    ],
    (items = none, itemsNewlyPosted = none, all, hidden) =>
      [...new Set([...itemsNewlyPosted, ...items])].filter((id) => all[id] && !hidden.includes(id)),
    { memoizeOptions: { resultEqualityCheck: isSameList } },
  );

/** A selector compares with its last result, so each of several lists on the screen has one of its own. */
function createShownIdsBy<Key extends string[]>(
  selectList: (...key: Key) => (state: RootState) => ReviewList | undefined,
) {
  const selectorOf = weakMapMemoize((...key: Key) => createShownIds(selectList(...key)));
  return (state: RootState, ...key: Key): string[] => selectorOf(...key)(state);
}

export const selectFollowingFeedIds = createShownIds((state) => state.reviews.feed, selectBlockedReviews);
export const selectCountryFeedIds = createShownIds((state) => state.reviews.country, selectBlockedReviews);
export const selectPersonalisedFeedIds = createShownIds((state) => state.reviews.personalisedFeed);

export const selectDishReviewIds = createShownIdsBy(selectDishReviews);
export const selectProductReviewIds = createShownIdsBy(selectProductReviews);
export const selectTagReviewIds = createShownIdsBy(selectTagReviews);
export const selectUserReviewIds = createShownIdsBy(selectUserReviewsByType);
