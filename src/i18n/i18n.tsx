import i18next, { type BackendModule } from 'i18next';
import { cloneElement, useSyncExternalStore, type ReactElement } from 'react';

import { languageCodes, type LanguageCode } from '@/app/constants/languageCodes';
import { locales } from '@/platform/locales';
import { settings } from '@/platform/settings';

import { COPY, loadTexts, type Copy } from './copy';
import type { At, GroupKey, TextKey } from './textKeys';

type Values = Record<string, string | number | null | undefined>;

/** Looks texts up in the current language; a placeholder without a value becomes empty text. */
export interface Translate<Table = Copy> {
  (key: TextKey<Table>, values?: Values): string;
  <Key extends GroupKey<Table>>(key: Key, options: { returnObjects: true }): At<Table, Key>;
}

export interface I18n {
  t: Translate;
  readonly language: LanguageCode;
  changeLanguage(code: LanguageCode): Promise<unknown>;
}

const instance = i18next.createInstance();
instance.on('languageChanged', locales.announce);

/** Hands the library a table when its language is chosen. */
const tables: BackendModule = {
  type: 'backend',
  init: () => {},
  read(code, _namespace, callback) {
    const give = () => callback(null, COPY[code as LanguageCode]);
    // English has to be there at once, for what is drawn before anything was chosen.
    if (code === 'en') give();
    else void loadTexts(code as LanguageCode).then(give);
  },
};

/** The addresses that some texts name are settings of the build. */
const { contactEmail, engineeringEmail } = settings;

void instance.use(tables).init({
  lng: 'en',
  supportedLngs: Object.values(languageCodes),
  fallbackLng: 'en',
  initAsync: false,
  nsSeparator: false,
  interpolation: { escapeValue: false, defaultVariables: { contactEmail, engineeringEmail } },
  missingInterpolationHandler: () => '',
  // A key made from data may hit a group by accident; it is no text then.
  returnedObjectHandler: (key: string) => key,
  showSupportNotice: false,
});

export const i18n = instance as unknown as I18n;

interface Translation<Table> {
  t: Translate<Table>;
  i18n: I18n;
}

/** The lookups of the present language, by the group in which they look. */
const lookups = new Map<string, Translation<Copy>>();

function subscribe(listener: () => void): () => void {
  instance.on('languageChanged', listener);
  return () => instance.off('languageChanged', listener);
}

const languageNow = () => instance.language;

function lookupIn(language: string, keyPrefix: string): Translation<Copy> {
  const name = `${language} ${keyPrefix}`;
  const lookup = lookups.get(name) ?? {
    t: instance.getFixedT(language, null, keyPrefix || undefined) as unknown as Translate,
    i18n,
  };
  lookups.set(name, lookup);
  return lookup;
}

/** The lookup for components, which render again when the language changes. */
export function useTranslation<Prefix extends GroupKey | undefined = undefined>(keyPrefix?: Prefix) {
  const language = useSyncExternalStore(subscribe, languageNow);
  const translation: unknown = lookupIn(language, keyPrefix ?? '');
  return translation as Translation<Prefix extends string ? At<Copy, Prefix> : Copy>;
}

interface TransProps {
  i18nKey: TextKey;
  values?: Values;
  /** By tag name, what is drawn around the words between its tags, or alone where there are none. */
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
