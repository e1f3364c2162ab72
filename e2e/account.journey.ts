/*
 * Drives the app in a browser through what members can do to their own account: edit fields,
 * choose an identity, replace the picture and delete everything. Each test starts signed in by way
 * of stored values instead of the log-in form, works on the page, and then reads the person's
 * record in `app.sandbox.world`. The tests share one `app`, so each signs in as a different
 * person. Slowness set on the sandbox is shared too, and the hook after each test is there to end
 * it.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { back, journeys, pauseBetweenPresses, withoutWelcome } from './support';

const app = journeys();
afterEach(() => app.sandbox.comeBack());

const stored = (username: string) => ({ ...withoutWelcome, username, token: app.sandbox.tokenOf(username) });
/**
 * A string matches any part of a button's name and ignores case, so rows that need a precise match
 * pass an anchored pattern such as `^Name, `.
 */
const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name });

test('a member edits their profile, and the changes show at once and after a restart', async () => {
  const page = await app.visit({ path: '/open/EditProfile', stored: stored('kenji') });
  const kenji = app.sandbox.world.people.named('kenji');

  const change = async (label: string, typed: string) => {
    await row(page, new RegExp(`^${label}, `)).click();
    await page.getByRole('textbox', { name: label }).fill(typed);
    await row(page, 'Update').click();
    // A message from an earlier change may still be on the screen, and Playwright refuses to wait
    // for a locator with several matches, hence `first()`. The wait for the text field to go away
    // then shows that this form has closed before the next row is pressed.
    await page.getByText('has been updated successfully').first().waitFor();
    await page.getByRole('textbox', { name: label }).waitFor({ state: 'detached' });
  };
  await change('Name', 'Kenji of the noodles');
  await change('Bio', 'Soup first 🍜');
  await change('Website', 'https://noodles.example');
  await row(page, /^Home, /).click();
  await page.getByPlaceholder('Search').fill('Port');
  await row(page, 'change country to Portugal').click();
  await row(page, /^Identity, /).click();
  await page.getByRole('radio', { name: 'Pescatarian' }).click();
  await row(page, 'Update').click();
  await row(page, /^Identity, Pescatarian$/).waitFor();

  // Somebody else takes the name between its check and the save.
  await row(page, /^Username, /).click();
  await page.getByRole('textbox', { name: 'Username' }).fill('noodles');
  await page.getByText('Valid', { exact: true }).waitFor();
  // The rival is renamed directly in the sandbox's data, after the form has already said Valid, so
  // the save is the first to meet the conflict.
  const rival = app.sandbox.world.people.named('priya');
  rival.username = 'noodles';
  await row(page, 'Update').click();
  await page.getByText('There was an error updating your username. Please try again.').waitFor();
  await page.getByRole('button', { name: 'OK' }).click();
  await page.getByText('This username has been taken').waitFor();
  await page.getByRole('textbox', { name: 'Username' }).fill('Kenji Noodles');
  await page.getByText('Valid', { exact: true }).waitFor();
  await row(page, 'Update').click();

  // The first round reads what the running app shows, the second what it loads again. The username
  // typed as `Kenji Noodles` must come back as `kenjinoodles`, in lower case and without the
  // space.
  for (const isRestarted of [false, true]) {
    if (isRestarted) await page.reload();
    const shown = [
      'Username, kenjinoodles',
      'Name, Kenji of the noodles',
      'Home, Portugal',
      'Website, https://noodles.example',
    ];
    for (const name of shown) await page.getByRole('button', { name, exact: true }).waitFor();
    await row(page, /^Bio, Soup first 🍜$/).waitFor();
  }
  assert.equal(kenji.homeCountryCode, 'PT');
});

test('a member without an identity is asked for it once, on the way to their profile', async () => {
  const bia = app.sandbox.world.people.named('biasouza');
  bia.identity = undefined;
  const page = await app.visit({ stored: { ...stored('biasouza'), userReferralPopover: 'true' } });
  await row(page, 'profile-icon').click();
  await page.getByTestId('choose-identity-button').click();
  await page.getByRole('radio', { name: 'pescatarian-button' }).click();
  await page.getByTestId('choose-identity-button').click();
  await page.getByRole('heading', { name: 'biasouza' }).waitFor();
  assert.equal(bia.identity, 'pescatarian');

  // Both ways back must lead to the feed and not to the question about identity. Each round ends
  // on the profile, where the next one starts.
  for (const leave of [() => page.goBack(), () => back(page)]) {
    await leave();
    await page.waitForURL('**/feed');
    await row(page, 'profile-icon').click();
    await page.getByRole('heading', { name: 'biasouza' }).waitFor();
    assert.equal(await page.getByTestId('choose-identity-button').count(), 0);
  }
});

test('a member can edit their profile while a new picture is uploaded over a slow connection', async () => {
  const page = await app.visit({ path: '/open/EditProfile', stored: stored('robin') });
  const robin = app.sandbox.world.people.named('robin');
  const before = robin.avatar;
  await page.getByTestId('avatar-image').click();
  await page.getByTestId('add-photo-gallery-img-1').click();
  const done = page.getByRole('button', { name: 'Done', exact: true });
  await done.waitFor();
  app.sandbox.beSlow(1500);
  await done.click();
  await page.getByTestId('avatar-is-loading').waitFor();

  await pauseBetweenPresses(page);
  await row(page, /^Name, /).click();
  await page.getByRole('textbox', { name: 'Name' }).fill('Robin of the soups');
  // The old picture is still on the record at this point, which proves that the form was opened
  // and filled during the upload.
  assert.equal(robin.avatar, before, 'The form could be edited only after the upload');
  await row(page, 'Update').click();
  await row(page, 'Name, Robin of the soups').waitFor();

  await page.getByTestId('avatar-is-loading').waitFor({ state: 'detached' });
  assert.notEqual(robin.avatar, before);
});

test('deleting an account makes its member a visitor and removes their data from the phone', async () => {
  const { world } = app.sandbox;
  const { _id } = world.people.named('lucia');
  const page = await app.visit({ path: '/open/Settings', stored: stored('lucia') });
  await page.getByText('Welcome, lucia').waitFor();
  await row(page, 'Delete Account').click();
  await row(page, 'Other').click();
  await page.getByRole('textbox').fill('I cook for myself now.');
  await row(page, 'Next').click();
  // One refusal is enough for the first press to fail, and the press on Try again then gets
  // through.
  app.sandbox.refuse({ path: _id, method: 'DELETE', status: 500, times: 1 });
  await page.getByRole('button', { name: 'Delete account', exact: true }).click();
  await row(page, 'Try again').click();
  await page.getByText('Account deleted').waitFor();
  await row(page, 'OK').click();
  await page.waitForURL('**/feed');

  // The record stays in the world and is marked as gone, so it can still be found by the `_id`
  // read before the deletion.
  assert.equal(world.people.get(_id)?.isGone, true);
  const kept = await page.evaluate(() => JSON.stringify({ ...localStorage }));
  assert.doesNotMatch(kept, new RegExp(`lucia|identity|${_id}`));
  await page.goto(`${app.address}/sandbox`);
  await page.getByText('other: I cook for myself now.').waitFor();
});
