import { Linking, Platform } from 'react-native';
import * as library from 'react-native-permissions';

import { PERMISSIONS, type Permissions, type PermissionStatus } from './permissions.types';

const { readImages, readVideo } = PERMISSIONS.android;
const chosenPhotos = 'android.permission.READ_MEDIA_VISUAL_USER_SELECTED';

/** From version 14 on, Android calls it a refusal when the person lets the app see chosen photos only. */
async function translate(id: string, status: PermissionStatus): Promise<PermissionStatus> {
  const isPartly =
    (id === readImages || id === readVideo) &&
    (status === 'denied' || status === 'blocked') &&
    Number(Platform.Version) >= 34 &&
    (await library.check(chosenPhotos)) === 'granted';
  return isPartly ? 'limited' : status;
}

export const permissions: Permissions = {
  check: async (id) => translate(id, await library.check(id as library.Permission)),
  request: async (id) => translate(id, await library.request(id as library.Permission)),
  async requestAll(ids) {
    const answers: Record<string, PermissionStatus> = await library.requestMultiple(ids as library.Permission[]);
    return Promise.all(ids.map((id) => translate(id, answers[id] ?? 'unavailable')));
  },
  openAppSettings: () => library.openSettings('application'),
  openLocationSettings: () => Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS'),
};
