import dayjs from 'dayjs';
import 'dayjs/locale/es';
import 'dayjs/locale/fr';
import 'dayjs/locale/it';
import 'dayjs/locale/ja';
import 'dayjs/locale/pt';
import 'dayjs/locale/zh-cn';

import type { LanguageCode } from '@/app/constants/languageCodes';

/** Writes all dates in this language from now on. For Chinese, the date library also wants the country. */
export const setDateLocale = (code: LanguageCode): void => void dayjs.locale(code === 'zh' ? 'zh-cn' : code);
