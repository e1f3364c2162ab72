import type { Pages } from '@/components/longList/pages';
import { users } from '@/services/users';
import type { StoredCollection } from '@/state/collections/all';
import { selectViewerCollections } from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectIsViewerFetched, selectViewerId } from '@/state/users/selectors';

import { useReadOnOpen, useWholeList } from '../useReadOnOpen';

/** The viewer's own lists, as `choose` selects and sorts them. They are fetched again when the screen opens. */
export function useOwnLists(choose: (lists: StoredCollection[]) => StoredCollection[]): Pages<StoredCollection> {
  const dispatch = useAppDispatch();
  const viewerId = useAppSelector(selectViewerId);
  const lists = useAppSelector(selectViewerCollections);
  const isViewerKnown = useAppSelector(selectIsViewerFetched);
  // Reads again as soon as it is known whether somebody is logged in, and who.
  const reading = useReadOnOpen(viewerId ?? String(isViewerKnown), async () => {
    if (!viewerId) return isViewerKnown ? 'failed' : 'waiting';
    return (await dispatch(users.fetchCollections(viewerId))) ? 'received' : 'failed';
  });
  return useWholeList(choose(lists), reading);
}
