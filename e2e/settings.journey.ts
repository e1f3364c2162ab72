/*
 * Works through the settings as a user would, by pressing rows, and checks what the change does to
 * the rest of the app. Log-out is followed through the storage, the push tokens in the sandbox
 * world, the address of the explore frame and the recorded requests. Language and currency are
 * checked on the screen before and after a reload. The last two tests cover keyboard focus and the
 * layout on a narrow screen.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, until } from './support';

const app = journeys();

/**
 * `exact` has an effect on strings only. A regular expression such as `/^Language, /` finds the
 * row whatever value follows the comma.
 */
const row = (page: Page, name: string | RegExp) => page.getByRole('button', { name, exact: true });

/** The address of the explore tab's web page. Its params tell who is looking. */
const exploreAddress = async (page: Page) =>
  new URL((await page.locator('iframe[src*="/explore"]').getAttribute('src')) ?? '');

/**
 * Goes through the log-in forms instead of filling the storage, and returns once the feed is open.
 * It also works on a page where somebody has logged out before.
 */
async function logIn(page: Page) {
  await page.goto(`${app.address}/signup/start`);
  await page.getByLabel('email').fill('robin@sandbox.test');
  await row(page, 'Continue with email').click();
  await page.getByLabel('password').fill('plant-based');
  await row(page, 'Login').click();
  await page.waitForURL('**/feed');
}

test('a member logs out from the settings, sees the app as a visitor, and logs in again', async () => {
  const { requests, world } = app.sandbox;
  const robin = world.people.named('robin');
  const page = await app.visit();
  await logIn(page);
  await page.goto(`${app.address}/open/Settings`);
  await page.getByText('Welcome, robin').waitFor();
  // The phone must be registered before the log-out. Otherwise the later wait for an empty list
  // could end at once and prove nothing.
  await until(() => robin.pushTokens.length === 1);

  await row(page, 'Log Out').click();
  await page.waitForURL('**/feed');
  // Robin's push messages no longer reach this phone.
  await until(() => robin.pushTokens.length === 0);
  const left = await page.evaluate(() => Object.keys(localStorage));
  // Only keys that name the member have to be gone; the test accepts others that remain.
  assert.deepEqual(
    left.filter((key) => /^(token|username|viewer|viewerId|firebase:authUser.*)$/.test(key)),
    [],
  );

  await page.getByLabel('explore tab').click();
  assert.equal((await exploreAddress(page)).searchParams.has('userID'), false);
  const before = requests.length;
  await page.goto(`${app.address}/open/Settings`);
  await row(page, 'Feedback').waitFor();
  assert.equal(await row(page, 'Log Out').count(), 0);
  const asked = requests.slice(before).filter(({ path }) => path.startsWith('/api/'));
  // The Set reduces the headers to their distinct values, so a single request with Robin's former
  // token would add a second one and fail the test.
  assert.deepEqual([...new Set(asked.map(({ headers }) => headers.authorization))], ['bearer sandbox-visitor']);

  await logIn(page);
  await page.getByLabel('explore tab').click();
  assert.equal((await exploreAddress(page)).searchParams.get('userID'), robin._id);
  await page.goto(`${app.address}/open/Settings`);
  await page.getByText('Welcome, robin').waitFor();
});

test('a change of language shows on open screens and tabs at once, and after a reload', async () => {
  const page = await app.visit({ path: '/open/Settings' });
  // Checks three places: a text of the settings, the label of the first tab, and the explore
  // frame. For `ja` the document must have `lang=ja` and the frame's address must contain
  // `/site/ja/explore`. The frame need only be attached, since its tab may not be the one shown.
  const speaks = async (settings: string, feed: string, code: string) => {
    await page.getByText(settings, { exact: true }).waitFor();
    await page.getByText(feed, { exact: true }).waitFor();
    await page.locator(`html[lang=${code}] iframe[src*="/site/${code}/explore"]`).waitFor({ state: 'attached' });
  };
  await speaks('Settings', 'Home', 'en');

  await row(page, /^Language, /).click();
  await page.getByRole('radio', { name: '日本語' }).click();
  await row(page, 'Update').click();
  await speaks('設定', 'ホーム', 'ja');
  await page.reload();
  await speaks('設定', 'ホーム', 'ja');

  // With the keyboard alone.
  await row(page, /^言語/).press('Enter');
  await page.getByRole('radio', { name: 'Español' }).press('Space');
  await row(page, '更新').press('Enter');
  await speaks('Ajustes', 'Inicio', 'es');
});

test('a chosen currency is kept after a reload', async () => {
  const page = await app.visit({ path: '/open/Settings', stored: app.asMember('robin') });
  await row(page, 'Currency, SGD').click();
  await page.getByRole('radio', { name: 'EUR' }).click();
  await row(page, 'Update').click();
  // The row has to show the new currency before the reload, so that the same wait afterwards tests
  // what was kept.
  await row(page, 'Currency, EUR').waitFor();
  await page.reload();
  await row(page, 'Currency, EUR').waitFor();
});

test('going back returns the keyboard focus to where it was', async () => {
  const page = await app.visit({ path: '/open/Settings' });
  await row(page, /^Language, /).press('Enter');
  await page.getByRole('radio', { name: 'Español' }).waitFor();
  await page.goBack();
  // Compares only the start of the label, because the name of the current language follows it.
  await page.waitForFunction(() => document.activeElement?.getAttribute('aria-label')?.startsWith('Language, '));
});

test('on a narrow phone, a long title leaves room for the button beside it', async () => {
  const { _id } = app.sandbox.world.collections.named('Tempeh, ranked');
  const page = await app.visit({
    path: `/open/EditCollection?collectionID=${_id}`,
    stored: { ...app.asMember('robin'), language: 'fr' },
    context: { viewport: { width: 320, height: 568 } },
  });
  const button = page.getByRole('button', { name: 'Enregistrer' });
  const label = button.getByText('Enregistrer');
  await label.waitFor();
  // Text that is cut off makes `scrollWidth` larger than `clientWidth`, so this fails when the
  // button is squeezed.
  assert.ok(await label.evaluate(({ scrollWidth, clientWidth }) => scrollWidth <= clientWidth));
  const [title, pill] = await Promise.all(
    [page.getByText('Modifier la liste'), button].map((each) => each.boundingBox()),
  );
  // `boundingBox` gives null for an element that isn't visible, hence the first two checks. The
  // title must end where the button begins or before: with `x` 60 and a width of 150 it ends at
  // 210, and a button at 220 passes while one at 200 fails.
  assert.ok(title && pill && title.x + title.width <= pill.x);
  await page.context().close();
});
