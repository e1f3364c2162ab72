import type { LanguageCode } from '@/app/constants/languageCodes';
import type { Copy } from '@/i18n/copy';

import { compareDays, type Day, dayBefore, type Month, weekdayOf } from './days';

/** The length of short names, such as "Mar" and "Mon". */
const SHORT_LENGTH = 3;

/** The first three letters of a month's name, or more if other months begin with the same: "juin" and "juil". */
function shortMonth(names: readonly string[], month: number): string {
  const name = names[month - 1] ?? '';
  const isUnique = (length: number) => names.filter((other) => other.startsWith(name.slice(0, length))).length === 1;
  let length = SHORT_LENGTH;
  while (length < name.length && !isUnique(length)) length += 1;
  return name.slice(0, length);
}

/** These languages begin a date with the year, and write the month as a number. */
const beginsWithYear = (language: LanguageCode): boolean => language === 'ja' || language === 'zh';

/** "Mar 2024" */
export const monthText = ({ year, month }: Month, { calendar }: Copy, language: LanguageCode): string =>
  beginsWithYear(language) ? `${year}年${month}月` : `${shortMonth(calendar.monthNames, month)} ${year}`;

/** The first letter of each weekday. In Chinese, where all weekdays begin with the same character, it is the last. */
export const weekdayLetters = ({ calendar }: Copy, language: LanguageCode): string[] =>
  calendar.weekdayNames.map((name) => (language === 'zh' ? name.slice(-1) : name.slice(0, 1)));

/** "today", "yesterday" or "on Mon, 4 Mar" */
export function dayText(day: Day, today: Day, { calendar, challenge }: Copy, language: LanguageCode): string {
  if (compareDays(day, today) === 0) return calendar.today;
  if (compareDays(day, dayBefore(today)) === 0) return calendar.yesterday;
  const weekday = (calendar.weekdayNames[weekdayOf(day)] ?? '').slice(0, SHORT_LENGTH);
  if (beginsWithYear(language)) return `${day.month}月${day.day}日（${weekday}）`;
  return `${challenge.diaryEntryModal.onDay} ${weekday}, ${day.day} ${shortMonth(calendar.monthNames, day.month)}`;
}
