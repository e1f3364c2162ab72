import { askToSignUp } from '@/components/askToSignUp';
import { navigateToReport } from '@/features/reviews/public/navigateToReport';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import type { EntityKind, EntityRecord } from './entityKind';

/** Opens the report screen for members, and the sign-up for visitors. */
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
