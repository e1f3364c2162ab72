import { type Dispatch, type SetStateAction, useEffect, useEffectEvent, useRef, useState } from 'react';

import { currentSession } from '@/api/session/session';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

/** Forms that were not saved, by writer and form, until the app ends. */
const kept = new Map<string, unknown>();

/**
 * The state of a form. If a save fails after the writer has left, or the log-in ends elsewhere, the form brings back
 * what was written when they open it again. Call `settle` after each save. `whole` adds what the form keeps in other
 * places.
 */
export function useUnsaved<Written>(
  form: string,
  fresh: Written,
  whole = (written: Written) => written,
): [written: Written, write: Dispatch<SetStateAction<Written>>, settle: (isSaved: boolean) => void] {
  const writer = useAppSelector(selectViewerId);
  const name = `${writer} ${form}`;
  const [written, write] = useState(() => (kept.get(name) as Written | undefined) ?? fresh);
  const isOpen = useRef(true);
  /** What was saved last. It may stay in the form while its writer is thanked, but is not unsaved any more. */
  const saved = useRef<Written>(undefined);

  const keep = useEffectEvent(() => {
    if (written !== saved.current) kept.set(name, whole(written));
  });
  useEffect(() => {
    const { signal } = currentSession();
    const end = () => keep();
    signal.addEventListener('abort', end);
    isOpen.current = true;
    kept.delete(name);
    return () => {
      isOpen.current = false;
      signal.removeEventListener('abort', end);
    };
  }, [name]);

  const settle = (isSaved: boolean) => {
    if (isSaved) {
      saved.current = written;
      kept.delete(name);
    } else if (!isOpen.current) {
      kept.set(name, whole(written));
      // A visitor's text is dropped when the session ends: the next visitor may be somebody else.
      if (!writer) currentSession().signal.addEventListener('abort', () => kept.delete(name));
    }
  };
  return [written, write, settle];
}
