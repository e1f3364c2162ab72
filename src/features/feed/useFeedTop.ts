import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';

import type { Pages } from '@/components/longList/pages';
import type { CardPlace } from '@/features/reviews/public/cardPlace';
import { useAppSelector } from '@/state/hooks';

/** The list has to have drawn a new first row before it can move there. */
const DRAWING = 200;

const feeds = { country: 'country', following: 'feed', personalised: 'personalisedFeed' } as const;

interface Given {
  list: Pages<string>;
  feedType: NonNullable<CardPlace['feedType']>;
  cards: RefObject<FlashListRef<string> | null>;
}

/**
 * The list keeps what is being read in its place, whatever comes above it. Whoever is at its top wants to see what
 * comes there, and a feed that was begun anew begins at its first post.
 */
export function useFeedTop({ list: { rows, isRefreshing, hasRefreshFailed }, feedType, cards }: Given) {
  const isAtTop = useRef(true);
  const ownNewest = useAppSelector(({ reviews }) => reviews[feeds[feedType]].itemsNewlyPosted[0]);

  const showFirst = useEffectEvent((id: string) => {
    if (rows[0] === id) cards.current?.scrollToTop({ animated: true });
  });
  useEffect(() => {
    if (!ownNewest || !isAtTop.current) return;
    const timer = setTimeout(() => showFirst(ownNewest), DRAWING);
    return () => clearTimeout(timer);
  }, [ownNewest]);

  /** How often the feed was begun anew. */
  const [beginning, setBeginning] = useState(0);
  const [wasRefreshing, setWasRefreshing] = useState(isRefreshing);
  if (wasRefreshing !== isRefreshing) {
    setWasRefreshing(isRefreshing);
    if (!isRefreshing && !hasRefreshFailed) setBeginning(beginning + 1);
  }
  useEffect(() => {
    if (beginning === 0 || !cards.current) return;
    // Told to go to a row, the list does not mend its place while it measures the new ones above.
    const viewOffset = -cards.current.getFirstItemOffset();
    void cards.current.scrollToIndex({ index: 0, animated: false, viewOffset });
  }, [cards, beginning]);

  return {
    /** The list would follow a post of the feed before to its new place, also after it was told to go to the top. */
    keyOf: (id: string) => `${beginning} ${id}`,
    /** Has to hear how the list moves. */
    noteOffset(offset: number) {
      isAtTop.current = offset < 1;
    },
  };
}
