import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';

import type { Pages } from '@/components/longList/pages';
import type { CardPlace } from '@/features/reviews/public/cardPlace';
import { useAppSelector } from '@/state/hooks';

/** How long the list takes to draw a new first row, in milliseconds: before that it cannot scroll there. */
const DRAWING = 200;

const feeds = { country: 'country', following: 'feed', personalised: 'personalisedFeed' } as const;

interface Given {
  list: Pages<string>;
  feedType: NonNullable<CardPlace['feedType']>;
  cards: RefObject<FlashListRef<string> | null>;
}

/**
 * When posts are added above, the list keeps the visible ones in their place. This scrolls to the top where that is not
 * wanted: when the viewer is at the top and has posted something, and when the feed was begun anew.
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
    // Not `scrollToTop`, during which the list would correct its offset while it measures the new rows above.
    const viewOffset = -cards.current.getFirstItemOffset();
    void cards.current.scrollToIndex({ index: 0, animated: false, viewOffset });
  }, [cards, beginning]);

  return {
    /**
     * New keys for each new beginning. Otherwise the list would follow an old post to its new place, even after it was
     * told to go to the top.
     */
    keyOf: (id: string) => `${beginning} ${id}`,
    /** To be called whenever the list scrolls. */
    noteOffset(offset: number) {
      isAtTop.current = offset < 1;
    },
  };
}
