import type { LibraryItem } from '@/platform/photoLibrary.types';
import { mediaActions, selectPostByEntityType } from '@/services/media/mediaDraft';
import { removeSingleMedia } from '@/services/media/removeSingleMedia';
import { sendToDraft } from '@/services/media/sendToDraft';
import { services } from '@/services/services';
import type { PickedMedia } from '@/state/records/image';
import type { DraftImage, Upload } from '@/state/reviews/media';
import type { AppThunk } from '@/state/types';

/** Stores the draft of a new review, whose form is not open yet. All other drafts are stored by their open forms. */
const storeReviewDraft =
  (entityType: string): AppThunk =>
  (dispatch) => {
    if (entityType === 'post') dispatch(services.post.keepDrafts());
  };

/** An item of a draft, or its running upload with the item's `tempID`. */
export type RemovableMedia = DraftImage & Partial<Upload>;

/**
 * Removes an item from its draft. If it was uploaded for the draft, the server deletes it, too. An item that a
 * published post already shows stays on the server until the edit is saved.
 */
export const removePhoto =
  ({ media, entityType }: { media: RemovableMedia; entityType: string }): AppThunk =>
  (dispatch, getState) => {
    const { uploadedImages } = selectPostByEntityType(entityType)(getState());
    const uploadedID = uploadedImages?.[media.tempID ?? '']?._id;
    void dispatch(removeSingleMedia({ media, entityType, uploadedID, doNotDelete: Boolean(media._id) }));
    dispatch(storeReviewDraft(entityType));
  };

interface Addition {
  entityType: string;
  media: PickedMedia;
  /** The library item from which `media` was made. */
  item: LibraryItem;
  /** Replaces what was made from the same item before. */
  isReEdit?: boolean;
  isFromCamera?: boolean;
}

/** Adds an item to its draft and uploads it. If the upload fails, the member can try again or remove the item. */
export const addToDraft =
  ({ entityType, media, item, isReEdit = false, isFromCamera = false }: Addition): AppThunk =>
  (dispatch, getState) => {
    const { images = [], imagesNodes = [] } = selectPostByEntityType(entityType)(getState());
    const actions = mediaActions(entityType);
    const replaced = isReEdit ? images.find(({ imageFileUri }) => imageFileUri === item.image.uri) : undefined;

    const chosen = replaced ? images.map((image) => (image === replaced ? media : image)) : [...images, media];
    dispatch(actions.chooseImages({ images: chosen }));
    if (replaced) dispatch(removePhoto({ media: replaced, entityType }));
    else dispatch(actions.setField('imagesNodes', [...imagesNodes, item]));
    if (isFromCamera) dispatch(actions.setField('cameraPhoto', media));

    dispatch(sendToDraft({ entityType, media, onEnd: () => dispatch(storeReviewDraft(entityType)) }));
  };
