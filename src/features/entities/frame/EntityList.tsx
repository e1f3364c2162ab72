import { useEffect, useEffectEvent, type ComponentProps } from 'react';

import { PagedList } from '@/components/longList/PagedList';
import type { ListedRow } from '@/components/longList/pages';

import type { OpenPage } from './EntityPage';

type Props<Row extends ListedRow> = ComponentProps<typeof PagedList<Row>> & { page: OpenPage };

/** The long list that is the body of a page: pulling it down, and "Retry" on either of them, reads both. */
export function EntityList<Row extends ListedRow>({ page, list, empty, ...looks }: Props<Row>) {
  const { isLoading, hasFailed } = page;
  const hasArrived = !isLoading && !hasFailed;
  const catchUp = useEffectEvent(() => {
    if (list.status === 'failed') list.fetchNext();
  });
  useEffect(() => {
    if (hasArrived) catchUp();
  }, [hasArrived]);

  const refresh = () => {
    page.reload();
    list.refresh();
  };
  // The page says already that something went wrong.
  const isSaid = hasFailed && list.status === 'failed';
  const shown = { ...list, refresh, status: isSaid ? ('complete' as const) : list.status };
  return <PagedList {...looks} empty={isSaid ? null : empty} list={shown} />;
}
