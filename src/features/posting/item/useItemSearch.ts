import { useIsFocused } from '@react-navigation/native';
import { useEffect, useRef, useState } from 'react';

import type { Pages } from '@/components/longList/pages';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { sendEvent } from '@/tracking/analytics';

import type { ItemKind } from './itemKinds';

/** The filter is applied this long after the last key press, in ms. */
const TYPING_PAUSE = 300;

/** Fetches the next page, or the first one if the list in the store belongs to another restaurant or brand. */
const fetchNextItems =
  <Item>(kind: ItemKind<Item>, sourceId: string): AppThunk =>
  (dispatch, getState) => {
    const { _id, isLoading, fetched, hasMore, ...page } = kind.selectSearch(getState());
    const hasFirstPage = fetched && _id === sourceId;
    if (isLoading || (hasFirstPage && !hasMore)) return;
    void dispatch(kind.fetchPage(sourceId, { ...page, initial: !hasFirstPage }));
  };

const fetchItemsAnew =
  <Item>(kind: ItemKind<Item>, sourceId: string): AppThunk =>
  (dispatch, getState) => {
    const { skip, limit, query } = kind.selectSearch(getState());
    void dispatch(kind.fetchPage(sourceId, { skip, limit, query, initial: true }));
  };

const noItems: never[] = [];

/**
 * The search for the dish or product of a review. Several screens can be open for this, but the store has only one
 * search, so only the screen in front starts it. While somebody types a filter, the old rows stay until the new ones
 * arrive. For another restaurant or brand, give the component another `key`.
 */
export function useItemSearch<Item>(kind: ItemKind<Item>, sourceId: string) {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const search = useAppSelector(kind.selectSearch);
  const items = useAppSelector(kind.selectItems);
  const [hasStarted, setHasStarted] = useState(false);
  const [shownRows, setShownRows] = useState<Item[]>(noItems);
  const [isPulled, setIsPulled] = useState(false);
  /** Set while a typed filter has not been applied yet. */
  const filterTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(filterTimer.current), []);

  /** Whether nothing has been fetched for this restaurant or brand yet. */
  const isNew = !hasStarted || (search.fetched && search._id !== sourceId);
  const isBeingReplaced = search.isLoading && !search.fetched;
  const fetchedItems = search.fetched ? items : noItems;
  const knownRows = isBeingReplaced ? shownRows : fetchedItems;
  const rows = isNew ? noItems : knownRows;
  if (rows !== shownRows) setShownRows(rows);

  const start = () => {
    setHasStarted(true);
    dispatch(kind.updateQuery(''));
    dispatch(fetchItemsAnew(kind, sourceId));
  };
  const fetchNext = () => {
    if (isNew) start();
    else if (!filterTimer.current) dispatch(fetchNextItems(kind, sourceId));
  };
  const refresh = () => {
    setIsPulled(true);
    dispatch(fetchItemsAnew(kind, sourceId));
  };
  const filter = (text: string) => {
    setIsPulled(false);
    dispatch(kind.updateQuery(text));
    clearTimeout(filterTimer.current);
    filterTimer.current = setTimeout(() => {
      filterTimer.current = undefined;
      dispatch(fetchItemsAnew(kind, sourceId));
    }, TYPING_PAUSE);
    void sendEvent({ event: kind.events.filter });
  };

  const receivedStatus = search.hasMore ? 'received' : 'complete';
  const answeredStatus = search.error ? 'failed' : receivedStatus;
  const status = search.isLoading ? 'waiting' : answeredStatus;
  // The list requests its first page as soon as its status is `new`.
  const statusOfNew = isFocused ? 'new' : 'waiting';
  const list: Pages<Item> = {
    rows,
    status: isNew ? statusOfNew : status,
    fetchNext,
    refresh,
    isRefreshing: isPulled && isBeingReplaced,
    hasRefreshFailed: false,
  };
  return { list, query: isNew ? '' : search.query, filter };
}
