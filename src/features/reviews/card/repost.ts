import { COLORS } from '@/app/constants/colors';
import { askToSignUp } from '@/components/askToSignUp';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { ifLoggedIn } from '@/services/ifLoggedIn';
import { services } from '@/services/services';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { emptyPost } from '@/state/reviews/generalPost';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import type { CardReview } from './cardReview';

/** Sends a general post with nothing but the review. The draft that the viewer may be writing is not touched. */
const post =
  (review: CardReview): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    const { token } = state;
    const generalPost = { ...emptyPost, review };
    const language = selectDeviceLanguage(state);
    showFlashMessage({ backgroundColor: COLORS.hint, message: i18n.t('review.creatingPost') });
    void dispatch(services.generalPost.post({ generalPost, viewer: selectViewer(state), token, language }));
  };

/** Reposts a post in the name of the viewer. Visitors are led to the sign-up. */
export const repost =
  (review: CardReview, screen: string, data: Record<string, unknown>): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (!selectViewer(state)._id) {
      dispatch(askToSignUp({ screen }));
      return;
    }
    void sendEvent({ event: EVENT_NAMES.review.createRePost, data });
    dispatch(ifLoggedIn(state.token, post(review)));
  };
