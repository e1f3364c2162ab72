import {
  Accuracy,
  getCurrentPositionAsync,
  getForegroundPermissionsAsync,
  getLastKnownPositionAsync,
  requestForegroundPermissionsAsync,
} from 'expo-location';

import { askInTurn } from './askInTurn';
import { POSITION_ERROR, type LocationService, type PositionError } from './location.types';

const positionError = (code: PositionError['code']): PositionError => ({ code });

/** Adds a time limit, since the library has none. */
async function withTimeout<Result>(ms: number, reading: Promise<Result>): Promise<Result> {
  let timer: ReturnType<typeof setTimeout> | undefined;
  const limit = new Promise<never>((_resolve, reject) => {
    timer = setTimeout(() => reject(positionError(POSITION_ERROR.timeout)), ms);
  });
  const position = reading.catch(() => Promise.reject(positionError(POSITION_ERROR.unavailable)));
  return Promise.race([position, limit]).finally(() => clearTimeout(timer));
}

/**
 * Resolves with whether the position may be read. Asks only if nothing is allowed yet. Otherwise Android would ask
 * again and again if people allow only an approximate position.
 */
const askIfNeeded = async () =>
  (await getForegroundPermissionsAsync()).granted || (await requestForegroundPermissionsAsync()).granted;

export const location: LocationService = {
  async read({ timeout, maximumAge, highAccuracy }) {
    if (!(await askInTurn(askIfNeeded).catch(() => false))) throw positionError(POSITION_ERROR.refused);
    const read = async () =>
      (await getLastKnownPositionAsync({ maxAge: maximumAge })) ??
      getCurrentPositionAsync({
        accuracy: highAccuracy ? Accuracy.High : Accuracy.Balanced,
        // Otherwise Android would ask each time to turn on the location services, if they are off.
        mayShowUserSettingsDialog: false,
      });
    return withTimeout(timeout, read());
  },
};
