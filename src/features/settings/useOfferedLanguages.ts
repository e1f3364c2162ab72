/*
 * Turns the table of language codes into pairs of value and label for a picker, with labels in the
 * current language. It is a hook because both the texts and the flags can change while the picker
 * is open.
 */
import { languageCodes } from '@/app/constants/languageCodes';
import { capitalizeString } from '@/app/utils/text';
import { useTexts } from '@/i18n/useTexts';
import { useFeatureFlag } from '@/tracking/useFeatureFlag';

type LanguageName = keyof typeof languageCodes;

const names = Object.keys(languageCodes) as LanguageName[];
const alwaysOffered = names.filter((name) => name !== 'chinese' && name !== 'french');

/** The languages to choose from; Chinese and French only if their feature flags are on. */
export function useOfferedLanguages() {
  const { languages } = useTexts().changeLanguage;
  const [hasChinese] = useFeatureFlag('show-app-in-chinese');
  const [hasFrench] = useFeatureFlag('show-app-in-french');

  // A copy, since pushing to the shared module array would add the flagged languages again on each
  // render.
  const offered: LanguageName[] = [...alwaysOffered];
  if (hasChinese) offered.push('chinese');
  if (hasFrench) offered.push('french');
  return offered.map((name) => ({ value: languageCodes[name], label: capitalizeString(languages[name]) }));
}
