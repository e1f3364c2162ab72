import { COLORS } from '@/app/constants/colors';
import { askToSignUp } from '@/components/askToSignUp';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import type { TaggedText } from '@/features/tagging/public/taggedText';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import { services } from '@/services/services';
import type { ArticleEntry } from '@/state/articles/reducer';
import { selectArticle } from '@/state/articles/selectors';
import type { CommentRecord } from '@/state/records/review';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions, entities, screens } from '@/tracking/vocabulary';

import { type Talk, updateDraft } from './draft';

interface Written extends Pick<TaggedText, 'plainText' | 'annotatedText'> {
  /** Written in the name of the reviewed restaurant or brand. */
  isBusiness: boolean;
  /** The comment that is answered. */
  responseTo: CommentRecord | null;
  /** Whether its field is on the screen. */
  isInFront: () => boolean;
}

const { moEngage } = MARKETING_EVENT_NAMES;

function reportArticle({ _id, slug }: ArticleEntry, is_reply: boolean): void {
  const data = { screen_name: screens.comments, is_reply, article_id: _id };
  void sendEvent({ event: EVENT_NAMES.article.commentArticle, data });
  trackMoE(moEngage.comment.article, { id: _id, article_title: slug });
}

function reportReview({ _id, type }: ReviewEntry, is_reply: boolean): void {
  const { generalPost, salesPost, review } = EVENT_NAMES;
  const common = { screen_name: screens.comments, is_reply };
  if (type === 'general') void sendEvent({ event: generalPost.commentPost, data: { ...common, post_id: _id } });
  else if (type === 'sales') void sendEvent({ event: salesPost.commentPost, data: { ...common, post_id: _id } });
  else void sendEvent({ event: review.commentReview, data: { ...common, review_id: _id } });
  trackMoE(moEngage.comment.review, { id: _id, type: entities.review });
}

const postBelowArticle =
  (itemId: string): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const article = selectArticle(getState(), itemId);
    const isAccepted = await dispatch(services.articles.comment({ article, viewer: selectViewer(getState()) }));
    if (isAccepted) reportArticle(article, Boolean(article.responseTo));
    return isAccepted;
  };

const postBelowReview =
  (itemId: string, isBusiness: boolean): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    const review = selectReview(getState(), itemId);
    if (!review) return false;
    const { type, restaurant, brand, responseTo } = review;
    const isAccepted = await dispatch(
      services.reviews.comment({
        review,
        viewer: selectViewer(getState()),
        restaurant: isBusiness && type === 'dish' ? restaurant : undefined,
        brand: isBusiness && type === 'product' ? brand : undefined,
      }),
    );
    if (isAccepted) reportReview(review, Boolean(responseTo));
    return isAccepted;
  };

const say = (message: string, onPress?: () => void) =>
  showFlashMessage({ backgroundColor: COLORS.hint, message, onPress });

/** Says that a comment is back in its field, and leads there whoever has left it meanwhile. */
function reportFailure({ type, itemId }: Talk, isInFront: () => boolean): void {
  say(i18n.t('comments.notPosted'), () => {
    if (!isInFront()) NavigationService.push('Comments', { item: { _id: itemId }, type });
  });
}

/**
 * Posts what was written. Tells whether it was accepted; until then it stays with its post, where it is found again
 * after a sign-up too.
 */
export const sendComment =
  (talk: Talk, { plainText, annotatedText, isBusiness, responseTo, isInFront }: Written): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!plainText.trim()) return true;
    const { type, itemId } = talk;
    const words = { comment: plainText, commentAnnotatedText: annotatedText };
    dispatch(updateDraft(talk, { ...words, isBusinessComment: isBusiness, responseTo }));
    if (!selectViewer(getState())._id) {
      dispatch(askToSignUp({ screen: screens.comments, engagement_action: engagementActions.postComment }));
      return false;
    }
    const post = type === 'review' ? postBelowReview(itemId, isBusiness) : postBelowArticle(itemId);
    const isAccepted = await dispatch(post);
    if (!isAccepted) reportFailure(talk, isInFront);
    return isAccepted;
  };
