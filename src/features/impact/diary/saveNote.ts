import { isRefusal } from '@/api/answers';
import { Refusal } from '@/api/doubt';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { marketing } from '@/platform/marketing';
import { noteAcceptedChange } from '@/services/acceptedChanges';
import { change, findOutcome } from '@/services/deed';
import { runInTurn } from '@/services/sending';
import { SAVED_DIARY_ENTRY } from '@/state/diaryEntries/actionTypes';
import type { SavedEntry } from '@/state/diaryEntries/reducer';
import { entriesOfDay, joinNotes, noteOfDay } from '@/state/diaryEntries/noteOfDay';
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
  /** The text of the day when the member started to write; null for a new note. */
  savedText: string | null;
  /** When the editor was opened, which identifies its `Sitting`. */
  sitting: number;
  isEdit: boolean;
}

type Tried = Pick<Note, 'text' | 'sitting'>;

const nameOf = (day: Day): string => Object.values(day).join('-');

/** Changes the text of an entry, or adds the first one of the day. Rejects when the server has not accepted it. */
const write =
  (day: Day, text: string, entry?: SavedEntry): AppThunk<Promise<true>> =>
  async (dispatch) => {
    const path = config.api.v2.diaryEntries;
    const body = { ...entry, ...day, text, date: startOf(day) };
    const { data } = await (entry ? http.patch(`${path}/${pathSegment(entry.id)}`, body) : http.post(path, body));
    const id = data?.data?.id ?? entry?.id;
    if (!id || isRefusal(data)) throw new Refusal('The server did not take the note');
    noteAcceptedChange(id, { text: entry?.text }, { text });
    dispatch({ type: SAVED_DIARY_ENTRY, diaryEntry: { ...body, id } });
    return true;
  };

/** Only what was added below the earlier text; the whole text, if the earlier part was changed. */
const addedTo = (savedText: string, text: string): string =>
  savedText && `${text}\n`.startsWith(`${savedText}\n`) ? text.slice(savedText.length).trim() : text;

/**
 * Saves a note, and keeps what another phone has written about the day. Where a day has several entries, the first one
 * takes the whole note, and then the others are emptied.
 */
const writeNote =
  ({ day, text, savedText, sitting }: Note): AppThunk<Promise<string | undefined>> =>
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
    // What the new text replaces: after an earlier try in the same sitting the text of that try, otherwise what the
    // editor started with.
    const before = (earlier?.what.sitting === sitting ? earlier.what.text : savedText) ?? '';

    const [first, ...others] = await readDay();
    const texts = [first, ...others].map((entry) => entry?.text);
    // If the day has changed meanwhile, only what the member has added is appended.
    const wholeText = joinNotes(texts) === before ? text : joinNotes([...texts, addedTo(before, text)]);
    const what = { text: wholeText, sitting };
    await dispatch(change({ ...deed, what, send: () => dispatch(write(day, wholeText, first)) }));
    // An entry that could not be emptied is still shown.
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

/** Saves a note. Resolves with the whole text of the day, or with undefined after a failure. */
export const saveNote =
  (note: Note): AppThunk<Promise<string | undefined>> =>
  (dispatch) =>
    runInTurn(`diary ${nameOf(note.day)}`, async () => {
      const wholeText = await dispatch(writeNote(note)).catch(() => undefined);
      if (wholeText) report(note);
      return wholeText;
    });
