import type { DiaryEntryRecord } from '../records/impact';
import type { RootState } from '../types';
import type { SavedEntry } from './reducer';

type Diary = Pick<RootState, 'diaryEntries'>;
type Day = Pick<DiaryEntryRecord, 'year' | 'month' | 'day'>;

/**
 * By the date on the wall: the moment at which a day begins is another one after a change of time zone. There are
 * several when two phones have each written the first note of the day.
 */
export const entriesOfDay = ({ diaryEntries }: Diary, { year, month, day }: Day): SavedEntry[] =>
  Object.values(diaryEntries.all).filter((entry) => entry.year === year && entry.month === month && entry.day === day);

/** What several entries say together. */
export const joined = (texts: readonly (string | null | undefined)[]): string =>
  [...new Set(texts.filter(Boolean))].join('\n\n');

/** All that a day says; nothing when it has no entry. */
export function noteOfDay(diary: Diary, day: Day): string | undefined {
  const entries = entriesOfDay(diary, day);
  return entries.length > 0 ? joined(entries.map(({ text }) => text)) : undefined;
}
