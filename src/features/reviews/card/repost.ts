import { COLORS } from '@/app/constants/colors';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { navigateToAuth } from '@/navigation/navigateToAuth';
import { ifLoggedIn } from '@/services/ifLoggedIn';
import { services } from '@/services/services';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { emptyPost } from '@/state/reviews/generalPost';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import type { CardReview } from './cardReview';

const say = (message: string) => showFlashMessage({ backgroundColor: COLORS.hint, message });

/** By log-in and review, so that a second press while the first is on its way posts nothing. */
const onTheirWay = new Set<string>();

/** Sends a general post that holds nothing but the review. What the viewer is writing elsewhere stays as it is. */
const post =
  (review: CardReview): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const state = getState();
    const { token } = state;
    const { loading, uploading } = state.reviews.generalPost;
    const press = `${token} ${review._id}`;
    say(i18n.t('review.creatingPost'));
    if (loading || uploading || onTheirWay.has(press)) return;

    onTheirWay.add(press);
    const generalPost = { ...emptyPost, review };
    const language = selectDeviceLanguage(state);
    try {
      await dispatch(services.generalPost.post({ generalPost, viewer: selectViewer(state), token, language }));
    } catch {
      say(i18n.t('repost.error'));
    }
    onTheirWay.delete(press);
  };

/** Shows a post to the viewer's own followers; a visitor is led to the sign-up. */
export const repost =
  (review: CardReview, screen: string, data: Record<string, unknown>): AppThunk =>
  (dispatch, getState) => {
    const state = getState();
    if (!selectViewer(state)._id) {
      void navigateToAuth({ screen });
      return;
    }
    void sendEvent({ event: EVENT_NAMES.review.createRePost, data });
    dispatch(ifLoggedIn(state.token, post(review)));
  };
