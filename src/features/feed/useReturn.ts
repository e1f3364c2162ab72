import { useEffect, useEffectEvent } from 'react';

import { getItem, setItem } from '@/app/storage';
import { appState } from '@/platform/appState';

/** Who comes back to the app within this time finds the feed as they left it. */
const REST = 600_000;

const key = 'timeOnFeed';

/** Whether the last return to the app, which may have been one before a restart, is long ago. */
async function isLongAgo(now: number): Promise<boolean> {
  const last = parseInt((await getItem(key)) || String(now), 10);
  // A clock that was set back makes it a time that is still to come.
  return last > 0 && Math.abs(now - last) > REST;
}

/** Begins a feed anew for those who come back to the app after a while. */
export function useReturn(refresh: () => unknown): void {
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
