import { isNotFound } from '@/api/errors';

/** A list that grows page by page, as `PagedList` draws it. */
export interface Pages<Row> {
  rows: readonly Row[];
  /**
   * `new`: nothing has been requested yet. `waiting`: a page is loading. `received`: a page has come, and there may be
   * more. `complete`: there are no more rows. `failed`: a page could not be loaded.
   */
  status: 'new' | 'waiting' | 'received' | 'complete' | 'failed';
  /** Requests the next page or, after a failure, the same page again. Does nothing while a page is loading. */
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

/** After this many pages in a row without a new row, a list ends: a server may repeat itself for ever. */
export const MAX_PAGES_WITHOUT_NEW_ROWS = 5;

/** How many pages and rows have come so far. */
export interface Received {
  pages: number;
  /** Including duplicates. */
  rows: number;
}

export interface Page<Row> {
  rows: readonly Row[];
  hasMore: boolean;
}

/** Requests the page that follows those received so far. */
export type FetchPage<Row> = (received: Received) => Promise<Page<Row>>;

/** If the server does not know a list (404), that counts as an empty one. */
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

/** For lists whose ids are known: requests the records of the next `size` ids, until no ids are left. */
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
