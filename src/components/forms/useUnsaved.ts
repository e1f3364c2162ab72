import { type Dispatch, type SetStateAction, useEffect, useEffectEvent, useRef, useState } from 'react';

import { currentSession } from '@/api/session/session';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

/** Forms that were not saved, by writer and form, until the app ends. */
const unsavedForms = new Map<string, unknown>();

/**
 * The state of a form. If a save fails after the writer has left, or the session ends while the form is open, the form
 * still has its content when they open it again. Call `endSave` after each save. `complete` adds what the form keeps
 * elsewhere.
 */
export function useUnsaved<Content>(
  form: string,
  initial: Content,
  complete = (content: Content) => content,
): [content: Content, setContent: Dispatch<SetStateAction<Content>>, endSave: (isSaved: boolean) => void] {
  const writer = useAppSelector(selectViewerId);
  const name = `${writer} ${form}`;
  const [content, setContent] = useState(() => (unsavedForms.get(name) as Content | undefined) ?? initial);
  const isOpen = useRef(true);
  /** What was saved last. It may stay in the form while its writer is thanked, but is not unsaved any more. */
  const saved = useRef<Content>(undefined);

  const keepContent = useEffectEvent(() => {
    if (content !== saved.current) unsavedForms.set(name, complete(content));
  });
  useEffect(() => {
    const { signal } = currentSession();
    const end = () => keepContent();
    signal.addEventListener('abort', end);
    isOpen.current = true;
    unsavedForms.delete(name);
    return () => {
      isOpen.current = false;
      signal.removeEventListener('abort', end);
    };
  }, [name]);

  const endSave = (isSaved: boolean) => {
    if (isSaved) {
      saved.current = content;
      unsavedForms.delete(name);
    } else if (!isOpen.current) {
      unsavedForms.set(name, complete(content));
      // A visitor's text is dropped when the session ends: the next visitor may be somebody else.
      if (!writer) currentSession().signal.addEventListener('abort', () => unsavedForms.delete(name));
    }
  };
  return [content, setContent, endSave];
}
