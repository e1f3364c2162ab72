export type Knock = 'light' | 'medium';

/** Gives haptic feedback. Phones without a haptic motor vibrate, or do nothing. */
export type Haptics = (knock: Knock) => void;
