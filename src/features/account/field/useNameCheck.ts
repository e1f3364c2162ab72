import { useEffect, useState } from 'react';

import { checkIfEmailOrUsernameIsTaken } from '@/services/auth/checkIfEmailOrUsernameIsTaken';
import { readMember } from '@/services/users/readMember';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

/** After the last letter, in milliseconds. */
const PAUSE = 300;

/** `unknown`: the server could not say it, and decides when the name is saved. */
type Availability = 'free' | 'taken' | 'unknown';

/**
 * Whether a user name is free: nothing until the answer for this very name is there, or when there is no name to ask
 * for. After a save that was refused, it is asked again: somebody may have taken the name meanwhile.
 */
export function useNameCheck(name: string | undefined, refusals: number): Availability | undefined {
  const viewerId = useAppSelector(selectViewerId);
  const [answer, setAnswer] = useState<{ name: string; availability: Availability }>();

  useEffect(() => {
    if (!name) return undefined;
    let isWanted = true;
    const timer = setTimeout(async () => {
      const [, isTaken] = await checkIfEmailOrUsernameIsTaken({ type: 'username', username: name });
      // By the member's own account, say, when the answer to its rename was lost.
      const isOwn = isTaken && viewerId && (await readMember(viewerId))?.username === name;
      const availability = isTaken === undefined ? 'unknown' : isTaken && !isOwn ? 'taken' : 'free';
      if (isWanted) setAnswer({ name, availability });
    }, PAUSE);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [name, refusals, viewerId]);

  return answer && answer.name === name ? answer.availability : undefined;
}
