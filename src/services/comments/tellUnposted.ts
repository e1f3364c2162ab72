import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import type { TextKey } from '@/i18n/textKeys';
import { NavigationService } from '@/navigation/NavigationService';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { type CommentDraft, type CommentTarget, unsentComments } from './unsent';

/** Shown when the post or article was deleted. */
export const notFoundTexts = { review: 'review.notFound', article: 'article.noArticle' } as const satisfies Record<
  CommentTarget['type'],
  TextKey
>;

/**
 * Says that a comment, or its latest text, was not posted and is back in its field. If its writer has left the page,
 * the message stays, and a press on it leads back. If the comment is no longer stored, its post or article was deleted,
 * and the message says that instead.
 */
export const tellUnposted =
  ({ key, type, itemId }: CommentDraft, isInFront: () => boolean = () => false): AppThunk =>
  (_, getState) => {
    const writer = selectViewerId(getState());
    const stage = unsentComments.get(writer, key)?.stage;
    const waiting = stage === 'changed' ? 'comments.postedUnchanged' : 'comments.notPosted';
    unsentComments.change(writer, key, { stage: 'back' });
    showFlashMessage({
      about: key,
      autoHide: isInFront() && stage !== 'changed',
      backgroundColor: COLORS.hint,
      message: i18n.t(stage ? waiting : notFoundTexts[type]),
      onPress() {
        if (!isInFront() && stage) NavigationService.push('Comments', { item: { _id: itemId }, type });
      },
    });
  };
