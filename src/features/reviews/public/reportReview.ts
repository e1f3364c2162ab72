import { askToSignUp } from '@/components/askToSignUp';
import type { ReviewEntry } from '@/state/reviews/all';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { entityType } from '@/tracking/entityType';
import { engagementActions } from '@/tracking/vocabulary';

import { navigateToReport } from './navigateToReport';

/** A review is reported as a review, not as the dish or product that it is about. */
const reportType = ({ type }: ReviewEntry) => (type === 'general' || type === 'sales' ? type : 'review');

/** Opens the report screen for members, and the sign-up for visitors. */
export const reportReview =
  (review: ReviewEntry, screen: string): AppThunk =>
  (dispatch, getState) => {
    if (!selectViewerId(getState())) {
      dispatch(askToSignUp({ screen, engagement_action: engagementActions.reportReview }));
      return;
    }
    const data = { screen_name: screen, entity_type: entityType(review), entity_id: review._id };
    dispatch(navigateToReport({ item: review, type: reportType(review), previousScreen: screen, data }));
  };
