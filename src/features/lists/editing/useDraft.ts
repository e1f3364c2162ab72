import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import type { CollectionDraft } from '@/state/collections/actions';
import { CANCEL_EDIT_COLLECTION, EDIT_COLLECTION } from '@/state/collections/actionTypes';
import type { CollectionEntry } from '@/state/collections/all';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { CollectionItemRecord } from '@/state/records/collection';

interface Kept {
  collection: Partial<CollectionDraft>;
  collectionItems: CollectionItemRecord[];
}

/**
 * What is being changed of a list. The store has room for one draft, that of the list in front: one that had to
 * make room for the list of another tab comes back with its screen.
 */
export function useDraft(collection: CollectionEntry, entries: CollectionItemRecord[]): CollectionDraft | undefined {
  const dispatch = useAppDispatch();
  const isFocused = useIsFocused();
  const draft = useAppSelector(({ collections }) => collections.edit);
  const items = useAppSelector(({ collectionItems }) => collectionItems.edit);
  const isInStore = draft._id === collection._id;
  const kept = useRef<Kept>(undefined);

  useEffect(() => {
    if (isInStore) kept.current = { collection: draft, collectionItems: Object.values(items) };
  }, [draft, isInStore, items]);

  const begin = useEffectEvent(() => {
    const { collection: begun, collectionItems } = kept.current ?? { collection, collectionItems: entries };
    dispatch({ type: EDIT_COLLECTION, collection: { ...begun, loading: false }, collectionItems });
  });
  const isDue = isFocused && !isInStore;
  useEffect(() => {
    if (isDue) begin();
  }, [isDue]);

  const end = useEffectEvent(() => {
    if (isInStore) dispatch({ type: CANCEL_EDIT_COLLECTION });
  });
  useEffect(() => () => end(), []);

  return isInStore ? draft : undefined;
}
