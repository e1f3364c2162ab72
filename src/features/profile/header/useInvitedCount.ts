/*
 * Keeps the invited count of one member: it asks the server on mounting and for each new id, and
 * callers can ask again through the returned function.
 */
import { useEffect, useEffectEvent, useState } from 'react';

import { pathSegment } from '@/api/query';
import { config } from '@/app/config';
import { getAnswer, read } from '@/services/read';
import { useAppDispatch } from '@/state/hooks';

/** How many people have accepted a member's invitation. After an error the old number stays. */
export function useInvitedCount(userId: string): [count: number, countAgain: () => void] {
  const dispatch = useAppDispatch();
  const [count, setCount] = useState(0);
  const countAgain = () =>
    void dispatch(
      read({
        of: `users.invited.${userId}`,
        question: '',
        ask: () => getAnswer<{ count?: number }>(`${config.api.v2.users}/${pathSegment(userId)}/referred/count`),
        // `??` keeps the earlier number if the answer has no count, but accepts a real 0.
        show: (answer) => setCount((before) => answer.count ?? before),
      }),
    );
  // Lets the effect call the current `countAgain` while depending on `userId` alone, so that
  // ordinary renders send no request.
  const begin = useEffectEvent(countAgain);
  useEffect(() => begin(), [userId]);
  return [count, countAgain];
}
