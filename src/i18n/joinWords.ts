import type { LanguageCode } from '@/app/constants/languageCodes';

/** Joins texts into one sentence, without spaces between Chinese or Japanese words. */
export const joinWords = (...texts: string[]): string =>
  texts.reduce((before, after) => before + gapBetween(before, after) + after);

/** A space, but none between two Chinese or Japanese words, nor after one of their commas, colons or full stops. */
export function gapBetween(before: string, after: string): '' | ' ' {
  if (/[、。：，]$/.test(before)) return '';
  return /[\u2e80-\uffef]$/u.test(before) && /^(?:[\u2e80-\uffef]|$)/u.test(after) ? '' : ' ';
}

/** After a number, Chinese and Japanese say what kind of thing it counts. */
const counters: Partial<Record<string, string>> = {
  点评: ' 条',
  产品: ' 款',
  餐厅: ' 家',
  品牌: ' 个',
  粉丝: ' 位',
  鼓掌: ' 次',
  レビュー: '件の',
  商品: '点の',
  レストラン: '軒の',
  ブランド: '件の',
  フォロワー: '人の',
  拍手: '回の',
};

/** "3 reviews" */
export const counted = (count: number, word: string): string => `${count}${counters[word] ?? ' '}${word}`;

type Mark = ': ' | '?';

const fullWidth: Record<Mark, string> = { ': ': '：', '?': '？' };
const marks: Partial<Record<LanguageCode, Record<Mark, string>>> = {
  fr: { ': ': '\u00a0: ', '?': '\u00a0?' },
  ja: fullWidth,
  zh: fullWidth,
};

/** The punctuation that the code puts after a text, as the language writes it. */
export const markIn = (language: LanguageCode, mark: Mark): string => marks[language]?.[mark] ?? mark;
