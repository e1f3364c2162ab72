import { useEffect, useState } from 'react';

import { useAppSelector } from '@/state/hooks';

/** The first posts and their pictures have the phone to themselves for so long, in ms. */
const REST = 1000;

/** Whether the first feed of this start has come, or failed to. What is loaded ahead waits for that. */
export function useFeedIsShown(): boolean {
  const [isShown, setIsShown] = useState(false);
  const hasCome = useAppSelector(({ reviews: { country, feed, personalisedFeed } }) =>
    [country, feed, personalisedFeed].some(({ hasFetched, error }) => hasFetched || error),
  );
  useEffect(() => {
    if (!hasCome) return;
    const timer = setTimeout(() => setIsShown(true), REST);
    return () => clearTimeout(timer);
  }, [hasCome]);
  return isShown;
}
