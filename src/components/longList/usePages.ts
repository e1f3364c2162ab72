import { useRef, useState } from 'react';

import { MAX_PAGES_WITHOUT_NEW_ROWS, type FetchPage, idOf, type ListedRow, type Pages, type Received } from './pages';

/** A list with what `addPage` needs to know to continue it. */
type List<Row> = Omit<Pages<Row>, 'fetchNext' | 'refresh'> & { received: Received };

const newList: List<never> = {
  rows: [],
  received: { pages: 0, rows: 0 },
  status: 'new',
  isRefreshing: false,
  hasRefreshFailed: false,
};

/** Requests pages until one brings something new, and adds that to the list. */
async function addPage<Row extends ListedRow>(before: List<Row>, fetchPage: FetchPage<Row>): Promise<List<Row>> {
  const known = new Set(before.rows.map(idOf));
  let { received } = before;
  for (let attempt = 1; ; attempt += 1) {
    const { rows, hasMore } = await fetchPage(received);
    received = { pages: received.pages + 1, rows: received.rows + rows.length };
    // When somebody adds a row at the top of the server's list, the next page repeats a row of the page before.
    const added = rows.filter((row) => !known.has(idOf(row)) && known.add(idOf(row)));
    const isComplete = !hasMore || (added.length === 0 && attempt === MAX_PAGES_WITHOUT_NEW_ROWS);
    if (added.length > 0 || isComplete) {
      return { ...newList, rows: [...before.rows, ...added], received, status: isComplete ? 'complete' : 'received' };
    }
  }
}

/**
 * A list that only one screen shows. `fetchPage` comes from `bySkip`, `byPage`, `byIds` or `atOnce`. To switch to
 * another list, such as another member's, give the component another `key`.
 */
export function usePages<Row extends ListedRow>(fetchPage: FetchPage<Row>): Pages<Row> {
  const [shown, setShown] = useState<List<Row>>(newList);
  // The current list. `shown` may be older, since it changes only with the next render.
  const latest = useRef(shown);
  const show = (list: List<Row>) => {
    latest.current = list;
    setShown(list);
  };

  /** Shows `loadingList` until the answer has come. After an error, the list stays, with the changes in `failure`. */
  const request = async (before: List<Row>, loadingList: List<Row>, failure: Partial<List<Row>>) => {
    show(loadingList);
    const answer = await addPage(before, fetchPage).catch(() => ({ ...loadingList, ...failure }));
    // If the list has changed in the meantime, another request has replaced this one.
    if (latest.current === loadingList) show(answer);
  };

  const fetchNext = () => {
    const current = latest.current;
    if (current.status === 'waiting' || current.status === 'complete' || current.isRefreshing) return;
    void request(current, { ...current, status: 'waiting' }, { status: 'failed' });
  };
  const refresh = () => {
    const current = latest.current;
    const isEmpty = current.rows.length === 0;
    if (current.isRefreshing || (isEmpty && current.status === 'waiting')) return;
    if (isEmpty) {
      void request(
        newList,
        { ...newList, status: 'waiting', isRefreshing: true },
        { status: 'failed', isRefreshing: false },
      );
      return;
    }
    // A next page that is still loading is dropped, and requested again at the end of the list.
    const status = current.status === 'waiting' ? 'received' : current.status;
    const loadingList = { ...current, status, isRefreshing: true, hasRefreshFailed: false };
    void request(newList, loadingList, { isRefreshing: false, hasRefreshFailed: true });
  };

  const { received: _, ...list } = shown;
  return { ...list, fetchNext, refresh };
}
