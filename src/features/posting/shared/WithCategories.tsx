/*
 * Holds back its children until the store has categories, and shows a loading or retry view
 * meanwhile.
 */
import type { ReactNode } from 'react';

import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

/** Shows its children as soon as the categories are there. */
export function WithCategories({ children }: { children: ReactNode }) {
  const dispatch = useAppDispatch();
  const { items, error } = useAppSelector(({ categories }) => categories.index);
  // Items are tested before the error, so a failed refresh doesn't hide the children while
  // categories are still held. A fetch is dispatched here only by Retry, so the first load has to
  // be started elsewhere.
  if (items.length > 0) return children;
  return error ? <Retry retry={() => void dispatch(services.categories.fetchCategories())} /> : <FetchingData />;
}
