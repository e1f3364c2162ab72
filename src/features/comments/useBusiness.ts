import { useAppSelector } from '@/state/hooks';
import { referencedRecord } from '@/state/records/reference';
import type { CommentRecord } from '@/state/records/review';
import { selectReview } from '@/state/reviews/selectors';
import type { RootState } from '@/state/types';

/**
 * If the comment has only the id of the business, its record comes from the review: businesses comment only on reviews
 * about themselves.
 */
const selectBusiness = (state: RootState, comment: Partial<CommentRecord>, kind: 'restaurant' | 'brand') =>
  referencedRecord(comment[kind]) ?? (comment[kind] ? selectReview(state, comment.review ?? '')?.[kind] : undefined);

/** The restaurant or brand in whose name a comment was written. */
export const useBusiness = (comment: Partial<CommentRecord>) => ({
  restaurant: useAppSelector((state) => selectBusiness(state, comment, 'restaurant')),
  brand: useAppSelector((state) => selectBusiness(state, comment, 'brand')),
});
