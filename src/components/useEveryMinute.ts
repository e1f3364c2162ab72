import { useSyncExternalStore } from 'react';

import { useTranslation } from '@/i18n/i18n';

const MINUTE = 60_000;

/** All components that wait for the next minute share one timer. */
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

/** A text or number that depends on the time and the language. It is read again every minute. */
export function useEveryMinute<Value extends string | number>(read: () => Value): Value {
  // Reads the value again when the language changes.
  useTranslation();
  return useSyncExternalStore(subscribe, read);
}
