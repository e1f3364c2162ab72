/*
 * Sets the Chinese exceptions; without `latinName`, the name's script goes unchecked.
 */
import type { TranslationRules } from '../translationRules';

export const rules: TranslationRules = {
  sameAsEnglish: ['sustainabilityLabels.dish.1.label', 'sustainabilityLabels.product.1.label'],
  sharedWords: [],
  hasSpacesBetweenWords: false,
};
