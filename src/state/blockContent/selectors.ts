/*
 * Reads the ids of the hidden reviews and posts.
 */
import type { RootState } from '../types';

export const selectBlockedReviews = (state: RootState): string[] => state.blockContent.blockedReviews;
