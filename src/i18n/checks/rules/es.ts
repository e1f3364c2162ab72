/*
 * Sets what the translation check accepts in Spanish: texts in `sameAsEnglish` must equal the
 * English, while those matching `sharedWords` merely may.
 */
import { hashtags, listingLabels, type TranslationRules } from '../translationRules';

export const rules: TranslationRules = {
  sameAsEnglish: [
    'app.chat',
    'app.marketplace',
    ...hashtags,
    'impact.yourImpact.zorvelaEquity',
    'reviewReward.zorvelaEquity',
    ...listingLabels,
  ],
  sharedWords: ['No', 'Error', 'popular', 'compostable', 'biodegradable'],
  hasSpacesBetweenWords: true,
};
