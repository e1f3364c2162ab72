/*
 * Runs the feature flags against a sandbox server, first through the plain functions and then
 * through the two hooks. `world.flags` is what the server answers: a key such as
 * `u1:delete-comment` holds for that user, and one without a prefix for users who have no value of
 * their own. The client lives in the module and outlasts a test, so each test starts the sandbox
 * before it initializes the client, and `afterEach` closes it.
 */
import { act, renderHook } from '@testing-library/react-native';
import type { ReactNode } from 'react';
import { Provider } from 'react-redux';

import { getItem, setItem } from '@/app/storage';
import { crashRecorder } from '@/platform/crashReports.web';
import { flagRecorder, setFlagsReady } from '@/platform/flags.web';
import { INCREMENT_RELOGIN_COUNT } from '@/state/app/actionTypes';
import { makeStore } from '@/state/store';
import { startSandbox } from '@test/startSandbox';

import {
  changeLaunchDarklyUser,
  closeLaunchDarkly,
  fetchFlag,
  initializeLaunchDarkly,
  storeFeedFlag,
} from './featureFlags';
import { useFeatureFlag } from './useFeatureFlag';
import { useSharedFeatureFlag } from './useSharedFeatureFlag';

const calls = (name: string) => flagRecorder.calls.filter((call) => call.name === name);

beforeEach(() => {
  flagRecorder.calls.length = 0;
  crashRecorder.calls.length = 0;
});

// Also makes the service ready again and brings back the real clock, both of which single tests
// change.
afterEach(async () => {
  await closeLaunchDarkly();
  setFlagsReady(true);
  jest.restoreAllMocks();
});

// Three stages: no client, a client that is not ready, and a ready one. The default of true counts
// only in the last, where the server has no value for the flag.
test('a flag is false, whatever its default, until the service is ready', async () => {
  startSandbox();
  expect(await fetchFlag('google-pay', true)).toBe(false);
  setFlagsReady(false);
  await initializeLaunchDarkly();
  expect(await fetchFlag('google-pay', true)).toBe(false);
  setFlagsReady(true);
  expect(await fetchFlag('google-pay', true)).toBe(true);
  expect(await fetchFlag('google-pay')).toBe(false);
});

test('flags are those of the current user', async () => {
  const { world } = startSandbox();
  world.flags['u1:delete-comment'] = true;
  await initializeLaunchDarkly();
  // Without a log-in, the client still needs a key, so it gets a common one for logged-out users.
  expect(calls('configure')[0]?.given[1]).toEqual({
    key: 'loggedOut_1_android',
    country: undefined,
    custom: { appVersion: '1.0.0', build: '1', language: 'en' },
  });
  expect(await fetchFlag('delete-comment')).toBe(false);

  await changeLaunchDarklyUser({ id: 'u1', countryCode: 'SG', language: 'es' });
  // The country code is translated to a name: `SG` becomes `singapore`, while the unknown `ZZ`
  // below gives undefined. That second change has no id, so the key falls back to the logged-out
  // one and the flag of `u1` no longer applies.
  expect(calls('identify')[0]?.given).toMatchObject([{ key: 'u1', country: 'singapore', custom: { language: 'es' } }]);
  expect(await fetchFlag('delete-comment')).toBe(true);

  await changeLaunchDarklyUser({ countryCode: 'ZZ' });
  expect(calls('identify')[1]?.given).toMatchObject([{ key: 'loggedOut_1_android', country: undefined }]);
  expect(await fetchFlag('delete-comment')).toBe(false);
});

