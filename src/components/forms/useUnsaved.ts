import { type Dispatch, type SetStateAction, useEffect, useEffectEvent, useRef, useState } from 'react';

import { currentSession } from '@/api/session/session';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

/** The contents of forms that could not be saved, by writer and form. They are lost when the app ends. */
const unsavedForms = new Map<string, unknown>();

/**
 * The state of a form, like `useState`. Its content is restored when the writer opens the form again after a save that
 * failed once they had left, or after a session that ended while the form was open. Call `endSave` after each try to
 * save. What the form keeps outside of this state has to be added by `complete`, which is called before the content is
 * put aside.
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
  /** The content that was saved last. The form may still show it, as during a thank-you, but need not restore it. */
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
