import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, type RefObject } from 'react';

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
 * comes there, and a feed that was begun anew begins at its first post. Gives what has to hear how the list moves.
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

  const wasRefreshing = useRef(false);
  useEffect(() => {
    if (wasRefreshing.current && !isRefreshing && !hasRefreshFailed) cards.current?.scrollToTop({ animated: false });
    wasRefreshing.current = isRefreshing;
  }, [cards, isRefreshing, hasRefreshFailed]);

  return (offset: number) => {
    isAtTop.current = offset < 1;
  };
}
