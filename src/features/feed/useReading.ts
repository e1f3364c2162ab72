import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { config } from '@/app/config';
import { setItem } from '@/app/storage';
import { NavigationService } from '@/navigation/NavigationService';
import { appState } from '@/platform/appState';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { FeedList } from '@/state/shapes';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import type { Section } from './sections';
import type { FeedStart } from './startFeed';

/** How a section has been read since it was last begun anew. */
interface Progress {
  /** The greatest place in the list that was in view. */
  depth: number;
  /** What its pages leave out: all of them the same, or they would not fit together. */
  omitted: string;
}

type Depths = Record<Section, number>;

const seenIn = ({ itemsNewlyPosted, items }: FeedList, depth: number) =>
  [...itemsNewlyPosted, ...items].slice(0, depth);

/** Adds what was seen to the posts that the next first page leaves out. The oldest of them come back. */
const rememberSeen =
  ({ country, following }: Depths): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    const { reviews } = getState();
    const seen = [...seenIn(reviews.country, country), ...seenIn(reviews.feed, following)];
    const stored = await dispatch(services.reviews.getReviewsToOmitFromAsyncStorage());
    const ids = new Set([...stored.split(',').filter(Boolean), ...seen]);
    await setItem('reviewsToOmitNextSession', [...ids].slice(-config.numberOfReviewsToCache).join(','));
  };

const reportDepth =
  (section: Section, depth: number): AppThunk =>
  (_, getState) => {
    const { countryFeed } = getState().location.country;
    const data = { feed_type: section, review_depth: depth };
    void sendEvent({
      event: EVENT_NAMES.feed.scrollFeed,
      data: section === 'country' ? { ...data, country_code: countryFeed || 'Anywhere' } : data,
    });
  };

/**
 * Keeps account of how far the sections are read, and takes note of it when the reader leaves. The first page
 * was asked for by the start of the feed, without the posts that it names.
 */
export function useReading(shown: Section, start: FeedStart | undefined) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const progress = useRef<Partial<Record<Section, Progress>>>({});
  const progressOf = (section: Section) => (progress.current[section] ??= { depth: 1, omitted: start?.omitted ?? '' });

  const depthOf = (section: Section) => progressOf(section).depth;
  const remember = () => dispatch(rememberSeen({ country: depthOf('country'), following: depthOf('following') }));
  const report = () => dispatch(reportDepth(shown, depthOf(shown)));

  const leave = useEffectEvent(() => {
    report();
    void remember();
  });
  useEffect(() => navigation.addListener('blur', () => leave()), [navigation]);
  useEffect(() => {
    let previous = appState.current();
    return appState.onChange((next) => {
      if (previous === 'active' && next !== 'active' && NavigationService.getRouteName() === 'Feed') leave();
      previous = next;
    });
  }, []);

  return {
    /** Has to come before each further first page. */
    async begin(section: Section) {
      const omitted = await dispatch(services.reviews.getReviewsToOmitFromAsyncStorage());
      progress.current[section] = { depth: 1, omitted };
    },
    omittedIn: (section: Section) => progressOf(section).omitted,
    depthOf,
    reach(section: Section, place: number) {
      const current = progressOf(section);
      current.depth = Math.max(current.depth, place);
    },
    remember,
    report,
  };
}

export type Reading = ReturnType<typeof useReading>;
