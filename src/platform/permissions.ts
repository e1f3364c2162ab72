import { Linking } from 'react-native';
import * as library from 'react-native-permissions';

import { askInTurn } from './askInTurn';
import { PERMISSIONS, type Permissions, type PermissionStatus } from './permissions.types';

const { readImages, readVideo, location } = PERMISSIONS.android;
const chosenPhotos = 'android.permission.READ_MEDIA_VISUAL_USER_SELECTED';
const roughLocation = 'android.permission.ACCESS_COARSE_LOCATION';

/** Permissions for a part, which people can grant in place of the whole. Android then calls the whole one denied. */
const parts: Partial<Record<string, library.Permission>> = {
  [readImages]: chosenPhotos,
  [readVideo]: chosenPhotos,
  [location]: roughLocation,
};

async function translate(id: string, status: PermissionStatus): Promise<PermissionStatus> {
  const part = status === 'denied' || status === 'blocked' ? parts[id] : undefined;
  return part && (await library.check(part)) === 'granted' ? 'limited' : status;
}

const check = async (id: string) => translate(id, await library.check(id as library.Permission));

async function ask(ids: string[]): Promise<PermissionStatus[]> {
  // Android ignores a request for the exact location alone.
  const asked = ids.includes(location) ? [...ids, roughLocation] : ids;
  const answers: Record<string, PermissionStatus> = await askInTurn(() =>
    library.requestMultiple(asked as library.Permission[]),
  );
  return Promise.all(ids.map((id) => translate(id, answers[id] ?? 'unavailable')));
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
