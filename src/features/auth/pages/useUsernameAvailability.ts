import { useEffect, useRef, useState } from 'react';

import { isOwnName, type SignUpProgress } from '@/services/auth/signUpProgress';

import { isUsernameTaken } from './availability';

const DEBOUNCE_MS = 1000;

/**
 * Whether the name in the field is available: true until the server says that it is taken. After a refused sign-up the
 * server is asked again at once: somebody may have taken the name meanwhile.
 */
export function useUsernameAvailability(username: string, progress: SignUpProgress, refusals: number): boolean {
  const [takenName, setTakenName] = useState<string>();
  const checkedRefusals = useRef(-1);

  useEffect(() => {
    // Only typing is debounced, not the first check and the one after a refusal.
    const delay = checkedRefusals.current < refusals ? 0 : DEBOUNCE_MS;
    checkedRefusals.current = refusals;
    if (!username) return;
    let isCurrent = true;
    const check = async () => {
      const isTaken = (await isUsernameTaken(username)) && !isOwnName(progress, username);
      if (isCurrent) setTakenName(isTaken ? username : undefined);
    };
    // A failed check blocks nothing: the sign-up itself refuses a name that is taken.
    const timer = setTimeout(() => void check().catch(() => {}), delay);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [username, progress, refusals]);

  return !username || username !== takenName;
}
