import { i18n } from '@/i18n/i18n';
import { crop } from '@/platform/crop';
import type { CroppedImage } from '@/platform/crop.types';
import { dialogs } from '@/platform/dialogs';

const SIDE = 1200;

/** Has the person cut the square that is posted; null when they cancel, or when there is nothing to cut from. */
export const cropSquare = (path: string): Promise<CroppedImage | null> => {
  const { t } = i18n;
  const texts = { title: t('editProfile.editPhoto'), cancel: t('app.cancel'), done: t('app.done') };
  return crop({ path, width: SIDE, height: SIDE, texts }).catch(() => {
    dialogs.alert(t('media.mediaUploadFailed'));
    return null;
  });
};

/** The number by which a picked item is followed through its upload. */
export const newTempID = (): number => Math.floor(100_000 + Math.random() * 900_000);
