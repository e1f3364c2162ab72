import { useEffect, useEffectEvent, useRef } from 'react';

import { FetchingData } from '@/components/FetchingData';
import { useStoredPages } from '@/components/longList/useStoredPages';
import { LoadingReviewCard } from '@/features/reviews/public/LoadingReviewCard';
import { useTranslation } from '@/i18n/i18n';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectCountryFeedIds } from '@/state/reviews/shownReviewIds';

import { fetchCountryPage } from './countryPages';
import { FeedCards } from './FeedCards';
import type { ReadingDepth } from './useReadingDepth';
import { useSectionList } from './useSectionList';

interface Props {
  reading: ReadingDepth;
  /** Whether `useFeedStart` has asked for the first page. */
  isReady: boolean;
}

/** Posts from the chosen country, or from anywhere. */
export function CountryFeed({ reading, isReady }: Props) {
  const { t } = useTranslation('feed');
  const dispatch = useAppDispatch();
  const { countryFeed, chosen } = useAppSelector(({ location }) => location.country);

  const fetchFirst = () => {
    reading.restart('country');
    return dispatch(fetchCountryPage({ isFetchInitial: true }));
  };
  const stored = useStoredPages({
    selectList: ({ reviews }) => reviews.country,
    selectIds: selectCountryFeedIds,
    fetchFirst,
    fetchNext: ({ skip, omitted }) => dispatch(fetchCountryPage({ skip, nin: omitted })),
    isHeldBack: !isReady,
  });
  const list = useSectionList({ section: 'country', list: stored, reading });

  // On the first start, the phone may find out its country only after the feed has opened. The feed then switches to
  // that country, unless the viewer has chosen one or has begun to read.
  const lastCountry = useRef<string>(undefined);
  const switchCountry = useEffectEvent(() => {
    const before = lastCountry.current;
    lastCountry.current = countryFeed;
    const hasChanged = before !== undefined && before !== countryFeed;
    if (!hasChanged || chosen.countryFeed !== undefined || reading.hasBegun('country')) return;
    // While a page is loading, `refresh` would wait for it or do nothing.
    if (stored.status === 'waiting') void fetchFirst();
    else stored.refresh();
  });
  useEffect(() => {
    if (isReady) switchCountry();
  }, [countryFeed, isReady]);

  return (
    <FeedCards
      empty={<FetchingData hideLoading text={t('noCountryReviews')} />}
      feedType="country"
      list={list}
      onReach={(index) => reading.reach('country', index)}
      screen="feed"
      skeleton={<LoadingReviewCard />}
    />
  );
}
