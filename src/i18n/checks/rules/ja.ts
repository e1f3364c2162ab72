/*
 * Sets the Japanese exceptions: `withoutPlaceholders` texts must hold no placeholders, and the
 * Latin name is a fault outside `latinName`.
 */
import { listingLabels, type TranslationRules } from '../translationRules';

export const rules: TranslationRules = {
  sameAsEnglish: listingLabels,
  sharedWords: [],
  withoutPlaceholders: [
    'poked.noPokes',
    'sharing.challenge.message.singleCause',
    'sharing.challenge.message.multipleCauses',
  ],
  hasSpacesBetweenWords: false,
  latinName: ['profile.userReferralTip', 'simpleSignUp.labels.terms'],
};
