/*
 * Drives the photo picker of a new post in a browser: one journey compares what the strip shows
 * with what is uploaded, the other leaves the crop dialog by going back. Both start from
 * `openPicker` and add media through `pick`, which returns only once the strip has the numbered
 * entry. Because the tests count on those numbers, a wrong position makes `pick` time out.
 */
import assert from 'node:assert/strict';
import { createHash } from 'node:crypto';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys } from './support';

const app = journeys();

const openPicker = () =>
  app.visit({
    path: '/open/AddPhotos?entityType=general&screen=create_post&nextScreen=GeneralPost',
    stored: app.asMember('robin'),
  });

const tile = (page: Page, position: number) => page.getByTestId(`add-photo-gallery-img-${position}`);

/** The button that removes the photo or video at this position in the strip. */
const removal = (page: Page, position: number) => page.getByRole('button', { name: `Delete ${position}` });

/** Picks a photo or video from the grid, and waits until it is at this position in the strip. */
async function pick(page: Page, gridPosition: number, stripPosition: number) {
  await tile(page, gridPosition).click();
  await page.getByRole('button', { name: 'Done', exact: true }).click();
  await removal(page, stripPosition).waitFor();
}

/** The bytes of the photos in the strip. */
const shownPhotos = (page: Page) =>
  page
    .getByTestId('image-overlay')
    .locator('img[src^="blob:"]')
    .evaluateAll((pictures) =>
      Promise.all(
        pictures.map(async (picture) => {
          // A blob URL can be resolved only inside the page that made it, so the bytes are read
          // there and sent back as plain numbers, from which the test rebuilds a `Uint8Array`.
          const file = await fetch((picture as HTMLImageElement).src);
          return [...new Uint8Array(await file.arrayBuffer())];
        }),
      ),
    );

const fingerprint = (bytes: Uint8Array) => createHash('sha256').update(bytes).digest('hex');

test('the photos and videos in the strip are uploaded, but none that was removed', async () => {
  const { world, requests } = app.sandbox;
  const known = new Set([...world.pictures].map(({ _id }) => _id));
  const registered = () => [...world.pictures].filter(({ _id }) => !known.has(_id));

  const page = await openPicker();
  await pick(page, 1, 1);
  await pick(page, 2, 2);
  await pick(page, 6, 3);

  await tile(page, 3).click();
  const done = page.getByRole('button', { name: 'Done', exact: true });
  await done.waitFor();
  // Slowed only once the dialog is ready, so that the upload which "Done" starts is still running
  // when entry 4 is removed.
  app.sandbox.beSlow(2500);
  await done.click();
  await page.getByRole('button', { name: 'Edit 4' }).getByLabel('uploading-progress').waitFor();
  await removal(page, 4).click();
  // Number 4 must be free again, or the next `pick` would take the old button for its own.
  await removal(page, 4).waitFor({ state: 'detached' });
  app.sandbox.comeBack();
  await pick(page, 3, 4);

  await page
    .getByLabel(/^(uploading|processing)-progress$/)
    .first()
    .waitFor({ state: 'detached' });
  // Five picks minus the removed one leave four: gallery items 1, 2, 6 and 3.
  assert.equal(await page.getByTestId('remove-photo').count(), 4);
  assert.equal(registered().length, 4);
  assert.equal(requests.filter(({ method, path }) => method === 'POST' && path === '/api/v1/images').length, 4);

  const sent = registered().flatMap(({ type, public_id = '' }) =>
    type === 'image/jpeg' ? world.uploads.files.get(public_id)!.arrayBuffer() : [],
  );
  const sentPhotos = (await Promise.all(sent)).map((file) => fingerprint(new Uint8Array(file)));
  const photos = (await shownPhotos(page)).map((file) => fingerprint(Uint8Array.from(file)));
  assert.equal(photos.length, 3);
  // Uploads may finish in any order, so both lists are sorted. The count of 3 above keeps two
  // empty lists from passing as equal.
  assert.deepEqual(sentPhotos.sort(), photos.sort());
});

test('the browser’s back button closes the crop dialog, and the grid below stays', async () => {
  const page = await openPicker();
  await tile(page, 1).waitFor();
  // Adds a history entry, as a step within the app does.
  await page.evaluate(() => history.pushState(history.state, ''));
  await tile(page, 1).click();
  const dialog = page.getByRole('dialog', { name: 'Edit photo' });
  await dialog.waitFor();
  await page.goBack();
  await dialog.waitFor({ state: 'detached' });
  // Landing at position 1 shows that the abandoned crop has added nothing to the strip.
  await pick(page, 2, 1);
});
