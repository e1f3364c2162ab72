/*
 * Puts a section's pages together with the record of how far they were read, so that one `refresh`
 * serves both the callers and the return to the app.
 */
import type { Pages } from '@/components/longList/pages';
import {
  CLEAR_COUNTRY_FEED_NEWLY_POSTED_REVIEWS,
  CLEAR_FOLLOWING_FEED_NEWLY_POSTED_REVIEWS,
} from '@/state/reviews/actionTypes';
import { useAppDispatch } from '@/state/hooks';

import type { Section } from './sections';
import type { ReadingDepth } from './useReadingDepth';
import { useRefreshOnReturn } from './useRefreshOnReturn';

const clearOwnNewPosts = {
  country: { type: CLEAR_COUNTRY_FEED_NEWLY_POSTED_REVIEWS },
  following: { type: CLEAR_FOLLOWING_FEED_NEWLY_POSTED_REVIEWS },
} as const;

interface Options {
  section: Section;
  list: Pages<string>;
  reading: ReadingDepth;
}

/** The list of a section. A refresh leaves out the posts that the viewer has already seen. */
export function useSectionList({ section, list, reading }: Options): Pages<string> {
  const dispatch = useAppDispatch();

  const refresh = () => {
    // Comes before the clearing below: it reads the newly posted items from the store, and they
    // count towards the depth.
    reading.remember();
    list.refresh();
    dispatch(clearOwnNewPosts[section]);
  };
  useRefreshOnReturn(refresh);

  return { ...list, refresh };
}
