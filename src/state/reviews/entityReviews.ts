/*
 * Keeps a paged list of review ids for each entity, with the flags of its requests. Every exported
 * step takes the whole table and an action; `step` works out the changed fields and replaces just
 * the entry under the action's `_id`, so the other lists stay the same objects. A request sets
 * `isLoading`, and a received page or a failure follows it.
 */
import { sentLength } from '@/platform/nulls';

import { getEntry } from '../getEntry';
import { loaded } from '../records/entityTable';
import { idsOf } from '../records/pagedIds';
import type { ReviewRecord } from '../records/review';
import { withNewIds } from './listedIds';

/** Reviews of one dish or product, newest first. */
export interface EntityReviews {
  isLoading: boolean;
  items: string[];
  error: boolean;
  skip: number;
  limit: number;
  hasMore: boolean;
  fetched: boolean;
}

/** By the id of the dish or product. */
export type ReviewsByEntity = Record<string, EntityReviews | undefined>;

const pageSize = 10;

const noReviews: EntityReviews = {
  isLoading: false,
  items: [],
  error: false,
  skip: 0,
  limit: pageSize,
  hasMore: true,
  fetched: false,
};

type Step = (lists: ReviewsByEntity, action: { _id: string; data?: ReviewRecord[] }) => ReviewsByEntity;

const step =
  (change: (list: EntityReviews, page: ReviewRecord[]) => Partial<EntityReviews>): Step =>
  (lists, { _id, data = [] }) => {
    // An entity without an entry starts from `noReviews`, so no action has to create the list
    // first.
    const list = getEntry(lists, _id) ?? noReviews;
    return { ...lists, [_id]: { ...list, ...change(list, data) } };
  };

/** The old items stay until the new page arrives. */
export const firstPageRequested = step(() => ({ isLoading: true, error: false, fetched: false }));

/**
 * Leaves `fetched` alone, unlike a first page request, since the list on show remains valid.
 */
export const nextPageRequested = step(() => ({ isLoading: true, error: false }));

export const firstPageReceived = step((_, page) => ({
  ...loaded,
  items: idsOf(page),
  skip: pageSize,
  hasMore: sentLength(page) >= pageSize,
  fetched: true,
}));

/**
 * `skip` grows by a whole `limit` even if the page was short: after 10, a page of 4 gives 20.
 */
export const nextPageReceived = step(({ items, skip, limit }, page) => ({
  ...loaded,
  items: withNewIds(items, page),
  skip: skip + limit,
  hasMore: sentLength(page) >= pageSize,
}));

export const pageFailed = step(() => ({ isLoading: false, error: true }));
