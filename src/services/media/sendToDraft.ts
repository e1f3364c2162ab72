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

/** Nobody has said yet what shall become of these. */
let failed: FailedUpload[] = [];

/** Uploads fail together when the line is cut: one question is about all of them. */
function askAboutFailure(upload: FailedUpload): void {
  failed.push(upload);
  if (failed.length > 1) return;
  const all = (answer: keyof FailedUpload) => () => {
    const answered = failed;
    failed = [];
    for (const one of answered) one[answer]();
  };
  dialogs.alert(i18n.t('media.mediaUploadFailed'), '', [
    { text: i18n.t('app.delete'), style: 'destructive', onPress: all('remove') },
    { text: i18n.t('activity.retryButton'), onPress: all('retry') },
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
      void dispatch(send({ media, entityType, onError: () => askAboutFailure({ retry: upload, remove }) })).then(onEnd);
    };
    upload();
  };
