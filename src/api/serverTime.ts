import type { AxiosInstance } from 'axios';

import { now } from '@/platform/now';

/** The server's clock minus `now()`. Undefined before the first answer. */
let serverOffset: number | undefined;

/** The phone's clock minus `now()`. This grows while the phone sleeps, since `now()` may stand still then. */
const getPhoneOffset = () => Date.now() - now();
let phoneOffsetAtLastAnswer = 0;

/** How far a `date` header may be off: it has whole seconds, and answers take their time. */
const INACCURACY_MS = 2000;

/** Learns from the answers of a client what time it is at the server. */
export function watchServerTime(client: AxiosInstance): void {
  client.interceptors.response.use((response) => {
    const answeredOffset = Date.parse(String(response.headers.date)) - now();
    const phoneOffset = getPhoneOffset();
    // A cached answer has an old date. So an answer counts only if its clock is ahead of what is known.
    if (answeredOffset > (serverOffset ?? -Infinity) + INACCURACY_MS) {
      // If the phone's clock agrees with the answer, it is the more exact one of the two.
      const isPhoneRight = Math.abs(answeredOffset - phoneOffset) < INACCURACY_MS;
      serverOffset = isPhoneRight ? phoneOffset : answeredOffset;
    }
    phoneOffsetAtLastAnswer = phoneOffset;
    return response;
  });
}

/** The time on the server's clock: now, or at a moment that was measured with `now()`. */
export function serverTime(moment = now()): number {
  if (serverOffset === undefined) return moment + getPhoneOffset();
  // How long the phone has slept since the last answer.
  const slept = Math.max(0, getPhoneOffset() - phoneOffsetAtLastAnswer);
  return moment + serverOffset + slept;
}
