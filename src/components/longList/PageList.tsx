import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';

import { PagedList } from './PagedList';
import { idOf, type ListedRow } from './pages';

/** The state of the request for the record that a page is about. */
export interface PageReading {
  isLoading: boolean;
  hasFailed: boolean;
  /** Reads the record again; meanwhile the page keeps what it has. */
  reload: () => void;
}

type Props<Row extends ListedRow> = ComponentProps<typeof PagedList<Row>> & { page: PageReading };

/** The long list on a page about one record. Pulling it down reads both, "Retry" whatever has failed. */
export function PageList<Row extends ListedRow>({ page, list, empty, ...listProps }: Props<Row>) {
  const { isLoading, hasFailed } = page;
  const hasArrived = !isLoading && !hasFailed;

  // The rows in the store come from an earlier visit.
  const refreshOldRows = useEffectEvent(() => {
    if (list.status !== 'new') list.refresh();
  });
  useEffect(() => refreshOldRows(), []);

  const retryList = useEffectEvent(() => {
    if (list.hasRefreshFailed) list.refresh();
    else if (list.status === 'failed') list.fetchNext();
  });
  useEffect(() => {
    if (hasArrived) retryList();
  }, [hasArrived]);

  const [isPulled, setIsPulled] = useState(false);
  const isRefreshing = isPulled && (isLoading || list.isRefreshing);
  if (isPulled && !isRefreshing) setIsPulled(false);
  const refresh = () => {
    setIsPulled(true);
    page.reload();
    list.refresh();
  };

  // The page already says that something went wrong.
  const isFailureShown = hasFailed && list.status === 'failed';
  const shownList = {
    ...list,
    status: isFailureShown ? ('complete' as const) : list.status,
    refresh,
    isRefreshing,
    hasRefreshFailed: list.hasRefreshFailed && !hasFailed,
  };
  // `FlashList` keeps the first row that it knows in its place, and would scroll the head of the page away when another
  // row comes before it. Since all keys contain the id of the first row, it then knows none of them.
  const firstId = idOf(list.rows[0] ?? '');
  const keyOf = (row: Row) => `${firstId} ${idOf(row)}`;
  return <PagedList {...listProps} empty={isFailureShown ? null : empty} keyExtractor={keyOf} list={shownList} />;
}
