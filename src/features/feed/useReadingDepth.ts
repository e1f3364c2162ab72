import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { NavigationService } from '@/navigation/NavigationService';
import { appState } from '@/platform/appState';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { FeedList } from '@/state/shapes';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import type { Section } from './sections';

/** The highest index that was in view in each list since its first page was last fetched. */
type Depths = Record<Section, number>;

const seenPostIds = ({ itemsNewlyPosted, items }: FeedList, depth: number) =>
  [...new Set([...itemsNewlyPosted, ...items])].slice(0, depth);

const rememberSeen =
  ({ country, following }: Depths): AppThunk =>
  (dispatch, getState) => {
    const { reviews } = getState();
    dispatch(
      services.reviews.omitNextTime([
        ...seenPostIds(reviews.country, country),
        ...seenPostIds(reviews.feed, following),
      ]),
    );
  };

const sendDepth =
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
 * Tracks how far the sections are read. When the viewer leaves the feed, analytics gets the depth, and the next first
 * page will leave out the posts that they have seen.
 */
export function useReadingDepth(shown: Section) {
  const dispatch = useAppDispatch();
  const navigation = useNavigation();
  const depths = useRef<Depths>({ country: 1, following: 1 });

  const remember = () => dispatch(rememberSeen(depths.current));
  const trackDepth = () => dispatch(sendDepth(shown, depths.current[shown]));

  const leave = useEffectEvent(() => {
    trackDepth();
    remember();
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
    /** To be called when the first page is fetched again. */
    restart(section: Section) {
      depths.current[section] = 1;
    },
    hasBegun: (section: Section) => depths.current[section] > 1,
    reach(section: Section, index: number) {
      depths.current[section] = Math.max(depths.current[section], index);
    },
    remember,
    trackDepth,
  };
}

export type ReadingDepth = ReturnType<typeof useReadingDepth>;
