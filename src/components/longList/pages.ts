import { isNotFound } from '@/api/errors';

/** A list that grows page by page, as `PagedList` draws it. */
export interface Pages<Row> {
  rows: readonly Row[];
  /** Before the first request, while a page is on its way, between two pages, at the end, after a failure. */
  status: 'new' | 'waiting' | 'received' | 'complete' | 'failed';
  /** Asks for the next page, or once more for the one that failed; does nothing while one is on its way. */
  fetchNext: () => void;
  /** Begins again at the first page; what is there stays until it has come. */
  refresh: () => void;
  isRefreshing: boolean;
  hasRefreshFailed: boolean;
}

interface Identified {
  _id?: string;
  /** What newer records call it. */
  id?: string;
}

export type ListedRow = string | Identified;

/** Lists whose records are in the store hold their ids alone. */
export const idOf = (row: ListedRow): string => (typeof row === 'string' ? row : (row._id ?? row.id ?? ''));

/** After this many pages in a row without anything new a list ends: a server may repeat itself for ever. */
export const BARREN_PAGES = 5;

/** What came so far. */
export interface Received {
  pages: number;
  /** With those that came twice. */
  rows: number;
}

export interface Page<Row> {
  rows: readonly Row[];
  hasMore: boolean;
}

/** Asks for the page that follows what came so far. */
export type FetchPage<Row> = (received: Received) => Promise<Page<Row>>;

/** What the server does not know has no rows. */
const orNothing = (error: unknown): [] => {
  if (isNotFound(error)) return [];
  throw error;
};

/** Only a page without rows ends a list: one that is short may lack what was deleted. */
const until = async <Row>(answer: Promise<readonly Row[]>): Promise<Page<Row>> => {
  const rows = await answer.catch(orNothing);
  return { rows, hasMore: rows.length > 0 };
};

/** For requests that say how many rows to leave out. */
export const bySkip =
  <Row>(fetch: (skip: number) => Promise<readonly Row[]>): FetchPage<Row> =>
  ({ rows }) =>
    until(fetch(rows));

/** For requests that number their pages from 1. */
export const byPage =
  <Row>(fetch: (page: number) => Promise<readonly Row[]>): FetchPage<Row> =>
  ({ pages }) =>
    until(fetch(pages + 1));

/** For lists whose ids are known; nothing is asked when there are none left. */
export const byIds =
  <Row>(ids: readonly string[], size: number, fetch: (ids: string[]) => Promise<readonly Row[]>): FetchPage<Row> =>
  async ({ pages }) => {
    const asked = ids.slice(pages * size, (pages + 1) * size);
    return {
      rows: asked.length > 0 ? await fetch(asked).catch(orNothing) : [],
      hasMore: ids.length > (pages + 1) * size,
    };
  };

/** For lists that one answer holds whole. */
export const atOnce =
  <Row>(fetch: () => Promise<readonly Row[]>): FetchPage<Row> =>
  async () => ({ rows: await fetch().catch(orNothing), hasMore: false });
