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

interface CommentIds {
  commentID: string;
  reviewID: string;
}

/** Hides the text at once, and shows it again if the server refuses. */
export const deleteComment =
  (ids: CommentIds): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const isDeleted = await wish({
      about: `delete comment ${ids.commentID}`,
      isOn: true,
      show: (isGone) => void dispatch({ type: isGone ? DELETING_COMMENT : UNDELETING_COMMENT, ...ids }),
      async send() {
        const { data } = await http.delete(`${config.api.comments}/${pathSegment(ids.commentID)}`);
        return !isRefusal(data);
      },
      async look() {
        const comment = await readComment(ids.reviewID, ids.commentID);
        return comment && comment.status === 'deleted';
      },
    });
    if (!isDeleted) showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('comments.deleteError') });
  };
