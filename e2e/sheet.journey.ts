/*
 * Tests the sheet in which people log in, sign up or ask for a new password, each time from a
 * freshly opened page. A test ends on the screen that follows success, or compares the result with
 * the storage or the sandbox world. The sandbox also supplies the email with the reset link, and
 * it delays the sign-up for the test about changing forms midway.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys } from './support';

const app = journeys();
/**
 * With `authType=login` the sheet opens at the log-in. The tests that begin with the sign-up leave
 * the parameter out.
 */
const path = '/open/AuthContainer?authType=login';
const email = 'robin@sandbox.test';

async function logIn(page: Page, password: string) {
  await page.getByLabel('Email').fill(email);
  // Without `exact`, a label that merely contains this word would match as well.
  await page.getByLabel('Password', { exact: true }).fill(password);
  await page.getByRole('button', { name: 'Log in' }).click();
}

test('a member logs in through the sheet after a wrong password', async () => {
  const page = await app.visit({ path });
  await logIn(page, 'plant-eater');
  await page.getByText('The email and password you entered don’t match.').waitFor();
  assert.equal(await page.getByLabel('Email').inputValue(), email);

  await logIn(page, 'plant-based');
  await page.waitForURL('**/feed');
  assert.equal(await page.evaluate(() => localStorage.getItem('username')), 'robin');
});

test('a taken email address leads from the sign-up to the log-in', async () => {
  const page = await app.visit({ path: '/open/AuthContainer' });
  await page.getByLabel('Email').fill(email);
  await page.getByText('That email is already taken').waitFor();
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByRole('heading', { name: 'Log In' }).waitFor();
  // The address typed for the sign-up has to be carried over into the other form.
  assert.equal(await page.getByLabel('Email').inputValue(), email);
});

test('somebody who changes to the log-in during a slow sign-up gets into the new account', async () => {
  const page = await app.visit({ path: '/open/AuthContainer' });
  const typed = { Email: 'nina@example.com', Password: 'green-apples', Username: 'nina' };
  for (const [label, text] of Object.entries(typed)) await page.getByLabel(label, { exact: true }).fill(text);
  // The rule has no status: it holds up one sign-up for 4000 ms and doesn't turn it down, since
  // the account must exist at the end.
  app.sandbox.refuse({ path: 'v1/auth/signup', late: 4000, times: 1 });
  const answer = page.waitForResponse(/auth\/signup/);
  await page.waitForTimeout(1500);
  await page.getByRole('button', { name: 'Sign up', exact: true }).click();
  // Half a second after the press the sign-up is still unanswered, so the change to the log-in
  // happens while it is pending.
  await page.waitForTimeout(500);
  await page.getByRole('button', { name: 'Already have an account? Log in' }).click();
  await page.getByRole('heading', { name: 'Log In' }).waitFor();
  await page.getByRole('button', { name: 'Log in', exact: true }).click();
  await page.getByRole('checkbox', { name: 'Baking' }).waitFor();
  await answer;
  // Gives the app time to act on the late answer before the account is checked.
  await page.waitForTimeout(500);
  const { people, accounts } = app.sandbox.world;
  assert.equal(accounts.get(people.named('nina').accountId)?.email, typed.Email);
});

test('a forgotten password can be reset by email', async () => {
  const page = await app.visit({ path });
  await page.getByLabel('Email').fill(email);
  await page.getByText('Forgot your password?').click();
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByText('An email containing further instructions is on its way to you!').waitFor();

  const mail = app.sandbox.world.mails.find(({ to }) => to === email);
  // The link in the mail begins with `sandbox:/`, which a browser can't open. The app's address
  // takes the place of that beginning, and the rest of the link is kept.
  await page.goto(mail!.link!.replace('sandbox:/', app.address));
  await page.locator('[name=password]').fill('plants-again');
  await page.getByText('Save').click();
  await page.getByText('Your new password is saved').waitFor();

  await page.goto(app.address + path);
  // Logging in with the new password shows that the server has taken it over, beyond the message
  // on the page.
  await logIn(page, 'plants-again');
  await page.waitForURL('**/feed');
});

test('Escape closes the sheet, also from inside a field', async () => {
  const page = await app.visit({ path });
  await page.getByLabel('Email').press('Escape');
  await page.waitForURL('**/feed');
});
