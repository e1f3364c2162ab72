import { useEffect, useRef, useState } from 'react';

import { type BegunSignUp, isOwnName } from '@/services/auth/begunSignUp';

import { isUsernameTaken } from './availability';

/** How long the typing has to rest before the server is asked. */
const REST_MS = 1000;

/**
 * Whether the name in the field is still free, as far as the server has answered for this very name. After a refused
 * sign-up it is asked again at once: somebody may have taken the name meanwhile.
 */
export function useUsernameAvailability(username: string, begun: BegunSignUp, refusals: number): boolean {
  const [takenName, setTakenName] = useState<string>();
  const answeredAt = useRef(-1);

  useEffect(() => {
    const rest = answeredAt.current < refusals ? 0 : REST_MS;
    answeredAt.current = refusals;
    if (!username) return;
    let isCurrent = true;
    const check = async () => {
      const isTaken = (await isUsernameTaken(username)) && !isOwnName(begun, username);
      if (isCurrent) setTakenName(isTaken ? username : undefined);
    };
    // Without an answer the form can still be sent; the sign-up itself tells the rest.
    const timer = setTimeout(() => void check().catch(() => {}), rest);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [username, begun, refusals]);

  return !username || username !== takenName;
}
