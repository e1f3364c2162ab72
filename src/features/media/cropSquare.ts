import { i18n } from '@/i18n/i18n';
import { crop } from '@/platform/crop';
import type { CroppedImage } from '@/platform/crop.types';
import { dialogs } from '@/platform/dialogs';

const SIDE = 1200;

/** Lets the member crop a photo to a square. Resolves with null if they cancel, or if it fails. */
export const cropSquare = (path: string): Promise<CroppedImage | null> => {
  const { t } = i18n;
  const texts = { title: t('editProfile.editPhoto'), cancel: t('app.cancel'), done: t('app.done') };
  return crop({ path, width: SIDE, height: SIDE, texts }).catch(() => {
    dialogs.alert(t('media.mediaUploadFailed'));
    return null;
  });
};

/** An id for a picked item, until the server gives it one. */
export const newTempID = (): number => Math.floor(100_000 + Math.random() * 900_000);
