import { useEffect, useState } from 'react';

import { store } from '@/state/store';
import { useAppDispatch } from '@/state/hooks';

import { isFeedPersonalised } from './feedFlag';
import { startFeed, type FeedStart } from './startFeed';

let earlyStart: { isPersonalised: boolean; start: Promise<FeedStart> } | undefined;

/** Asks for the feed before the app has drawn anything. */
export function startFeedAhead(): void {
  const isPersonalised = isFeedPersonalised();
  earlyStart = { isPersonalised, start: store.dispatch(startFeed(isPersonalised)) };
}

/** The result of `startFeed`, as soon as the first page has been asked for. */
export function useFeedStart(isPersonalised = false): FeedStart | undefined {
  const dispatch = useAppDispatch();
  const [started, setStarted] = useState<FeedStart>();
  useEffect(() => {
    const start =
      earlyStart?.isPersonalised === isPersonalised ? earlyStart.start : dispatch(startFeed(isPersonalised));
    // The early start is only for the first feed: a feed that opens later starts by itself.
    earlyStart = undefined;
    void start.then(setStarted);
  }, [dispatch, isPersonalised]);
  return started;
}
