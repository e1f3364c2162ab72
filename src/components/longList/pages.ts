import { isNotFound } from '@/api/errors';

/** A list that grows page by page, as `PagedList` draws it. */
export interface Pages<Row> {
  rows: readonly Row[];
  /** In turn: before the first request, while a page is loading, between two pages, at the end, after a failure. */
  status: 'new' | 'waiting' | 'received' | 'complete' | 'failed';
  /** Requests the next page, or again the one that failed. Does nothing while one is loading. */
  fetchNext: () => void;
  /** Requests the first page again. The old rows stay until it has come. */
  refresh: () => void;
  isRefreshing: boolean;
  hasRefreshFailed: boolean;
}

interface Identified {
  _id?: string;
  /** Newer records have this in place of `_id`. */
  id?: string;
}

export type ListedRow = string | Identified;

/** A row of a stored list is only an id, any other row a record. */
export const idOf = (row: ListedRow): string => (typeof row === 'string' ? row : (row._id ?? row.id ?? ''));

/** A list ends after this many pages in a row without anything new: a server may repeat itself for ever. */
export const BARREN_PAGES = 5;

export interface Received {
  pages: number;
  /** Including duplicates. */
  rows: number;
}

export interface Page<Row> {
  rows: readonly Row[];
  hasMore: boolean;
}

/** Asks for the page that follows what came so far. */
export type FetchPage<Row> = (received: Received) => Promise<Page<Row>>;

/** A list that the server does not know is empty. */
const emptyIfNotFound = (error: unknown): [] => {
  if (isNotFound(error)) return [];
  throw error;
};

/** Only an empty page ends a list: a short one may merely lack rows that were deleted. */
const toPage = async <Row>(answer: Promise<readonly Row[]>): Promise<Page<Row>> => {
  const rows = await answer.catch(emptyIfNotFound);
  return { rows, hasMore: rows.length > 0 };
};

/** For requests that take the number of rows to skip. */
export const bySkip =
  <Row>(fetch: (skip: number) => Promise<readonly Row[]>): FetchPage<Row> =>
  ({ rows }) =>
    toPage(fetch(rows));

/** For requests that number their pages from 1. */
export const byPage =
  <Row>(fetch: (page: number) => Promise<readonly Row[]>): FetchPage<Row> =>
  ({ pages }) =>
    toPage(fetch(pages + 1));

/** For lists whose ids are known. When none are left, no request is sent. */
export const byIds =
  <Row>(ids: readonly string[], size: number, fetch: (ids: string[]) => Promise<readonly Row[]>): FetchPage<Row> =>
  async ({ pages }) => {
    const pageIds = ids.slice(pages * size, (pages + 1) * size);
    return {
      rows: pageIds.length > 0 ? await fetch(pageIds).catch(emptyIfNotFound) : [],
      hasMore: ids.length > (pages + 1) * size,
    };
  };

/** For lists that come whole in one answer. */
export const atOnce =
  <Row>(fetch: () => Promise<readonly Row[]>): FetchPage<Row> =>
  async () => ({ rows: await fetch().catch(emptyIfNotFound), hasMore: false });
