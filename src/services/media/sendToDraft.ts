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

/** The failed uploads of each draft, by its entity type, while a dialog asks what to do with them. */
const failed = new Map<string, FailedUpload[]>();

/** What the dialog names: it may open over any screen, so people must know what it is about. */
const subjects: Record<string, 'post' | 'listing' | 'store'> = {
  general: 'post',
  sales: 'listing',
  storePhotos: 'store',
};

/** Uploads fail together when the connection breaks, so one dialog asks about all of a draft. */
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
  /** Called when an upload has ended, and when the item is removed. */
  onEnd?: () => void;
}

/** Uploads an item of a draft. If that fails, a dialog asks whether to try again or remove the item. */
export const sendToDraft =
  ({ entityType, media, onEnd }: Sending): AppThunk =>
  (dispatch, getState) => {
    const upload = () => {
      // A log-out may have emptied the draft before another try.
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
