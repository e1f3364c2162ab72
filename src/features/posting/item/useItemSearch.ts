import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import type { Pages } from '@/components/longList/pages';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';

import type { ItemKind } from './itemKinds';

const PAUSE = 300;

/** The next page of a restaurant's dishes or a brand's products; a list of another one is never gone on with. */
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
 * The search for what a review is about. All screens that show it share the one in the store, so only the screen in
 * front begins it. While a filter is typed, the old rows stay until the new ones are there. Another restaurant or brand
 * needs a component with another key.
 */
export function useItemSearch<Item>(kind: ItemKind<Item>, sourceId: string) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const search = useAppSelector(kind.selectSearch);
  const items = useAppSelector(kind.selectItems);
  const [hasBegun, setHasBegun] = useState(false);
  const [shown, setShown] = useState<Item[]>(nothing);
  const [isPulled, setIsPulled] = useState(false);
  /** Of a filter that is being typed. */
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
