import type { AxiosInstance } from 'axios';

import { now } from '@/platform/now';

/** The server's time minus `now()`; undefined before the first answer. */
let serverOffset: number | undefined;

/** The phone's own clock minus `now()`. */
const clockOffset = () => Date.now() - now();
let clockOffsetAtLastAnswer = 0;

/** How far a `date` header may be off: it has whole seconds, and answers take their time. */
const INACCURACY_MS = 2000;

/** Learns from the answers of a client what time it is at the server. */
export function watchServerTime(client: AxiosInstance): void {
  client.interceptors.response.use((response) => {
    const offset = Date.parse(String(response.headers.date)) - now();
    const phoneOffset = clockOffset();
    // Cached answers have an older date, so only a later time counts.
    if (offset > (serverOffset ?? -Infinity) + INACCURACY_MS) {
      // If the phone's clock agrees, it is the more exact one.
      const isClockRight = Math.abs(offset - phoneOffset) < INACCURACY_MS;
      serverOffset = isClockRight ? phoneOffset : offset;
    }
    clockOffsetAtLastAnswer = phoneOffset;
    return response;
  });
}

/** The time on the server's clock now, or at another moment of `now()`. */
export function serverTime(moment = now()): number {
  if (serverOffset === undefined) return moment + clockOffset();
  // `now()` may stand still while the phone sleeps, but its clock goes on.
  const slept = Math.max(0, clockOffset() - clockOffsetAtLastAnswer);
  return moment + serverOffset + slept;
}
