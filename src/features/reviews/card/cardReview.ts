import type { ReviewEntry } from '@/state/reviews/all';

/** A record as cards get it: from the store, where any field but the id may be missing. */
export type CardReview = ReviewEntry & { _id: string };

export const isCardReview = (review: ReviewEntry | null | undefined): review is CardReview => Boolean(review?._id);
