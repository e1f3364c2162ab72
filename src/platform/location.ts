import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

import { askInTurn } from './askInTurn';
import { POSITION_ERROR, type LocationService, type PositionError } from './location.types';

const failure = (code: PositionError['code']): PositionError => ({ code });

/** The phone's own reading has no time limit. */
async function within<Result>(ms: number, reading: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(failure(POSITION_ERROR.timeout)), ms);
  });
  const position = reading.catch(() => Promise.reject(failure(POSITION_ERROR.unavailable)));
  return Promise.race([position, limit]).finally(() => clearTimeout(timer));
}

/** Who allows an approximate position is asked for the exact one again by every further question. */
const isAllowed = async () =>
  (await getForegroundPermissionsAsync()).granted || (await requestForegroundPermissionsAsync()).granted;

export const location: LocationService = {
  async read({ timeout, maximumAge, highAccuracy }) {
    if (!(await askInTurn(isAllowed).catch(() => false))) throw failure(POSITION_ERROR.refused);
    const read = async () =>
      (await getLastKnownPositionAsync({ maxAge: maximumAge })) ??
      getCurrentPositionAsync({
        accuracy: highAccuracy ? Accuracy.High : Accuracy.Balanced,
        // Android would ask whoever keeps their position off to turn it on, each time.
        mayShowUserSettingsDialog: false,
      });
    return within(timeout, read());
  },
};
