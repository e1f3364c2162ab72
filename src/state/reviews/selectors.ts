import { getEntry } from '../getEntry';
import type { RootState } from '../types';
import type { ReviewEntry } from './all';
import type { EntityReviews } from './entityReviews';
import type { TagReviews } from './tags';
import type { UserReviews, UserReviewsByType } from './user';

export const selectReviews = (state: RootState): RootState['reviews'] => state.reviews;

/** The feed that the home tab shows. */
export const selectFeedFilter = ({ reviews }: RootState): string => reviews.feedStatus.category;

/** Undefined for a review that was never fetched, null for a deleted one. */
export const selectReview = ({ reviews }: RootState, reviewId: string): ReviewEntry | null | undefined =>
  reviews.all[reviewId];

export const selectDishReviews = ({ reviews }: RootState, dishId: string): EntityReviews | undefined =>
  getEntry(reviews.dish, dishId);

export const selectProductReviews = ({ reviews }: RootState, productId: string): EntityReviews | undefined =>
  getEntry(reviews.product, productId);

/** By a hashtag without "#". */
export const selectTagReviews = ({ reviews }: RootState, tag: string): TagReviews | undefined =>
  getEntry(reviews.tags, tag);

export const selectUsersReviews = ({ reviews }: RootState, userId: string): UserReviewsByType | undefined =>
  getEntry(reviews.user, userId);

const noList = [] as Partial<UserReviews>;

/** By "dish,product" or "general,sales"; an empty list until that group was asked for. */
export const selectUserReviewsByType = (state: RootState, userId: string, reviewTypes: string): Partial<UserReviews> =>
  selectUsersReviews(state, userId)?.[reviewTypes] ?? noList;
