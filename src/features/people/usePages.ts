import { useRef, useState } from 'react';

interface Identified {
  _id?: string;
  /** What newer records call it. */
  id?: string;
}

export const idOf = ({ _id, id }: Identified): string => _id ?? id ?? '';

interface Received<Row> {
  rows: readonly Row[];
  /** How many pages there were. */
  pages: number;
  status: 'waiting' | 'fetching' | 'received' | 'complete' | 'failed';
}

export interface Pages<Row> extends Received<Row> {
  /** Asks for the next page, unless one is on its way or there are no more; after a failure, for the same one. */
  fetchNext: () => Promise<void>;
}

/** A list that only one screen shows, page by page; a page without rows ends it. */
export function usePages<Row extends Identified>(
  fetchPage: (received: Received<Row>) => Promise<readonly Row[]>,
): Pages<Row> {
  const [received, setReceived] = useState<Received<Row>>({ rows: [], pages: 0, status: 'waiting' });
  const isFetching = useRef(false);

  const fetchNext = async () => {
    if (isFetching.current || received.status === 'complete') return;
    isFetching.current = true;
    setReceived((now) => ({ ...now, status: 'fetching' }));
    const page = await fetchPage(received).catch(() => undefined);
    isFetching.current = false;
    setReceived((now) => {
      if (!Array.isArray(page)) return { ...now, status: 'failed' };
      // Whoever joins the list meanwhile moves others to the next page.
      const known = new Set(now.rows.map(idOf));
      const rows = [...now.rows, ...page.filter((row) => !known.has(idOf(row)))];
      return { rows, pages: now.pages + 1, status: page.length > 0 ? 'received' : 'complete' };
    });
  };

  return { ...received, fetchNext };
}
