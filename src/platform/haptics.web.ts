import type { Haptics, Knock } from './haptics.types';

/** What was felt where there is no page, the latest last. */
export const feltKnocks: Knock[] = [];

const lengths = { light: 10, medium: 20 };

export const haptics: Haptics = (knock) => {
  if (typeof document === 'undefined') feltKnocks.push(knock);
  else navigator.vibrate?.(lengths[knock]);
};
