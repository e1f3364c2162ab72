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
  /** The moment at which the editor was opened. It tells whether two saves belong to the same sitting at the editor. */
  sitting: number;
  /** The day had an entry already. */
  hasEntry: boolean;
}

/** What an earlier try has sent. */
type Tried = Pick<Note, 'text' | 'sitting'>;

const dayKey = (day: Day): string => Object.values(day).join('-');

/** Changes the text of an entry, or adds the first one of the day. Rejects when the server has not accepted it. */
const writeEntry =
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

/** What was added below the saved text; the whole text if the saved part was changed, too. */
const newPartOf = (savedText: string, text: string): string =>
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
      about: `note ${dayKey(day)}`,
      look: async (tried: Tried) => (await readDay()).some((entry) => entry.text === tried.text) || undefined,
    };
    const lastTry = await dispatch(findOutcome(deed));
    // The text that the new one replaces: what an earlier try of the same sitting has saved, or else what the editor
    // started with.
    const replacedText = (lastTry?.what.sitting === sitting ? lastTry.what.text : savedText) ?? '';

    const [firstEntry, ...otherEntries] = await readDay();
    const texts = [firstEntry, ...otherEntries].map((entry) => entry?.text);
    // If another phone has changed the day meanwhile, only what the member has added is appended.
    const isUnchanged = joinNotes(texts) === replacedText;
    const wholeText = isUnchanged ? text : joinNotes([...texts, newPartOf(replacedText, text)]);
    const what = { text: wholeText, sitting };
    await dispatch(change({ ...deed, what, send: () => dispatch(writeEntry(day, wholeText, firstEntry)) }));
    // If an entry cannot be emptied, the note is saved all the same, and goes on showing that entry.
    for (const entry of otherEntries) if (entry.text) await dispatch(writeEntry(day, '', entry)).catch(() => {});
    return noteOfDay(getState(), day);
  };

function trackSave({ hasEntry, text }: Note): void {
  void sendEvent({
    event: EVENT_NAMES.impactDiary.saveDiaryEntry,
    data: { is_edit: hasEntry, entry_length: text.length },
  });
  if (hasEntry) return;
  const time_stamp = new Date().toISOString();
  quietly(() => marketing.trackEvent(MARKETING_EVENT_NAMES.moEngage.submit_diary_entry, {}, { time_stamp }));
}

/** Saves a note. Resolves with the whole text of the day, or with undefined after a failure. */
export const saveNote =
  (note: Note): AppThunk<Promise<string | undefined>> =>
  (dispatch) =>
    runInTurn(`diary ${dayKey(note.day)}`, async () => {
      const wholeText = await dispatch(writeNote(note)).catch(() => undefined);
      if (wholeText) trackSave(note);
      return wholeText;
    });
