import { http } from '@/api/http';
import { currentSession, type Session } from '@/api/session/session';
import { config } from '@/app/config';
import { makeTurns } from '@/platform/turns';
import { RECEIVED_DIARY_ENTRIES } from '@/state/diaryEntries/actionTypes';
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
    try {
      const { data } = await http.get(`${config.api.v2.diaryEntries}/?month=${month}`);
      if (!Array.isArray(data?.data)) return false;
      dispatch({ type: RECEIVED_DIARY_ENTRIES, diaryEntries: data.data });
      return true;
    } catch {
      return false;
    }
  };

/** The entries of a month, of every year. Answers whether they have come; who asks meanwhile hears the same. */
export const fetchMonth =
  (month: number): AppThunk<Promise<boolean>> =>
  (dispatch) => {
    const { reads } = diaryLine();
    const read = reads.get(month) ?? dispatch(readMonth(month)).finally(() => reads.delete(month));
    reads.set(month, read);
    return read;
  };
