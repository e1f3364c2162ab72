import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { test } from 'node:test';

import type { Locator, Page } from 'playwright-core';

import { journeys } from './support';

const app = journeys();

/** Two quick taps on the spot where the button is now. They carry their own timestamps, however busy the page is. */
async function tapTwice(page: Page, button: Locator, pause = 60) {
  const { x, y, width, height } = (await button.boundingBox())!;
  const glass = await page.context().newCDPSession(page);
  const begin = Date.now();
  const touch = (type: 'touchStart' | 'touchEnd', after: number) => {
    const touchPoints = type === 'touchStart' ? [{ x: x + width / 2, y: y + height / 2 }] : [];
    return glass.send('Input.dispatchTouchEvent', { type, touchPoints, timestamp: (begin + after) / 1000 });
  };
  const tap = (after: number) => Promise.all([touch('touchStart', after), touch('touchEnd', after + 10)]);
  // Does not wait until the page has handled the first tap.
  const first = tap(0);
  await page.waitForTimeout(pause);
  await Promise.all([first, tap(pause)]);
  await glass.detach();
}

const twice = { 'a finger': tapTwice, 'a mouse': (_: Page, button: Locator) => button.dblclick() };

const rest = async (page: Page) => {
  // On a busy machine, the button may only just have been drawn.
  await page.evaluate(() => new Promise((resolve) => requestIdleCallback(resolve, { timeout: 5000 })));
  await page.waitForTimeout(500);
};

for (const [hand, pressTwice] of Object.entries(twice)) {
  test(`a double press with ${hand} leaves only one screen, even when the next button is in the same place`, async () => {
    const stored = app.asMember('robin');
    const page = await app.visit({ path: '/create/social', stored });
    await page.getByTestId('selectedMedia').click();

    // Picks two photos, which are cropped, and a video, which is previewed.
    const done = page.getByRole('button', { name: 'Done', exact: true });
    const tick = page.getByLabel('arrow-forward');
    const removals = page.getByTestId('remove-photo');
    for (const [index, position] of [1, 2, 6].entries()) {
      await page.getByTestId(`add-photo-gallery-img-${position}`).click();
      await done.waitFor();
      await rest(page);
      await pressTwice(page, done);
      await removals.nth(index).waitFor();
      await rest(page);
      assert.equal(await tick.isVisible(), true);
    }
    await pressTwice(page, removals.first());
    await rest(page);
    assert.equal(await removals.count(), 2);

    // The form below the picker has "Post" in that corner.
    await pressTwice(page, tick);
    await rest(page);
    assert.equal(new URL(page.url()).pathname, '/create/social');

    // The close button of the in-app browser lies over the back arrow of the settings.
    const settings = await app.visit({ path: '/open/Settings', stored });
    await settings.getByText('Privacy Policy').click();
    await rest(settings);
    await pressTwice(settings, settings.getByLabel('close', { exact: true }));
    await rest(settings);
    assert.equal(new URL(settings.url()).pathname, '/open/Settings');
  });
}

test('a second press does not hit a button that the first has pushed under the pointer', async () => {
  const page = await app.visit({ path: '/open/AuthContainer?authType=login' });
  const logIn = page.getByRole('button', { name: 'Log in', exact: true });
  await logIn.waitFor();
  await rest(page);
  // The error messages of the empty form push "Forgot your password?" under the pointer.
  await logIn.dblclick();
  await rest(page);
  assert.equal(new URL(page.url()).pathname, '/open/AuthContainer');
});

test('a second press on "Retry" does not open what has appeared in its place', async () => {
  const { people, reviews } = app.sandbox.world;
  const robin = people.named('robin')._id;
  const own = reviews.find(({ type, user }) => type === 'dish' && user === robin)!;
  const path = `/reviews/${own._id}`;
  const page = await app.visit({
    path,
    stored: app.asMember('robin'),
  });
  const menu = page.getByRole('button', { name: 'edit icon' });
  await menu.waitFor();
  await rest(page);
  app.sandbox.refuse({ path: own._id, status: 500, times: 1 });
  await menu.click();
  const retry = page.getByRole('button', { name: 'Retry' });
  await retry.waitFor();
  await rest(page);
  await tapTwice(page, retry);
  await rest(page);
  assert.equal(await page.getByRole('button', { name: 'See Impact' }).isVisible(), true);
  assert.equal(new URL(page.url()).pathname, path);
});

test('a double press turns only one page of the introduction to reviews', async () => {
  const page = await app.visit({ path: '/open/Step0TypeOrOnboarding' });
  await page.getByText('Why should you review?').click();
  const next = page.getByRole('button', { name: 'Next', exact: true });
  await rest(page);
  await tapTwice(page, next);
  await rest(page);
  // The last page has another button in its place.
  assert.equal(await next.isVisible(), true);
  await tapTwice(page, next);
  await page.getByRole('button', { name: 'Post a review', exact: true }).waitFor({ timeout: 2000 });
});

