import { hashtags, listingLabels, type TranslationRules } from '../translationRules';

export const rules: TranslationRules = {
  english: [
    'app.chat',
    'app.marketplace',
    ...hashtags,
    'impact.yourImpact.zorvelaEquity',
    'reviewReward.zorvelaEquity',
    ...listingLabels,
  ],
  sharedWords: ['No', 'Error', 'popular', 'compostable', 'biodegradable'],
  hasSpaces: true,
};
