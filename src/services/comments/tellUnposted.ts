import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';

import type { Talk } from './unsent';

/** Says that a comment is back in its field, and leads there whoever has left it meanwhile. */
export const tellUnposted =
  ({ type, itemId }: Talk, isInFront: () => boolean = () => false): AppThunk =>
  (_, getState) => {
    const isGone = type === 'review' && selectReview(getState(), itemId) === null;
    showFlashMessage({
      backgroundColor: COLORS.hint,
      message: i18n.t(isGone ? 'review.notFound' : 'comments.notPosted'),
      onPress() {
        if (!isInFront() && !isGone) NavigationService.push('Comments', { item: { _id: itemId }, type });
      },
    });
  };
