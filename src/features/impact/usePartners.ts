import { useEffect } from 'react';

import { fetchPartners } from '@/services/partners';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

/** The partners in the store, fetched when there are none. */
export function usePartners() {
  const dispatch = useAppDispatch();
  const all = useAppSelector(({ partners }) => partners.all);
  const { items = [], isLoading, error } = useAppSelector(({ partners }) => partners.challenge);
  const isEmpty = items.length === 0;
  const retry = () => void dispatch(fetchPartners());

  useEffect(() => {
    if (isEmpty) void dispatch(fetchPartners());
  }, [dispatch, isEmpty]);
  return { partners: items.flatMap((id) => all[id] ?? []), isLoading, hasFailed: error, retry };
}
