import { createSelector } from '@reduxjs/toolkit';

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
const createShownIds = <Key extends string[]>(
  selectList: (state: RootState, ...key: Key) => ReviewList | undefined,
  selectHidden: (state: RootState) => string[] = () => none,
) =>
  createSelector(
    [
      (state: RootState, ...key: Key) => selectList(state, ...key)?.items,
      (state: RootState, ...key: Key) => selectList(state, ...key)?.itemsNewlyPosted,
      (state: RootState) => state.reviews.all,
      selectHidden,
    ],
    (items = none, itemsNewlyPosted = none, all, hidden) =>
      [...new Set([...itemsNewlyPosted, ...items])].filter((id) => all[id] && !hidden.includes(id)),
    { memoizeOptions: { resultEqualityCheck: isSameList } },
  );

export const selectFollowingFeedIds = createShownIds((state) => state.reviews.feed, selectBlockedReviews);
export const selectCountryFeedIds = createShownIds((state) => state.reviews.country, selectBlockedReviews);
export const selectPersonalisedFeedIds = createShownIds((state) => state.reviews.personalisedFeed);

export const selectDishReviewIds = createShownIds((state, dishId: string) => selectDishReviews(dishId)(state));
export const selectProductReviewIds = createShownIds((state, productId: string) =>
  selectProductReviews(productId)(state),
);
export const selectTagReviewIds = createShownIds((state, tag: string) => selectTagReviews(tag)(state));
export const selectUserReviewIds = createShownIds((state, userId: string, reviewTypes: string) =>
  selectUserReviewsByType(userId, reviewTypes)(state),
);
