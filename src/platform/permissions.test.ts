/*
 * Runs the native permissions module against a fake phone, whose answers are set per test and
 * whose recorded calls show what was really requested. The tests cover partial access, which
 * Android reports as denied, and the queue that notification requests share with the others.
 */
import { phone } from '@test/phone';

import { notificationPermission } from './notificationPermission.ts';
import { permissions } from './permissions.ts';
import { PERMISSIONS } from './permissions.types';

const { readImages, readVideo, camera, location } = PERMISSIONS.android;

const asked = () => phone.calls.flatMap(([, method, id]) => (method.startsWith('request') ? [id] : []));

beforeEach(() => {
  phone.calls.length = 0;
});

test.each([
  ['READ_MEDIA_VISUAL_USER_SELECTED', [readImages, readVideo]],
  ['ACCESS_COARSE_LOCATION', [location]],
])('when only %s is granted, access is limited, and the rest is not requested again', async (part, whole) => {
  phone.answers.check = async (id: string) => (id.endsWith(part) ? 'granted' : 'denied');
  phone.answers.request = phone.answers.check;
  expect(await Promise.all([...whole, camera].map(permissions.request))).toEqual([
    ...whole.map(() => 'limited'),
    'denied',
  ]);
  // `request` checks first and stops at "limited", so only the camera, which has no partial form,
  // reaches the dialog. `requestAll` below makes no such check, and detects limited access from
  // the answers.
  expect(asked()).toEqual([camera]);
  expect(await permissions.requestAll([...whole, camera])).toEqual([...whole.map(() => 'limited'), 'denied']);
});

test('a permission is not requested before the previous request is answered', async () => {
  let answer = (_status: string) => {};
  phone.answers.check = async () => 'denied';
  phone.answers.requestNotifications = () =>
    new Promise((resolve) => {
      answer = (status) => resolve({ status });
    });
  phone.answers.request = async () => 'granted';
  const answers = Promise.all([notificationPermission.request(), permissions.request(camera)]);
  // Lets pending promises run, so a second request would show up here if it did not wait.
  await new Promise((resolve) => setTimeout(resolve));
  expect(asked()).toHaveLength(1);
  answer('blocked');
  expect(await answers).toEqual(['blocked', 'granted']);
});
