import type { DiaryEntryRecord } from '../records/impact';
import type { RootState } from '../types';
import type { SavedEntry } from './reducer';

type Diary = Pick<RootState, 'diaryEntries'>;
type Day = Pick<DiaryEntryRecord, 'year' | 'month' | 'day'>;

/**
 * Compares dates, since the moment at which a day begins changes with the time zone. There are several entries if two
 * phones have each written the first note of the day.
 */
export const entriesOfDay = ({ diaryEntries }: Diary, { year, month, day }: Day): SavedEntry[] =>
  Object.values(diaryEntries.all).filter((entry) => entry.year === year && entry.month === month && entry.day === day);

/** The texts of several entries as one, without repetitions. */
export const joinNotes = (texts: readonly (string | null | undefined)[]): string =>
  [...new Set(texts.filter(Boolean))].join('\n\n');

/** The whole note of a day; nothing if it has no entry. */
export function noteOfDay(diary: Diary, day: Day): string | undefined {
  const entries = entriesOfDay(diary, day);
  return entries.length > 0 ? joinNotes(entries.map(({ text }) => text)) : undefined;
}
