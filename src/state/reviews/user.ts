import { ReviewType } from '@/app/constants/reviewType';

import { LOG_OUT } from '../auth/actionTypes';
import { getEntry } from '../getEntry';
import { idsOf } from '../records/pagedIds';
import type { ReviewsAction } from './actions';
import * as types from './actionTypes';
import { withNewIds, withNewPostsOnTop, withoutId } from './listedIds';

/** A member's posts of one group, newest first. */
export interface UserReviews {
  items: string[];
  /** What the viewer has posted since the list was fetched; shown before `items`. */
  itemsNewlyPosted: string[];
  skip: number;
  limit: number;
  isLoading: boolean;
  fetched: boolean;
  hasMore: boolean;
  error: boolean;
}

/** By the kinds of post in the group: "dish,product" or "general,sales". */
export type UserReviewsByType = Record<string, UserReviews | undefined>;
type ReviewsByUser = Record<string, UserReviewsByType | undefined>;

const noLists: ReviewsByUser = {};
const pageSize = 9;

const emptyList: UserReviews = {
  items: [],
  itemsNewlyPosted: [],
  skip: 0,
  limit: pageSize,
  isLoading: false,
  fetched: false,
  hasMore: true,
  error: false,
};

const groupOf = (type: string): string =>
  type === ReviewType.General || type === ReviewType.Sales ? 'general,sales' : 'dish,product';

function changed(
  lists: ReviewsByUser,
  { _id, reviewTypes }: { _id: string; reviewTypes: string },
  change: (list: UserReviews) => Partial<UserReviews>,
): ReviewsByUser {
  const groups = getEntry(lists, _id);
  const list = groups?.[reviewTypes] ?? emptyList;
  return { ...lists, [_id]: { ...groups, [reviewTypes]: { ...list, ...change(list) } } };
}

type Received = Extract<ReviewsAction, { type: `RECEIVED_REVIEWS_USER_${string}` }>;

/** Counts what the server sent, before the app removed the posts that the viewer has hidden. */
const isFullPage = ({ data, pageLength = data.length }: Received): boolean => pageLength === pageSize;

/**
 * Replaces the beginning of the list with the newest page, down to the last post that both contain, so that deleted
 * posts disappear. Replaces all of it if the list starts again, if the page is not full, or if nothing matches.
 */
function renewed({ items, fetched, hasMore }: UserReviews, action: Received): Partial<UserReviews> {
  const page = idsOf(action.data);
  const isFull = isFullPage(action);
  const lastShared = fetched && isFull ? items.findLastIndex((id) => page.includes(id)) : -1;
  const rest = lastShared < 0 ? [] : items.slice(lastShared + 1);
  return { items: [...page, ...rest], skip: pageSize + rest.length, hasMore: lastShared < 0 ? isFull : hasMore };
}

/** The posts of each member whose profile was opened. */
export function user(state = noLists, action: ReviewsAction): ReviewsByUser {
  switch (action.type) {
    case types.FETCHING_REVIEWS_USER_INITIAL:
      return changed(state, action, (list) => ({
        ...withNewPostsOnTop(list),
        isLoading: true,
        fetched: false,
        error: false,
      }));
    case types.FETCHING_REVIEWS_USER_NEWER:
    case types.FETCHING_REVIEWS_USER_OLDER:
      return changed(state, action, () => ({ isLoading: true, error: false }));
    case types.RECEIVED_REVIEWS_USER_INITIAL:
    case types.RECEIVED_REVIEWS_USER_NEWER:
      return changed(state, action, (list) => ({
        ...renewed(list, action),
        fetched: true,
        isLoading: false,
        error: false,
      }));
    case types.RECEIVED_REVIEWS_USER_OLDER:
      return changed(state, action, ({ items, itemsNewlyPosted, skip }) => ({
        items: withNewIds(items, action.data, itemsNewlyPosted),
        skip: skip + pageSize,
        hasMore: isFullPage(action),
        isLoading: false,
      }));
    case types.ERROR_FETCHING_REVIEWS_USER_INITIAL:
    case types.ERROR_FETCHING_REVIEWS_USER_NEWER:
    case types.ERROR_FETCHING_REVIEWS_USER_OLDER:
      return changed(state, action, () => ({ isLoading: false, error: true }));

    case types.POST_REVIEW_COMPLETE: {
      const { _id, type, user: author } = action.data;
      return changed(state, { _id: author._id, reviewTypes: groupOf(type) }, ({ itemsNewlyPosted }) => ({
        itemsNewlyPosted: [_id, ...itemsNewlyPosted],
      }));
    }
    case types.DELETED_REVIEW: {
      const { reviewID, viewerID, reviewType } = action;
      return changed(state, { _id: viewerID, reviewTypes: groupOf(reviewType) }, (list) => {
        const items = withoutId(list.items, reviewID);
        return {
          items,
          itemsNewlyPosted: withoutId(list.itemsNewlyPosted, reviewID),
          // On the server, all later posts have moved up by one.
          skip: list.skip - (list.items.length - items.length),
        };
      });
    }
    case LOG_OUT:
      return noLists;
    default:
      return state;
  }
}
