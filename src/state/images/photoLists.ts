import { sentLength } from '@/platform/nulls';
import { config } from '@/app/config';

import { loaded, patched } from '../records/entityTable';
import type { ImageRecord } from '../records/image';
import { idsOf, withNewIds } from '../records/pagedIds';
import { getEntry } from '../getEntry';

/** The photos of one dish or product, most liked first. */
export interface PhotoList {
  isLoading: boolean;
  items?: string[];
  totalCount?: number;
  hasMore?: boolean;
  skip?: number;
  /** Whether a page after the first one has arrived. */
  hasFetched?: boolean;
  error: boolean;
}

/** By the id of the dish or product. */
export type PhotoLists = Readonly<Record<string, PhotoList>>;

interface Page {
  _id: string;
  data: ImageRecord[];
  /** Sent only with the first page. */
  totalCount?: number;
}

const pageSize = config.imageFetchLimit;

export const failure: PhotoList = { isLoading: false, hasFetched: false, error: true };

/** The old photos stay until the new page arrives. */
export const firstPageRequested = (lists: PhotoLists, id: string): PhotoLists =>
  patched(lists, id, { isLoading: true, error: false });

export const firstPageReceived = (lists: PhotoLists, { _id, data, totalCount }: Page): PhotoLists => ({
  ...lists,
  [_id]: { ...loaded, hasMore: sentLength(data) >= pageSize, skip: pageSize, items: idsOf(data), totalCount },
});

export const nextPageRequested = (lists: PhotoLists, id: string): PhotoLists =>
  patched(lists, id, { isLoading: true, hasFetched: false, error: false });

export function nextPageReceived(lists: PhotoLists, { _id, data }: Page): PhotoLists {
  const { items = [], skip = 0 } = getEntry(lists, _id) ?? {};
  return patched(lists, _id, {
    ...loaded,
    hasMore: sentLength(data) >= pageSize,
    skip: skip + pageSize,
    hasFetched: true,
    items: withNewIds(items, data),
  });
}
