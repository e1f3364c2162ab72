import type { LanguageCode } from '@/app/constants/languageCodes';
import type { Translate } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';

const singular = { reviews: 'review', collections: 'collection', articles: 'article' };

/** The word for a type inside a sentence: singular in English, plural with an article in other languages. */
export function typeWord(t: Translate, type: keyof typeof singular, language: LanguageCode): string {
  if (language === 'en') return singular[type];
  // In spite of their English keys, these are the articles that fit, such as "los" and "las" in Spanish.
  const article = t(type === 'articles' ? 'app.the' : 'app.at');
  return joinWords(article, t(`app.${type}`).toLowerCase());
}
