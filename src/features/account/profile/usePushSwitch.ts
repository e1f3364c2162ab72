import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { appState } from '@/platform/appState';
import { checkPermissions } from '@/services/permissions/checkPermissions';
import { requestPermission } from '@/services/permissions/requestPermission';
import { acceptNotifications } from '@/services/push/acceptNotifications';
import { removeNotifications } from '@/services/push/removeNotifications';
import { useAppDispatch } from '@/state/hooks';

/** Whether this phone shows the app's push messages: the switch follows the phone's own settings. */
export function usePushSwitch() {
  const dispatch = useAppDispatch();
  const [isOn, setIsOn] = useState(false);
  /** Counts the presses: a status that was read before the last press is stale. */
  const presses = useRef(0);

  const read = useEffectEvent(async () => {
    const before = presses.current;
    const status = await checkPermissions('notification');
    if (presses.current === before) setIsOn(status === 'granted');
  });
  useEffect(() => {
    void read();
    let wasActive = appState.current() === 'active';
    return appState.onChange((state) => {
      if (state === 'active' && !wasActive) void read();
      wasActive = state === 'active';
    });
  }, []);

  const turnOn = async () => {
    const status = await checkPermissions('notification');
    const openSettings = status === 'denied' || status === 'blocked';
    if (await requestPermission('notification', { openSettings })) await dispatch(acceptNotifications());
  };
  const turnOff = async (press: number) => {
    // An app cannot give up a permission by itself, so the phone's settings open.
    const openSettings = (await checkPermissions('notification')) === 'granted';
    void requestPermission('notification', { openSettings });
    await dispatch(removeNotifications())
      .unwrap()
      .catch(() => {
        if (presses.current === press) setIsOn(true);
      });
  };
  const change = (next: boolean) => {
    presses.current += 1;
    setIsOn(next);
    void (next ? turnOn() : turnOff(presses.current)).catch(() => {});
  };

  return { isOn, change };
}
