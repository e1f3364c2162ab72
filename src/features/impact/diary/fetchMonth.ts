/*
 * Reads the diary entries of one month from the server into the store; saving a note gives up when
 * this answers false.
 */
import { config } from '@/app/config';
import { withAcceptedChanges } from '@/services/acceptedChanges';
import { getAnswer, read } from '@/services/read';
import { RECEIVED_DIARY_ENTRIES } from '@/state/diaryEntries/actionTypes';
import type { SavedEntry } from '@/state/diaryEntries/reducer';
import type { AppThunk } from '@/state/types';

/** Fetches the diary entries of a month, in all years. Resolves with whether that has succeeded. */
export const fetchMonth =
  (month: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const [, entries] = await dispatch(
      read({
        of: 'diaryEntries',
        async ask() {
          const { data } = await getAnswer<{ data?: SavedEntry[] }>(`${config.api.v2.diaryEntries}/?month=${month}`);
          // Makes an unexpected answer a failure instead of an empty month.
          if (!Array.isArray(data)) throw new Error('The answer is no list of entries');
          return data;
        },
        // A read can be behind a save, so changes that the server has accepted are laid over each
        // entry before it is stored.
        show: (entries) =>
          dispatch({
            type: RECEIVED_DIARY_ENTRIES,
            diaryEntries: entries.map((entry) => withAcceptedChanges(entry.id, entry)),
          }),
      }),
    );
    // A month without entries gives an empty list, which counts as success.
    return entries !== null;
  };
