import { CollectionDropdown } from '@/components/CollectionDropdown';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { NavigationService } from '@/navigation/NavigationService';
import type { SavedEntityType } from '@/state/records/collection';
import type { PictureRecord, PictureReference } from '@/state/records/image';

/** A dish, restaurant, brand or product. */
export interface SavedEntity {
  _id: string;
  name: string;
  image?: PictureReference | null;
}

/** Search hits carry the bare path of their picture. */
export const pictureOf = ({ image }: SavedEntity): PictureRecord | undefined =>
  typeof image === 'string' ? { path: image } : (image ?? undefined);

interface Change {
  status: 'added' | 'removed';
  item: SavedEntity;
  type: SavedEntityType;
  collectionID: string;
  /** The name of the collection. */
  name: string;
  previousScreen?: string;
}

/** Says what was saved or removed; a tap opens the collection. */
export function showNotice({ status, item, type, collectionID, name, previousScreen }: Change): void {
  showFlashMessage({
    onPress: () =>
      NavigationService.navigate({
        name: 'Collection',
        key: collectionID,
        params: { collection: { _id: collectionID }, isViewer: true, previousScreen },
      }),
    renderCustomContent: () => (
      <CollectionDropdown image={pictureOf(item)} itemName={item.name} name={name} status={status} type={type} />
    ),
  });
}
