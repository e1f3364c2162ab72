import type { DiaryEntryRecord } from '../records/impact';
import type { RootState } from '../types';
import type { SavedEntry } from './reducer';

/** By the date on the wall: the moment at which a day begins is another one after a change of time zone. */
export const entryOfDay = (
  { diaryEntries }: Pick<RootState, 'diaryEntries'>,
  { year, month, day }: Pick<DiaryEntryRecord, 'year' | 'month' | 'day'>,
): SavedEntry | undefined =>
  Object.values(diaryEntries.all).find((entry) => entry.year === year && entry.month === month && entry.day === day);
