import { cloneElement, useSyncExternalStore, type ReactElement } from 'react';

import type { LanguageCode } from '@/app/constants/languageCodes';
import { locales } from '@/platform/locales';
import { settings } from '@/platform/settings';

import { COPY, type Copy, hasTexts, loadTexts } from './copy';
import { setDateLocale } from './dateLocale';
import { type At, entryAt, type GroupKey, type TextKey } from './textKeys';

type Values = Record<string, string | number | null | undefined>;

/** Looks texts up in one language; a placeholder without a value becomes empty text. */
export interface Translate<Table = Copy> {
  (key: TextKey<Table>, values?: Values): string;
  <Key extends GroupKey<Table>>(key: Key, options: { returnObjects: true }): At<Table, Key>;
}

interface I18n {
  t: Translate;
  readonly language: LanguageCode;
  /**
   * Switches texts and dates to this language, at once if its texts are loaded. Resolves to false, and changes nothing,
   * if they cannot be loaded.
   */
  changeLanguage(code: LanguageCode): Promise<boolean>;
}

interface Translation<Table> {
  t: Translate<Table>;
  /** Each language has its own object, so that whatever depends on it is rendered again after a change. */
  i18n: Pick<I18n, 'language'>;
}

/** Some texts contain these email addresses, which are settings of the build. */
const { contactEmail, engineeringEmail } = settings;

const fill = (text: string, values: object = {}): string => {
  const known: Values = { contactEmail, engineeringEmail, ...values };
  return text.replace(/{{(\w+)}}/g, (_, name: string) => String(known[name] ?? ''));
};

function createTranslate(table: Copy, prefix: string): Translate {
  /** Long lists look up the same texts again and again. */
  const cache = new Map<string, unknown>();

  const translate = (key: string, options?: object): unknown => {
    const path = prefix + key;
    const entry = cache.get(path) ?? entryAt(table, path) ?? path;
    cache.set(path, entry);
    if (typeof entry === 'string') return entry.includes('{{') ? fill(entry, options) : entry;
    // A key made from data may name a group by accident. It is then returned as it is, like any unknown key.
    return options && 'returnObjects' in options ? entry : path;
  };
  return translate as Translate;
}

/** What `lookupIn` has created so far, by language and key prefix. */
const lookups = new Map<string, Translation<Copy>>();

function lookupIn(code: LanguageCode, keyPrefix?: string): Translation<Copy> {
  const name = `${code} ${keyPrefix ?? ''}`;
  const lookup = lookups.get(name) ?? {
    t: createTranslate(COPY[code], keyPrefix ? `${keyPrefix}.` : ''),
    i18n: { language: code },
  };
  lookups.set(name, lookup);
  return lookup;
}

let language: LanguageCode = 'en';
const listeners = new Set<() => void>();

export const i18n: I18n = {
  t: ((key: TextKey, values?: Values) => lookupIn(language).t(key, values)) as Translate,
  get language() {
    return language;
  },
  async changeLanguage(code) {
    if (!hasTexts(code) && !(await loadTexts(code))) return false;
    language = code;
    setDateLocale(code);
    locales.setPageLanguage(code);
    for (const notify of listeners) notify();
    return true;
  },
};

function subscribe(listener: () => void): () => void {
  listeners.add(listener);
  return () => void listeners.delete(listener);
}

const languageNow = () => language;

/** The lookup for components, which render again when the language changes. */
export function useTranslation<Prefix extends GroupKey | undefined = undefined>(keyPrefix?: Prefix) {
  const translation: unknown = lookupIn(useSyncExternalStore(subscribe, languageNow), keyPrefix);
  return translation as Translation<Prefix extends string ? At<Copy, Prefix> : Copy>;
}

interface TransProps {
  i18nKey: TextKey;
  values?: Values;
  /** The element for each tag. The words between its tags become its children, if there are any. */
  components: Record<string, ReactElement>;
}

/** A text with tags, such as `<strong>` around the words that stand out. */
export function Trans({ i18nKey, values, components }: TransProps) {
  const { t } = useTranslation();
  return t(i18nKey, values)
    .split(/(<\w+>.*?<\/\w+>)/)
    .map((piece, index) => {
      const [, tag = '', words] = /^<(\w+)>(.*)<\//.exec(piece) ?? [];
      const component = components[tag];
      return component ? cloneElement(component, { key: index }, ...(words ? [words] : [])) : piece;
    });
}
