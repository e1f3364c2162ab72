import { getEntry } from '../getEntry';
import type { RootState } from '../types';
import type { ReviewEntry } from './all';
import type { EntityReviews } from './entityReviews';
import type { TagReviews } from './tags';
import type { UserReviews, UserReviewsByType } from './user';

/** The whole part of the state about posts, with all lists and drafts. */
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

/** `tag`: a hashtag without "#". */
export const selectTagReviews = ({ reviews }: RootState, tag: string): TagReviews | undefined =>
  getEntry(reviews.tags, tag);

/** The lists of a member's posts; see `selectUserReviewsByType` for one of them. */
export const selectUsersReviews = ({ reviews }: RootState, userId: string): UserReviewsByType | undefined =>
  getEntry(reviews.user, userId);

/** An array without entries, which has none of the fields of `UserReviews`. */
const noList = [] as Partial<UserReviews>;

/** `reviewTypes`: "dish,product" or "general,sales". Before the first request for these, the list is empty. */
export const selectUserReviewsByType = (state: RootState, userId: string, reviewTypes: string): Partial<UserReviews> =>
  selectUsersReviews(state, userId)?.[reviewTypes] ?? noList;
