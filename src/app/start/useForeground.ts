import { useEffect } from 'react';

import { resendSlowReads } from '@/api/silence';
import { storedSession } from '@/app/storedSession';
import { appState } from '@/platform/appState';
import { restartApp } from '@/platform/restart';
import { settings } from '@/platform/settings';
import { limitVideoCache } from '@/platform/video';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { store } from '@/state/store';
import { selectViewer } from '@/state/users/selectors';
import { flushAndSerializeImpressions, sendBulkImpressions } from '@/tracking/impressions';

import { restoreUnreadCount } from './unreadCount';

const isAway = (state: string | null) => /inactive|background/.test(state ?? '');

/** When somebody leaves the app, sends what they have seen. When they return, fetches what is new. */
export function useForeground(): void {
  const dispatch = useAppDispatch();

  useEffect(() => {
    let previous = appState.current();

    const leave = async () => {
      limitVideoCache();
      await dispatch(flushAndSerializeImpressions());
      await sendBulkImpressions();
    };
    const comeBack = async () => {
      resendSlowReads();
      // If the storage could not be read at the start, the app treats its member as a visitor until it starts again.
      if (store.getState().token === settings.loggedOutAccessToken && (await storedSession())) return restartApp();
      const { _id, checkedNotification } = selectViewer(store.getState());
      if (!_id) return;
      await restoreUnreadCount(dispatch);
      const checked = Date.parse(checkedNotification ?? '');
      if (checked) await dispatch(services.notifications.fetchNotifications(checked + 1));
    };

    return appState.onChange((next) => {
      if (previous === 'active' && isAway(next)) void leave().catch(() => {});
      if (isAway(previous) && next === 'active') void comeBack().catch(() => {});
      previous = next;
    });
  }, [dispatch]);
}
