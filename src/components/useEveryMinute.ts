import { useSyncExternalStore } from 'react';

import { useTranslation } from '@/i18n/i18n';

const MINUTE = 60_000;

/** One clock for all that stand on the screen. */
const readers = new Set<() => void>();
let clock: ReturnType<typeof setInterval>;

function subscribe(reader: () => void) {
  if (readers.size === 0) clock = setInterval(() => readers.forEach((read) => read()), MINUTE);
  readers.add(reader);
  return () => {
    readers.delete(reader);
    if (readers.size === 0) clearInterval(clock);
  };
}

/** What depends on the time, as it is now and in the app's language; the screen is drawn again only when it has changed. */
export function useEveryMinute<Value extends string | number>(read: () => Value): Value {
  useTranslation();
  return useSyncExternalStore(subscribe, read);
}
