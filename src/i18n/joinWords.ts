import type { LanguageCode } from '@/app/constants/languageCodes';

/** One sentence of several texts. Chinese and Japanese have no spaces between their words. */
export const joinWords = (...texts: string[]): string =>
  texts.join(' ').replace(/([\u2e80-\uffef]) (?=[\u2e80-\uffef])/g, '$1');

type Mark = ': ' | '?';

const wide: Record<Mark, string> = { ': ': '：', '?': '？' };
const marks: Partial<Record<LanguageCode, Record<Mark, string>>> = {
  fr: { ': ': '\u00a0: ', '?': '\u00a0?' },
  ja: wide,
  zh: wide,
};

/** The punctuation that the code puts after a text, as the language writes it. */
export const markIn = (language: LanguageCode, mark: Mark): string => marks[language]?.[mark] ?? mark;
