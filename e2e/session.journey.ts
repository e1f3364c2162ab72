/*
 * Drives the app in a browser page against a sandbox server and checks to which member the phone
 * belongs around a log-in. `storedMembers` reads the names out of the page's localStorage, with
 * `ownerOf` turning the token there into a member of the sandbox world. `expectOnly` sets these
 * names beside the push tokens in that world and the requests the sandbox has recorded. The tests
 * share one `app`, and set up trouble by refusing requests or by changing the world's objects
 * directly.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, until } from './support';

const app = journeys();
const password = 'plant-based';
const invitation = '/signup?referralCode=MAYALIM';

// Ends refusals that a test has left in force, so that one which fails halfway doesn't hand them
// on to the next.
afterEach(() => app.sandbox.comeBack());

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Logs in from whichever page of the log-in is open. */
async function logInAs(page: Page, email: string) {
  // `count` answers at once without waiting, so a field has to be on the screen before this is
  // called.
  const isAsked = async (label: string) => (await page.getByLabel(label, { exact: true }).count()) > 0;
  await page
    .getByLabel(/^(email|password)$/)
    .last()
    .waitFor();
  // After a failed password sign-in the page may still ask for the password. The email step is
  // then skipped, and `email` is not used.
  if (!(await isAsked('password'))) {
    await page.getByLabel('email', { exact: true }).fill(email);
    await press(page, 'Continue with email');
    await page.getByLabel('password', { exact: true }).or(page.getByText('connection error')).waitFor();
  }
  // No password field means that the email step ended in the connection error. Returns without a
  // log-in, and leaves it to the caller to check the message.
  if (!(await isAsked('password'))) return;
  await page.getByLabel('password', { exact: true }).fill(password);
  await press(page, 'Login');
}

/**
 * Reads the payload of a JWT, the part between the first two dots, without checking the signature.
 * The `sub` is compared with `_id` if the issuer is `api`, and otherwise with `accountId`. A token
 * without dots is read as `{}` instead of failing to parse.
 */
function ownerOf(token = '') {
  const { iss, sub } = JSON.parse(Buffer.from(token.split('.')[1] ?? '', 'base64url').toString() || '{}');
  return app.sandbox.world.people.find((one) => sub === (iss === 'api' ? one._id : one.accountId))?.username;
}

/** The member that each part of the storage names. */
async function storedMembers(page: Page) {
  const stored = await page.evaluate(() => ({ ...localStorage }) as Record<string, string>);
  // Only the beginning of this key is fixed, so it is found by its prefix.
  const signedIn = Object.entries(stored).find(([key]) => key.startsWith('firebase:authUser'))?.[1];
  return {
    username: stored.username,
    token: ownerOf(stored.token),
    viewer: JSON.parse(stored.viewer ?? '[]')[1]?.username,
    signedIn: signedIn && JSON.parse(signedIn).email.split('@')[0],
  };
}

const only = (username: string) => ({ username, token: username, viewer: username, signedIn: username });

/** The app's push token. The push service knows it a little later than the storage. */
async function pushTokenOf(page: Page): Promise<string> {
  const read = () => page.evaluate(() => localStorage.getItem('playedPushToken') ?? '');
  await until(async () => app.sandbox.world.phones.tokens.includes(await read()));
  return read();
}

/**
 * Checks that the phone belongs to one member: in the storage, for push messages, on the screen and in its requests.
 */
