import { useSyncExternalStore } from 'react';

import { useAppSelector } from '@/state/hooks';

import { Feed } from './Feed';
import { isFeedPersonalised } from './feedFlag';
import { PersonalisedFeed } from './PersonalisedFeed';

/** The store of the phone tells nobody of its changes; it is asked each time when the screen is drawn. */
const subscribe = () => () => {};

/** The home screen: the feed that the viewer's flag names. */
export function FeedWrapper() {
  // Somebody else may have another flag.
  useAppSelector((state) => state.app.featureFlag.reloginCount);
  const isPersonalised = useSyncExternalStore(subscribe, isFeedPersonalised);
  return isPersonalised ? <PersonalisedFeed /> : <Feed />;
}
