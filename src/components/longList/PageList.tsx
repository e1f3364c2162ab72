import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';

import { PagedList } from './PagedList';
import { idOf, type ListedRow } from './pages';

/** The state of the request for the record that a page is about. */
export interface PageReading {
  isLoading: boolean;
  hasFailed: boolean;
  /** Reads the record again. The page keeps what it shows until then. */
  reload: () => void;
}

type Props<Row extends ListedRow> = ComponentProps<typeof PagedList<Row>> & { page: PageReading };

/**
 * The long list on a page about one record. Pulling it down reads the record and the list again, while "Retry" reads
 * only what has failed.
 */
export function PageList<Row extends ListedRow>({ page, list, empty, ...listProps }: Props<Row>) {
  const { isLoading, hasFailed } = page;
  const hasArrived = !isLoading && !hasFailed;

  // Rows that are there when the page opens come from an earlier visit, and may be out of date.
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

  // If the record could not be read, the page already says so: the list does not say it again.
  const isFailureShown = hasFailed && list.status === 'failed';
  const shownList = {
    ...list,
    status: isFailureShown ? ('complete' as const) : list.status,
    refresh,
    isRefreshing,
    hasRefreshFailed: list.hasRefreshFailed && !hasFailed,
  };
  // When rows are added at the top, `FlashList` scrolls so that the rows it knows by their keys stay in place, and the
  // head of the page would disappear. So all keys contain the id of the first row, and change together with it.
  const firstId = idOf(list.rows[0] ?? '');
  const keyOf = (row: Row) => `${firstId} ${idOf(row)}`;
  return <PagedList {...listProps} empty={isFailureShown ? null : empty} keyExtractor={keyOf} list={shownList} />;
}
