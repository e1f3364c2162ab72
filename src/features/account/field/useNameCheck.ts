import { useEffect, useState } from 'react';

import { checkIfEmailOrUsernameIsTaken } from '@/services/auth/checkIfEmailOrUsernameIsTaken';
import { readMember } from '@/services/users/readMember';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';

const DEBOUNCE_MS = 300;

/** `unknown`: the check has failed, so only the save will show whether the name is taken. */
type Availability = 'free' | 'taken' | 'unknown';

/**
 * Whether a user name is free. Undefined until the server has answered, and if there is no name. `refusals` counts the
 * saves that were refused: each of them repeats the check, since somebody may have taken the name meanwhile.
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
