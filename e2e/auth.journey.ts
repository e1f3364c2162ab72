/*
 * Takes visitors through signing up, logging in and resetting a password, with the sandbox
 * refusing, delaying or breaking single requests on the way. Two places keep an account: the
 * sign-in service, whose user the browser stores under a `firebase:authUser` key, and the app's
 * own members, found by email with `member`. Several tests stop between the two and check that the
 * person can still go on. The helpers press buttons by exact name and pause after each press, and
 * `passOnboarding` leads from the choice of interests to the explore screen.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { back, journeys, pauseBetweenPresses } from './support';

const app = journeys();
const wayIn = { path: '/signup/start' };

afterEach(() => app.sandbox.comeBack());

async function press(page: Page, name: string) {
  await page.getByRole('button', { name, exact: true }).click();
  await pauseBetweenPresses(page);
}

async function typeAddress(page: Page, email: string) {
  await page.getByLabel('email').fill(email);
  await press(page, 'Continue with email');
}

async function passOnboarding(page: Page) {
  await page.getByRole('checkbox', { name: 'Baking' }).click();
  await press(page, 'Next');
  // The test never ticks this box itself; choosing Baking must have done so.
  await page.getByRole('checkbox', { name: '#sourdough', checked: true }).waitFor();
  await press(page, "I'm all set!");
  await page.waitForURL('**/explore**');
}

const member = (email: string) => app.sandbox.world.people.find((person) => person.email === email);

