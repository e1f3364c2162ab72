import { askToSignUp } from '@/components/askToSignUp';
import { tellUnposted } from '@/services/comments/tellUnposted';
import type { CommentDraft } from '@/services/comments/unsent';
import { services } from '@/services/services';
import { selectArticle } from '@/state/articles/selectors';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions, entities, screens } from '@/tracking/vocabulary';

const { generalPost, salesPost, review, article } = EVENT_NAMES;
const { comment: marketing } = MARKETING_EVENT_NAMES.moEngage;

const trackComment =
  ({ type, itemId, responseTo }: CommentDraft): AppThunk =>
  (_, getState) => {
    const common = { screen_name: screens.comments, is_reply: responseTo !== null };
    if (type === 'article') {
      const { _id, slug } = selectArticle(getState(), itemId);
      void sendEvent({ event: article.commentArticle, data: { ...common, article_id: _id } });
      trackMoE(marketing.article, { id: _id, article_title: slug });
      return;
    }
    const kind = selectReview(getState(), itemId)?.type;
    if (kind === 'general') void sendEvent({ event: generalPost.commentPost, data: { ...common, post_id: itemId } });
    else if (kind === 'sales') void sendEvent({ event: salesPost.commentPost, data: { ...common, post_id: itemId } });
    else void sendEvent({ event: review.commentReview, data: { ...common, review_id: itemId } });
    trackMoE(marketing.review, { id: itemId, type: entities.review });
  };

/**
 * Posts a comment, and returns whether it was accepted. If not, it is kept for its writer; a visitor has to sign up
 * first. `isInFront` says whether its field is on the screen.
 */
export const sendComment =
  (comment: CommentDraft, isInFront: () => boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    // There is nothing to send, and nothing to keep.
    if (!comment.text.trim()) return true;
    const { reviews, articles } = services;
    const isAccepted = await dispatch((comment.type === 'review' ? reviews : articles).comment(comment));
    if (isAccepted) dispatch(trackComment(comment));
    else if (selectViewerId(getState())) dispatch(tellUnposted(comment, isInFront));
    else dispatch(askToSignUp({ screen: screens.comments, engagement_action: engagementActions.postComment }));
    return isAccepted;
  };
