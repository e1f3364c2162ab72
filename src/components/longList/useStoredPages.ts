import { useRef, useState } from 'react';
import { useStore } from 'react-redux';

import { useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/types';

import { MAX_PAGES_WITHOUT_NEW_ROWS, type ListedRow, type Pages } from './pages';

/** A list as the store keeps it, such as `state.reviews.country`. */
interface StoredList {
  items: readonly unknown[];
  isLoading: boolean;
  hasMore: boolean;
  error: boolean | string;
  /** False while a new first page is loading; the old items stay until it has come. */
  fetched?: boolean;
  /** The same, in lists that have no `fetched`. */
  hasFetched?: boolean;
  /** The offset of the next page. Some lists start again from the top, to get rows that their pages have left out. */
  skip?: number;
}

interface Source<List, Row> {
  selectList: (state: RootState) => List | undefined;
  /** The ids to show, such as `selectCountryFeedIds`. Has to return the same array as long as nothing changes. */
  selectIds: (state: RootState) => readonly Row[];
  fetchFirst: () => unknown;
  /** Called with the current list of the store. */
  fetchNext: (list: List) => unknown;
  /** True while nothing can be requested: the country is still unknown, or the viewer would have to log in. */
  isHeldBack?: boolean;
}

/** Whether the first page has to be requested: without a complete first page, there is no next one. */
const needsFirstPage = ({ items, hasFetched = true, fetched = hasFetched }: StoredList): boolean =>
  items.length === 0 || !fetched;

function statusOf(list: StoredList | undefined, isHeldBack: boolean): Pages<unknown>['status'] {
  if (list?.isLoading) return 'waiting';
  if (list?.error) return 'failed';
  if (list && !list.hasMore) return 'complete';
  if (list && list.items.length > 0) return 'received';
  return isHeldBack ? 'waiting' : 'new';
}

/**
 * A list that lives in the store, with thunks that request its pages. To switch to another list, such as another
 * country's, give the component another `key`.
 */
export function useStoredPages<List extends StoredList, Row extends ListedRow>({
  selectList,
  selectIds,
  fetchFirst,
  fetchNext,
  isHeldBack = false,
}: Source<List, Row>): Pages<Row> {
  const store = useStore<RootState>();
  const list = useAppSelector(selectList);
  const ids = useAppSelector(selectIds);

  const latestRequest = useRef<{ work: Promise<unknown>; before: List | undefined }>(undefined);
  const ask = (fetch: () => unknown) => {
    const before = selectList(store.getState());
    const request = { before, work: (async () => fetch())() };
    latestRequest.current = request;
    return request.work.finally(() => {
      if (latestRequest.current === request) latestRequest.current = undefined;
    });
  };
  // True until the latest request has changed the list in the store: some thunks look something up first. From then on,
  // only `isLoading` of the list counts, since somebody may scroll to its end again before the promise has settled.
  const isNotInStoreYet = () =>
    latestRequest.current !== undefined && latestRequest.current.before === selectList(store.getState());

  /** Set while a pull to refresh is under way. `isInStore` turns true when the list in the store shows its request. */
  const [pull, setPull] = useState<{ isInStore: boolean } | null>(null);
  const isAnswered = pull !== null && pull.isInStore && !list?.isLoading;
  const isRefreshing = pull !== null && !isAnswered;
  if (isAnswered && !list?.error) setPull(null);

  const isPulled = useRef(false);
  const refresh = async () => {
    const now = selectList(store.getState());
    if (isHeldBack || isPulled.current || isRefreshing || (now?.isLoading && now.items.length === 0)) return;
    isPulled.current = true;
    setPull({ isInStore: false });
    // Waits for a next page that is still loading.
    await latestRequest.current?.work.catch(() => {});
    const work = ask(fetchFirst);
    // From now on, `isLoading` of the list tells whether the request is under way.
    if (selectList(store.getState())?.isLoading) setPull({ isInStore: true });
    await work.finally(() => {
      isPulled.current = false;
      setPull((now) => now && { isInStore: true });
    });
  };

  /** The items after which no page brought anything new. With them the list ends, even if the server promises more. */
  const [endedItems, setEndedItems] = useState<StoredList['items']>();
  /** Fetches pages until there is a new row to see: only a list that has grown can be scrolled to its end again. */
  const fetchUntilNew = async () => {
    const shown = selectIds(store.getState());
    let pagesWithoutNewRows = 0;
    while (pagesWithoutNewRows < MAX_PAGES_WITHOUT_NEW_ROWS) {
      const now = selectList(store.getState());
      if (!now) return;
      await fetchNext(now);
      if (isPulled.current) return;
      const after = selectList(store.getState());
      if (!after?.hasMore || after.isLoading || after.error || selectIds(store.getState()) !== shown) return;
      const { items, skip = 0 } = after;
      // A list that has started again from the top gets items that it already has: such pages do not count.
      const isRepeated = skip > (now.skip ?? 0) && skip <= items.length;
      if (!isRepeated) pagesWithoutNewRows += 1;
    }
    setEndedItems(selectList(store.getState())?.items);
  };
  const fetchNextPage = () => {
    const now = selectList(store.getState());
    if (isNotInStoreYet() || isRefreshing || now?.isLoading) return;
    // After a refresh, `pull` is still set only if that has failed.
    if (pull) void refresh();
    // Not `status` from below: the list that was rendered may be a moment older than the one in the store.
    else if (statusOf(now, false) === 'complete') return;
    else if (!now || needsFirstPage(now)) void ask(fetchFirst);
    else void ask(fetchUntilNew);
  };

  const status = statusOf(list, isHeldBack);
  return {
    rows: ids,
    status: status === 'received' && list?.items === endedItems ? 'complete' : status,
    fetchNext: fetchNextPage,
    refresh: () => void refresh(),
    isRefreshing,
    hasRefreshFailed: isAnswered && Boolean(list?.error),
  };
}
