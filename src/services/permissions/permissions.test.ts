/*
 * Checks what people get after tapping the gallery or camera button, and what `requestPermission`
 * returns. The web versions of the platform modules play the phone: a test sets statuses and
 * answers there, calls the real handler, and `outcome` then gathers the screens, dialogs and
 * events. Those modules keep their state between tests, so the hooks reset it around each one.
 */
import { NavigationService } from '@/navigation/NavigationService';
import { analyticsRecorder } from '@/platform/analytics.web';
import { setOs } from '@/platform/device.web';
import { shownDialogs } from '@/platform/dialogs.web';
import type { PermissionStatus } from '@/platform/notificationPermission.types';
import { setNotificationPermission } from '@/platform/notificationPermission.web';
import { PERMISSIONS } from '@/platform/permissions.types';
import { resetPermissions, setPermission } from '@/platform/permissions.web';
import { openedSettings } from '@/platform/browser/settingsPage';

import { handleCameraPress } from './handleCameraPress';
import { handleAndroidGalleryPermission, handleIOSGalleryPermission } from './handleGalleryPermissions';
import { requestPermission } from './requestPermission';

const { ios, android } = PERMISSIONS;
/**
 * The pair that counts from Android 13 on; older versions use the storage pair below.
 */
const [images, videos] = [android.readImages, android.readVideo];
const [read, write] = [android.readStorage, android.writeStorage];

/**
 * Takes the navigator's place, so opened screens can be read from its calls.
 */
const dispatch = jest.fn();

/** A permission's status, and the answer when the app asks for it. */
type Setting = [id: string, status: PermissionStatus, answer?: PermissionStatus];

/** Screens opened, dialogs shown and answers recorded, in a few words. */
const outcome = () => ({
  opens: dispatch.mock.calls.map(([{ payload }]) => payload.name),
  alerts: shownDialogs.splice(0).map(({ title }) => title),
  events: analyticsRecorder.calls.splice(0).flatMap(({ given: [name, data] }) => {
    // `Object` turns missing data into an empty object, which can be destructured without an
    // error.
    const { permission_type, permission_status } = Object(data) as Record<string, string>;
    // For other events the empty list makes `flatMap` drop the entry.
    return name === 'request_permissions' ? `${permission_type} ${permission_status}` : [];
  }),
});

beforeEach(() => {
  NavigationService.setTopLevelNavigator({ dispatch, isReady: () => true, getRootState: () => undefined as never });
  dispatch.mockClear();
  resetPermissions();
  // Called only for its side effect: `splice` empties the dialogs and events that an earlier test
  // left behind.
  outcome();
});

afterEach(() => {
  NavigationService.setTopLevelNavigator(null);
  // The camera and location tests set Android ids without choosing a system, so an iOS row must
  // not leave its own behind.
  setOs('android');
  setNotificationPermission('granted');
});

const galleryAlert = 'Allow access to your photos';
const picker = 'AddPhotos';

