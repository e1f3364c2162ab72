/*
 * Checks the diary's date arithmetic and date texts against fixed months and days. The texts are
 * loaded once, before the tests run, because the text functions take them from COPY as an
 * argument. The calendar cases compare the grid with JavaScript's own Date, and the language cases
 * write July 2024, whose 7th is a Sunday.
 */
import { languageCodes } from '@/app/constants/languageCodes';
import { COPY, loadTexts } from '@/i18n/copy';

import { dayText, monthText, weekdayLetters } from './dateTexts';
import { monthAfter } from './days';
import { getMonthCalendar } from './getMonthCalendar';

const months = Array.from({ length: 12 }, (_, index) => ({ year: 2024, month: index + 1 }));
/**
 * New Year's Day, so that "yesterday" lies in another month and another year.
 */
const today = { year: 2025, month: 1, day: 1 };

beforeAll(() => Promise.all(Object.values(languageCodes).map(loadTexts)));

// Each row gives the number of weeks, then the first and the last cell. October 2023 begins on a
// Sunday: 6 empty cells and 31 days make 37 cells, which need 6 weeks.
test.each([
  ['exactly four weeks', { year: 2021, month: 2 }, 4, 1, 28],
  ['a Sunday as its first day', { year: 2023, month: 10 }, 6, '', ''],
  ['a Sunday as its last day', { year: 2024, month: 3 }, 5, '', 31],
  ['a leap day', { year: 2024, month: 2 }, 5, '', ''],
])('the calendar arranges the weeks of a month with %s', (_, month, weeks, first, last) => {
  const calendar = getMonthCalendar(month);
  expect(calendar).toHaveLength(weeks);
  expect([calendar[0]?.[0], calendar.at(-1)?.[6]]).toEqual([first, last]);
  const days = calendar.flat().filter(Boolean);
  expect(days).toEqual(days.map((__, index) => index + 1));
  expect(days).toHaveLength(new Date(month.year, month.month, 0).getDate());
});

test('the month after December is January of the next year, and the other way round', () => {
  expect(monthAfter({ year: 2024, month: 12 }, 1)).toEqual({ year: 2025, month: 1 });
  expect(monthAfter({ year: 2025, month: 1 }, -1)).toEqual({ year: 2024, month: 12 });
});

test.each([
  ['en', 'Jul 2024', 'MTWTFSS', 'on Sun, 7 Jul'],
  ['fr', 'juil 2024', 'lmmjvsd', 'le dim, 7 juil'],
  ['es', 'jul 2024', 'lmmjvsd', 'el dom, 7 jul'],
  ['it', 'lug 2024', 'lmmgvsd', 'il dom, 7 lug'],
  ['pt', 'jul 2024', 'stqqssd', 'em dom, 7 jul'],
  ['ja', '2024年7月', '月火水木金土日', '7月7日（日曜日）'],
  ['zh', '2024年7月', '一二三四五六日', '7月7日（星期日）'],
] as const)('months, weekdays and days are written as usual in "%s"', (language, month, weekdays, day) => {
  const texts = COPY[language];
  expect(monthText({ year: 2024, month: 7 }, texts, language)).toBe(month);
  expect(weekdayLetters(texts, language).join('')).toBe(weekdays);
  expect(dayText({ year: 2024, month: 7, day: 7 }, today, texts, language)).toBe(day);
  expect(dayText({ year: 2024, month: 12, day: 31 }, today, texts, language)).toBe(texts.calendar.yesterday);
  // No two months of a year may be shortened to the same text.
  expect(new Set(months.map((one) => monthText(one, texts, language))).size).toBe(12);
});
