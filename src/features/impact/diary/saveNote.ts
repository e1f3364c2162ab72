import { isRefusal } from '@/api/answers';
import { Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { marketing } from '@/platform/marketing';
import { change, findOutcome } from '@/services/deed';
import { whileSending } from '@/services/sending';
import { noteWritten } from '@/services/written';
import { SAVED_DIARY_ENTRY } from '@/state/diaryEntries/actionTypes';
import type { SavedEntry } from '@/state/diaryEntries/reducer';
import { entriesOfDay, joined, noteOfDay } from '@/state/diaryEntries/noteOfDay';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { MARKETING_EVENT_NAMES } from '@/tracking/marketingEventNames';
import { quietly } from '@/tracking/quietly';

import { type Day, startOf } from './days';
import { fetchMonth } from './fetchMonth';

interface Note {
  day: Day;
  text: string;
  /** What the day said when the writing began; a new note has nothing before it. */
  seen: string | null;
  /** Names the opening of the editor. */
  sitting: number;
  isEdit: boolean;
}

type Tried = Pick<Note, 'text' | 'sitting'>;

const nameOf = (day: Day): string => Object.values(day).join('-');

/** Gives an entry of the day another text; without one the day gets its first. Rejects when the server has not taken it. */
const write =
  (day: Day, text: string, entry?: SavedEntry): AppThunk<Promise<true>> =>
  async (dispatch) => {
    const path = config.api.v2.diaryEntries;
    const body = { ...entry, ...day, text, date: startOf(day) };
    const { data } = await (entry ? http.patch(`${path}/${pathSegment(entry.id)}`, body) : http.post(path, body));
    const id = data?.data?.id ?? entry?.id;
    if (!id || isRefusal(data)) throw new Refusal('The server did not take the note');
    noteWritten(id, { text: entry?.text }, { text });
    dispatch({ type: SAVED_DIARY_ENTRY, diaryEntry: { ...body, id } });
    return true;
  };

/** What was written below the words that stood there already; all of it, where those were changed. */
const addedTo = (seen: string, text: string): string =>
  seen && `${text}\n`.startsWith(`${seen}\n`) ? text.slice(seen.length).trim() : text;

/**
 * The day may say what this phone does not know, from another phone: nothing of that is lost. Where a day has several
 * entries, the first one takes the whole note, and then the others are emptied.
 */
const writeNote =
  ({ day, text, seen, sitting }: Note): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    const readDay = async () => {
      if (!(await dispatch(fetchMonth(day.month)))) throw new Error('Nobody can tell what the day says');
      return entriesOfDay(getState(), day);
    };
    const deed = {
      about: `note ${nameOf(day)}`,
      look: async (tried: Tried) => (await readDay()).some((entry) => entry.text === tried.text) || undefined,
    };
    const earlier = await dispatch(findOutcome(deed));
    // Who has gone on in the same sitting has changed those words; anybody else has not seen them.
    const before = (earlier?.what.sitting === sitting ? earlier.what.text : seen) ?? '';

    const [first, ...others] = await readDay();
    const texts = [first, ...others].map((entry) => entry?.text);
    const whole = joined(texts) === before ? text : joined([...texts, addedTo(before, text)]);
    const what = { text: whole, sitting };
    await dispatch(change({ ...deed, what, send: () => dispatch(write(day, whole, first)) }));
    // What could not be emptied is shown.
    for (const other of others) if (other.text) await dispatch(write(day, '', other)).catch(() => {});
    return noteOfDay(getState(), day);
  };

function report({ isEdit, text }: Note): void {
  void sendEvent({
    event: EVENT_NAMES.impactDiary.saveDiaryEntry,
    data: { is_edit: isEdit, entry_length: text.length },
  });
  if (isEdit) return;
  const time_stamp = new Date().toISOString();
  quietly(() => marketing.trackEvent(MARKETING_EVENT_NAMES.moEngage.submit_diary_entry, {}, { time_stamp }));
}

/** Saves what was written about a day. Answers all that the day says then, or nothing when that has failed. */
export const saveNote =
  (note: Note): AppThunk<Promise<string | undefined>> =>
  (dispatch) =>
    whileSending(`diary ${nameOf(note.day)}`, async () => {
      const whole = await dispatch(writeNote(note)).catch(() => undefined);
      if (whole) report(note);
      return whole;
    });
