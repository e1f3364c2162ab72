/** The reasons for deleting an account, in the order in which they are offered. The last one asks for details. */
export const reasons = [
  'troubleGettingStarted',
  'privacyConcerns',
  'tooManyEmails',
  'noOptionsNearMe',
  'other',
] as const;
