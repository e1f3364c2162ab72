import { useEffect, useRef, useState } from 'react';

import { currentSession, type Session } from '@/api/session/session';

/** By the name of the form. It ends with the log-in. */
const kept = new WeakMap<Session, Map<string, unknown>>();

function keptIn(session: Session): Map<string, unknown> {
  const known = kept.get(session) ?? new Map<string, unknown>();
  kept.set(session, known);
  return known;
}

/**
 * A form can be left while it is being saved. Should that fail afterwards, the form begins with what was written the
 * next time. `settle` hears how each save has ended.
 */
export function useUnsaved<Written>(
  form: string,
  fresh: Written,
): [begun: Written, settle: (isSaved: boolean, written: Written) => void] {
  const [session] = useState(currentSession);
  const [begun] = useState(() => (keptIn(session).get(form) as Written | undefined) ?? fresh);
  const isOpen = useRef(true);
  useEffect(() => {
    isOpen.current = true;
    keptIn(session).delete(form);
    return () => {
      isOpen.current = false;
    };
  }, [form, session]);

  const settle = (isSaved: boolean, written: Written) => {
    if (isSaved) keptIn(session).delete(form);
    else if (!isOpen.current) keptIn(session).set(form, written);
  };
  return [begun, settle];
}