test('a client that failed is configured again after a pause, once for all reads', async () => {
  const server = startSandbox();
  server.world.flags['u1:google-pay'] = true;
  server.goOffline();
  await initializeLaunchDarkly();
  // The failure is reported as a message and does not reject, so the start of the app can go on.
  expect(crashRecorder.calls).toMatchObject([
    { name: 'captureMessage', given: [expect.stringMatching(/^Failed to init LaunchDarkly: ./)] },
  ]);
  await changeLaunchDarklyUser({ id: 'u1' });

  const readMany = () => Promise.all(Array.from({ length: 20 }, () => fetchFlag('google-pay')));
  // These twenty reads come within the pause, so they do not configure the client again.
  await readMany();
  expect(calls('configure')).toHaveLength(1);

  server.comeBack();
  // Moves the clock 31 seconds ahead, past the pause, without waiting for it.
  const later = performance.now() + 31_000;
  jest.spyOn(performance, 'now').mockReturnValue(later);
  // The reads that set off the new attempt still get false, and the twenty of them cause just one
  // more `configure`. The read after that gets the value of `u1`, so the user who was set while
  // offline has not been forgotten.
  expect(await readMany()).toEqual(Array(20).fill(false));
  expect(calls('configure')).toHaveLength(2);
  expect(await fetchFlag('google-pay')).toBe(true);
});

test('the stored flag of the personalised feed stays until the service has answered for this user', async () => {
  const server = startSandbox();
  server.world.flags['u1:personalised-feed'] = true;
  const storedFlag = () => getItem('flag-personalised-feed');
  await setItem('flag-personalised-feed', true);
  await setItem('viewer', [null, { _id: 'u1' }]);

  // Offline, there is no answer that could replace the stored value.
  server.goOffline();
  await initializeLaunchDarkly();
  await storeFeedFlag('u1');
  expect(await storedFlag()).toBe('true');
  server.comeBack();
  // Now the service does answer, but for a logged-out user. That answer must not overwrite the
  // flag stored for `u1`.
  await changeLaunchDarklyUser({ countryCode: 'SG' });
  await storeFeedFlag();
  expect(await storedFlag()).toBe('true');

  // Only this answer is for `u1`, so it is the one that gets stored.
  server.world.flags['u1:personalised-feed'] = false;
  await changeLaunchDarklyUser({ id: 'u1' });
  await storeFeedFlag('u1');
  expect(await storedFlag()).toBe('false');
});

describe('feature flags in a component', () => {
  const store = makeStore();
  const wrapper = ({ children }: { children: ReactNode }) => <Provider store={store}>{children}</Provider>;
  // Waits inside `act`, so that the asynchronous reads and the renders they cause are finished
  // before the next expectation.
  const settle = () => act(() => new Promise<void>((resolve) => setTimeout(resolve, 20)));

  test('useFeatureFlag begins with the default, and reads the flag again after a log-in', async () => {
    const { world } = startSandbox();
    world.flags['u1:delete-comment'] = true;
    await initializeLaunchDarkly();
    const { result } = renderHook(() => useFeatureFlag('delete-comment', true), { wrapper });
    // The default shows at once, before the first read has finished.
    expect(result.current).toEqual([true]);
    world.flags['delete-comment'] = false;
    await changeLaunchDarklyUser({});
    // The raised count makes the hook read again. It has to follow the change of user, or the hook
    // could read the flag of the previous one.
    act(() => void store.dispatch({ type: INCREMENT_RELOGIN_COUNT }));
    await settle();
    expect(result.current).toEqual([false]);

    await changeLaunchDarklyUser({ id: 'u1' });
    act(() => void store.dispatch({ type: INCREMENT_RELOGIN_COUNT }));
    await settle();
    expect(result.current).toEqual([true]);
  });

  test('useSharedFeatureFlag reads a flag only once for many photos', async () => {
    startSandbox().world.flags['photo-zoom-in-android'] = true;
    await initializeLaunchDarkly();
    const photos = Array.from({ length: 5 }, () =>
      renderHook(() => useSharedFeatureFlag('photo-zoom-in-android'), { wrapper }),
    );
    await settle();
    // The sixth photo mounts after the flag has been read, and is not given time to settle: it
    // must have the value right away, without a second call to the service.
    photos.push(renderHook(() => useSharedFeatureFlag('photo-zoom-in-android'), { wrapper }));
    expect(photos.map(({ result }) => result.current)).toEqual(Array(6).fill([true]));
    expect(calls('boolVariation')).toHaveLength(1);
  });
});
