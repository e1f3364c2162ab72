import { useScrollToTop } from '@react-navigation/native';
import type { FlashListRef } from '@shopify/flash-list';
import { useRef, type ReactNode } from 'react';
import { useStore } from 'react-redux';

import { PagedList } from '@/components/longList/PagedList';
import type { Pages } from '@/components/longList/pages';
import type { CardContext } from '@/features/reviews/public/cardContext';
import { ReviewCard } from '@/features/reviews/public/ReviewCard';
import { intersection } from '@/platform/intersection';
import { selectReview } from '@/state/reviews/selectors';
import type { RootState } from '@/state/types';
import { impressionTypes } from '@/tracking/impressions';

import { CreatingPostNotice } from './CreatingPostNotice';
import { useFeedTop } from './useFeedTop';

interface Props extends Required<Pick<CardContext, 'screen' | 'feedType'>> {
  list: Pages<string>;
  skeleton: ReactNode;
  empty: ReactNode;
  /** Below the last post. */
  end?: ReactNode;
  /** Called with the index of the lowest post in view. */
  onReach?: (index: number) => void;
}

/** A post counts as seen when the list has been moved and this much of the post is in view. */
const viewability = { itemVisiblePercentThreshold: 40, waitForInteraction: true };

const recheckImpressions = () => intersection.recheck(impressionTypes.review);

/** Posts with several photos get a recycling pool of their own: their photo pages are slow to create. */
const hasPages = (state: RootState, id: string) => (selectReview(state, id)?.images?.length ?? 0) > 1;

/** The posts of a feed. A press on the tab leads back to the first one. */
export function FeedCards({ list, screen, feedType, onReach, ...listProps }: Props) {
  const cards = useRef<FlashListRef<string>>(null);
  const store = useStore<RootState>();
  useScrollToTop(cards);
  const { keyOf, noteOffset } = useFeedTop({ list, feedType, cards });
  return (
    <PagedList
      {...listProps}
      getItemType={(id) => String(hasPages(store.getState(), id))}
      header={<CreatingPostNotice />}
      keyExtractor={keyOf}
      list={list}
      onScroll={({ nativeEvent }) => {
        recheckImpressions();
        noteOffset(nativeEvent.contentOffset.y);
      }}
      onViewableItemsChanged={({ viewableItems }) => {
        const lowest = viewableItems.at(-1)?.index;
        if (lowest != null) onReach?.(lowest);
      }}
      ref={cards}
      renderRow={(id, index) => <ReviewCard feedType={feedType} index={index} reviewId={id} screen={screen} />}
      rowName="ReviewCard"
      testID="feed-flatlist"
      viewabilityConfig={viewability}
    />
  );
}
