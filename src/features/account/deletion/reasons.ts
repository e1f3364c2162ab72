/** Why members leave, in the order in which it is offered; whoever chooses the last one is asked for more. */
export const reasons = [
  'troubleGettingStarted',
  'privacyConcerns',
  'tooManyEmails',
  'noOptionsNearMe',
  'other',
] as const;
