export type HapticStrength = 'light' | 'medium';

/** Gives haptic feedback. Phones without a haptic motor vibrate, or do nothing. */
export type Haptics = (strength: HapticStrength) => void;
