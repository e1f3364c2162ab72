/*
 * Carries one camera shot from the shutter to its destination. `takePhoto` guards and reports,
 * while `capture` runs the steps in order: take the picture, save it, crop it, then hand it to the
 * avatar, the store's backdrop or a draft. Several steps wait for the device or the member, so
 * after saving it checks that the camera is still open before it brings up the cropper.
 */
import { type RefObject, useRef, useState } from 'react';

import { useTranslation } from '@/i18n/i18n';
import type { CameraHandle } from '@/platform/camera.types';
import { dialogs } from '@/platform/dialogs';
import { photoLibrary } from '@/platform/photoLibrary';
import { uploadBackdrop } from '@/services/storeFront/uploadBackdrop';
import { updateAvatar } from '@/services/users/avatar';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectViewer } from '@/state/users/selectors';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { cropSquare, newTempID } from './cropSquare';
import { addToDraft } from './draftMedia';
import { wholeLibraryTitle } from './libraryAlbums';

const events = EVENT_NAMES.media;

interface CameraPhoto {
  camera: RefObject<CameraHandle | null>;
  entityType: string;
  /** The analytics name of the screen that opened the picker. */
  screen?: string;
  isOpen: () => boolean;
  /** Pops this many screens, beginning with the camera. */
  leave: (screens: number) => void;
}

/** Takes a photo, saves it to the library, has it cropped, and adds it to what the picker was opened for. */
export function useCameraPhoto({ camera, entityType, screen, isOpen, leave }: CameraPhoto) {
  const { t } = useTranslation();
  const dispatch = useAppDispatch();
  const viewer = useAppSelector(selectViewer);
  // A ref changes at once, so a second tap is stopped even before the state below has caused a
  // render.
  const isBusy = useRef(false);
  const [isCapturing, setIsCapturing] = useState(false);

  const track = (event: string, data = {}) =>
    void sendEvent({ event, data: { screen_name: screen, media_type: 'image', ...data } });

  const capture = async () => {
    const photo = await camera.current?.takePicture();
    if (!photo) return;
    track(events.takeCameraMedia);
    // If the photo cannot be saved to the library, its own file is used.
    const libraryUri = await photoLibrary.saveToLibrary(photo.uri).catch(() => photo.uri);
    // The camera was closed meanwhile.
    if (!isOpen()) return;

    track(events.viewEditMedia);
    // The cropper gets the camera's own file, whether or not saving to the library worked.
    const cropped = await cropSquare(photo.uri);
    if (!cropped) {
      track(events.dismissEditMediaModal, { source: 'camera' });
      leave(1);
      return;
    }
    // `imageFileUri` names the uncropped photo in the library. `addToDraft` compares it with an
    // item's uri to find what a re-edit replaces.
    const media = {
      ...cropped,
      tempID: newTempID(),
      type: 'image/jpeg',
      imageFileUri: libraryUri,
      albumName: wholeLibraryTitle(t),
    };
    if (entityType === 'avatar') {
      void dispatch(updateAvatar({ photo: media, viewerID: viewer?._id }));
      void sendEvent({ event: events.updateAvatar, data: { source: 'camera' } });
      // Closes the camera and the screen below it, since one photo is enough here. A draft can
      // take more, so that branch closes only the camera.
      leave(2);
    } else if (entityType === 'storeFrontBackdrop') {
      void dispatch(uploadBackdrop(media));
      leave(2);
    } else {
      const { width, height } = cropped;
      // Describes the new photo in the form of a library item, with the time in seconds rather
      // than milliseconds.
      const item = { type: 'image/jpeg', timestamp: Date.now() / 1000, image: { uri: libraryUri, width, height } };
      dispatch(addToDraft({ entityType, media, item, isFromCamera: true }));
      track(events.editMedia, { source: 'camera' });
      leave(1);
    }
  };

  const takePhoto = async () => {
    if (isBusy.current) return;
    isBusy.current = true;
    setIsCapturing(true);
    try {
      // Has to be awaited here, or errors would pass the `catch` and the busy state would end too
      // early.
      await capture();
    } catch {
      dialogs.alert(t('media.mediaUploadFailed'));
    } finally {
      isBusy.current = false;
      setIsCapturing(false);
    }
  };

  return { isCapturing, takePhoto };
}
