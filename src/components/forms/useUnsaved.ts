import { type Dispatch, type SetStateAction, useEffect, useEffectEvent, useRef, useState } from 'react';

import { currentSession } from '@/api/session/session';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

/** By its writer and form, as long as the app is open. */
const kept = new Map<string, unknown>();

/**
 * What is written in a form, as its state. Its writer finds it again the next time where they have left the form during
 * a save that failed, or where their log-in has ended elsewhere. `settle` hears how each save has ended, and `whole` adds
 * what the form keeps in other places.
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
  /** May stand in the form for as long as its writer is thanked. */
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
      // The next visitor may be somebody else.
      if (!writer) currentSession().signal.addEventListener('abort', () => kept.delete(name));
    }
  };
  return [written, write, settle];
}
