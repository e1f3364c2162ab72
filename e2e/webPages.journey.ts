/*
 * Checks the web pages that the app shows in frames: that they recover from failed requests, work
 * together with the app around them and keep what was typed. Each test first tells the sandbox
 * which requests to refuse, then opens the app and acts inside the frame. The refusals have to be
 * in place before the visit, since the first requests go out as the app loads.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { journeys, until } from './support';

const app = journeys();

test('the explore page loads by itself after failures, and its links open the app’s own screens', async () => {
  // Each refusal holds for one request, so the page can load only after both are used up. Nothing
  // here presses a button to retry.
  app.sandbox.refuse({ path: 'site/en/explore', status: 0, times: 1 });
  app.sandbox.refuse({ path: 'site/en/explore', status: 503, times: 1 });
  const page = await app.visit({ path: '/explore' });
  // The frame is looked up anew for each action, so this still works if the app replaces it while
  // retrying.
  const explore = page.frameLocator('iframe[src*="/explore"]');

  await explore.getByRole('button', { name: 'Dishes' }).click();
  await explore.getByRole('heading', { name: 'Restaurants' }).waitFor({ state: 'hidden' });
  // In browsers, Escape acts as Android's back button. Here it first leads back to all sections.
  await page.keyboard.press('Escape');
  // The heading is back, so Escape was handled inside the explore page and did not leave it.
  await explore.getByRole('heading', { name: 'Restaurants' }).waitFor();
  await explore.getByText('Moon dumplings').click();
  // This is the address of the app, not of the frame: the link has to leave the frame.
  await page.waitForURL('**/dishes/*moon-dumplings-*');
});

test('a map that fails to load can be retried', async () => {
  // Without `times`, the refusal lasts until `comeBack`, which has to come before the press on the
  // button.
  app.sandbox.refuse({ path: 'site/en/map', status: 500 });
  const page = await app.visit({ path: '/near' });
  const tryAgain = page.getByRole('button', { name: 'Try again' });
  await tryAgain.waitFor({ timeout: 30_000 });
  // The failed frame must be gone while the button shows; `count` does not wait.
  assert.equal(await page.locator('iframe[src*="/map"]').count(), 0);
  app.sandbox.comeBack();
  await tryAgain.click();
  await page.frameLocator('iframe[src*="/map"]').getByRole('button', { name: 'Green Fork' }).waitFor();
});

test('a web page keeps the text typed into it when the member’s data arrives late', async () => {
  const { requests } = app.sandbox;
  // Counts from the shared log of requests, which earlier tests may have filled, hence the
  // difference from `before`. With 3 at the start, the test waits for 5: the refused request and
  // its repetition.
  const tries = () => requests.filter(({ path }) => path.includes('/users/minimal')).length;
  const before = tries();
  app.sandbox.refuse({ path: '/users/minimal', status: 500, times: 1 });

  const page = await app.visit({
    path: '/explore',
    stored: app.asMember('robin'),
  });
  const search = page.frameLocator('iframe[src*="/explore"]').getByRole('searchbox');
  await search.fill('ramen');
  await until(() => tries() >= before + 2);
  // The count rises when the request arrives, not when its answer reaches the page, so the answer
  // gets a second to do harm.
  await page.waitForTimeout(1000);
  assert.equal(await search.inputValue(), 'ramen');
});
