import type { LanguageCode } from '@/app/constants/languageCodes';
import type { Translate } from '@/i18n/i18n';
import { joinWords } from '@/i18n/joinWords';

const singular = { reviews: 'review', collections: 'collection', articles: 'article' };

/** The word for a type inside a sentence: singular in English, plural with an article in other languages. */
export const typeWord = (t: Translate, type: keyof typeof singular, language: LanguageCode): string =>
  language === 'en'
    ? singular[type]
    : joinWords(t(type === 'articles' ? 'app.the' : 'app.at'), t(`app.${type}`).toLowerCase());
