/*
 * Checks the harness the other tests rely on: requests reach the running test's sandbox, and
 * nothing survives into the next test. The tests run in order, because the second looks for what
 * the first left behind.
 */
import axios from 'axios';

import { storage } from '@/platform/storage';

import { network, TEST_ORIGIN } from './network';
import { startSandbox } from './startSandbox';

const ipAddress = `${TEST_ORIGIN}/ipinfo/json?token=any`;

test('the app’s client talks to the sandbox of the running test', async () => {
  const server = startSandbox();
  server.world.ipLocation.city = 'Bologna';
  storage.set('left', 'behind');
  expect((await axios.get(ipAddress)).data.city).toBe('Bologna');
  expect(server.requests).toHaveLength(1);

  server.refuse({ path: 'ipinfo', status: 503, times: 1 });
  await expect(axios.get(ipAddress)).rejects.toMatchObject({ response: { status: 503 } });

  // The long delay keeps the request pending, so that the abort settles it and not an answer.
  server.beSlow(60_000);
  const controller = new AbortController();
  const waiting = axios.get(ipAddress, { signal: controller.signal });
  controller.abort();
  await expect(waiting).rejects.toMatchObject({ code: 'ERR_CANCELED' });
});

test('the next test finds neither the stored data nor the sandbox of the former one', async () => {
  // Run alone, this would pass even if `afterEach` cleared nothing.
  expect(storage.get('left')).toBeUndefined();
  await expect(axios.get(ipAddress)).rejects.toMatchObject({ code: 'ERR_NETWORK' });
});

test('a request to the internet is stopped and noted, so that it fails the test', async () => {
  startSandbox();
  await expect(axios.get('https://example.com/page')).rejects.toMatchObject({ code: 'ERR_NETWORK' });
  // `splice(0)` also empties the list; otherwise `afterEach` would turn the noted request into a
  // failure of this test.
  expect(network.outsideRequests.splice(0)).toEqual(['GET https://example.com/page']);
});
