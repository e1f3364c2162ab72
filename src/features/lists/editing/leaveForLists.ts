import { NavigationService } from '@/navigation/NavigationService';
import type { CollectionEntry } from '@/state/collections/all';

const showLists = () =>
  NavigationService.navigate({ name: 'Collections', key: 'Collections', params: { isViewer: true } });

/** After a save: closes the form, and shows the viewer's lists. */
export function leaveSavedList({ _id }: CollectionEntry): void {
  NavigationService.close('EditCollection', { collectionID: _id });
  showLists();
}

/** After a deletion: closes the pages of the list, too, by whichever of its ids they were opened. */
export function leaveDeletedList({ _id, slugId }: CollectionEntry): void {
  NavigationService.close('EditCollection', { collectionID: _id });
  for (const id of [_id, slugId && String(slugId).padStart(8, '0')]) {
    if (id) NavigationService.close('Collection', { collection: { _id: id } });
  }
  // They may be in front now, if the list was opened from there.
  if (NavigationService.getRouteName() !== 'Collections') showLists();
}
