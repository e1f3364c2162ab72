import { useEffect, useEffectEvent } from 'react';

import { getItem, setItem } from '@/app/storage';
import { appState } from '@/platform/appState';

/** Viewers who come back to the app sooner find the feed as they left it. */
const SHORT_ABSENCE_MS = 600_000;

const key = 'timeOnFeed';

/** Whether the last return to the app was long ago. The time is stored, so it may be from before a restart. */
async function isLongAgo(now: number): Promise<boolean> {
  const last = parseInt((await getItem(key)) || String(now), 10);
  // After the clock was set back, `last` may lie in the future.
  return last > 0 && Math.abs(now - last) > SHORT_ABSENCE_MS;
}

/** Refreshes a feed when the viewer comes back to the app after a while. */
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
