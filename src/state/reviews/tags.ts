import { sentLength } from '@/platform/nulls';

import { LOG_OUT } from '../auth/actionTypes';
import { getEntry } from '../getEntry';
import { idsOf } from '../records/pagedIds';
import type { ReviewRecord } from '../records/review';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import { withNewIds, withoutId } from './listedIds';

/** Posts with one hashtag. */
export interface TagReviews {
  /** Without "#". In a list of the most liked posts, the id of that list. */
  tag: string;
  isLoading: boolean;
  fetched: boolean;
  items: string[];
  hasMore: boolean;
  skip: number;
  limit: number;
  error: boolean;
}

type ReviewsByTag = Record<string, TagReviews>;

const noLists: ReviewsByTag = {};

/** The most liked posts have a list of their own, so that the two orders do not mix. No hashtag contains a space. */
export const tagListId = (tag: string, sort: string): string => (sort === 'likesCount' ? `${tag} ${sort}` : tag);

const emptyList = (tag: string): TagReviews => ({
  tag,
  isLoading: false,
  fetched: false,
  items: [],
  hasMore: true,
  skip: 0,
  limit: 20,
  error: false,
});

function changed(lists: ReviewsByTag, tag: string, change: (list: TagReviews) => Partial<TagReviews>): ReviewsByTag {
  const list = getEntry(lists, tag) ?? emptyList(tag);
  return { ...lists, [tag]: { ...list, ...change(list) } };
}

const received = ({ skip, limit }: TagReviews, page: ReviewRecord[], items: string[]): Partial<TagReviews> => ({
  items,
  hasMore: sentLength(page) === limit,
  skip: skip + sentLength(page),
  isLoading: false,
  error: false,
});

/** Posts with each hashtag that was opened. */
export function tags(state = noLists, action: ReviewsAction): ReviewsByTag {
  switch (action.type) {
    case types.FETCHING_REVIEWS_TAGS_INITIAL:
      return changed(state, action._id, () => ({ isLoading: true, fetched: false, error: false }));
    case types.FETCHING_REVIEWS_TAGS_MORE:
      return changed(state, action._id, () => ({ isLoading: true, error: false }));
    case types.RECEIVED_REVIEWS_TAGS_INITIAL:
      return changed(state, action._id, (list) => ({
        ...received({ ...list, skip: 0 }, action.data, idsOf(action.data)),
        fetched: true,
      }));
    case types.RECEIVED_REVIEWS_TAGS_MORE:
      return changed(state, action._id, (list) => received(list, action.data, withNewIds(list.items, action.data)));
    case types.ERROR_FETCHING_REVIEWS_TAGS_INITIAL:
    case types.ERROR_FETCHING_REVIEWS_TAGS_MORE:
      return changed(state, action._id, () => ({ isLoading: false, error: true }));
    case types.DELETED_REVIEW:
      return Object.fromEntries(
        Object.entries(state).map(([tag, list]) => {
          const items = withoutId(list.items, action.reviewID);
          // On the server, all later posts have moved up by one.
          return [tag, items === list.items ? list : { ...list, items, skip: list.skip - 1 }];
        }),
      );
    case LOG_OUT:
      return noLists;
    default:
      return state;
  }
}
