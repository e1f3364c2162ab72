import type { AxiosInstance } from 'axios';

import { now } from '@/platform/now';

/** What has to be added to `now()`; nothing before the first answer. */
let ahead: number | undefined;

/** Answers tell whole seconds, and come late. */
const COARSENESS_MS = 2000;

/** Learns from the answers of a client what time it is at the server. */
export function watchServerTime(client: AxiosInstance): void {
  client.interceptors.response.use((response) => {
    const told = Date.parse(String(response.headers.date)) - now();
    // What a cache answers tells an earlier time.
    if (told > (ahead ?? -Infinity) + COARSENESS_MS) {
      const clock = Date.now() - now();
      ahead = Math.abs(told - clock) < COARSENESS_MS ? clock : told;
    }
    return response;
  });
}

/** What the server's clock says now, or at another moment of `now()`. The phone's own may be set, also while the app is open. */
export const serverTime = (moment = now()): number => moment + (ahead ?? Date.now() - now());
