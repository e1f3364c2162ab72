import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import type { Pages } from '@/components/longList/pages';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';

import type { ItemKind } from './itemKinds';

const PAUSE = 300;

/** Fetches the next page, or the first one if the list in the store belongs to another restaurant or brand. */
const fetchNextItems =
  <Item>(kind: ItemKind<Item>, sourceId: string): AppThunk =>
  (dispatch, getState) => {
    const { _id, isLoading, fetched, hasMore, ...page } = kind.selectSearch(getState());
    const isOngoing = fetched && _id === sourceId;
    if (isLoading || (isOngoing && !hasMore)) return;
    void dispatch(kind.fetchPage(sourceId, { ...page, initial: !isOngoing }));
  };

const fetchItemsAnew =
  <Item>(kind: ItemKind<Item>, sourceId: string): AppThunk =>
  (dispatch, getState) => {
    const { skip, limit, query } = kind.selectSearch(getState());
    void dispatch(kind.fetchPage(sourceId, { skip, limit, query, initial: true }));
  };

const nothing: never[] = [];

/**
 * The search for the dish or product of a review. All its screens share one search in the store, so only the screen in
 * front starts it. While a filter is typed, the old rows stay until the new ones arrive. For another restaurant or
 * brand, the component needs another `key`.
 */
export function useItemSearch<Item>(kind: ItemKind<Item>, sourceId: string) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const search = useAppSelector(kind.selectSearch);
  const items = useAppSelector(kind.selectItems);
  const [hasBegun, setHasBegun] = useState(false);
  const [shown, setShown] = useState<Item[]>(nothing);
  const [isPulled, setIsPulled] = useState(false);
  /** Debounces the filter. */
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(timer.current), []);

  const isNew = !hasBegun || (search.fetched && search._id !== sourceId);
  const isBeingReplaced = search.isLoading && !search.fetched;
  const known = search.fetched ? items : nothing;
  const rows = isNew ? nothing : isBeingReplaced ? shown : known;
  if (rows !== shown) setShown(rows);

  const begin = () => {
    setHasBegun(true);
    dispatch(kind.updateQuery(''));
    dispatch(fetchItemsAnew(kind, sourceId));
  };
  const fetchNext = () => {
    if (isNew) begin();
    else if (!timer.current) dispatch(fetchNextItems(kind, sourceId));
  };
  const refresh = () => {
    setIsPulled(true);
    dispatch(fetchItemsAnew(kind, sourceId));
  };
  const filter = (text: string) => {
    setIsPulled(false);
    dispatch(kind.updateQuery(text));
    clearTimeout(timer.current);
    timer.current = setTimeout(() => {
      timer.current = undefined;
      dispatch(fetchItemsAnew(kind, sourceId));
    }, PAUSE);
    void sendEvent({ event: kind.events.filter });
  };

  const end = search.hasMore ? 'received' : 'complete';
  const settled = search.error ? 'failed' : end;
  const status = search.isLoading ? 'waiting' : settled;
  const list: Pages<Item> = {
    rows,
    status: isNew ? (isFocused ? 'new' : 'waiting') : status,
    fetchNext,
    refresh,
    isRefreshing: isPulled && isBeingReplaced,
    hasRefreshFailed: false,
  };
  return { list, query: isNew ? '' : search.query, filter };
}
