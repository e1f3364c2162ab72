import { useRef, useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import { purposeChanged } from '@/platform/latePress';
import { askToDiscard } from '@/services/post/askToDiscard';
import { useAppDispatch } from '@/state/hooks';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { compareDays, type Day } from './days';
import { saveNote } from './saveNote';

/** One opening of the editor. The answer to a save changes only the opening in which it was begun. */
interface Sitting {
  /** Identifies the opening, also after a restart: the time at which it began. */
  number: number;
  isOpen: boolean;
  day: Day;
  /** The day has an entry already. */
  isEdit: boolean;
  text: string | null;
  savedText: string | null;
  /** The text can be changed, and not only read. */
  isEditing: boolean;
  isSaving: boolean;
  hasFailed: boolean;
}

export interface NoteEditor extends Sitting {
  write: (text: string) => void;
  /** "Save" or "Edit". */
  act: () => void;
  /** Asks first where something would be lost. */
  close: () => void;
}

const sittingAbout = (day: Day, note: string | undefined, number: number): Sitting => ({
  ...{ number, day, isOpen: number > 0, isEdit: note !== undefined, isSaving: false, hasFailed: false },
  ...{ text: note ?? null, savedText: note ?? null, isEditing: !note },
});

/** The one editor of the diary, which is closed at first. */
export function useNoteEditor(today: Day): [editor: NoteEditor, open: (day: Day, note?: string) => void] {
  const { t } = useTranslation('challenge.diaryEntryModal');
  const dispatch = useAppDispatch();
  const [shown, setShown] = useState(() => sittingAbout(today, undefined, 0));
  /** The latest state, also between two renders. */
  const now = useRef(shown);

  const show = (sitting: Sitting) => {
    now.current = sitting;
    setShown(sitting);
  };
  /** Changes one opening, unless it has ended. */
  const change = (number: number, next: Partial<Sitting>): boolean => {
    const isThere = now.current.isOpen && now.current.number === number;
    if (isThere) show({ ...now.current, ...next });
    return isThere;
  };

  /** "Save" and "Edit" stand in one place: the second of two quick presses was not meant for the other one. */
  const turnTo = (number: number, next: Partial<Sitting>) => {
    if (change(number, next)) purposeChanged();
  };

  const leave = (number: number) => {
    if (!change(number, { isOpen: false })) return;
    void sendEvent({ event: EVENT_NAMES.impactDiary.dismissDiaryModal, data: { is_empty: !now.current.text } });
  };
  const askFirst = (goOn: () => void) => {
    const { isOpen, isEditing, text, savedText } = now.current;
    if (isOpen && isEditing && text !== savedText) askToDiscard(t('closeAlert.title'), { onDiscard: goOn });
    else goOn();
  };

  const save = async ({ number, day, isEdit, savedText }: Sitting, text: string) => {
    change(number, { isSaving: true, hasFailed: false });
    const note = await dispatch(saveNote({ day, isEdit, text, seen: savedText, sitting: number }));
    if (!note) change(number, { isSaving: false, hasFailed: true });
    else if (isEdit) turnTo(number, { isSaving: false, isEditing: false, text: note, savedText: note });
    else leave(number);
  };
  const act = () => {
    const { number, text, isEditing, isSaving } = now.current;
    if (!text?.trim() || isSaving) return;
    if (isEditing) void save(now.current, text);
    else turnTo(number, { isEditing: true });
  };

  const open = (day: Day, note?: string) => {
    // A reminder may ask for the day that is open already.
    if (now.current.isOpen && compareDays(now.current.day, day) === 0) return;
    askFirst(() => show(sittingAbout(day, note, Date.now())));
  };
  const { number } = shown;
  const close = () => askFirst(() => leave(number));
  return [{ ...shown, act, close, write: (text) => void change(number, { text }) }, open];
}
