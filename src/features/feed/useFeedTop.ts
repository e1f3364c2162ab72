import type { FlashListRef } from '@shopify/flash-list';
import { useEffect, useEffectEvent, useRef, useState, type RefObject } from 'react';

import type { Pages } from '@/components/longList/pages';
import type { CardContext } from '@/features/reviews/public/cardContext';
import { useAppSelector } from '@/state/hooks';

/** The list needs this long to draw a new first row. Before that, it cannot scroll there. */
const DRAW_DELAY_MS = 200;

/** Where each feed is in `state.reviews`. */
const storeKeys = { country: 'country', following: 'feed', personalised: 'personalisedFeed' } as const;

interface Options {
  list: Pages<string>;
  feedType: NonNullable<CardContext['feedType']>;
  cards: RefObject<FlashListRef<string> | null>;
}

/**
 * When posts are added above, the list keeps the visible ones where they are. This scrolls to the top instead in two
 * cases: the viewer is at the top and has posted something, or the feed was refreshed.
 */
export function useFeedTop({ list: { rows, isRefreshing, hasRefreshFailed }, feedType, cards }: Options) {
  const isAtTop = useRef(true);
  const newestOwnId = useAppSelector(({ reviews }) => reviews[storeKeys[feedType]].itemsNewlyPosted[0]);

  const showFirst = useEffectEvent((id: string) => {
    if (rows[0] === id) cards.current?.scrollToTop({ animated: true });
  });
  useEffect(() => {
    if (!newestOwnId || !isAtTop.current) return;
    const timer = setTimeout(() => showFirst(newestOwnId), DRAW_DELAY_MS);
    return () => clearTimeout(timer);
  }, [newestOwnId]);

  const [refreshCount, setRefreshCount] = useState(0);
  const [wasRefreshing, setWasRefreshing] = useState(isRefreshing);
  if (wasRefreshing !== isRefreshing) {
    setWasRefreshing(isRefreshing);
    if (!isRefreshing && !hasRefreshFailed) setRefreshCount(refreshCount + 1);
  }
  useEffect(() => {
    if (refreshCount === 0 || !cards.current) return;
    // Not `scrollToTop`, during which the list would correct its offset while it measures the new rows above.
    const viewOffset = -cards.current.getFirstItemOffset();
    void cards.current.scrollToIndex({ index: 0, animated: false, viewOffset });
  }, [cards, refreshCount]);

  return {
    /**
     * Each refresh changes all keys. Otherwise the list would keep the old posts in view, even after it was told to
     * scroll to the top.
     */
    keyOf: (id: string) => `${refreshCount} ${id}`,
    /** To be called whenever the list scrolls. */
    noteOffset(offset: number) {
      isAtTop.current = offset < 1;
    },
  };
}
