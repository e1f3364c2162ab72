import { ownEntry } from '../ownEntry';
import type { RootState } from '../types';
import type { ReviewEntry } from './all';
import type { EntityReviews } from './entityReviews';
import type { TagReviews } from './tags';
import type { UserReviews, UserReviewsByType } from './user';

type Selector<Value> = (state: RootState) => Value;

export const selectReviews: Selector<RootState['reviews']> = (state) => state.reviews;

/** Nothing for a review that was never fetched, null for a deleted one. */
export const selectReview =
  (reviewId: string): Selector<ReviewEntry | null | undefined> =>
  (state) =>
    state.reviews.all[reviewId];

export const selectDishReviews =
  (dishId: string): Selector<EntityReviews | undefined> =>
  (state) =>
    ownEntry(state.reviews.dish, dishId);

export const selectProductReviews =
  (productId: string): Selector<EntityReviews | undefined> =>
  (state) =>
    ownEntry(state.reviews.product, productId);

/** By a hashtag without "#". */
export const selectTagReviews =
  (tag: string): Selector<TagReviews | undefined> =>
  (state) =>
    ownEntry(state.reviews.tags, tag);

export const selectUsersReviews =
  (userId: string): Selector<UserReviewsByType | undefined> =>
  (state) =>
    ownEntry(state.reviews.user, userId);

const noList = [] as Partial<UserReviews>;

/** By "dish,product" or "general,sales"; an empty list until that group was asked for. */
export const selectUserReviewsByType =
  (userId: string, reviewTypes: string): Selector<Partial<UserReviews>> =>
  (state) =>
    selectUsersReviews(userId)(state)?.[reviewTypes] ?? noList;
