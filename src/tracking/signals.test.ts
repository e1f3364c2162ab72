/*
 * Checks which identity and which data a signal carries, from the stored ids to the body that the
 * sandbox server receives. The ids live in variables of the module under test, so they carry over
 * from one test to the next; only `freshModule` starts without them. `processSignal` returns
 * nothing to wait for, hence the short real pause in `untilSent`.
 */
import { removeItem, setItem } from '@/app/storage';
import { startSandbox } from '@test/startSandbox';

import * as signals from './signals';

const { getIdentifiers, initializeSignals, initializeUserId, processSignal, resetUniqueId, SignalType } = signals;

/** A fresh copy of the module, which has not read anything yet. */
function freshModule(): typeof signals {
  // The callback runs at once, so this first value is replaced before the return.
  let fresh = signals;
  jest.isolateModules(() => {
    fresh = jest.requireActual('./signals');
  });
  return fresh;
}

const sent = (server: ReturnType<typeof startSandbox>) =>
  server.requests.filter(({ path }) => path === '/signals').map(({ body }) => body);

const untilSent = () => new Promise((resolve) => setTimeout(resolve, 20));

test('the stored ids of installation and viewer are used until a log-out, which creates a new installation id', async () => {
  await setItem('uniqueId', 'stored-id');
  await setItem('viewerId', 'u1');
  await initializeSignals();
  expect(getIdentifiers()).toEqual({ userId: 'u1', uniqueId: 'stored-id' });

  // The removal must come first, because `initializeUserId` takes whatever the storage holds.
  await removeItem('viewerId');
  await Promise.all([resetUniqueId(), initializeUserId()]);
  const { userId, uniqueId } = getIdentifiers();
  expect(userId).toBeNull();
  expect(uniqueId).toMatch(/^[\da-f]{8}-[\da-f]{4}-4[\da-f]{3}-[89ab][\da-f]{3}-[\da-f]{12}$/);
  // Reading again gives the same id only if the reset has also stored it; otherwise `stored-id`
  // would return.
  await initializeSignals();
  expect(getIdentifiers().uniqueId).toBe(uniqueId);
});

test('a signal has the data that its kind needs, as it was at the call', async () => {
  const server = startSandbox();
  await initializeSignals();
  const data = { screen: 'dish', entityId: 'd1' };
  processSignal(SignalType.pageView, data);
  // `processSignal` copies the data during the call, so the body still says `d1`.
  data.entityId = 'changed';
  processSignal(SignalType.ipInfo);
  // The data is left out for this kind, even though it is passed.
  processSignal(SignalType.appLaunch, data);
  await untilSent();

  const common = { ...getIdentifiers(), timestamp: expect.any(Number) };
  const bodies = sent(server);
  expect(bodies).toHaveLength(3);
  expect(bodies).toContainEqual({ ...common, signal: 'pageView', data: { screen: 'dish', entityId: 'd1' } });
  expect(bodies).toContainEqual({ ...common, signal: 'ipInfo', data: {} });
  expect(bodies).toContainEqual({ ...common, signal: 'appLaunch' });
});

test('a signal from before the ids are known is dropped, and a failed request is ignored', async () => {
  const server = startSandbox();
  const early = freshModule();
  early.processSignal('appLaunch');
  await early.initializeSignals();
  await untilSent();
  expect(sent(server)).toEqual([]);

  server.goOffline();
  // The ids are known now, so a request is tried; its failure ends inside `processSignal`.
  early.processSignal('appLaunch');
  await untilSent();
});
