import { NavigationService } from '@/navigation/NavigationService';
import type { SavedEntityType } from '@/state/records/collection';

/**
 * Leads back to where saving began. Whoever has left by themselves stays where they are, also when they are
 * saving something else by now.
 */
export function closeSavingScreens(type: SavedEntityType, item: { _id: string }): void {
  NavigationService.close('CreateNewCollection', { item, type });
  NavigationService.close('AddToCollection', { [type]: item, type });
}
