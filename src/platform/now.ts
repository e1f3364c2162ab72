/**
 * Whole milliseconds to tell how long ago something was: people and phones set the clock, and this never goes back. It may
 * stand still while the phone sleeps, so hours and days are counted by the clock.
 */
export const now = (): number => Math.floor(performance.now());
