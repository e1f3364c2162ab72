import type { Haptics, Knock } from './haptics.types';

/** The feedback that was given in tests, the latest last. */
export const feltKnocks: Knock[] = [];

const lengths = { light: 10, medium: 20 };

export const haptics: Haptics = (knock) => {
  if (typeof document === 'undefined') feltKnocks.push(knock);
  else navigator.vibrate?.(lengths[knock]);
};