// Each row names only what should happen. On Android 15 one granted half opens the picker, so
// granted images with blocked videos bring no alert. On Android 12 both halves are needed: with
// reading granted and writing denied, the two answers are recorded, but no picker opens, and no
// alert comes since neither is blocked.
test.each<[os: string, settings: Setting[], expected: Partial<ReturnType<typeof outcome>>]>([
  ['iOS', [[ios.photoLibrary, 'limited']], { opens: [picker] }],
  ['iOS', [[ios.photoLibrary, 'denied', 'granted']], { opens: [picker], events: ['gallery granted'] }],
  ['iOS', [[ios.photoLibrary, 'denied', 'blocked']], { alerts: [galleryAlert], events: ['gallery blocked'] }],
  ['iOS', [[ios.photoLibrary, 'blocked']], { alerts: [galleryAlert] }],
  [
    'Android 15',
    [
      [images, 'denied', 'granted'],
      [videos, 'denied'],
    ],
    { opens: [picker] },
  ],
  [
    'Android 15',
    [
      [images, 'denied', 'blocked'],
      [videos, 'denied'],
    ],
    { alerts: [galleryAlert] },
  ],
  [
    'Android 15',
    [
      [images, 'blocked'],
      [videos, 'blocked'],
    ],
    { alerts: [galleryAlert] },
  ],
  [
    'Android 15',
    [
      [images, 'granted'],
      [videos, 'blocked'],
    ],
    { opens: [picker] },
  ],
  [
    'Android 12',
    [
      [read, 'granted'],
      [write, 'granted'],
    ],
    { opens: [picker] },
  ],
  [
    'Android 12',
    [
      [read, 'denied', 'granted'],
      [write, 'denied'],
    ],
    { events: ['storageRead granted', 'storageWrite denied'] },
  ],
  [
    'Android 12',
    [
      [read, 'blocked'],
      [write, 'granted'],
    ],
    { alerts: [galleryAlert] },
  ],
])('the gallery button on %s with the permissions %j leads to %j', async (system, settings, expected) => {
  // "Android 15" gives a name and a version; "iOS" has no space, so its version is undefined.
  const [name, version] = system.split(' ');
  setOs(name === 'iOS' ? 'ios' : 'android', version);
  for (const setting of settings) setPermission(...setting);
  // Called directly because `handleGalleryPermissions` returns nothing to wait for and swallows
  // failures.
  const handle = name === 'iOS' ? handleIOSGalleryPermission : handleAndroidGalleryPermission;
  await handle({ type: 'post', screen: 'hub', nextScreen: 'ReviewHub' });
  // The empty lists make the rows strict: a screen, alert or event that a row does not name fails
  // the test.
  expect(outcome()).toEqual({ opens: [], alerts: [], events: [], ...expected });
});

// The second status matters only if the app asks, which it does for "denied" and "unavailable".
// The blocked row therefore expects an alert but no event.
test.each<[PermissionStatus, PermissionStatus, Partial<ReturnType<typeof outcome>>]>([
  ['granted', 'granted', { opens: ['CameraImages'] }],
  ['denied', 'granted', { opens: ['CameraImages'], events: ['camera granted'] }],
  ['unavailable', 'unavailable', { events: ['camera unavailable'] }],
  ['blocked', 'blocked', { alerts: ['Allow access to your camera'] }],
])('the camera button with the permission %s and the answer %s leads to %j', async (status, answer, expected) => {
  setPermission(android.camera, status, answer);
  await handleCameraPress({ screen: 'hub', type: 'post' });
  expect(outcome()).toEqual({ opens: [], alerts: [], events: [], ...expected });
});

test('the message about a blocked permission leads to the settings', async () => {
  setPermission(android.camera, 'blocked');
  await handleCameraPress({});
  // Counted before the press, so the check holds whatever the list already contains.
  const count = openedSettings.length;
  shownDialogs.at(-1)?.press('Settings');
  expect(openedSettings).toHaveLength(count + 1);
});

test('requestPermission returns whether notifications or the location are allowed', async () => {
  setNotificationPermission('denied', 'blocked');
  expect(await requestPermission('notification')).toBe(false);
  expect(outcome().events).toEqual(['notification blocked']);
  setNotificationPermission('granted');
  expect(await requestPermission('notification')).toBe(true);
  // The previous `outcome()` emptied the recorder, so this shows that a permission granted
  // beforehand records no new answer.
  expect(outcome().events).toEqual([]);

  // A limited answer counts as allowed for the location.
  setPermission(android.location, 'denied', 'limited');
  expect(await requestPermission('location')).toBe(true);
});

test('requestPermission returns what was chosen in the settings', async () => {
  jest.useFakeTimers();
  // Not awaited yet: the clock is moved by hand below, and waiting here would block the test.
  const answer = requestPermission('notification', { openSettings: true });
  await jest.advanceTimersByTimeAsync(29_000);
  // The choice changes after 29 of the 30 simulated seconds. `afterEach` left the status at
  // "granted", so `false` shows that the later choice was read.
  setNotificationPermission('blocked');
  await jest.advanceTimersByTimeAsync(1_000);
  expect(await answer).toBe(false);
  jest.useRealTimers();
});
