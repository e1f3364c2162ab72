import { useEffect, useState } from 'react';

import { checkIfEmailOrUsernameIsTaken } from '@/services/auth/checkIfEmailOrUsernameIsTaken';
import { readMember } from '@/services/users/readMember';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

const DEBOUNCE_MS = 300;

/** `unknown`: the check failed. The server decides when the name is saved. */
type Availability = 'free' | 'taken' | 'unknown';

/**
 * Whether a user name is free; undefined while that is being checked, and without a name. Each refused save repeats the
 * check: somebody may have taken the name meanwhile.
 */
export function useNameCheck(name: string | undefined, refusals: number): Availability | undefined {
  const viewerId = useAppSelector(selectViewerId);
  const [answer, setAnswer] = useState<{ name: string; availability: Availability }>();

  useEffect(() => {
    if (!name) return undefined;
    let isWanted = true;
    const timer = setTimeout(async () => {
      const [, isTaken] = await checkIfEmailOrUsernameIsTaken({ type: 'username', username: name });
      // The member may have the name already, when the answer to an earlier save was lost.
      const isOwn = isTaken && viewerId && (await readMember(viewerId))?.username === name;
      const availability = isTaken === undefined ? 'unknown' : isTaken && !isOwn ? 'taken' : 'free';
      if (isWanted) setAnswer({ name, availability });
    }, DEBOUNCE_MS);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [name, refusals, viewerId]);

  return answer && answer.name === name ? answer.availability : undefined;
}
