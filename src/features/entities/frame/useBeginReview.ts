import { askToSignUp } from '@/components/askToSignUp';
import type { RouteParams } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { useFeatureFlag } from '@/tracking/useFeatureFlag';

interface Review {
  /** Puts into the new review what the page knows. */
  prepare: AppThunk;
  /** The screen on which the review begins. */
  step: NonNullable<RouteParams['PostStack']>;
}

/**
 * Returns a function that begins a review of what the page shows. Visitors are sent to the sign-up instead, and members
 * whose app is too old are asked to update it.
 */
export function useBeginReview(screen: string): (review: Review) => void {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isLoggedIn = useAppSelector((state) => Boolean(selectViewerId(state)));
  const [mustUpdate] = useFeatureFlag('update-to-review');

  return ({ prepare, step }) => {
    if (!isLoggedIn) {
      dispatch(askToSignUp({ screen }));
      return;
    }
    if (mustUpdate) {
      navigation.push('UpdateToReview');
      return;
    }
    dispatch(prepare);
    navigation.navigate('PostStack', step);
    void sendEvent({ event: EVENT_NAMES.review.initiateCreateReview, data: { screen_name: screen } });
  };
}
