import type { CardPlace } from '@/features/reviews/public/cardPlace';
import { NavigationService } from '@/navigation/NavigationService';
import type { CommentRecord } from '@/state/records/review';
import type { AppThunk } from '@/state/types';

import type { Talk } from '@/services/comments/unsent';

/** Opens what is said about a post or article; with a comment, to answer that one. */
export const openComments =
  (talk: Talk, { screen, index, feedType }: CardPlace, responseTo?: CommentRecord): AppThunk =>
  () => {
    const { type, itemId } = talk;
    const item = { _id: itemId };
    NavigationService.push('Comments', { item, type, screen, index, feedType, sourceScreen: screen, responseTo });
  };
