/*
 * Reorders or deletes entries in one of the viewer's collections. Both thunks take the same path:
 * they check their input, dispatch an action for the change under way, send it with
 * `changeViewerCollection`, and then dispatch either an accepted change through
 * `showAcceptedChange` or an error action. Both pass an `isDone` that compares what was asked for
 * with what the server has now. A failed request does not reject: the caller gets false and has to
 * look at that value.
 */
import { COLORS } from '@/app/constants/colors';
import { isSame } from '@/app/utils/changedFields';
import { DropdownBanner } from '@/components/DropdownBanner';
import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { i18n } from '@/i18n/i18n';
import { device } from '@/platform/device';
import {
  DELETED_COLLECTION_ITEMS,
  DELETING_COLLECTION_ITEMS,
  ERROR_DELETING_COLLECTION_ITEMS,
  ERROR_REORDERING_COLLECTION_ITEMS,
  REORDERED_COLLECTION_ITEMS,
  REORDERING_COLLECTION_ITEMS,
} from '@/state/collections/actionTypes';
import { selectCollectionOrder } from '@/state/collections/selectors';
import type { CollectionItemRecord } from '@/state/records/collection';
import { idsOf } from '@/state/records/pagedIds';
import type { AppThunk } from '@/state/types';

import { askForOrder } from './reading';
import { changeViewerCollection, lacksEntries, readOrReject, showAcceptedChange } from './changeViewerCollection';
import { showFailure } from '@/components/flash/showFailure';

interface NewOrder {
  collectionID?: string;
  viewerID?: string;
  updatedItems: CollectionItemRecord[];
  /** What the banner says afterwards. */
  message: string;
}

/** Resolves with whether the server has accepted the new order. If not, the old one is shown again. */
export const reorderCollectionItems =
  ({ collectionID, viewerID, updatedItems, message }: NewOrder): AppThunk<Promise<boolean>> =>
  async (dispatch, getState) => {
    if (!collectionID || !viewerID) return false;
    // Entries whose item was deleted are not shown, but stay in the order.
    const ids = [...new Set([...idsOf(updatedItems), ...selectCollectionOrder(getState(), collectionID)])];
    // Goes out before the request, with the entries in their new order, so the state has that
    // order while the server is still being asked.
    dispatch({ type: REORDERING_COLLECTION_ITEMS, viewerID, collectionID, updatedItems });
    // The server gets `ids`, not just the entries shown. A Set keeps the first place of a
    // duplicate: if c and a are shown in that order and the stored order is a, b, c, then c, a, b
    // is sent, and the hidden b is kept behind the others.
    const reordering = changeViewerCollection({
      id: collectionID,
      action: 'reorder',
      what: { updatedItemsObjId: ids },
      // Collection records do not contain the order.
      async isDone(tried) {
        // The order takes a request of its own. It is compared with the full list of ids that was
        // sent, hidden entries included, and not with `updatedItems`.
        const { order } = await dispatch(readOrReject(collectionID, () => askForOrder(collectionID)));
        return isSame(order, tried.updatedItemsObjId);
      },
    });
    try {
      await dispatch(reordering);
    } catch {
      // This action carries no entries, so the order from before has to come from the state
      // itself.
      dispatch({ type: ERROR_REORDERING_COLLECTION_ITEMS, collectionID });
      return false;
    }
    dispatch(showAcceptedChange(collectionID, { type: REORDERED_COLLECTION_ITEMS, collectionID, updatedItems }));
    showFlashMessage({
      renderCustomContent: () => (
        <DropdownBanner icon="check-circle" iconColor={COLORS.pesto.p75} iconSize={36} message={message} />
      ),
    });
    return true;
  };

interface Deletion {
  collectionID?: string;
  collectionName: string;
  /** Ids of entries. */
  itemsMarkedForDeletion: string[];
  /** The picture of one of them is the collection's cover. */
  isCoverImage: boolean;
  /** The banners say this text and the next, each followed by the collection's name. */
  deletingItemsMessage: string;
  deleteItemsSuccessMessage: string;
}

/** Resolves with whether the entries are deleted. */
export const deleteCollectionItems =
  (deletion: Deletion): AppThunk<Promise<boolean>> =>
  async (dispatch) => {
    const { collectionID, collectionName, itemsMarkedForDeletion, isCoverImage } = deletion;
    // With nothing marked there is no request, no banner and no action, and the caller gets false
    // as after a failure.
    if (!collectionID || itemsMarkedForDeletion.length === 0) return false;
    const banner = { boldText: collectionName, numberOfLines: 2 };

    dispatch({ type: DELETING_COLLECTION_ITEMS });
    showFlashMessage({
      renderCustomContent: () => (
        <DropdownBanner {...banner} isLoading message={deletion.deletingItemsMessage} spinnerSize={36} />
      ),
    });
    const deleting = changeViewerCollection({
      id: collectionID,
      action: 'delete-items',
      what: { itemsMarkedForDeletion, isCoverImage, platform: device.os },
      // `tried` is the body of the request, so the check goes by the ids that were sent.
      isDone: (tried, now) => lacksEntries(tried.itemsMarkedForDeletion, now),
    });
    try {
      const { image } = await dispatch(deleting);
      // A null image becomes undefined, so the action has a single value for "no new cover".
      const updatedCoverImage = image ?? undefined;
      const type = DELETED_COLLECTION_ITEMS;
      dispatch(showAcceptedChange(collectionID, { type, collectionID, itemsMarkedForDeletion, updatedCoverImage }));
    } catch {
      dispatch({ type: ERROR_DELETING_COLLECTION_ITEMS });
      showFailure(i18n.t('collections.manageScreen.deleteError'));
      return false;
    }
    showFlashMessage({
      renderCustomContent: () => (
        <DropdownBanner
          {...banner}
          icon="trash-alt"
          iconColor={COLORS.strawberry.p100}
          iconSize={36}
          iconStyle="regular"
          message={deletion.deleteItemsSuccessMessage}
        />
      ),
    });
    return true;
  };
