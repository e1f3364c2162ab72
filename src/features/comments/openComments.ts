import type { CardContext } from '@/features/reviews/public/cardContext';
import { NavigationService } from '@/navigation/NavigationService';
import type { CommentTarget } from '@/services/comments/unsent';
import type { CommentRecord } from '@/state/records/review';

/** Opens the comments on a post or article; `responseTo` is the comment to reply to, if any. */
export function openComments(
  { type, itemId }: CommentTarget,
  { screen, index, feedType }: CardContext,
  responseTo?: CommentRecord,
): void {
  const item = { _id: itemId };
  NavigationService.push('Comments', { item, type, screen, index, feedType, sourceScreen: screen, responseTo });
}
