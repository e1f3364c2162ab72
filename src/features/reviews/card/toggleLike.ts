import { askToSignUp } from '@/components/askToSignUp';
import { haptics } from '@/platform/haptics';
import { isVideo } from '@/services/media/mediaKinds';
import { reviews } from '@/services/reviews';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent, trackMoE } from '@/tracking/analytics';
import { EVENT_NAMES, MARKETING_EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions, entities } from '@/tracking/vocabulary';

import { cardEventData, type CardContext } from '../public/cardContext';

/** What the viewer has seen of a card's photos and videos. Analytics gets this with a like. */
export interface SeenMedia {
  index: number;
  /** By video id: the second at which the viewer has left it. */
  videoEndTimes: Record<string, number>;
}

interface Press {
  reviewId: string;
  cardContext: CardContext;
  seen: SeenMedia;
  /** A double tap on a photo only likes. The button can also take the like back. */
  isDoubleTap: boolean;
}

function eventName({ type }: ReviewEntry, isLike: boolean): string {
  const { generalPost, salesPost, review } = EVENT_NAMES;
  if (type === 'general') return isLike ? generalPost.likePost : generalPost.unlikePost;
  if (type === 'sales') return isLike ? salesPost.likePost : salesPost.unlikePost;
  return isLike ? review.likeReview : review.unlikeReview;
}

function likeData({ images = [], linkPreview }: ReviewEntry, { seen, isDoubleTap }: Press) {
  const medium = images[seen.index];
  return {
    image_id: medium?._id,
    media_count: images.length,
    ...(linkPreview?.url && { link_url: linkPreview.url }),
    like_type: isDoubleTap ? 'double tap' : 'heart tap',
    ...(medium && isVideo(medium) && { video_end_time: seen.videoEndTimes[medium._id] ?? 0 }),
  };
}

/** The marketing event knows only two types: whatever is not a dish counts as a product. */
export function trackLike({ _id: id, type, restaurant, brand }: ReviewEntry): void {
  const subject =
    type === 'dish'
      ? { type: entities.dish, restaurant_id: restaurant?._id, restaurant_name: restaurant?.name }
      : { type: entities.product, brand_id: brand?._id, brand_name: brand?.name };
  trackMoE(MARKETING_EVENT_NAMES.moEngage.like.review, { id, ...subject });
}

/** Likes a review or takes the like back, depending on the current state. Returns whether it was a like. */
export const toggleLike =
  (press: Press): AppThunk<boolean> =>
  (dispatch, getState) => {
    const { reviewId, cardContext, isDoubleTap } = press;
    const { screen } = cardContext;
    if (!selectViewerId(getState())) {
      dispatch(askToSignUp({ screen, engagement_action: engagementActions.likeReview }));
      return false;
    }
    const review = selectReview(getState(), reviewId);
    if (!review || (review.isLiked && isDoubleTap)) return false;

    const isLike = !review.isLiked;
    if (isLike) haptics('medium');
    void dispatch(reviews.likeReview({ reviewID: reviewId, toLike: isLike }));
    if (screen) {
      void sendEvent({
        event: eventName(review, isLike),
        data: {
          screen_name: screen,
          [review.type === 'general' ? 'post_id' : 'review_id']: reviewId,
          ...cardEventData(cardContext),
          ...(isLike && likeData(review, press)),
        },
      });
    }
    if (isLike) trackLike(review);
    return isLike;
  };
