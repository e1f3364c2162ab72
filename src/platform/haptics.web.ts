import type { Haptics, HapticStrength } from './haptics.types';

/** The feedback that was given in tests, the latest last. */
export const playedHaptics: HapticStrength[] = [];

const lengths = { light: 10, medium: 20 };

export const haptics: Haptics = (strength) => {
  if (typeof document === 'undefined') playedHaptics.push(strength);
  else navigator.vibrate?.(lengths[strength]);
};
