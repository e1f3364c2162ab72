import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { marketing } from '@/platform/marketing';
import { SAVED_DIARY_ENTRY } from '@/state/diaryEntries/actionTypes';
import type { SavedEntry } from '@/state/diaryEntries/reducer';
import { entryOfDay } from '@/state/diaryEntries/entryOfDay';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { MARKETING_EVENT_NAMES } from '@/tracking/marketingEventNames';
import { quietly } from '@/tracking/quietly';

import { type Day, startOf } from './days';
import { diaryLine, fetchMonth } from './diaryLine';

interface Note {
  day: Day;
  /** Of the entry that is changed; a new note has none. */
  id?: string;
  text: string;
}

const together = (before: string, text: string): string =>
  before.trim() && before !== text ? `${before}\n\n${text}` : text;

/** Nothing when the server did not take it. */
async function send(entry: Omit<SavedEntry, 'id'>, id: string | undefined): Promise<SavedEntry | undefined> {
  const path = config.api.v2.diaryEntries;
  try {
    const { data } = id ? await http.patch(`${path}/${pathSegment(id)}`, { ...entry, id }) : await http.post(path, entry);
    const savedId = data?.data?.id ?? id;
    return savedId && !isRefusal(data) ? { ...entry, id: savedId } : undefined;
  } catch {
    return undefined;
  }
}

const changeEntry =
  ({ day, id, text }: Note): AppThunk<Promise<SavedEntry | undefined>> =>
  async (_, getState) => {
    // An answer that was asked for earlier would bring the old text back.
    await diaryLine().reads.get(day.month);
    return send({ ...(id && getState().diaryEntries.all[id]), ...day, text, date: startOf(day) }, id);
  };

/**
 * The day may have an entry of which this phone does not know: from another phone, or because an answer was lost.
 * Nothing that it says is lost, and no day gets two.
 */
const addNote =
  ({ day, text }: Note): AppThunk<Promise<SavedEntry | undefined>> =>
  async (dispatch, getState) => {
    const { sent } = diaryLine();
    const key = Object.values(day).join('-');
    if (!(await dispatch(fetchMonth(day.month)))) return undefined;

    const known = entryOfDay(getState(), day);
    const last = sent.get(key);
    const before = (last && known?.text === last.text ? last.before : known?.text) ?? '';
    const whole = together(before, text);
    sent.set(key, { text: whole, before });
    const saved = await send({ ...known, ...day, text: whole, date: startOf(day) }, known?.id);
    if (saved) sent.delete(key);
    return saved;
  };

function report({ id, text }: Note): void {
  void sendEvent({
    event: EVENT_NAMES.impactDiary.saveDiaryEntry,
    data: { is_edit: Boolean(id), entry_length: text.length },
  });
  if (id) return;
  const time_stamp = new Date().toISOString();
  quietly(() => marketing.trackEvent(MARKETING_EVENT_NAMES.moEngage.submit_diary_entry, {}, { time_stamp }));
}

/** Saves what was written about a day. Answers the entry, or nothing when that has failed. */
export const saveNote =
  (note: Note): AppThunk<Promise<SavedEntry | undefined>> =>
  (dispatch) =>
    diaryLine().inTurn(async () => {
      const diaryEntry = await dispatch(note.id ? changeEntry(note) : addNote(note));
      if (!diaryEntry) return undefined;
      report(note);
      dispatch({ type: SAVED_DIARY_ENTRY, diaryEntry });
      return diaryEntry;
    });
