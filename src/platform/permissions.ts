import { Linking } from 'react-native';
import * as library from 'react-native-permissions';

import { askInTurn } from './askInTurn';
import { PERMISSIONS, type Permissions, type PermissionStatus } from './permissions.types';

const { readImages, readVideo, location } = PERMISSIONS.android;
const selectedPhotos = 'android.permission.READ_MEDIA_VISUAL_USER_SELECTED';
const approximateLocation = 'android.permission.ACCESS_COARSE_LOCATION';

/**
 * What people can allow in place of everything: some photos, or the approximate location. Android then reports the full
 * permission as denied.
 */
const partialPermissions: Partial<Record<string, library.Permission>> = {
  [readImages]: selectedPhotos,
  [readVideo]: selectedPhotos,
  [location]: approximateLocation,
};

async function detectLimited(id: string, status: PermissionStatus): Promise<PermissionStatus> {
  const partial = status === 'denied' || status === 'blocked' ? partialPermissions[id] : undefined;
  return partial && (await library.check(partial)) === 'granted' ? 'limited' : status;
}

const check = async (id: string) => detectLimited(id, await library.check(id as library.Permission));

async function ask(ids: string[]): Promise<PermissionStatus[]> {
  // Android ignores a request for the exact location alone.
  const requested = ids.includes(location) ? [...ids, approximateLocation] : ids;
  const answers: Record<string, PermissionStatus> = await askInTurn(() =>
    library.requestMultiple(requested as library.Permission[]),
  );
  return Promise.all(ids.map((id) => detectLimited(id, answers[id] ?? 'unavailable')));
}

export const permissions: Permissions = {
  check,
  async request(id) {
    // Otherwise people who have allowed a part would be asked for the rest again and again.
    const status = await check(id);
    return status === 'limited' ? status : (await ask([id]))[0]!;
  },
  requestAll: ask,
  openAppSettings: () => library.openSettings('application'),
  openLocationSettings: () => Linking.sendIntent('android.settings.LOCATION_SOURCE_SETTINGS'),
};
