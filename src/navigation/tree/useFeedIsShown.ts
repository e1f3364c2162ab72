import { useEffect, useState } from 'react';

import { useAppSelector } from '@/state/hooks';

/** In ms. For this long after the first posts have come, nothing competes with the loading of their pictures. */
const QUIET_MS = 1000;

/** True a moment after the first feed has come, or has failed. Whatever the app loads in advance waits for this. */
export function useFeedIsShown(): boolean {
  const [isShown, setIsShown] = useState(false);
  const hasCome = useAppSelector(({ reviews: { country, feed, personalisedFeed } }) =>
    [country, feed, personalisedFeed].some(({ hasFetched, error }) => hasFetched || error),
  );
  useEffect(() => {
    if (!hasCome) return;
    const timer = setTimeout(() => setIsShown(true), QUIET_MS);
    return () => clearTimeout(timer);
  }, [hasCome]);
  return isShown;
}
