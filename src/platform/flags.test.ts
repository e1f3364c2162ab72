/*
 * Runs the phone's flag client against a simulated service whose answers the tests hold back. That
 * makes the time between request and answer observable: which flags apply then, and whether a
 * later user has to wait. Each user's request is kept by key until the test answers it.
 */
import { createFlagClient } from './flags.ts';

const FLAG = 'personalised-feed';
const custom = { appVersion: '1.0.0', build: '1', language: 'en' };
const robin = { key: 'robin', custom };
const kim = { key: 'kim', custom };

type Answer = (value: boolean) => void;

/** Simulates the flag service. Each user's request waits until the returned function answers it. */
function simulateService() {
  const requests = new Map<string, Answer>();
  jest.spyOn(globalThis, 'fetch').mockImplementation((input) => {
    // The address carries the user as Base64url-encoded JSON, from which the key is read.
    const [, user] = /\/contexts\/([^/?]+)/.exec(String(input)) ?? [];
    // Requests without a user in the address are accepted at once, so they hold nothing up.
    if (!user) return Promise.resolve(new Response('', { status: 202 }));
    const { key } = JSON.parse(Buffer.from(user, 'base64url').toString());
    return new Promise((resolve) => {
      requests.set(key, (value) => resolve(Response.json({ [FLAG]: { version: 1, variation: 0, value } })));
    });
  });
  return async (key: string, value: boolean) => {
    // The request may not have been sent yet when a test calls this, so it polls until there is
    // one.
    while (!requests.has(key)) await new Promise((resolve) => setTimeout(resolve, 1));
    requests.get(key)?.(value);
    requests.delete(key);
  };
}

beforeEach(() => {
  // The library logs every step.
  jest.spyOn(console, 'log').mockReturnValue();
});

afterEach(() => jest.restoreAllMocks());

test('the flags of the last run apply until the service answers', async () => {
  const answer = simulateService();
  const firstRun = createFlagClient();
  // Both must run at once: awaiting `configure` alone would wait for an answer that nobody gives.
  await Promise.all([firstRun.configure('mobile key', robin), answer('robin', true)]);
  expect(await firstRun.boolVariation(FLAG, false)).toBe(true);
  await firstRun.close();

  const flags = createFlagClient();
  let isSettled = false;
  const configured = flags.configure('mobile key', robin).then(() => {
    isSettled = true;
  });
  // No answer has been given yet, so the client can only become ready with the flags that the
  // first run stored.
  while (!(await flags.isInitialized())) await new Promise((resolve) => setTimeout(resolve, 1));
  expect(await flags.boolVariation(FLAG, false)).toBe(true);
  expect(isSettled).toBe(false);
  await Promise.all([configured, answer('robin', false)]);
  expect(await flags.boolVariation(FLAG, false)).toBe(false);
  await flags.close();
});

test('an unanswered request neither keeps the former user’s flags nor delays those of the next user', async () => {
  const answer = simulateService();
  const flags = createFlagClient();
  await Promise.all([flags.configure('mobile key', robin), answer('robin', true)]);

  // This request stays unanswered for good; the empty handler keeps a rejection from failing the
  // test.
  flags.identify({ key: 'nobody', custom }).catch(() => {});
  // Nothing is stored for this user, so the client must count as not ready instead of offering the
  // former user's flags.
  expect(await flags.isInitialized()).toBe(false);
  await Promise.all([flags.identify(kim), answer('kim', true)]);
  expect(await flags.boolVariation(FLAG, false)).toBe(true);
  await flags.close();
});
