/*
 * Keeps diary entries in one table by id. Single saves and received lists both merge into it, so
 * an entry that a list lacks stays.
 */
import type { DiaryEntryRecord } from '../records/impact';
import { RECEIVED_DIARY_ENTRIES, SAVED_DIARY_ENTRY } from './actionTypes';

export type SavedEntry = DiaryEntryRecord & { id: string };

export type DiaryEntriesAction =
  | { type: typeof SAVED_DIARY_ENTRY; diaryEntry: SavedEntry }
  | { type: typeof RECEIVED_DIARY_ENTRIES; diaryEntries: Omit<SavedEntry, 'date'>[] };

interface DiaryEntriesState {
  all: Record<string, SavedEntry>;
}

const initialState: DiaryEntriesState = { all: {} };

/** Adds the moment at which the day began on this phone, which requests have to contain. */
const withDate = (entry: Omit<SavedEntry, 'date'>): SavedEntry => ({
  ...entry,
  date: new Date(entry.year, entry.month - 1, entry.day),
});

export function diaryEntriesReducer(state = initialState, action: DiaryEntriesAction): DiaryEntriesState {
  switch (action.type) {
    case SAVED_DIARY_ENTRY:
      return { all: { ...state.all, [action.diaryEntry.id]: action.diaryEntry } };
    case RECEIVED_DIARY_ENTRIES: {
      // Entries count months from 1 and `Date` from 0: month 3 must become 2 to give a day in
      // March.
      const received = action.diaryEntries.map((entry) => [entry.id, withDate(entry)]);
      // A received entry comes last and so replaces the whole stored one with the same id.
      return { all: { ...state.all, ...Object.fromEntries(received) } };
    }
    default:
      return state;
  }
}
