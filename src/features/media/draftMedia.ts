import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import type { LibraryItem } from '@/platform/photoLibrary.types';
import { compressThenUploadMedia } from '@/services/media/compressThenUploadMedia';
import { mediaActions, selectPostByEntityType } from '@/services/media/mediaDraft';
import { isVideo } from '@/services/media/mediaKinds';
import { removeSingleMedia } from '@/services/media/removeSingleMedia';
import { uploadSingleMedia } from '@/services/media/uploadSingleMedia';
import type { PickedMedia } from '@/state/records/image';
import type { DraftImage, Upload } from '@/state/reviews/media';
import type { AppThunk } from '@/state/types';

/** An item of a draft, or its running upload with the item's `tempID`. */
export type RemovableMedia = DraftImage & Partial<Upload>;

/**
 * Takes an item out of its draft. What was uploaded for the draft is deleted on the server; what a stored
 * post already shows stays there until the changed post is saved.
 */
export const removePhoto =
  ({ media, entityType }: { media: RemovableMedia; entityType: string }): AppThunk =>
  (dispatch, getState) => {
    const { uploadedImages } = selectPostByEntityType(entityType)(getState());
    const uploadedID = uploadedImages?.[media.tempID ?? '']?._id;
    void dispatch(removeSingleMedia({ media, entityType, uploadedID, doNotDelete: Boolean(media._id) }));
  };

let isFailureShown = false;

/** Uploads fail together when the line is cut: one message tells of all of them. */
function tellOfFailure(): void {
  if (isFailureShown) return;
  isFailureShown = true;
  const onPress = () => {
    isFailureShown = false;
  };
  dialogs.alert(i18n.t('media.mediaUploadFailed'), '', [{ text: i18n.t('app.ok'), onPress }]);
}

interface Addition {
  entityType: string;
  media: PickedMedia;
  /** Where `media` was made from. */
  item: LibraryItem;
  /** It takes the place of what was made from the same item before. */
  isReEdit?: boolean;
  isFromCamera?: boolean;
}

/** Puts an item into its draft and starts its upload. An item that cannot be uploaded leaves the draft again. */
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

    const onError = () => {
      dispatch(removePhoto({ media, entityType }));
      tellOfFailure();
    };
    const upload = isVideo(media) ? compressThenUploadMedia : uploadSingleMedia;
    void dispatch(upload({ media, entityType, onError }));
  };
