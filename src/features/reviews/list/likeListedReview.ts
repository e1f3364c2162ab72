/*
 * Flips the like of one review that is looked up in the store by its id, then reports it. A
 * visitor gets the sign-up prompt and an unknown id ends the thunk, both before anything is sent.
 */
import { askToSignUp } from '@/components/askToSignUp';
import { reviews } from '@/services/reviews';
import { selectReview } from '@/state/reviews/selectors';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { engagementActions } from '@/tracking/vocabulary';

import { trackLike } from '../card/toggleLike';
import { screenName } from '../public/cardContext';

/** Likes a review in a list or takes the like back, depending on the current state. */
export const likeListedReview =
  (reviewID: string, screen: string): AppThunk =>
  (dispatch, getState) => {
    if (!selectViewerId(getState())) {
      dispatch(askToSignUp({ screen, engagement_action: engagementActions.likeReview }));
      return;
    }
    const review = selectReview(getState(), reviewID);
    if (!review) return;
    // A record without isLiked counts as not liked, so its first press sends toLike true.
    const isLike = !review.isLiked;
    const { likeReview, unlikeReview } = EVENT_NAMES.review;
    void dispatch(reviews.likeReview({ reviewID, toLike: isLike }));
    void sendEvent({
      event: isLike ? likeReview : unlikeReview,
      data: { screen: screenName(screen), review_id: reviewID },
    });
    // Taking a like back sends no marketing event.
    if (isLike) trackLike(review);
  };
