import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { isRefusal } from '@/api/answers';
import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { readComment } from '@/services/comments/readComments';
import { wish } from '@/services/lastWish';
import { DELETING_COMMENT, UNDELETING_COMMENT } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

interface Place {
  commentID: string;
  reviewID: string;
}

/** Hides the text at once, and shows it again when the server refuses. */
export const deleteComment =
  (place: Place): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isDeleted = await wish({
      about: `delete comment ${place.commentID}`,
      isOn: true,
      show: (isGone) => void dispatch({ type: isGone ? DELETING_COMMENT : UNDELETING_COMMENT, ...place }),
      async send() {
        const { data } = await http.delete(`${config.api.comments}/${pathSegment(place.commentID)}`);
        return !isRefusal(data);
      },
      async look() {
        const left = await readComment(place.reviewID, place.commentID);
        return left && left.status === 'deleted';
      },
    });
    if (!isDeleted) showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('comments.deleteError') });
  };
