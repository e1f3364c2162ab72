import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { isRefusal } from '@/api/answers';
import { config } from '@/app/config';
import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { DELETING_COMMENT, UNDELETING_COMMENT } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

interface Place {
  commentID: string;
  reviewID: string;
}

/** The words go at once; when the server keeps them, they come back. */
export const deleteComment =
  ({ commentID, reviewID }: Place): AppThunk<Promise<void>> =>
  async (dispatch) => {
    dispatch({ type: DELETING_COMMENT, commentID, reviewID });
    try {
      const { data } = await http.delete(`${config.api.reviews}comments/${pathSegment(commentID)}`);
      if (isRefusal(data)) throw new Error('The server kept the comment');
      // The post may have been read meanwhile as it was before.
      dispatch({ type: DELETING_COMMENT, commentID, reviewID });
    } catch {
      dispatch({ type: UNDELETING_COMMENT, commentID, reviewID });
      showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('comments.deleteError') });
    }
  };
