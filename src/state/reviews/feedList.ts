import { sentLength } from '@/platform/nulls';

import { idsOf } from '../records/pagedIds';
import type { ReviewRecord } from '../records/review';
import type { FeedList } from '../shapes';
import { withNewIds, withNewPostsOnTop, withoutId } from './listedIds';

/** The steps that the three feeds of the home screen have in common. */

const pageSize = 10;

export const emptyFeed: FeedList = {
  isLoading: false,
  hasFetched: false,
  items: [],
  itemsNewlyPosted: [],
  hasMore: true,
  skip: 0,
  omitted: '',
  error: false,
};

/**
 * At first, the pages leave out the posts that the viewer has seen before (`omitted`). After the last one, the feed
 * begins again from the top, now with all posts.
 */
function pageStatus(page: ReviewRecord[], { skip, omitted }: Pick<FeedList, 'skip' | 'omitted'>) {
  const isFull = sentLength(page) >= pageSize;
  const isStartingAgain = !isFull && omitted !== '';
  const next = isStartingAgain
    ? { hasMore: true, skip: 0, omitted: '' }
    : { hasMore: isFull, skip: skip + pageSize, omitted };
  return { ...next, isLoading: false, error: false };
}

/** The old items stay until the new page arrives. */
export const firstPageRequested = (feed: FeedList): FeedList => ({
  ...feed,
  hasFetched: false,
  isLoading: true,
  error: false,
});

export const nextPageRequested = <Feed extends FeedList>(feed: Feed): Feed => ({
  ...feed,
  isLoading: true,
  error: false,
});

export const firstPageReceived = <Feed extends FeedList>(feed: Feed, page: ReviewRecord[], omitted = ''): Feed => ({
  ...feed,
  ...pageStatus(page, { skip: 0, omitted }),
  items: idsOf(page),
  hasFetched: true,
});

export const nextPageReceived = <Feed extends FeedList>(feed: Feed, page: ReviewRecord[]): Feed => ({
  ...feed,
  ...pageStatus(page, feed),
  items: withNewIds(feed.items, page, feed.itemsNewlyPosted),
});

export const pageFailed = <Feed extends FeedList>(feed: Feed): Feed => ({
  ...feed,
  isLoading: false,
  error: true,
});

/** Moves the viewer's new posts into the list itself, which the next first page replaces. */
export const newPostsJoined = <Feed extends FeedList>(feed: Feed): Feed => ({ ...feed, ...withNewPostsOnTop(feed) });

/** The viewer's new posts are shown above the list. */
export const withNewPost = <Feed extends FeedList>(feed: Feed, { _id }: { _id: string }): Feed => ({
  ...feed,
  itemsNewlyPosted: [_id, ...feed.itemsNewlyPosted],
});

/** A new listing goes into the list itself, which the next first page replaces. */
export const withNewListing = <Feed extends FeedList>(feed: Feed, { _id }: { _id: string }): Feed => ({
  ...feed,
  items: [_id, ...feed.items],
});

export function withoutReview<Feed extends FeedList>(feed: Feed, id: string): Feed {
  const items = withoutId(feed.items, id);
  const itemsNewlyPosted = withoutId(feed.itemsNewlyPosted, id);
  const isSame = items === feed.items && itemsNewlyPosted === feed.itemsNewlyPosted;
  return isSame ? feed : { ...feed, items, itemsNewlyPosted };
}
