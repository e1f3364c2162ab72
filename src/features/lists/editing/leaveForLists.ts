import { NavigationService } from '@/navigation/NavigationService';
import type { CollectionEntry } from '@/state/collections/all';

const showLists = () =>
  NavigationService.navigate({ name: 'Collections', key: 'Collections', params: { isViewer: true } });

/** After a save: nobody comes back to the form. */
export function leaveSavedList({ _id }: CollectionEntry): void {
  NavigationService.close('EditCollection', { collectionID: _id });
  showLists();
}

/** After a deletion: nobody comes back to the list either, by whichever of its ids it was opened. */
export function leaveDeletedList({ _id, slugId }: CollectionEntry): void {
  NavigationService.close('EditCollection', { collectionID: _id });
  for (const id of [_id, slugId && String(slugId).padStart(8, '0')]) {
    if (id) NavigationService.close('Collection', { collection: { _id: id } });
  }
  // They may have led to the list.
  if (NavigationService.getRouteName() !== 'Collections') showLists();
}
