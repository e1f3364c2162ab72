import { useEffect, useState } from 'react';

import { getItem } from '@/app/storage';
import { useAppSelector } from '@/state/hooks';

import { Feed } from './Feed';
import { PersonalisedFeed } from './PersonalisedFeed';

/** The home screen. A flag, kept from when it was last read, says which feed the viewer gets. */
export function FeedWrapper() {
  const [isPersonalised, setIsPersonalised] = useState<boolean>();
  // Somebody else may have another flag.
  useAppSelector((state) => state.app.featureFlag.reloginCount);
  useEffect(() => {
    void getItem('flag-personalised-feed').then((flag) => setIsPersonalised(flag === 'true'));
  });
  if (isPersonalised === undefined) return null;
  return isPersonalised ? <PersonalisedFeed /> : <Feed />;
}