async function expectOnly(username: string, page: Page) {
  const { world, requests } = app.sandbox;
  // Only `viewer` is waited for. The comparison that follows reads the storage once, so the other
  // three names must be right by then.
  await until(async () => (await storedMembers(page)).viewer === username);
  assert.deepEqual(await storedMembers(page), only(username));

  const phone = await pushTokenOf(page);
  // Computed anew on each call, because the world changes while the test waits. Two names here
  // would mean that messages for the former member still reach this phone.
  const reached = () => world.people.filter(({ pushTokens }) => pushTokens.some(({ token }) => token === phone));
  await until(() => reached().length > 0);
  assert.deepEqual(
    reached().map((person) => person.username),
    [username],
  );

  // Marks where the requests of the coming page load begin, so that those made earlier, perhaps
  // for another member, don't count.
  const before = requests.length;
  await page.goto(`${app.address}/open/Settings`);
  await page.getByText(`Welcome, ${username}`).waitFor();
  const bearers = requests
    .slice(before)
    .flatMap(({ path, headers }) => (/^\/api\//.test(path) ? headers.authorization! : []));
  // The `bearer ` prefix can stay on, because `ownerOf` looks only at what follows the first dot.
  assert.deepEqual([...new Set(bearers.map((bearer) => ownerOf(bearer)))], [username]);
}

test('changing accounts keeps the former member until the log-in succeeds, and then leaves only the new one', async () => {
  const page = await app.visit({ path: '/signup/start' });
  await logInAs(page, 'robin@sandbox.test');
  await page.waitForURL('**/feed');
  await expectOnly('robin', page);

  await page.goto(app.address + invitation);
  // Each entry breaks the log-in at another request and gives the message that the member then
  // sees.
  const troubles: [path: string, told: string][] = [
    [':createAuthUri', 'We had a connection error'],
    [':signInWithPassword', 'A network error has occurred'],
    [':lookup', 'A network error has occurred'],
    ['users/login-info', 'We had a connection error'],
  ];
  for (const [path, told] of troubles) {
    app.sandbox.refuse({ path, status: 0 });
    // Two rounds expect the same text, so the text alone can't show that this round has failed. A
    // refusal recorded after this point can.
    const asked = app.sandbox.requests.length;
    await logInAs(page, 'mayalim@sandbox.test');
    // The error message of the last failure may still be shown.
    await until(() => app.sandbox.requests.slice(asked).some(({ isRefused }) => isRefused));
    await page.getByText(told).last().waitFor();
    app.sandbox.comeBack();
    // Robin must still be the member in all four places, although the log-in of another member was
    // under way.
    assert.deepEqual(await storedMembers(page), only('robin'));
  }
  await page.goto(app.address);
  await expectOnly('robin', page);

  await page.goto(app.address + invitation);
  // The requests that follow the log-in fail as well, once each.
  for (const path of ['minimal/mayalim', 'notificationTokens', 'update/notificationToken']) {
    // `times: 1` uses up each rule with one request, so a repeated request gets through.
    app.sandbox.refuse({ path, status: 500, times: 1 });
  }
  const before = app.sandbox.requests.length;
  await logInAs(page, 'mayalim@sandbox.test');
  await page.waitForURL('**/feed');
  // The reload has to wait for this request. Otherwise the single refusal could still be unused
  // and hit the repetition instead.
  await until(() => app.sandbox.requests.slice(before).some(({ path }) => path.endsWith('update/notificationToken')));
  // A failed registration for push messages is repeated when the app is opened again.
  await page.reload();
  await expectOnly('mayalim', page);
});

test('going back after a log-in skips the log-in screens', async () => {
  const { phones } = app.sandbox.world;
  const page = await app.visit({ path: '/open/Settings' });
  await page.goto(`${app.address}/feed`);
  phones.send(await pushTokenOf(page), { data: { type: 'signup' }, arrives: 'tapped' });
  await logInAs(page, 'robin@sandbox.test');
  await page.waitForURL('**/feed');
  await page.goBack();
  // The settings show this greeting, and they were opened before the feed and the log-in. One step
  // back must therefore pass over both.
  await page.getByText('Welcome, robin').waitFor();

  await page.goto(app.address + invitation);
  await logInAs(page, 'mayalim@sandbox.test');
  await page.waitForURL('**/feed');
  await page.goBack();
  await page.getByText('Welcome, mayalim').waitFor();
});

test('a slow sign-in service does not delay the start for a logged-in member', async () => {
  const page = await app.visit({ path: '/signup/start' });
  await logInAs(page, 'robin@sandbox.test');
  await page.waitForURL('**/feed');
  await until(async () => (await storedMembers(page)).viewer === 'robin');

  // Stays false until a delayed request to the sign-in service is let through after 8 seconds. The
  // member's data must arrive with status 200 while it is still false.
  let isAnswered = false;
  await page.route(/identitytoolkit|securetoken/, async (route) => {
    await page.waitForTimeout(8000);
    isAnswered = true;
    await route.continue();
  });
  // Listens before the reload, so that a quick response isn't missed.
  const answer = page.waitForResponse(/users\/minimal/);
  await page.reload();
  assert.deepEqual([(await answer).status(), isAnswered], [200, false]);
  // Some handlers may still be waiting out their 8 seconds, and their late errors must not fail
  // the test.
  await page.unrouteAll({ behavior: 'ignoreErrors' });
});

test('a member whose account was disabled is told so, and can log in to another account', async () => {
  const page = await app.visit({ path: '/signup/start' });
  await logInAs(page, 'kenji@sandbox.test');
  await page.waitForURL('**/feed');
  await until(async () => (await storedMembers(page)).viewer === 'kenji');

  // Closes the app first: otherwise one of its requests could be refused, and end the session at once.
  await page.goto('about:blank');
  const { accounts, people } = app.sandbox.world;
  accounts.get(people.named('kenji').accountId)!.isDisabled = true;
  await page.goto(app.address);
  await page.getByText('The user must sign in again').waitFor();
  assert.equal((await storedMembers(page)).username, undefined);
  // A mark that a reload would remove.
  await page.evaluate(() => Object.assign(window, { isSame: true }));
  await page.goBack();
  await page.getByTestId('feed-tab').waitFor();
  // The mark is still there, so going back stayed within the same document.
  assert.equal(await page.evaluate(() => 'isSame' in window), true);
  await page.goForward();
  await logInAs(page, 'kenji@sandbox.test');
  await page.getByText('has been disabled').waitFor();
  // Leads back to the email step. At the password step `logInAs` would not fill in Robin's
  // address.
  await page.getByTestId('header-back-button').last().click();
  await logInAs(page, 'robin@sandbox.test');
  await page.waitForURL('**/feed');
});
