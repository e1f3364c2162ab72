import { listingLabels, type TranslationRules } from '../translationRules';

export const rules: TranslationRules = {
  english: listingLabels,
  ownWords: [],
  withoutMarks: ['poked.noPokes', 'sharing.challenge.message.singleCause', 'sharing.challenge.message.multipleCauses'],
  hasBlanks: false,
  latinName: ['profile.userReferralTip', 'simpleSignUp.labels.terms'],
};
