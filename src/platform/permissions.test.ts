import { Platform } from 'react-native';

import { phone } from '@test/phone';

import { permissions } from './permissions.ts';
import { PERMISSIONS } from './permissions.types';

const { readImages, readVideo, camera } = PERMISSIONS.android;

test.each([
  [34, 'granted', 'limited'],
  [34, 'denied', 'denied'],
  [33, 'unavailable', 'denied'],
])('on Android with API %i, a library that is closed but for chosen photos (%s) is %s', async (version, chosen, status) => {
  jest.spyOn(Platform, 'Version', 'get').mockReturnValue(String(version));
  phone.answers.check = async (id: string) => (id.endsWith('USER_SELECTED') ? chosen : 'denied');
  phone.answers.request = phone.answers.check;
  expect(await permissions.check(readImages)).toBe(status);
  expect(await permissions.requestAll([readImages, readVideo, camera])).toEqual([status, status, 'denied']);
});
