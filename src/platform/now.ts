/**
 * A monotonic clock in whole milliseconds, for telling how long ago something was: `Date.now()` jumps when somebody
 * sets the phone's clock. This one may stand still while the phone sleeps, so count hours and days by `Date.now()`.
 */
export const now = (): number => Math.floor(performance.now());
