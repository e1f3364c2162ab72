/*
 * Runs the phone's position reader against a replaced native module, to check when it asks for
 * permission and what it answers.
 */
import native from 'expo-location/build/ExpoLocation';

import { location } from './location.ts';
import { POSITION_ERROR } from './location.types';

const options = { timeout: 1000, maximumAge: 0, highAccuracy: false };
const coords = { latitude: 1.25, longitude: 103.5 };

// The columns after the name: allowed before, allowed after the question, and how often the person
// is asked.
test.each([
  ['is read without a question when it was allowed before', true, true, 0],
  ['is read once the person allows it', false, true, 1],
  ['is not read when the person refuses', false, false, 1],
])('the phone’s position %s', async (_, before, after, questions) => {
  const ask = jest.fn(async () => ({ granted: after }));
  const read = jest.fn(async () => ({ coords }));
  Object.assign(native, {
    getForegroundPermissionsAsync: async () => ({ granted: before }),
    requestForegroundPermissionsAsync: ask,
    // With no position known yet, the reader has to go on to `getCurrentPositionAsync`.
    getLastKnownPositionAsync: async () => null,
    getCurrentPositionAsync: read,
  });
  // A rejection becomes the answer, too, so one comparison covers both outcomes.
  const answer = await location.read(options).catch((error: unknown) => error);
  expect(answer).toEqual(after ? { coords } : { code: POSITION_ERROR.refused });
  expect(ask).toHaveBeenCalledTimes(questions);
  // With location services off, the library itself would ask people to turn them on.
  if (after) expect(read).toHaveBeenCalledWith(expect.objectContaining({ mayShowUserSettingsDialog: false }));
});
