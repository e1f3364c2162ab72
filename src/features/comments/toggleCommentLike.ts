import { askToSignUp } from '@/components/askToSignUp';
import { cardEventData, type CardContext } from '@/features/reviews/public/cardContext';
import { haptics } from '@/platform/haptics';
import { reviews } from '@/services/reviews';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

interface Press {
  commentID: string;
  reviewID: string;
  /** What analytics calls the review: a review, post or listing. */
  entityType: string;
  cardContext: CardContext;
  /** The screen from which a visitor comes to the sign-up, for analytics. By default that of `cardContext`. */
  openedFrom?: string;
}

/** Likes a comment on a review, or takes the viewer's like back if there is one. */
export const toggleCommentLike =
  ({ commentID, reviewID, entityType, cardContext, openedFrom = cardContext.screen }: Press): AppThunk =>
  (dispatch, getState) => {
    const viewerID = selectViewerId(getState());
    if (!viewerID) {
      dispatch(askToSignUp({ screen: openedFrom, engagement_action: engagementActions.likeComment }));
      return;
    }
    const comment = selectReview(getState(), reviewID)?.comments?.find(({ _id }) => _id === commentID);
    if (!comment) return;
    const isLiked = Boolean(comment.likes?.includes(viewerID));
    haptics('light');
    void dispatch(reviews.likeComment({ type: isLiked ? 'unlike' : 'like', commentID, reviewID, viewerID }));
    if (!cardContext.screen) return;
    const { likeComment, unlikeComment } = EVENT_NAMES.comment;
    void sendEvent({
      event: isLiked ? unlikeComment : likeComment,
      data: {
        screen_name: cardContext.screen,
        entity_type: entityType,
        entity_id: reviewID,
        comment_id: commentID,
        ...cardEventData(cardContext),
      },
    });
  };
