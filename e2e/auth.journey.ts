import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys } from './support';

const app = journeys();
const wayIn = { path: '/signup/start' };

afterEach(() => app.sandbox.comeBack());

async function press(page: Page, name: string) {
  await page.getByRole('button', { name, exact: true }).click();
  // Nobody means two presses that follow each other faster.
  await page.waitForTimeout(100);
}

async function typeAddress(page: Page, email: string) {
  await page.getByLabel('email').fill(email);
  await press(page, 'Continue with email');
}

async function passOnboarding(page: Page) {
  await page.getByRole('checkbox', { name: 'Baking' }).click();
  await press(page, 'Next');
  await page.getByRole('checkbox', { name: '#sourdough', checked: true }).waitFor();
  await press(page, "I'm all set!");
  await page.waitForURL('**/explore**');
}

const member = (email: string) => app.sandbox.world.people.find((person) => person.email === email);

/** Whether somebody is signed in at the sign-in service. */
const hasSignInUser = (page: Page) =>
  page.evaluate(() => Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser')));

test('a new phone sees the welcome once', async () => {
  const page = await app.visit({ stored: {} });
  await page.getByText('Find sustainable food').click();
  await press(page, 'Get started');
  await page.waitForURL('**/feed');
  await page.goto(app.address);
  await page.waitForURL('**/feed');
});

test('somebody signs up by e-mail, although the first try is refused, and passes the onboarding in the end', async () => {
  const email = 'nina@example.com';
  const page = await app.visit(wayIn);
  await typeAddress(page, email);
  await page.getByLabel('username').fill('robin');
  await page.getByText('Username already taken').waitFor();
  await page.getByLabel('username').fill('nina');
  await page.getByLabel('password').fill('green-apples');

  app.sandbox.refuse({ method: 'POST', path: 'v1/auth/signup', status: 400, times: 1 });
  await press(page, 'Sign up');
  await page.getByText('There was a problem creating your account').waitFor();
  assert.equal(await page.getByLabel('username').inputValue(), 'nina');
  assert.equal(await page.getByLabel('password').inputValue(), 'green-apples');

  // What stands in the form counts, also another password.
  await page.getByLabel('password').fill(' green pears ');
  await press(page, 'Sign up');
  await page.getByRole('checkbox', { name: 'Baking' }).waitFor();
  assert.equal(app.sandbox.world.accounts.get(member(email)?.accountId)?.password, ' green pears ');

  // Whoever closes the app half-way is asked again.
  await page.goto(app.address);
  await passOnboarding(page);
  await page.goto(app.address);
  await page.waitForURL('**/feed');
  assert.equal(member(email)?.interests.length, 1);
  assert.deepEqual([...member(email)!.followedHashtags].sort(), ['sourdough', 'veganbaking']);
});

test('a name that was taken meanwhile loses its tick, and an address of somebody else leads to the log-in', async () => {
  const page = await app.visit(wayIn);
  await typeAddress(page, 'zoe@example.com');
  await page.getByLabel('username').fill('zoe-2');
  await page.getByLabel('password').fill('green-apples');
  await page.waitForTimeout(1500);
  const priya = app.sandbox.world.people.named('priya');
  priya.username = 'zoe-2';
  await press(page, 'Sign up');
  await page.getByText('Username already taken').waitFor();

  priya.username = 'priya';
  priya.email = 'zoe@example.com';
  await page.getByLabel('username').fill('zoe-3');
  await press(page, 'Sign up');
  await page.getByText('Welcome back,').waitFor();
  await page.getByText('Email is already in use').last().waitFor();
});

test('an address left over from a refused sign-up leads back to the form', async () => {
  const page = await app.visit(wayIn);
  await typeAddress(page, 'left@example.com');
  await page.getByLabel('password').fill('green-apples');
  app.sandbox.refuse({ path: 'v1/auth/signup', status: 400, times: 1 });
  app.sandbox.refuse({ path: 'accounts:delete', status: 500, times: 1 });
  await press(page, 'Sign up');
  await page.getByText('There was a problem creating your account').waitFor();

  const later = await app.visit(wayIn);
  await typeAddress(later, 'left@example.com');
  await later.getByLabel('password').fill('green-apples');
  await press(later, 'Login');
  await later.getByLabel('username').waitFor();
  await later.getByLabel('password').last().fill('red-apples');
  await press(later, 'Sign up');
  await later.getByRole('button', { name: 'Next' }).waitFor();
  assert.ok(member('left@example.com'));
});

test('a known address is asked for its password, and the session outlives a restart', async () => {
  const page = await app.visit(wayIn);
  await typeAddress(page, 'robin@sandbox.test');
  await page.getByLabel('password').fill('plant-basd');
  await press(page, 'Login');
  await page.getByText('Password does not match').waitFor();
  assert.equal(await page.getByLabel('password').inputValue(), 'plant-basd');

  await page.getByLabel('password').fill('plant-based');
  await page.getByLabel('password').press('Enter');
  await page.waitForURL('**/feed');
  assert.equal(await hasSignInUser(page), true);
  await page.reload();
  await page.waitForFunction(() => JSON.parse(localStorage.getItem('viewer') ?? '[]')[1]?.username === 'robin');
});

test('the dialog of a provider can be closed; a new account there needs no password', async () => {
  const page = await app.visit(wayIn);
  await press(page, 'Continue with Google');
  await press(page, 'Cancel');
  await press(page, 'Continue with Google');
  await press(page, 'Someone without an e-mail address');
  await page.getByText('Email is required').waitFor();
  assert.equal(await hasSignInUser(page), false);

  await press(page, 'Continue with Google');
  await press(page, 'Juno Park');
  await page.getByLabel('username').waitFor();
  assert.equal(await page.getByLabel('password').count(), 0);
  await page.getByTestId('header-back-button').last().click();
  await page.waitForFunction(() => !Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser')));

  await press(page, 'Continue with Google');
  await press(page, 'Juno Park');
  await press(page, 'Sign up');
  await passOnboarding(page);
  assert.ok(member('juno.park@example.com'));
});

test('without a line every form says so, keeps what was typed and works when the line is back', async () => {
  const page = await app.visit(wayIn);
  await page.getByLabel('email').waitFor();
  app.sandbox.goOffline();
  await typeAddress(page, 'robin@sandbox.test');
  await page.getByText('We had a connection error').waitFor();
  app.sandbox.comeBack();
  await press(page, 'Continue with email');

  await page.getByLabel('password').fill('plant-based');
  app.sandbox.goOffline();
  await press(page, 'Forgot password?');
  await page.getByText('A network error has occurred').waitFor();
  app.sandbox.comeBack();
  await press(page, 'Forgot password?');
  await page.getByText('Password reset email has been sent').waitFor();

  app.sandbox.goOffline();
  await press(page, 'Login');
  await page.getByText('A network error has occurred').waitFor();
  assert.equal(await page.getByLabel('password').inputValue(), 'plant-based');
  app.sandbox.comeBack();

  await page.getByTestId('header-back-button').last().click();
  await typeAddress(page, 'offline@example.com');
  await page.getByLabel('password').fill('green-apples');
  app.sandbox.goOffline();
  await press(page, 'Sign up');
  await page.getByText('A network error has occurred').waitFor();
  app.sandbox.comeBack();
  await press(page, 'Sign up');
  await page.getByRole('button', { name: 'Next' }).waitFor();
});
