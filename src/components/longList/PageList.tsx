import { useEffect, useEffectEvent, useState, type ComponentProps } from 'react';

import { PagedList } from './PagedList';
import { idOf, type ListedRow } from './pages';

/** How it goes with the record that a page is about. */
export interface PageReading {
  isLoading: boolean;
  hasFailed: boolean;
  /** Reads the record once more; what is there stays. */
  reload: () => void;
}

type Props<Row extends ListedRow> = ComponentProps<typeof PagedList<Row>> & { page: PageReading };

/** The long list that is the body of a page: pulling it down, and "Retry" on either of them, reads both. */
export function PageList<Row extends ListedRow>({ page, list, empty, ...looks }: Props<Row>) {
  const { isLoading, hasFailed } = page;
  const hasArrived = !isLoading && !hasFailed;

  // An earlier visit has left it in the store.
  const renew = useEffectEvent(() => {
    if (list.status !== 'new') list.refresh();
  });
  useEffect(() => renew(), []);

  const catchUp = useEffectEvent(() => {
    if (list.hasRefreshFailed) list.refresh();
    else if (list.status === 'failed') list.fetchNext();
  });
  useEffect(() => {
    if (hasArrived) catchUp();
  }, [hasArrived]);

  const [isPulled, setIsPulled] = useState(false);
  const isRefreshing = isPulled && (isLoading || list.isRefreshing);
  if (isPulled && !isRefreshing) setIsPulled(false);
  const refresh = () => {
    setIsPulled(true);
    page.reload();
    list.refresh();
  };

  // The page says already that something went wrong.
  const isSaid = hasFailed && list.status === 'failed';
  const shown = {
    ...list,
    status: isSaid ? ('complete' as const) : list.status,
    refresh,
    isRefreshing,
    hasRefreshFailed: list.hasRefreshFailed && !hasFailed,
  };
  // A list keeps the first row that it knows in its place, and would move the page's head away for one that comes
  // before it. In a list that begins with another row it knows none.
  const first = idOf(list.rows[0] ?? '');
  const keyOf = (row: Row) => `${first} ${idOf(row)}`;
  return <PagedList {...looks} empty={isSaid ? null : empty} keyExtractor={keyOf} list={shown} />;
}
