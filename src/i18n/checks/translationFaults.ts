import type { TranslationRules } from './translationRules';

/** A text, a list or a group of a table, whatever its language. */
export type Entry = string | readonly Entry[] | { readonly [key: string]: Entry };

/** The keys of texts that no language translates: codes, symbols and names of languages. */
const sameEverywhere =
  /^(changeCurrency\.currencies|changeLanguage\.languages|date)\.|\.priceDisplay\.\$+$|\.(currency|DMCA|defaultLocation|ok)$/;

/** What a text must keep as it is: placeholders, tags, addresses and names of accounts. */
const placeholdersIn = (text: string) =>
  (text.match(/\{\{\w+\}\}|<\/?\w+>|[\w.-]*@\w[\w.-]*\w/g) ?? []).sort().join(' ');

const outerSpaceOf = (text: string) => `${/^\s*/.exec(text)?.[0]}|${/\s*$/.exec(text)?.[0]}`;

/** A French punctuation mark without the non-breaking space that belongs between it and the text. */
const looseMark = /(?<![\u00a0?!])[?!;»%]|(?<!\u00a0):(?=\s|$)|«(?!\u00a0)/;

function textFaults(path: string, english: string, text: string, rules: TranslationRules): string[] {
  const faults: string[] = [];
  const expectedPlaceholders = rules.withoutPlaceholders?.includes(path) ? '' : placeholdersIn(english);
  if (!text.trim()) faults.push('is empty');
  if (placeholdersIn(text) !== expectedPlaceholders)
    faults.push(`must hold [${expectedPlaceholders}], not [${placeholdersIn(text)}]`);
  if (/[{}]/.test(text.replace(/\{\{\w+\}\}/g, ''))) faults.push('holds a stray brace');
  if (rules.hasSpacesBetweenWords && outerSpaceOf(text) !== outerSpaceOf(english)) {
    faults.push('must begin and end with the same spaces and line breaks as in English');
  }
  if (rules.hasSpaceBeforeMarks && looseMark.test(text)) faults.push('needs a non-breaking space beside a mark');
  if (rules.sameAsEnglish.includes(path)) {
    if (text !== english) faults.push(`reads "${english}", as in English`);
  } else if (text === english && !sameEverywhere.test(path) && !rules.sharedWords.includes(text)) {
    faults.push(`is still English: "${text}"`);
  }
  const withoutAddresses = text.replace(/[\w.-]+@[\w.-]+/g, '');
  const hasLatinName = /zorvela/i.test(withoutAddresses);
  if (rules.latinName && hasLatinName !== rules.latinName.includes(path)) {
    faults.push('names the product in the wrong script');
  }
  return faults.map((fault) => `${path} ${fault}`);
}

/** Every key with a faulty translation, and what is wrong with it. */
export function translationFaults(
  english: Entry,
  translation: Entry | undefined,
  rules: TranslationRules,
  path = '',
): string[] {
  if (typeof english === 'string') {
    return typeof translation === 'string' ? textFaults(path, english, translation, rules) : [`${path} must be a text`];
  }
  const expectedKeys = Object.keys(english).join(', ');
  const keys = Object.keys(translation ?? {}).join(', ');
  if (keys !== expectedKeys) {
    return [`${path || 'The table'} must hold, in this order, [${expectedKeys}], not [${keys}]`];
  }
  const expected = Object.entries<Entry>(english);
  const given = Object.values<Entry>(translation as Record<string, Entry>);
  return expected.flatMap(([key, entry], index) =>
    translationFaults(entry, given[index], rules, path ? `${path}.${key}` : key),
  );
}