/** Whether somebody is signed in at the sign-in service. */
const hasSignInUser = (page: Page) =>
  page.evaluate(() => Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser')));

test('the welcome appears only at the first start', async () => {
  const page = await app.visit({ stored: {} });
  await page.getByText('Find sustainable food').click();
  await press(page, 'Get started');
  await page.waitForURL('**/feed');
  await page.goto(app.address);
  await page.waitForURL('**/feed');
});

test('somebody signs up by email after a refused attempt, and completes the onboarding after a restart', async () => {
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

  // The account gets the password that is in the form now.
  await page.getByLabel('password').fill(' green pears ');
  await press(page, 'Sign up');
  await page.getByRole('checkbox', { name: 'Baking' }).waitFor();
  // The spaces around the new password must reach the account, so nothing on the way may trim
  // them.
  assert.equal(app.sandbox.world.accounts.get(member(email)?.accountId)?.password, ' green pears ');

  // Somebody who closes the app half-way gets the onboarding again.
  await page.goto(app.address);
  await passOnboarding(page);
  await page.goto(app.address);
  await page.waitForURL('**/feed');
  assert.equal(member(email)?.interests.length, 1);
  // Baking counts as one interest but brings two hashtags. The list is sorted because its order
  // does not matter here.
  assert.deepEqual([...member(email)!.followedHashtags].sort(), ['sourdough', 'veganbaking']);
});

test('a sign-up reports a username taken meanwhile, and leads to the log-in when the email address is taken', async () => {
  const page = await app.visit(wayIn);
  await typeAddress(page, 'zoe@example.com');
  await page.getByLabel('username').fill('zoe-2');
  await page.getByLabel('password').fill('green-apples');
  // Gives the check of the username time to finish while `zoe-2` is still free, so that the
  // sign-up itself is what finds it taken.
  await page.waitForTimeout(1500);
  const priya = app.sandbox.world.people.named('priya');
  priya.username = 'zoe-2';
  await press(page, 'Sign up');
  await page.getByText('Username already taken').waitFor();

  // The address was free when it was typed, which led to the sign-up form. It now belongs to
  // somebody else, while `zoe-3` is free, so the address alone is in the way.
  priya.username = 'priya';
  priya.email = 'zoe@example.com';
  await page.getByLabel('username').fill('zoe-3');
  await press(page, 'Sign up');
  await page.getByText('Welcome back,').waitFor();
  await page.getByText('Email is already in use').last().waitFor();
});

test('an unfinished sign-up can be completed after a restart, even when the password is forgotten', async () => {
  const email = 'left@example.com';
  const page = await app.visit(wayIn);
  await typeAddress(page, email);
  await page.getByLabel('password').fill('green-apples');
  // The sign-in service already has the account when this request fails, but the app has no member
  // for it. That is why the same address leads to the log-in form after the restart.
  app.sandbox.refuse({ path: 'v1/auth/signup', status: 400, times: 1 });
  await press(page, 'Sign up');
  await page.getByText('There was a problem creating your account').waitFor();

  await page.goto(app.address + wayIn.path);
  await typeAddress(page, email);
  await press(page, 'Forgot password?');
  await page.getByText('Password reset email has been sent').waitFor();
  const mail = app.sandbox.world.mails.find(({ to }) => to === email);
  // A browser cannot open the scheme of the link in the mail, so its beginning is replaced by the
  // address of the app.
  await page.goto(mail!.link!.replace('sandbox:/', app.address));
  await page.locator('[name=password]').fill('red-apples');
  await page.getByText('Save').click();
  await page.getByText('Your new password is saved').waitFor();

  await page.goto(app.address + wayIn.path);
  await typeAddress(page, email);
  await page.getByLabel('password').fill('red-apples');
  await press(page, 'Login');
  // Logging in to an account without a member ends on the sign-up form, and the password typed
  // there replaces the one from the reset. The log-in form can still be in the page behind it, so
  // `last()` takes the newer field.
  await page.getByLabel('username').waitFor();
  await page.getByLabel('password').last().fill('yellow-apples');
  await press(page, 'Sign up');
  await page.getByRole('button', { name: 'Next' }).waitFor();
  assert.equal(app.sandbox.world.accounts.get(member(email)?.accountId)?.password, 'yellow-apples');
});

test('somebody who leaves a slow sign-up can log in to the same account', async () => {
  const email = 'impatient@example.com';
  const page = await app.visit(wayIn);
  await typeAddress(page, email);
  await page.getByLabel('password').fill('green-apples');
  app.sandbox.refuse({ path: 'v1/auth/signup', late: 5000, times: 1 });
  // Both waits are set up before the press, or a quick request could pass unseen. They are awaited
  // apart: leaving must come after the request has gone out, and the onboarding is completed after
  // the late answer has come in.
  const [question, answer] = [page.waitForRequest(/auth\/signup/), page.waitForResponse(/auth\/signup/)];
  await press(page, 'Sign up');
  await question;
  await page.waitForTimeout(500);
  await back(page);
  await press(page, 'Continue with email');
  await page.getByText('Welcome back,').waitFor();
  await page.getByLabel('password').last().fill('green-apples');
  await press(page, 'Login');
  await page.getByRole('checkbox', { name: 'Baking' }).waitFor();
  await answer;
  await passOnboarding(page);
  assert.equal(app.sandbox.world.accounts.get(member(email)?.accountId)?.email, email);
});

// The first two cost the app its answer, and after a sign-up or a change of password it must still
// go on without a second press. The third has no `status`, and its answer just comes late.
for (const [trouble, how] of [
  ['breaks before the server has finished', { status: 0, takes: 1500 }],
  ['times out at a gateway', { status: 504, takes: 1500 }],
  ['is slow', { takes: 1500 }],
] as const) {
  test(`a new member signs up, changes their password and logs in again over a connection that ${trouble}`, async () => {
    // Gives `patient-0`, `patient-504` and `patient-slow`, so the three runs never share an
    // account.
    const name = `patient-${'status' in how ? how.status : 'slow'}`;
    const email = `${name}@example.com`;
    const page = await app.visit(wayIn);
    await typeAddress(page, email);
    await page.getByLabel('username').fill(name);
    await page.getByLabel('password').fill('green-apples');
    app.sandbox.refuse({ path: 'v1/auth/signup', ...how, times: 1 });
    await press(page, 'Sign up');
    await passOnboarding(page);

    await page.goto(`${app.address}/open/ChangePassword`);
    await page.getByRole('textbox', { name: 'Current password' }).fill('green-apples');
    // The string also matches longer labels that contain it, so this puts the same text into each
    // field for the new password.
    for (const field of await page.getByRole('textbox', { name: 'New password' }).all()) await field.fill('red-apples');
    app.sandbox.refuse({ path: 'update/password', ...how, times: 1 });
    await press(page, 'Change');
    await page.getByText('has been updated successfully').waitFor();

    const other = await app.visit(wayIn);
    await typeAddress(other, email);
    await other.getByLabel('password').fill('red-apples');
    app.sandbox.refuse({ path: 'signInWithPassword', ...how, times: 1 });
    await press(other, 'Login');
    if ('status' in how) {
      // A log-in changes nothing, so the app need not find out whether it was done: it shows the error at once.
      await other.getByText('A network error has occurred').waitFor();
      await press(other, 'Login');
    }
    await other.waitForURL('**/feed');
  });
}

test('a member logs in after a wrong password, and the session survives a restart', async () => {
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
  // `viewer` is a JSON array with the member at index 1. The fallback to an empty array keeps the
  // wait going while the entry does not exist.
  await page.waitForFunction(() => JSON.parse(localStorage.getItem('viewer') ?? '[]')[1]?.username === 'robin');
});

test('the dialog for Google accounts can be cancelled, and a new account from there needs no password', async () => {
  const page = await app.visit(wayIn);
  await press(page, 'Continue with Google');
  await press(page, 'Cancel');
  await press(page, 'Continue with Google');
  await press(page, 'Someone without an e-mail address');
  await page.getByText('Email is required').waitFor();
  // An account without an address cannot become a member, so the app must also have signed it out
  // at the service.
  assert.equal(await hasSignInUser(page), false);

  await press(page, 'Continue with Google');
  await press(page, 'Juno Park');
  await page.getByLabel('username').waitFor();
  assert.equal(await page.getByLabel('password').count(), 0);
  // Leaving the form signs the Google account out again. That can take a moment, so the page is
  // asked repeatedly, where `hasSignInUser` would look just once.
  await page.getByTestId('header-back-button').last().click();
  await page.waitForFunction(() => !Object.keys(localStorage).some((key) => key.startsWith('firebase:authUser')));

  await press(page, 'Continue with Google');
  await press(page, 'Juno Park');
  await press(page, 'Sign up');
  await passOnboarding(page);
  assert.ok(member('juno.park@example.com'));
});

test('offline, every form shows an error, keeps its input and works once the connection is back', async () => {
  const page = await app.visit(wayIn);
  await page.getByLabel('email').waitFor();
  app.sandbox.goOffline();
  await typeAddress(page, 'robin@sandbox.test');
  await page.getByText('We had a connection error').waitFor();
  app.sandbox.comeBack();
  // The address is not typed again: the form has kept it through the error.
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

  // Going back to the first form and typing an unknown address leads to the sign-up form, the last
  // one to be tried offline.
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
