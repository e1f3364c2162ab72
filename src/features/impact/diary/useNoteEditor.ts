import { useRef, useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { purposeChanged } from '@/platform/latePress';
import { askToDiscard } from '@/services/post/askToDiscard';
import { useAppDispatch } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { compareDays, type Day } from './days';
import { saveNote } from './saveNote';

/** The state of the editor from one opening until it closes. A save that ends later does not change the next sitting. */
interface Sitting {
  /** Also identifies the sitting. 0 until the editor is opened for the first time. */
  openedAt: number;
  isOpen: boolean;
  day: Day;
  /** The day has an entry already. */
  hasEntry: boolean;
  text: string | null;
  savedText: string | null;
  /** The text can be changed, and not only read. */
  isEditing: boolean;
  isSaving: boolean;
  hasFailed: boolean;
}

export interface NoteEditor extends Sitting {
  setText: (text: string) => void;
  /** For the sheet's button, which says "Save" while the note is being written, and otherwise "Edit". */
  saveOrEdit: () => void;
  /** Asks first if changes would be lost. */
  close: () => void;
}

const newSitting = (day: Day, note: string | undefined, openedAt: number): Sitting => ({
  openedAt,
  isOpen: openedAt > 0,
  day,
  hasEntry: note !== undefined,
  text: note ?? null,
  savedText: note ?? null,
  isEditing: !note,
  isSaving: false,
  hasFailed: false,
});

/** The one editor of the diary, which is closed at first. */
export function useNoteEditor(today: Day): [editor: NoteEditor, open: (day: Day, note?: string) => void] {
  const { t } = useTranslation('challenge.diaryEntryModal');
  const dispatch = useAppDispatch();
  const [shown, setShown] = useState(() => newSitting(today, undefined, 0));
  /** The latest state, also between two renders. */
  const latest = useRef(shown);

  const show = (sitting: Sitting) => {
    latest.current = sitting;
    setShown(sitting);
  };
  /** Changes a sitting, and returns true, unless the sitting has ended. */
  const change = (openedAt: number, next: Partial<Sitting>): boolean => {
    const isCurrent = latest.current.isOpen && latest.current.openedAt === openedAt;
    if (isCurrent) show({ ...latest.current, ...next });
    return isCurrent;
  };

  /** "Save" and "Edit" are the same button: the second of two quick presses must not do what the button says by then. */
  const switchMode = (openedAt: number, next: Partial<Sitting>) => {
    if (change(openedAt, next)) purposeChanged();
  };

  const dismiss = (openedAt: number) => {
    if (!change(openedAt, { isOpen: false })) return;
    void sendEvent({ event: EVENT_NAMES.impactDiary.dismissDiaryModal, data: { is_empty: !latest.current.text } });
  };
  const askFirst = (goOn: () => void) => {
    const { isOpen, isEditing, text, savedText } = latest.current;
    if (isOpen && isEditing && text !== savedText) askToDiscard(t('closeAlert.title'), { onDiscard: goOn });
    else goOn();
  };

  const save = async ({ openedAt, day, hasEntry, savedText }: Sitting, text: string) => {
    change(openedAt, { isSaving: true, hasFailed: false });
    const note = await dispatch(saveNote({ day, hasEntry, text, savedText, sitting: openedAt }));
    if (!note) change(openedAt, { isSaving: false, hasFailed: true });
    else if (hasEntry) switchMode(openedAt, { isSaving: false, isEditing: false, text: note, savedText: note });
    else dismiss(openedAt);
  };
  const saveOrEdit = () => {
    const { openedAt, text, isEditing, isSaving } = latest.current;
    if (!text?.trim() || isSaving) return;
    if (isEditing) void save(latest.current, text);
    else switchMode(openedAt, { isEditing: true });
  };

  const open = (day: Day, note?: string) => {
    // A reminder may ask for the day that is open already.
    if (latest.current.isOpen && compareDays(latest.current.day, day) === 0) return;
    askFirst(() => show(newSitting(day, note, Date.now())));
  };
  const { openedAt } = shown;
  const close = () => askFirst(() => dismiss(openedAt));
  return [{ ...shown, saveOrEdit, close, setText: (text) => void change(openedAt, { text }) }, open];
}
