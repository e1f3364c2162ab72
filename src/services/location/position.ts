import { config } from '@/app/config';
import { distanceBetweenTwoPoints } from '@/app/utils/format';
import { device } from '@/platform/device';
import { location } from '@/platform/location';
import type { PositionReading } from '@/platform/location.types';
import { GET_POSITION_DENIED, GET_POSITION_ERROR, RECEIVED_POSITION } from '@/state/location/actionTypes';
import type { AppThunk } from '@/state/types';

import { updateProfileForUserLocation } from '../profileUpdates';

type PositionResult = { position: PositionReading } | { error: unknown };

/** High accuracy makes newer iPhones slow to answer. */
const wantsHighAccuracy = () => device.os !== 'ios' || device.osMajorVersion < 14;

/** Only reads where the phone is. `getPosition` also puts it into the store. */
export const getCurrentPosition = (): Promise<PositionReading> =>
  location.read({ timeout: 2000, maximumAge: 10000, highAccuracy: wantsHighAccuracy() });

function faultOf({ latitude, longitude }: PositionReading['coords']): string | null {
  if (!latitude || !longitude) return 'No latitude or longitude received';
  if (Math.abs(latitude) > 90 || Math.abs(longitude) > 180) return 'Invalid latitude or longitude received';
  return null;
}

/** Reads where the phone is, and puts the position or the error into the store. Resolves with the same. */
export const getPosition = (): AppThunk<Promise<PositionResult>> => async (dispatch) => {
  let position: PositionReading;
  try {
    position = await getCurrentPosition();
  } catch (error) {
    dispatch({ type: GET_POSITION_DENIED, code: (error as { code?: number } | undefined)?.code ?? 0 });
    return { error };
  }
  const error = position?.coords ? faultOf(position.coords) : 'Unable to fetch location';
  if (error) {
    dispatch({ type: GET_POSITION_ERROR, error });
    return { error };
  }
  const { latitude, longitude } = position.coords;
  dispatch({ type: RECEIVED_POSITION, latitude, longitude });
  void dispatch(updateUserLocation);
  return { position };
};

/** Keeps the member's position on the server up to date, once they have moved far enough. */
export const updateUserLocation: AppThunk<Promise<void>> = async (dispatch, getState) => {
  const { users } = getState();
  const { position } = getState().location;
  const latitude = position.latitude ?? position.latitudeIP;
  const longitude = position.longitude ?? position.longitudeIP;
  const viewer = users.all[users.viewer._id ?? ''];
  if (!viewer?._id || !latitude || !longitude) return;

  const distance = distanceBetweenTwoPoints({
    lat1: viewer.latitude ?? NaN,
    lng1: viewer.longitude ?? NaN,
    lat2: latitude,
    lng2: longitude,
  });
  if (!(distance >= config.distanceUpdateThreshold)) return;
  await dispatch(updateProfileForUserLocation({ viewer: { _id: viewer._id }, latitude, longitude }));
};
