import { NavigationService } from '@/navigation/NavigationService';
import type { SavedEntityType } from '@/state/records/collection';

/** Closes the screens on which this item was saved, if they are still open. Those for another item stay. */
export function closeSavingScreens(type: SavedEntityType, item: { _id: string }): void {
  NavigationService.close('CreateNewCollection', { item, type });
  NavigationService.close('AddToCollection', { [type]: item, type });
}
