/*
 * Takes a tapped library item through its checks and its editing step to its destination. `select`
 * lets one item through at a time; `processItem` measures new videos, refuses what is over the
 * limits and then splits the path. Photos are cropped and go straight to the avatar, the backdrop
 * or the draft. Videos wait in `pendingVideo` until the preview is confirmed or closed, and only
 * then does `confirmVideo` pass them to `addItem`, where both paths to the draft meet.
 */
import { useState } from 'react';

import { isTheZorvelaUser } from '@/app/utils/isTheZorvelaUser';
import { useTranslation } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import { photoLibrary } from '@/platform/photoLibrary';
import type { LibraryItem } from '@/platform/photoLibrary.types';
import { selectPostByEntityType } from '@/services/media/mediaDraft';
import { isVideo } from '@/services/media/mediaKinds';
import { uploadBackdrop } from '@/services/storeFront/uploadBackdrop';
import { updateAvatar } from '@/services/users/avatar';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { PickedMedia } from '@/state/records/image';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { cropSquare, newTempID } from './cropSquare';
import { addToDraft } from './draftMedia';
import { findVideoFault, MAXIMUM_ITEMS } from './videoLimits';

const events = EVENT_NAMES.media;

interface Selection {
  entityType: string;
  /** The analytics name of the screen that opened the picker. */
  screen?: string;
  /**
   * Stored with each chosen item as its `albumName`.
   */
  album: string;
  /** Closes the picker after a photo for the profile or store, which needs only one. */
  leave: () => void;
}

/** A video that is shown in a preview before it is added to the draft. */
interface PendingVideo {
  item: LibraryItem;
  /**
   * Kept with the video, so that confirming it replaces the earlier version and does not add a
   * second one.
   */
  isReEdit: boolean;
  media: PickedMedia;
}

/** What happens to a library item from the tap on it until it is in the draft. */
export function useMediaSelection({ entityType, screen, album, leave }: Selection) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const { images = [] } = useAppSelector(selectPostByEntityType(entityType));
  const viewer = useAppSelector(selectViewer);
  /** A tapped item is still being measured or cropped. */
  const [isBusy, setIsBusy] = useState(false);
  const [pendingVideo, setPendingVideo] = useState<PendingVideo>();

  const isFull = images.length >= MAXIMUM_ITEMS;
  const refuseMore = () => dialogs.alert(t('media.maximumImagesAlert'));

  const track = (event: string, { type }: LibraryItem, data = {}) =>
    void sendEvent({ event, data: { screen_name: screen, media_type: type, ...data } });

  const trackTap = (item: LibraryItem, isReEdit: boolean) => {
    const { uri, width, height, filename, fileSize, playableDuration } = item.image;
    if (isReEdit) track(events.tapSelectedMedia, item);
    else {
      // The file's details are sent only for a new choice. For a video they come from the measured
      // item, which is why measuring precedes the tracking.
      track(events.selectGalleryMedia, item, {
        media_width: width,
        media_height: height,
        media_filename: filename,
        media_filesize: fileSize,
        media_duration: playableDuration,
        media_uri: uri,
      });
    }
  };

  const addItem = (item: LibraryItem, media: PickedMedia, isReEdit: boolean) => {
    dispatch(addToDraft({ entityType, media, item, isReEdit }));
    track(events.editMedia, item, { source: 'gallery' });
  };

  const cropPhoto = async (item: LibraryItem, isReEdit: boolean) => {
    const { uri, filename } = item.image;
    const cropped = await cropSquare(uri);
    // Null stands for a cancelled crop as well as a failed one, and `cropSquare` has already told
    // the member about a failure. Nothing was added yet, so there is nothing to undo.
    if (!cropped) {
      track(events.dismissEditMediaModal, item, { source: 'gallery' });
      return;
    }
    // `imageFileUri` keeps the uri of the original, by which `addToDraft` finds the image that a
    // re-edit replaces. The result gets a new `tempID` even then, so the old and the new upload
    // stay apart.
    const media = { ...cropped, tempID: newTempID(), type: item.type, imageFileUri: uri, albumName: album, filename };
    if (entityType === 'avatar') {
      void dispatch(updateAvatar({ photo: media, viewerID: viewer?._id }));
      void sendEvent({ event: events.updateAvatar, data: { source: 'gallery' } });
      leave();
    } else if (entityType === 'storeFrontBackdrop') {
      void dispatch(uploadBackdrop(media));
      leave();
    } else addItem(item, media, isReEdit);
  };

  const previewVideo = (item: LibraryItem, isReEdit: boolean) => {
    const { uri } = item.image;
    // A video is not cropped, so its path and its original are the same file.
    const media = { ...item, path: uri, tempID: newTempID(), imageFileUri: uri, albumName: album };
    setPendingVideo({ item, isReEdit, media });
  };

  const processItem = async (tapped: LibraryItem, isReEdit: boolean) => {
    // A video that is edited again was measured when it was first chosen. If measuring fails, the
    // tapped item goes on with the details it has.
    const needsMeasuring = isVideo(tapped) && !isReEdit;
    // The items of the library come without the size of a video's file.
    const item = needsMeasuring ? await photoLibrary.measure(tapped).catch(() => tapped) : tapped;
    trackTap(item, isReEdit);
    // A re-edit swaps one item for another and leaves the count as it was, so it is allowed even
    // when the draft is full.
    if (!isReEdit && isFull) {
      refuseMore();
      return;
    }
    // `false` for a photo; for a video over a limit, the translation key of the message to show.
    const fault = isVideo(item) && findVideoFault(item, isTheZorvelaUser(viewer));
    if (fault) {
      dialogs.alert(t(fault));
      return;
    }
    track(events.viewEditMedia, item);
    if (isVideo(item)) previewVideo(item, isReEdit);
    else await cropPhoto(item, isReEdit);
  };

  const select = async (item: LibraryItem, { isReEdit = false } = {}) => {
    if (isBusy) return;
    setIsBusy(true);
    try {
      // For a photo, the wait includes the cropping, so other taps are ignored until it is done.
      // For a video it ends as soon as the preview is set. An error still reaches the caller, but
      // `isBusy` is reset first.
      await processItem(item, isReEdit);
    } finally {
      setIsBusy(false);
    }
  };

  const closeVideo = () => setPendingVideo(undefined);
  const confirmVideo = () => {
    // Without a pending video nothing is added, and closing is harmless. Clearing it afterwards
    // keeps a later confirmation from adding the same video again.
    if (pendingVideo) addItem(pendingVideo.item, pendingVideo.media, pendingVideo.isReEdit);
    closeVideo();
  };

  return { isBusy, isFull, refuseMore, select, pendingVideo, closeVideo, confirmVideo };
}
