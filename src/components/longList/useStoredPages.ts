import { useRef, useState } from 'react';
import { useStore } from 'react-redux';

import { useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/types';

import { BARREN_PAGES, type ListedRow, type Pages } from './pages';

/** A list as the store keeps it, such as `state.reviews.country`. */
interface StoredList {
  items: readonly unknown[];
  isLoading: boolean;
  hasMore: boolean;
  error: boolean | string;
  /** False while a new first page is loading; the old items stay until it has come. */
  fetched?: boolean;
  /** The name of `fetched` in feeds. */
  hasFetched?: boolean;
  /** The offset of the next page. Some lists start again from the top, to bring what their pages have left out. */
  skip?: number;
}

interface Source<List, Row> {
  selectList: (state: RootState) => List | undefined;
  /** The ids to show, such as `selectCountryFeedIds`. Has to return the same array as long as nothing changes. */
  selectIds: (state: RootState) => readonly Row[];
  fetchFirst: () => unknown;
  /** Called with the list as it is at that moment. */
  fetchNext: (list: List) => unknown;
  /** True while nothing can be requested: the country is still unknown, or the viewer would have to log in. */
  isHeldBack?: boolean;
}

/** Without a complete first page, there is no next one to request. */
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
 * A list that lives in the store, with thunks that ask for its pages. Another list (of another country, of
 * another member) needs a component with another `key`.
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
  // Whether the store has not heard of the latest request yet: some thunks look something up first. After that, only
  // the list itself tells whether it is loading, since its end may be reached again before the promise has settled.
  const isUnknownToStore = () =>
    latestRequest.current !== undefined && latestRequest.current.before === selectList(store.getState());

  /** Set while a pull to refresh is under way. `isInStore` tells that the store knows of the request. */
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
    // From now on, `isLoading` of the list tells how it goes.
    if (selectList(store.getState())?.isLoading) setPull({ isInStore: true });
    await work.finally(() => {
      isPulled.current = false;
      setPull((now) => now && { isInStore: true });
    });
  };

  /** The items with which the list has ended, though the server says that there is more. */
  const [endedItems, setEndedItems] = useState<StoredList['items']>();
  /** Fetches pages until there is something new to see: only a list that has grown can be scrolled to its end again. */
  const fetchUntilNew = async () => {
    const shown = selectIds(store.getState());
    let barrenPages = 0;
    while (barrenPages < BARREN_PAGES) {
      const now = selectList(store.getState());
      if (!now) return;
      await fetchNext(now);
      if (isPulled.current) return;
      const after = selectList(store.getState());
      if (!after?.hasMore || after.isLoading || after.error || selectIds(store.getState()) !== shown) return;
      const { items, skip = 0 } = after;
      // A list that has started again first gets items that it already has.
      const isRepeated = skip > (now.skip ?? 0) && skip <= items.length;
      if (!isRepeated) barrenPages += 1;
    }
    setEndedItems(selectList(store.getState())?.items);
  };
  const fetchNextPage = () => {
    const now = selectList(store.getState());
    if (isUnknownToStore() || isRefreshing || now?.isLoading) return;
    if (pull) void refresh();
    // Reads the store, since the list that was rendered may be a moment older.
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
