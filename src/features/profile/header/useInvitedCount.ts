import { useEffect, useState } from 'react';

import { http } from '@/api/http';
import { pathSegment } from '@/api/query';
import { config } from '@/app/config';

async function fetchCount(userId: string): Promise<number | undefined> {
  try {
    const { data } = await http.get(`${config.api.v2.users}/${pathSegment(userId)}/referred/count`);
    return typeof data?.count === 'number' ? data.count : undefined;
  } catch {
    return undefined;
  }
}

/** How many people have followed a member's invitation. What cannot be learnt stays as it was. */
export function useInvitedCount(userId: string): [count: number, countAgain: () => void] {
  const [count, setCount] = useState(0);
  const countAgain = () => void fetchCount(userId).then((next) => setCount((before) => next ?? before));
  useEffect(() => {
    void fetchCount(userId).then((next) => setCount((before) => next ?? before));
  }, [userId]);
  return [count, countAgain];
}
