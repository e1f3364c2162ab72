import type { Pages } from '@/components/longList/pages';
import { users } from '@/services/users';
import type { CollectionEntry } from '@/state/collections/all';
import { selectViewerCollections } from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectIsViewerFetched, selectViewerId } from '@/state/users/selectors';

import { useReading, useWholeList } from '../useReading';
import { inOrder, type ListOrder } from './inOrder';

interface Choice {
  order?: ListOrder;
  /** Without it, all of them are. */
  isWanted?: (collectionID: string) => boolean;
}

/** The viewer's own lists, which are read once more as the screen opens. */
export function useOwnLists({ order = 'date', isWanted = () => true }: Choice = {}): Pages<CollectionEntry> {
  const dispatch = useAppDispatch();
  const viewerId = useAppSelector(selectViewerId);
  const lists = useAppSelector(selectViewerCollections);
  const isViewerKnown = useAppSelector(selectIsViewerFetched);
  const reading = useReading(viewerId ?? String(isViewerKnown), async () => {
    if (!viewerId) return isViewerKnown ? 'failed' : 'waiting';
    return (await dispatch(users.fetchCollections(viewerId))) ? 'received' : 'failed';
  });
  const wanted = lists.filter(({ _id }) => _id !== undefined && isWanted(_id));
  return useWholeList(inOrder(wanted, order), reading);
}
