import { useRef, useState } from 'react';
import { useStore } from 'react-redux';

import { useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/types';

import { BARREN_PAGES, type ListedRow, type Pages } from './pages';

/** What the store holds of a list, such as `state.reviews.country`. */
interface StoredList {
  items: readonly unknown[];
  isLoading: boolean;
  hasMore: boolean;
  error: boolean | string;
  /** False from when a first page is asked for until it has come; what was there before stays meanwhile. */
  fetched?: boolean;
  /** What feeds call it. */
  hasFetched?: boolean;
  /** Where the next page begins, for lists that may begin again to bring what their pages have left out. */
  skip?: number;
}

interface Source<List, Row> {
  selectList: (state: RootState) => List | undefined;
  /** What of it is shown, such as `selectCountryFeedIds`: the same array as long as nothing changes. */
  selectIds: (state: RootState) => readonly Row[];
  /** Begins the list anew. */
  fetchFirst: () => unknown;
  /** Is given the list as it is at that moment. */
  fetchNext: (list: List) => unknown;
  /** Something has to be known before the first page can be asked for, such as the country. */
  isHeldBack?: boolean;
}

/** The next page has to fit to a first one that came. */
const isToBegin = ({ items, hasFetched = true, fetched = hasFetched }: StoredList): boolean =>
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

  const asked = useRef<{ work: Promise<unknown>; before: List | undefined }>(undefined);
  const ask = (request: () => unknown) => {
    const before = selectList(store.getState());
    const own = { before, work: (async () => request())() };
    asked.current = own;
    return own.work.finally(() => {
      if (asked.current === own) asked.current = undefined;
    });
  };
  // Some thunks look something up before the store hears of them. Once it has, the list itself tells how it goes: it may
  // reach its end again with the very page that came.
  const isUnheard = () => asked.current !== undefined && asked.current.before === selectList(store.getState());

  /** The list was pulled down: its first page is to be asked for, or was. */
  const [pull, setPull] = useState<{ isAsked: boolean } | null>(null);
  const isAnswered = pull !== null && pull.isAsked && !list?.isLoading;
  const isRefreshing = pull !== null && !isAnswered;
  if (isAnswered && !list?.error) setPull(null);

  const isPulled = useRef(false);
  const refresh = async () => {
    const now = selectList(store.getState());
    if (isPulled.current || isRefreshing || (now?.isLoading && now.items.length === 0)) return;
    isPulled.current = true;
    setPull({ isAsked: false });
    // A next page on its way ends first.
    await asked.current?.work.catch(() => {});
    const work = ask(fetchFirst);
    // From now on the list itself tells how it goes.
    if (selectList(store.getState())?.isLoading) setPull({ isAsked: true });
    await work.finally(() => {
      isPulled.current = false;
      setPull((now) => now && { isAsked: true });
    });
  };

  /** The items with which the list has ended, though the server says that there is more. */
  const [barren, setBarren] = useState<StoredList['items']>();
  /** Fetches pages until there is something new to see: only a list that has grown can be scrolled to its end again. */
  const growByOne = async () => {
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
      // A list that has begun again first gets what is there already.
      const isWayBack = skip > (now.skip ?? 0) && skip <= items.length;
      if (!isWayBack) barrenPages += 1;
    }
    setBarren(selectList(store.getState())?.items);
  };
  const grow = () => {
    const now = selectList(store.getState());
    if (isUnheard() || isRefreshing || now?.isLoading) return;
    if (pull) void refresh();
    // What is drawn may be a moment behind.
    else if (statusOf(now, false) === 'complete') return;
    else if (!now || isToBegin(now)) void ask(fetchFirst);
    else void ask(growByOne);
  };

  const status = statusOf(list, isHeldBack);
  return {
    rows: ids,
    status: status === 'received' && list?.items === barren ? 'complete' : status,
    fetchNext: grow,
    refresh: () => void refresh(),
    isRefreshing,
    hasRefreshFailed: isAnswered && Boolean(list?.error),
  };
}
