import type { AxiosInstance } from 'axios';

import { now } from '@/platform/now';

/** What has to be added to `now()`; nothing before the first answer. */
let ahead: number | undefined;

/** The same for the phone's own clock. */
const clockAhead = () => Date.now() - now();
let clockAtLastAnswer = 0;

/** Answers tell whole seconds, and come late. */
const COARSENESS_MS = 2000;

/** Learns from the answers of a client what time it is at the server. */
export function watchServerTime(client: AxiosInstance): void {
  client.interceptors.response.use((response) => {
    const told = Date.parse(String(response.headers.date)) - now();
    const clock = clockAhead();
    // What a cache answers tells an earlier time.
    if (told > (ahead ?? -Infinity) + COARSENESS_MS) ahead = Math.abs(told - clock) < COARSENESS_MS ? clock : told;
    clockAtLastAnswer = clock;
    return response;
  });
}

/**
 * What the server's clock says now, or at another moment of `now()`. The phone's own may be set, also while the app is
 * open; but where it has gone ahead since the last answer, the phone has most likely slept.
 */
export const serverTime = (moment = now()): number =>
  moment + (ahead === undefined ? clockAhead() : ahead + Math.max(0, clockAhead() - clockAtLastAnswer));
