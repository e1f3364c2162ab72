/*
 * Checks which addresses are opened for a place on Android and on an iPhone, with the system's own
 * calls replaced.
 */
import { ActionSheetIOS, Linking } from 'react-native';

import { setOs } from './device.web';
import { openMapApps } from './mapApps.ts';

/**
 * The brackets in this title must be gone from the opened addresses.
 */
const there = { latitude: 1.28, longitude: 103.84, title: 'Green Fork (Bugis)', cancelText: 'Cancel' };

afterEach(() => {
  setOs('android');
  jest.clearAllMocks();
});

test('on Android a place opens in a map app, or as a web page when there is none', async () => {
  // The first call fails as if no map app were installed, which leads to the web page.
  const open = jest.spyOn(Linking, 'openURL').mockRejectedValueOnce(new Error('No app')).mockResolvedValue(undefined);
  await openMapApps(there);
  expect(open.mock.calls).toEqual([
    ['geo:1.28,103.84?q=1.28,103.84(Green%20Fork%20Bugis)'],
    ['https://www.google.com/maps/search/?api=1&query=1.28,103.84'],
  ]);
});

// The columns after the name: whether Google Maps is installed, the index of the pressed button,
// and the opened addresses. With two apps, index 2 is "Cancel".
test.each([
  ['the only map app', false, 0, ['https://maps.apple.com/?ll=1.28,103.84&q=Green%20Fork%20Bugis']],
  ['the chosen map app', true, 1, [expect.stringMatching(/^comgooglemaps:/)]],
  ['no map app after "Cancel"', true, 2, []],
])('on an iPhone a place opens in %s', async (_, hasGoogle, choice, opened) => {
  setOs('ios');
  const open = jest.spyOn(Linking, 'openURL').mockResolvedValue(undefined);
  jest.spyOn(Linking, 'canOpenURL').mockResolvedValue(hasGoogle);
  jest.spyOn(ActionSheetIOS, 'showActionSheetWithOptions').mockImplementation((_options, done) => done(choice));
  await openMapApps(there);
  expect(open.mock.calls.flat()).toEqual(opened);
});
