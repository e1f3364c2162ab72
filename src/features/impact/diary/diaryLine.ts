import { currentSession, type Session } from '@/api/session/session';
import { config } from '@/app/config';
import { makeTurns } from '@/platform/turns';
import { getAnswer, read } from '@/services/read';
import { RECEIVED_DIARY_ENTRIES } from '@/state/diaryEntries/actionTypes';
import type { SavedEntry } from '@/state/diaryEntries/reducer';
import type { AppThunk } from '@/state/types';

/** What is under way between one log-in and the server. */
interface DiaryLine {
  /** The months that are being read, by their numbers. */
  reads: Map<number, Promise<boolean>>;
  /** By day, the texts to which no answer has come yet, each with what stood in its place before. */
  sent: Map<string, Map<string, string>>;
  /** Notes are saved one after the other. */
  inTurn: ReturnType<typeof makeTurns>;
}

const lines = new WeakMap<Session, DiaryLine>();

export function diaryLine(): DiaryLine {
  const session = currentSession();
  const line = lines.get(session) ?? { reads: new Map(), sent: new Map(), inTurn: makeTurns() };
  lines.set(session, line);
  return line;
}

const readMonth =
  (month: number): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const [, entries] = await dispatch(
      read({
        of: 'diaryEntries',
        async ask() {
          const { data } = await getAnswer<{ data?: SavedEntry[] }>(`${config.api.v2.diaryEntries}/?month=${month}`);
          if (!Array.isArray(data)) throw new Error('The answer is no list of entries');
          return data;
        },
        show: (diaryEntries) => dispatch({ type: RECEIVED_DIARY_ENTRIES, diaryEntries }),
      }),
    );
    return entries !== null;
  };

/** The entries of a month, of every year. Answers whether they have come; who asks meanwhile hears the same. */
export const fetchMonth =
  (month: number): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    const { reads } = diaryLine();
    const reading = reads.get(month) ?? dispatch(readMonth(month)).finally(() => reads.delete(month));
    reads.set(month, reading);
    return reading;
  };
