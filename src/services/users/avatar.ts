import { isRefusal } from '@/api/answers';
import { http } from '@/api/http';
import { untilLogOut } from '@/api/session/session';
import { config } from '@/app/config';
import { showFailure } from '@/components/flash/showFailure';
import { i18n } from '@/i18n/i18n';
import { NavigationService } from '@/navigation/NavigationService';
import type { PickedMedia } from '@/state/records/image';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';
import { ERROR_UPLOADING_AVATAR, UPLOADED_AVATAR, UPLOADING_AVATAR } from '@/state/users/actionTypes';

import { getCloudflareImagePath, uploadImageCloudflare } from '../media/cloudflare';
import { changeProfileField } from './changeProfileField';

const tellFailure = (): AppThunk => (dispatch) => {
  dispatch({ type: ERROR_UPLOADING_AVATAR });
  // `EditProfile` shows the error itself, below the photo.
  if (NavigationService.getRouteName() !== 'EditProfile') showFailure(i18n.t('profile.updateAvatarError'));
};

const setAvatar =
  (viewerID: string | undefined, findAddress: () => Promise<string | undefined>): AppThunk<Promise<void>> =>
  async (dispatch, getState) => {
    if (!viewerID) return;
    dispatch({ type: UPLOADING_AVATAR });
    try {
      const avatar = await findAddress();
      if (!avatar) throw new Error('The photo has no address');
      const { finalValue, isFulfilled } = await dispatch(
        changeProfileField({
          _id: viewerID,
          field: 'avatar',
          about: 'avatar',
          wanted: avatar,
          before: selectViewer(getState()).avatar ?? '',
          // Not shown before the server has accepted it.
          show: () => {},
          send: async (sent) => !isRefusal((await http.put(`${config.api.users}update/avatar`, { avatar: sent })).data),
        }),
      );
      if (isFulfilled) dispatch({ type: UPLOADED_AVATAR, viewerID, avatar: finalValue });
      else dispatch(tellFailure());
    } catch {
      dispatch(tellFailure());
    }
  };

interface PickedAvatar {
  photo?: PickedMedia;
  viewerID?: string;
}

export const updateAvatar = ({ photo, viewerID }: PickedAvatar): AppThunk<Promise<void>> =>
  setAvatar(photo && viewerID, async () => {
    const { data } = await untilLogOut(uploadImageCloudflare({ media: photo! }));
    return getCloudflareImagePath(data.result.variants);
  });

interface DefaultAvatar {
  avatar?: string;
  viewerID?: string;
}

export const setDefaultAvatar = ({ avatar, viewerID }: DefaultAvatar): AppThunk<Promise<void>> =>
  setAvatar(avatar && viewerID, async () => avatar);
