import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { marketing } from '@/platform/marketing';
import { noteChange } from '@/services/read';
import { SAVED_DIARY_ENTRY } from '@/state/diaryEntries/actionTypes';
import type { SavedEntry } from '@/state/diaryEntries/reducer';
import { entriesOfDay, joined } from '@/state/diaryEntries/noteOfDay';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { MARKETING_EVENT_NAMES } from '@/tracking/marketingEventNames';
import { quietly } from '@/tracking/quietly';

import { type Day, startOf } from './days';
import { diaryLine, fetchMonth } from './diaryLine';

interface Note {
  day: Day;
  text: string;
  /** What the day said when the writing began; a new note has nothing before it. */
  seen: string | null;
  isEdit: boolean;
}

/** Nothing when the server did not take it. */
async function send(entry: Omit<SavedEntry, 'id'>, id: string | undefined): Promise<SavedEntry | undefined> {
  const path = config.api.v2.diaryEntries;
  try {
    const { data } = id
      ? await http.patch(`${path}/${pathSegment(id)}`, { ...entry, id })
      : await http.post(path, entry);
    const savedId = data?.data?.id ?? id;
    return savedId && !isRefusal(data) ? { ...entry, id: savedId } : undefined;
  } catch {
    return undefined;
  }
}

/** What was written below the words that stood there already; all of it, where those were changed. */
const addedTo = (seen: string | null, text: string): string =>
  seen && `${text}\n`.startsWith(`${seen}\n`) ? text.slice(seen.length).trim() : text;

/**
 * The day may say what this phone does not know: from another phone, or because an answer was lost. Nothing that
 * others have written is lost. Where a day has several entries, the first one takes the whole note, and then the others
 * are emptied.
 */
const writeNote =
  ({ day, text, seen }: Note): AppThunk<Promise<string | undefined>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(fetchMonth(day.month)))) return undefined;
    const entries = entriesOfDay(getState(), day);
    const { sent } = diaryLine();
    const key = Object.values(day).join('-');
    const unanswered = sent.get(key) ?? new Map<string, string>();
    sent.set(key, unanswered);

    const texts = entries.map((entry) => entry.text ?? '');
    const before = joined(texts) === seen ? texts : texts.map((known) => unanswered.get(known) ?? known);
    const whole = joined(before) === seen ? text : joined([...before, addedTo(seen, text)]);
    const changes = [whole, ...before.slice(1).map(() => '')];
    changes.forEach((change, place) => unanswered.set(change, before[place] ?? ''));
    for (const [place, change] of changes.entries()) {
      if (place > 0 && !texts[place]) continue;
      const known = entries[place];
      const diaryEntry = await send({ ...known, ...day, text: change, date: startOf(day) }, known?.id);
      if (!diaryEntry) return undefined;
      noteChange('diaryEntries');
      dispatch({ type: SAVED_DIARY_ENTRY, diaryEntry });
    }
    sent.delete(key);
    return whole;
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
    diaryLine().inTurn(async () => {
      const whole = await dispatch(writeNote(note));
      if (whole) report(note);
      return whole;
    });