test('a second press does not hit a button that the first has revealed', async () => {
  const { collections, people, reviews } = app.sandbox.world;
  const robin = people.named('robin')._id;
  const list = collections.find(({ tags, user }) => user === robin && tags.length > 1)!;
  const [tag, nextTag] = list.tags;
  const parcel = reviews.find(({ sales }) => sales?.title === 'Plant power tee')!;
  const open = (path: string) => app.visit({ path, stored: app.asMember('robin') });
  const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last();
  const pressTwice = async (page: Page, name: string) => {
    await button(page, name).scrollIntoViewIfNeeded();
    await rest(page);
    // Slowly enough for the page to change in between.
    await tapTwice(page, button(page, name), 150);
    await page.waitForTimeout(500);
  };

  // The tags of a list move up when one goes.
  const editing = await open(`/open/EditCollection?collectionID=${list._id}`);
  await pressTwice(editing, tag!);
  assert.deepEqual(
    [await button(editing, tag!).isVisible(), await button(editing, nextTag!).isVisible()],
    [false, true],
  );

  // The back arrow of the address page lies over the close button of the checkout.
  const buying = await open(`/reviews/${parcel._id}`);
  await button(buying, 'Buy').click();
  await button(buying, 'Add address').click();
  await pressTwice(buying, 'back');
  assert.equal(await button(buying, 'Add address').isVisible(), true);

  // Both forms have the link to the other one in the same place.
  const sheet = await open('/open/AuthContainer?authType=login');
  await pressTwice(sheet, 'New to zorvela? Sign up');
  await button(sheet, 'Already have an account? Log in').waitFor({ timeout: 2000 });

  // "Close" takes the place of "Submit".
  const asking = await open('/open/AddRestaurantModal');
  for (const field of ['name', 'address', 'city', 'country']) {
    await asking.getByLabel(`Restaurant ${field}`).fill('Lyon');
  }
  await pressTwice(asking, 'Submit');
  await button(asking, 'Close').waitFor();
  assert.equal(new URL(asking.url()).pathname, '/open/AddRestaurantModal');

  // A photo that leads to its dish takes the place of "Retry".
  const { _id: dishReview } = reviews.find(({ type, images }) => type === 'dish' && images.length > 0)!;
  app.sandbox.refuse({ path: dishReview, status: 500, times: 1 });
  const reading = await open(`/reviews/${dishReview}`);
  await pressTwice(reading, 'Retry');
  assert.equal(new URL(reading.url()).pathname, `/reviews/${dishReview}`);

  // Once the mail is requested, the same button closes the form.
  const forgetful = await open('/open/ForgotPasswordModal');
  await forgetful.getByLabel('Email').fill(people.named('robin').email);
  await pressTwice(forgetful, 'Submit');
  assert.equal(await button(forgetful, 'Submit').isVisible(), true);
});

test('a double press adds a tag without removing it, and removes only one photo from a message', async () => {
  const { collections, people } = app.sandbox.world;
  const robin = people.named('robin')._id;
  const list = collections.find(({ tags, user }) => user === robin && tags.length < 5)!;
  const editing = await app.visit({
    path: `/open/EditCollection?collectionID=${list._id}`,
    stored: app.asMember('robin'),
  });
  // Long enough to cover the place where the button was.
  const tag = 'noodles that are worth a journey around the world';
  await editing.getByRole('textbox', { name: 'Tags' }).fill(tag);
  await rest(editing);
  await tapTwice(editing, editing.getByRole('button', { name: 'Add', exact: true }));
  await rest(editing);
  assert.equal(await editing.getByRole('button', { name: tag }).isVisible(), true);

  const talk = await app.visit({
    path: `/open/Chat?sellerId=${people.named('kenji')._id}`,
    stored: app.asMember('robin'),
  });
  const chooser = talk.waitForEvent('filechooser');
  await talk.getByRole('button', { name: 'Add photos' }).click();
  const buffer = readFileSync(path.join(import.meta.dirname, '../src/assets/pictures/no_brands.png'));
  const photos = ['1.png', '2.png', '3.png'].map((name) => ({ name, mimeType: 'image/png', buffer }));
  await (await chooser).setFiles(photos);
  const removals = talk.getByRole('button', { name: 'Remove photo' });
  await removals.nth(2).waitFor();
  await rest(talk);
  await tapTwice(talk, removals.first());
  await rest(talk);
  assert.equal(await removals.count(), 2);
});

test('repeated clicks on the back arrow go back one screen each', async () => {
  const page = await app.visit({ path: '/users/amelie' });
  const inFront = page.locator(':not([inert] *)');
  for (const member of ['lucia', 'priya']) {
    await page
      .getByRole('button', { name: /following$/i })
      .and(inFront)
      .click();
    await page.getByText(member, { exact: true }).and(inFront).first().click();
    await page.waitForURL(`**/users/${member}`);
    await rest(page);
  }
  const { x, y, width, height } = (await page.getByTestId('header-back-button').and(inFront).boundingBox())!;
  await page.mouse.move(x + width / 2, y + height / 2);
  // The browser counts these as one multiple click.
  for (const clickCount of [1, 2, 3, 4]) {
    await page.mouse.down({ clickCount });
    await page.mouse.up({ clickCount });
    await page.waitForTimeout(350);
  }
  await page.waitForURL('**/users/amelie', { timeout: 2000 });
});
