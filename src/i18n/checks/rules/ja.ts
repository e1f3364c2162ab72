import { listingLabels, type TranslationRules } from '../translationRules';

export const rules: TranslationRules = {
  english: listingLabels,
  sharedWords: [],
  withoutPlaceholders: [
    'poked.noPokes',
    'sharing.challenge.message.singleCause',
    'sharing.challenge.message.multipleCauses',
  ],
  hasSpaces: false,
  latinName: ['profile.userReferralTip', 'simpleSignUp.labels.terms'],
};
