import { useSyncExternalStore } from 'react';

import { useAppSelector } from '@/state/hooks';

import { Feed } from './Feed';
import { isFeedPersonalised } from './feedFlag';
import { PersonalisedFeed } from './PersonalisedFeed';

/** Storage has no change events: the flag is read again at each render. */
const subscribe = () => () => {};

/** The home screen: the classic or the personalised feed, depending on the viewer's feature flag. */
export function FeedWrapper() {
  // Renders again after a log-in: another member may have another flag.
  useAppSelector((state) => state.app.featureFlag.reloginCount);
  const isPersonalised = useSyncExternalStore(subscribe, isFeedPersonalised);
  return isPersonalised ? <PersonalisedFeed /> : <Feed />;
}
