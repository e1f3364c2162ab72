import type { TranslationRules } from '../translationRules';

export const rules: TranslationRules = {
  english: ['sustainabilityLabels.dish.1.label', 'sustainabilityLabels.product.1.label'],
  sharedWords: [],
  hasSpaces: false,
};
