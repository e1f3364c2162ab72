import { askToSignUp } from '@/components/askToSignUp';
import { navigateToReport } from '@/features/reviews/public/navigateToReport';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import type { EntityKind, EntityRecord } from './entityKind';

/** Leads a member to the reasons for a report, and a visitor to the sign-up. */
export const reportEntity =
  <Entity extends EntityRecord>({ type, reportType, engagement }: EntityKind<Entity>, record: Entity): AppThunk =>
  (dispatch, getState) => {
    if (!selectViewerId(getState())) {
      dispatch(askToSignUp({ screen: type, engagement_action: engagement.report }));
      return;
    }
    const data = { screen_name: type, entity_type: type, entity_id: record._id };
    dispatch(navigateToReport({ item: record, type: reportType ?? type, previousScreen: type, data }));
  };
