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
  text: string;
  /** What the day said when the writing began; a new note has nothing before it. */
  seen: string | null;
  isEdit: boolean;
}

const together = (before: string, text: string): string =>
  before.trim() && before !== text ? `${before}\n\n${text}` : text;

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

/**
 * The day may say what this phone does not know: from another phone, or because an answer was lost. Nothing that
 * others have written is lost, and no day gets two entries.
 */
const writeEntry =
  ({ day, text, seen }: Note): AppThunk<Promise<SavedEntry | undefined>> =>
  async (dispatch, getState) => {
    if (!(await dispatch(fetchMonth(day.month)))) return undefined;
    const known = entryOfDay(getState(), day);
    const { sent } = diaryLine();
    const key = Object.values(day).join('-');
    const last = sent.get(key);

    const now = known?.text ?? '';
    const before = last && now === last.text && now !== seen ? last.before : now;
    const whole = before === seen ? text : together(before, text);
    sent.set(key, { text: whole, before });
    const saved = await send({ ...known, ...day, text: whole, date: startOf(day) }, known?.id);
    if (saved) sent.delete(key);
    return saved;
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

/** Saves what was written about a day. Answers the entry, or nothing when that has failed. */
export const saveNote =
  (note: Note): AppThunk<Promise<SavedEntry | undefined>> =>
  (dispatch) =>
    diaryLine().inTurn(async () => {
      const diaryEntry = await dispatch(writeEntry(note));
      if (!diaryEntry) return undefined;
      report(note);
      dispatch({ type: SAVED_DIARY_ENTRY, diaryEntry });
      return diaryEntry;
    });
