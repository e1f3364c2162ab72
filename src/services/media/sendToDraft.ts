import { i18n } from '@/i18n/i18n';
import { dialogs } from '@/platform/dialogs';
import type { AppThunk } from '@/state/types';

import { compressThenUploadMedia } from './compressThenUploadMedia';
import type { UploadableMedia } from './itemUpload';
import { selectIsPicked } from './mediaDraft';
import { isVideo } from './mediaKinds';
import { removeSingleMedia } from './removeSingleMedia';
import { uploadSingleMedia } from './uploadSingleMedia';

interface FailedUpload {
  retry: () => void;
  remove: () => void;
}

/** By the draft's entity type: nobody has said yet what shall become of these. */
const failed = new Map<string, FailedUpload[]>();

/** The question may come over any screen. */
const subjects: Record<string, 'post' | 'listing' | 'store'> = {
  general: 'post',
  sales: 'listing',
  storePhotos: 'store',
};

/** Uploads fail together when the line is cut: one question is about all of a draft. */
function askAboutFailure(entityType: string, upload: FailedUpload): void {
  const others = failed.get(entityType);
  if (others) {
    others.push(upload);
    return;
  }
  const asked = [upload];
  failed.set(entityType, asked);
  const all = (answer: keyof FailedUpload) => () => {
    failed.delete(entityType);
    for (const one of asked) one[answer]();
  };
  const { t } = i18n;
  dialogs.alert(t('media.mediaUploadFailed'), t(`media.notUploaded.${subjects[entityType] ?? 'review'}`), [
    { text: t('app.delete'), style: 'destructive', onPress: all('remove') },
    { text: t('activity.retryButton'), onPress: all('retry') },
  ]);
}

interface Sending {
  entityType: string;
  media: UploadableMedia;
  /** Hears of every end: of the upload, and of the item. */
  onEnd?: () => void;
}

/** Uploads an item of a draft. One that fails stays there for another try, unless it is given up. */
export const sendToDraft =
  ({ entityType, media, onEnd }: Sending): AppThunk =>
  (dispatch, getState) => {
    const upload = () => {
      // Whoever was logged out meanwhile has no draft any more.
      if (!selectIsPicked(getState(), entityType, media.tempID)) return;
      const remove = () => {
        void dispatch(removeSingleMedia({ media: { tempID: media.tempID }, entityType }));
        onEnd?.();
      };
      const send = isVideo(media) ? compressThenUploadMedia : uploadSingleMedia;
      const onError = () => askAboutFailure(entityType, { retry: upload, remove });
      void dispatch(send({ media, entityType, onError })).then(onEnd);
    };
    upload();
  };
