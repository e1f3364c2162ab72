import type { AxiosInstance } from 'axios';

import { now } from '@/platform/now';

/** The server's time minus `now()`; undefined before the first answer. */
let ahead: number | undefined;

/** The phone's own clock minus `now()`. */
const clockAhead = () => Date.now() - now();
let clockAtLastAnswer = 0;

/** The `date` header has whole seconds, and answers take their time. */
const COARSENESS_MS = 2000;

/** Learns from the answers of a client what time it is at the server. */
export function watchServerTime(client: AxiosInstance): void {
  client.interceptors.response.use((response) => {
    const told = Date.parse(String(response.headers.date)) - now();
    const clock = clockAhead();
    // Cached answers have an older date, so only a later time counts.
    if (told > (ahead ?? -Infinity) + COARSENESS_MS) ahead = Math.abs(told - clock) < COARSENESS_MS ? clock : told;
    clockAtLastAnswer = clock;
    return response;
  });
}

/**
 * The time on the server's clock now, or at another moment of `now()`. The phone's own clock may be changed while the
 * app is open. But where it has gained on `now()` since the last answer, the phone has most likely slept.
 */
export const serverTime = (moment = now()): number =>
  moment + (ahead === undefined ? clockAhead() : ahead + Math.max(0, clockAhead() - clockAtLastAnswer));
