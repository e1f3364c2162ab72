import { useEffect, useRef, useState } from 'react';

import { isUsernameTaken } from './availability';

/** How long the typing has to rest before the server is asked. */
const REST_MS = 1000;

/** Whether the name in the field is still free, as far as the server has answered for this very name. */
export function useUsernameAvailability(username: string): boolean {
  const [takenName, setTakenName] = useState<string>();
  const isFirst = useRef(true);

  useEffect(() => {
    const rest = isFirst.current ? 0 : REST_MS;
    isFirst.current = false;
    if (!username) return;
    let isCurrent = true;
    const check = async () => {
      const isTaken = await isUsernameTaken(username);
      if (isCurrent) setTakenName(isTaken ? username : undefined);
    };
    // Without an answer the form can still be sent; the sign-up itself tells the rest.
    const timer = setTimeout(() => void check().catch(() => {}), rest);
    return () => {
      isCurrent = false;
      clearTimeout(timer);
    };
  }, [username]);

  return !username || username !== takenName;
}
