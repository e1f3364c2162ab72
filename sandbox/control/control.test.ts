/*
 * Drives the control page through `sandbox.fetch` alone, without a browser. `press` builds the
 * form post that a button would send; the tests then look at the redirect, at the page's HTML or
 * straight into `sandbox.world`. Each test makes its own sandbox, because a press changes state
 * that later requests see.
 */
import { unreadTotals } from '../chat/unread';
import { createSandbox } from '../sandbox';

const page = 'http://sandbox.test/sandbox';

/**
 * The content type matters: the control route reads the body as a form only if this header
 * contains "form", and only a form gets the redirect and the result on the page.
 */
const press = (command: string, fields: Record<string, string> = {}) =>
  new Request(`${page}/control`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/x-www-form-urlencoded' },
    body: String(new URLSearchParams({ command, ...fields })),
  });

test('the control page still opens while all other requests fail, and can end the failures', async () => {
  const sandbox = createSandbox();
  // The page also has to find the demo member under a new user name.
  sandbox.world.people.named('robin').username = 'rosemary';
  // Every URL path contains "/", so this rule is meant for all requests. Without `times` it has no
  // limit and lasts until `comeBack`.
  const answer = await sandbox.fetch(press('refuse', { path: '/', status: '500' }));
  expect(answer.headers.get('Location')).toBe('/sandbox#connection');
  expect((await sandbox.fetch(new Request('http://sandbox.test/flags'))).status).toBe(500);

  expect(await (await sandbox.fetch(new Request(page))).text()).toContain('Error 500');
  await sandbox.fetch(press('comeBack'));
  expect((await sandbox.fetch(new Request('http://sandbox.test/flags'))).status).toBe(200);
});

test('the control page reports the result of a press once', async () => {
  const sandbox = createSandbox();
  await sandbox.fetch(press('act', { type: 'followSuccess' }));
  const look = async () => (await (await sandbox.fetch(new Request(page))).text()).includes('role="status"');
  // The array awaits its items in order, so the second look starts only after the first page was
  // drawn and its result cleared.
  expect([await look(), await look()]).toEqual([true, false]);
  expect([...sandbox.world.notifications].at(-1)?.type).toBe('followSuccess');
});

test('members who have opened the app are on offer as receivers, the newest first', async () => {
  const sandbox = createSandbox();
  sandbox.world.people.named('priya').appVersion = '1.0.0';
  const options = /name="to">\s*<option value="priya">priya<\/option><option value="robin">/;
  expect(await (await sandbox.fetch(new Request(page))).text()).toMatch(options);
});

test('the first message of a new conversation is unread, even if both begin at the same moment', async () => {
  const sandbox = createSandbox();
  const { world } = sandbox;
  const moment = world.clock.iso();
  // Frozen, the clock gives the conversation and its first message the same time, so that time
  // cannot tell them apart.
  world.clock.iso = () => moment;
  await sandbox.fetch(press('write', { to: 'priya', username: 'kenji', text: 'Hello' }));
  expect(unreadTotals(world, world.people.named('priya').streamId).unread_count).toBe(1);
});

test('a like that is sent to a member is on one of their own posts', async () => {
  const sandbox = createSandbox();
  const { world } = sandbox;
  const { _id: priya } = world.people.named('priya');
  await sandbox.fetch(press('act', { to: 'priya', type: 'likeReviewSuccess' }));
  const told = world.notifications.filter(({ receiver }) => receiver === priya).at(-1);
  expect(world.reviews.get(told?.review)?.user).toBe(priya);
});
