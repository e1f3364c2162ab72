import type { AppNavigation } from '@/navigation/routes';
import { ROUTE_NAMES } from '@/navigation/routes';
import { services } from '@/services/services';
import { EDIT_GENERAL_POST, EDIT_LISTING, EDIT_REVIEW } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import type { CardReview } from '../card/cardReview';

interface Edit {
  review: CardReview;
  screen: string;
  navigation: AppNavigation;
}

/** A listing with the price 0 is a fundraiser. */
export const isDonation = ({ sales }: CardReview): boolean => sales?.price?.amount === '0';

/** Opens the edit form for this kind of post, filled with the post. */
export const editPost =
  ({ review, screen, navigation }: Edit): AppThunk =>
  (dispatch) => {
    const { _id, type } = review;
    if (type === 'general') {
      dispatch({ type: EDIT_GENERAL_POST, review });
      dispatch(services.post.resumeEdit('general'));
      navigation.navigate('GeneralPostStack');
      void sendEvent({
        event: EVENT_NAMES.generalPost.initiateEditPost,
        data: { screen_name: screen, post_id: _id },
      });
    } else if (type === 'sales') {
      void sendEvent({ event: EVENT_NAMES.salesPost.initiateEditPost, data: { screen_name: screen } });
      dispatch({ type: EDIT_LISTING, review });
      dispatch(services.post.resumeEdit('sales'));
      navigation.navigate(ROUTE_NAMES.LISTING_FORM, { isDonation: isDonation(review) });
    } else {
      dispatch({ type: EDIT_REVIEW, review });
      dispatch(services.post.resumeEdit('edit'));
      navigation.navigate('EditReviewStack', { screen: 'EditReviewModal' });
      if (!screen) return;
      void sendEvent({
        event: EVENT_NAMES.review.initiateEditReview,
        data: { screen_name: screen, review_id: _id },
      });
    }
  };
