import { NavigationService } from '@/navigation/NavigationService';
import type { StoredCollection } from '@/state/collections/all';

const showLists = () =>
  NavigationService.navigate({ name: 'Collections', key: 'Collections', params: { isViewer: true } });

/** After a save: closes the form, and shows the viewer's lists. */
export function leaveSavedList({ _id }: StoredCollection): void {
  NavigationService.close('EditCollection', { collectionID: _id });
  showLists();
}

/** After a deletion: closes the form and all pages of the list, and shows the viewer's lists. */
export function leaveDeletedList({ _id, slugId }: StoredCollection): void {
  NavigationService.close('EditCollection', { collectionID: _id });
  // Links have the short id, always with eight digits.
  const shortId = slugId && String(slugId).padStart(8, '0');
  for (const id of [_id, shortId]) {
    if (id) NavigationService.close('Collection', { collection: { _id: id } });
  }
  // The lists may be in front already, if this one was opened from there.
  if (NavigationService.getRouteName() !== 'Collections') showLists();
}
