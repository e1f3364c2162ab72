import { useEffect, useEffectEvent } from 'react';

import { getItem, setItem } from '@/app/storage';
import { appState } from '@/platform/appState';

/** The feed stays as it was if less time has passed since the previous return to the app. */
const LONG_AGO_MS = 600_000;

const key = 'timeOnFeed';

/** Whether the previous return to the app was long ago. Its time is stored, so it may be from before a restart. */
async function isLongAgo(now: number): Promise<boolean> {
  const last = parseInt((await getItem(key)) || String(now), 10);
  // After the clock was set back, `last` may lie in the future.
  return last > 0 && Math.abs(now - last) > LONG_AGO_MS;
}

/**
 * Refreshes a feed when the viewer returns to the app, unless they have already returned within the last ten minutes.
 * How long they were away does not matter.
 */
export function useRefreshOnReturn(refresh: () => unknown): void {
  const comeBack = useEffectEvent(async () => {
    const now = Date.now();
    if (await isLongAgo(now)) refresh();
    await setItem(key, String(now));
  });
  useEffect(() => {
    let previous = appState.current();
    return appState.onChange((next) => {
      if (previous !== 'active' && next === 'active') void comeBack();
      previous = next;
    });
  }, []);
}
