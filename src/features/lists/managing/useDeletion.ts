import { useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import type { makeTurns } from '@/platform/turns';
import { collections } from '@/services/collections';
import type { StoredCollection } from '@/state/collections/all';
import { useAppDispatch } from '@/state/hooks';
import type { CollectionItemRecord } from '@/state/records/collection';
import { referencedRecord } from '@/state/records/reference';

import { reportEdit } from './reportEdit';

/** Whether the picture of one of the entries is the cover of their list. */
const holdsCover = ({ image: cover }: StoredCollection, entries: readonly CollectionItemRecord[]): boolean =>
  entries.some((entry) => {
    const image = referencedRecord(entry[entry.type])?.image;
    return Boolean(cover?._id) && typeof image === 'object' && image?._id === cover?._id;
  });

/** Marks entries of a list, and removes them. If the server does not remove them, they are marked again. */
export function useDeletion(
  collection: StoredCollection | undefined,
  entries: readonly CollectionItemRecord[],
  inTurn: ReturnType<typeof makeTurns>,
  readAgain: () => void,
) {
  const { t } = useTranslation('collections.manageScreen');
  const dispatch = useAppDispatch();
  const [marked, setMarked] = useState<readonly string[]>([]);

  return {
    marked,
    toggleMark: (id: string) =>
      setMarked((now) => (now.includes(id) ? now.filter((other) => other !== id) : [...now, id])),
    async deleteMarked() {
      const entriesToDelete = entries.filter(({ _id }) => marked.includes(_id));
      if (!collection || entriesToDelete.length === 0) return;
      const itemsMarkedForDeletion = entriesToDelete.map(({ _id }) => _id);
      setMarked([]);
      reportEdit(collection._id);
      const numOfItems = entriesToDelete.length;
      const deletion = {
        collectionID: collection._id,
        collectionName: collection.name ?? '',
        itemsMarkedForDeletion,
        isCoverImage: holdsCover(collection, entriesToDelete),
        deletingItemsMessage: t('deletingItems', { numOfItems }),
        deleteItemsSuccessMessage: t('deleteItemsSuccess', { numOfItems }),
      };
      const isDone = await inTurn(() => dispatch(collections.deleteCollectionItems(deletion)));
      if (isDone) return;
      setMarked((now) => [...new Set([...itemsMarkedForDeletion, ...now])]);
      // Another phone may have deleted the list.
      readAgain();
    },
  };
}
