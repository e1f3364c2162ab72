import { useFocusEffect } from '@react-navigation/native';
import { useCallback, useEffect, useEffectEvent, useState } from 'react';

import { appState } from '@/platform/appState';
import type { PermissionStatus } from '@/platform/notificationPermission.types';
import { push } from '@/platform/push';
import { notifications } from '@/services/notifications';
import { checkPermissions } from '@/services/permissions/checkPermissions';
import { requestPermission } from '@/services/permissions/requestPermission';
import { users } from '@/services/users';
import { useAppDispatch } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** Sets the time of the last visit to now: on the server and, unless `onlyInDB`, in the store. */
const markSeen =
  ({ onlyInDB }: { onlyInDB: boolean }): AppThunk =>
  (dispatch, getState) =>
    dispatch(users.updateCheckedNotificationDate({ viewerID: selectViewerId(getState()), onlyInDB }));

/** Fetches the first notifications of a new member: an empty list cannot be pulled down. */
const fetchFirstNotifications = (): AppThunk => (dispatch, getState) => {
  const { items, isLoading } = getState().notifications.index;
  if (selectViewerId(getState()) && items.length === 0 && !isLoading) void dispatch(notifications.fetchNotifications());
};

/** Updates the last visit in the store only now, so that new notifications stay marked during the visit. */
const endVisit = (): AppThunk => (dispatch, getState) => {
  if (selectViewerId(getState())) void dispatch(notifications.fetchNotifications());
  dispatch(markSeen({ onlyInDB: false }));
};

const clearBadge = () => void push.setBadgeCount(0).catch(() => {});

const isAway = (state: string | null | undefined) => state === 'inactive' || state === 'background';

/** Notes each visit to the list. Returns whether notifications are permitted; undefined until that is known. */
export function useActivityVisits(): boolean | undefined {
  const dispatch = useAppDispatch();
  const [permission, setPermission] = useState<PermissionStatus>();

  const checkPermission = useCallback(async () => {
    setPermission(await checkPermissions('notification').catch(() => 'unavailable' as const));
  }, []);

  useFocusEffect(
    useCallback(() => {
      void checkPermission().then(() => dispatch(markSeen({ onlyInDB: true })));
      clearBadge();
      dispatch(fetchFirstNotifications());
      return () => {
        dispatch(endVisit());
        clearBadge();
      };
    }, [checkPermission, dispatch]),
  );

  useEffect(() => {
    void sendEvent({ event: EVENT_NAMES.activity.viewActivity });
    return () => void dispatch(markSeen({ onlyInDB: false }));
  }, [dispatch]);

  const comeBack = useEffectEvent(async () => {
    const wasGranted = permission === 'granted';
    await checkPermission();
    if (wasGranted) return;
    // The viewer may have turned notifications on in the phone's settings. If they have never decided, the system asks
    // them now.
    await requestPermission('notification');
    await checkPermission();
  });

  useEffect(() => {
    let previous = appState.current();
    return appState.onChange((next) => {
      if (isAway(previous) && next === 'active') void comeBack().catch(() => {});
      previous = next;
    });
  }, []);

  return permission && permission === 'granted';
}
