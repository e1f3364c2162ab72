import type { ReactNode } from 'react';

import { recordIdOf } from '@/app/utils/slugs';
import { FetchingData } from '@/components/FetchingData';
import { Retry } from '@/components/Retry';
import { useTranslation } from '@/i18n/i18n';
import { collections } from '@/services/collections';
import type { StoredCollection } from '@/state/collections/all';
import { selectCollection, selectIsCollectionRead } from '@/state/collections/selectors';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectIsViewerFetched, selectViewerId } from '@/state/users/selectors';

import { useReadOnOpen } from './useReadOnOpen';

interface OwnCollection {
  /** Undefined until the list is known, or if it belongs to somebody else. */
  collection?: StoredCollection;
  /** Shown while there is no `collection`. */
  fallback: ReactNode;
  /** Whether the server has answered since the screen was opened. */
  isFresh: boolean;
  hasFailed: boolean;
  readAgain: () => void;
}

/** Reads a list for a screen that only its owner may see. Until the server has answered, it comes from the store. */
export function useOwnCollection(collectionID: string | undefined): OwnCollection {
  const id = recordIdOf('collection', { _id: collectionID }) ?? '';
  const { t } = useTranslation('collections');
  const dispatch = useAppDispatch();
  const collection = useAppSelector((state) => selectCollection(state, id));
  const isStored = useAppSelector((state) => selectIsCollectionRead(state, id));
  const viewerId = useAppSelector(selectViewerId);
  const isViewerKnown = useAppSelector(selectIsViewerFetched);
  const { status, isAnswered, mayShowStored, readAgain } = useReadOnOpen(id, () =>
    dispatch(collections.fetchWhole({ _id: id, isViewerCollection: true })),
  );
  const canShow = isStored && mayShowStored;

  const isOwn = viewerId !== undefined && collection.user?._id === viewerId;
  const isMissing = status === 'missing' || (isAnswered && !isStored) || (canShow && isViewerKnown && !isOwn);
  const hasFailed = status === 'failed';
  return {
    collection: canShow && isOwn && !isMissing ? collection : undefined,
    fallback: isMissing ? (
      <FetchingData hideLoading text={t('notFound')} />
    ) : hasFailed ? (
      <Retry retry={readAgain} />
    ) : (
      <FetchingData />
    ),
    isFresh: isAnswered,
    hasFailed,
    readAgain,
  };
}
