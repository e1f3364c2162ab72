export type Knock = 'light' | 'medium';

/** Lets the hand that holds the phone feel something; phones without a motor for it vibrate, or do nothing. */
export type Haptics = (knock: Knock) => void;
