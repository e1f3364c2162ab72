import assert from 'node:assert/strict';
import { test } from 'node:test';

import { journeys } from './support';

const app = journeys();
const path = '/open/AuthContainer?authType=login';
const member = { email: 'robin@sandbox.test', password: 'plant-based' };

test('a member logs in through the sheet after a wrong password', async () => {
  const page = await app.visit({ path });
  await page.getByLabel('Email').fill(member.email);
  await page.getByLabel('Password', { exact: true }).fill('plant-eater');
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByText('The email and password you entered don’t match.').waitFor();
  assert.equal(await page.getByLabel('Email').inputValue(), member.email);

  await page.getByLabel('Password', { exact: true }).fill(member.password);
  await page.getByRole('button', { name: 'Log in' }).click();
  await page.getByLabel('Email').waitFor({ state: 'detached' });
  await page.getByLabel('feed tab').waitFor();
  assert.equal(await page.evaluate(() => localStorage.getItem('username')), 'robin');
});

test('a forgotten password is chosen anew by mail, and the address need not be typed again', async () => {
  const page = await app.visit({ path });
  await page.getByLabel('Email').fill(member.email);
  await page.getByText('Forgot your password?').click();
  await page.getByRole('button', { name: 'Submit' }).click();
  await page.getByText('An email containing further instructions is on its way to you!').waitFor();
  assert.equal(app.sandbox.world.mails.filter(({ to }) => to === member.email).length, 1);
});

test('the sheet closes with Escape', async () => {
  const page = await app.visit({ path });
  await page.getByLabel('Email').fill(member.email);
  await page.keyboard.press('Escape');
  await page.getByLabel('Email').waitFor({ state: 'detached' });
});
