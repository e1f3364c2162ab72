interface Marks {
  /** Between the thousands. */
  group: string;
  /** Before the fraction. */
  decimal: string;
  /** 1234 gets no mark between the thousands, 12345 does. */
  joinsFourDigits?: boolean;
}

/**
 * The marks that each language puts into numbers. `Intl` is no help: the JavaScript engine on phones has only a part of
 * it, and a polyfill takes long to load.
 */
const marks: Readonly<Record<string, Marks>> = {
  en: { group: ',', decimal: '.' },
  es: { group: '.', decimal: ',', joinsFourDigits: true },
  fr: { group: '\u202f', decimal: ',' },
  it: { group: '.', decimal: ',', joinsFourDigits: true },
  ja: { group: ',', decimal: '.' },
  pt: { group: '.', decimal: ',' },
  zh: { group: ',', decimal: '.' },
};
const marksOf = (locale: string) => marks[locale] ?? marks.en!;

export const getSeparator = (locale = 'en', type: 'group' | 'decimal'): string => marksOf(locale)[type];

/** A number as a language writes it, with up to three decimals: "1,234.5". */
export function numberText(value: number, locale: string): string {
  const { group, decimal, joinsFourDigits } = marksOf(locale);
  const [whole = '', fraction] = String(Number(value.toFixed(3))).split('.');
  const isUngrouped = joinsFourDigits && !/\d{5}/.test(whole);
  const thousands = isUngrouped ? whole : whole.replace(/\B(?=(\d{3})+$)/g, group);
  return fraction ? thousands + decimal + fraction : thousands;
}

/** An amount of dollars without "$", always with its cents: "5.00", or "5,00" where a language writes it so. */
export const dollarsAndCents = (dollars: number, locale: string): string =>
  dollars.toFixed(2).replace('.', getSeparator(locale, 'decimal'));

/** An amount of dollars without "$", with cents only where there are some: "5", "5.50". */
export const dollarText = (dollars: number, locale: string): string =>
  Number.isInteger(dollars) ? String(dollars) : dollarsAndCents(dollars, locale);

const withDecimalMark = (text: string, locale: string, mark: string): string =>
  text.replaceAll(getSeparator(locale, 'group'), '').replace(getSeparator(locale, 'decimal'), mark);

/** Removes all marks from an amount: "1,234.50" becomes "123450". */
export const getAmountRemovingDecimalPoint = (amount: string, locale = 'en'): string =>
  withDecimalMark(amount, locale, '');

/** Turns a number as a language writes it into the amount of a `Price`. */
export const formatWithDecimal = (text: string, locale: string): string => withDecimalMark(text, locale, '.');

function findDecimalMark(text: string, locale: string): string | undefined {
  const separators: string[] = text.match(/[., ]/g) ?? [];
  const last = separators.at(-1);
  // A space, or a mark that occurs more than once, stands between the thousands.
  if (!last || last === ' ' || separators.indexOf(last) !== separators.length - 1) return undefined;
  const digitsAfter = text.length - text.lastIndexOf(last) - 1;
  // Marks between thousands have three digits after them, and are all the same.
  const isSurelyDecimal = digitsAfter <= 2 || separators.length > 1;
  return isSurelyDecimal || last === getSeparator(locale, 'decimal') ? last : undefined;
}

/** Groups of digits with one kind of separator. Above the thousands, some people write groups of two: "12,34,567". */
const grouped = /^\d{1,3}([., ])(\d{2,3}\1)*\d{3}$/;
const digitsOnly = /^\d*$/;

/**
 * Reads an amount as people type it, whichever of "." and "," their keyboard offers: "10,50" is never a thousand and
 * fifty. The language decides only about what can be read both ways, like "12.345". Throws if the text is no number,
 * like "12..50", rather than guess.
 */
export function readAmount(amount: string, locale: string): string {
  const text = amount.trim().replace(/\s/g, ' ');
  const decimalMark = findDecimalMark(text, locale);
  const [whole = '', fraction = ''] = decimalMark ? text.split(decimalMark) : [text];
  const isNumber = (digitsOnly.test(whole) || grouped.test(whole)) && digitsOnly.test(fraction);
  if (!isNumber || !/\d/.test(text)) throw new RangeError(`"${amount}" is no amount`);
  const digits = whole.replace(/\D/g, '');
  return fraction ? `${digits}.${fraction}` : digits;
}
