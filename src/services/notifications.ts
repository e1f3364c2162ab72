import { toQuery } from '@/api/query';
import { config } from '@/app/config';
import { device } from '@/platform/device';
import {
  ERROR_FETCHING_NOTIFICATIONS_INDEX,
  FETCHING_NOTIFICATIONS_INDEX,
  RECEIVED_NOTIFICATIONS_INDEX,
} from '@/state/notifications/actionTypes';
import type { ActivityNotificationRecord } from '@/state/records/activity';
import type { AppThunk } from '@/state/types';

import { getList, read } from './read';

/** The latest activity of others that concerns the member; `from` (ms) asks only for what came later. */
export const fetchNotifications =
  (from?: number): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const query = toQuery({
      receiver: 'local',
      type: config.activity.join('+'),
      reviewTypes: 'dish,general,product,sales',
      skip: 0,
      limit: 100,
      platform: device.os,
      ...(from ? { from } : {}),
    });
    dispatch({ type: FETCHING_NOTIFICATIONS_INDEX });
    // Without a `question`: answers add to each other, and none replaces another one.
    const [, data] = await dispatch(
      read({
        of: 'notifications',
        ask: () => getList<ActivityNotificationRecord[]>(`${config.api.actions}query/${query}`),
        show: (rows) => dispatch({ type: RECEIVED_NOTIFICATIONS_INDEX, data: rows }),
      }),
    );
    if (!data) dispatch({ type: ERROR_FETCHING_NOTIFICATIONS_INDEX });
  };

export const notifications = { fetchNotifications };
