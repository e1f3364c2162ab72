import type { LanguageCode } from '@/app/constants/languageCodes';

import en from './tables/en.json';

/** All texts of the app in one language. Every table has the keys of the English one. */
export type Copy = typeof en;

/** Turns each key that the English table lacks into `never`, so that its text does not compile. */
type WithoutSurplus<Table, Reference> = Table extends string | readonly unknown[]
  ? Table
  : { [Key in keyof Table]: Key extends keyof Reference ? WithoutSurplus<Table[Key], Reference[Key]> : never };

/** A table that lacks a key, or has one too many, does not compile. */
const table = <Table extends Copy>(texts: Table & WithoutSurplus<Table, Copy>): Copy => texts;

/** Browsers fetch each of these when it is needed; on phones they are part of the bundle. */
const translations = {
  es: async () => table((await import('./tables/es.json')).default),
  fr: async () => table((await import('./tables/fr.json')).default),
  it: async () => table((await import('./tables/it.json')).default),
  ja: async () => table((await import('./tables/ja.json')).default),
  pt: async () => table((await import('./tables/pt.json')).default),
  zh: async () => table((await import('./tables/zh.json')).default),
};

const english = table(en);
const loaded: Partial<Record<LanguageCode, Copy>> = { en: english };

export const hasTexts = (code: LanguageCode): boolean => loaded[code] !== undefined;

/** Call this before choosing a language. Resolves to false if a browser cannot fetch its texts. */
export async function loadTexts(code: LanguageCode): Promise<boolean> {
  if (code !== 'en') loaded[code] ??= await translations[code]().catch(() => undefined);
  return hasTexts(code);
}

const textsIn = (code: LanguageCode): Copy => loaded[code] ?? english;

/** The table of each language. Until `loadTexts` has loaded it, the English one stands in. */
export const COPY: Readonly<Record<LanguageCode, Copy>> = {
  en: english,
  get es() {
    return textsIn('es');
  },
  get fr() {
    return textsIn('fr');
  },
  get it() {
    return textsIn('it');
  },
  get pt() {
    return textsIn('pt');
  },
  get ja() {
    return textsIn('ja');
  },
  get zh() {
    return textsIn('zh');
  },
};
