/*
 * Edits sellers' stores in the browser and checks the result on the page and in the sandbox world.
 * The first two tests fill in the store editor, adding photos through `addPhoto`, and look for
 * changes that get lost between saves or between two phones. The third works on a listing inside
 * the marketplace frame. `openStoreOf` gives each seller a page that is already logged in, so no
 * test goes through the log-in.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { back, journeys, withoutWelcome } from './support';

const app = journeys();

afterEach(() => app.sandbox.comeBack());

const story = 'Your sustainability and seller story';

/**
 * Puts the username and a token from the sandbox into the storage before the app opens. Two calls
 * for the same seller give two pages that stand for two phones.
 */
const openStoreOf = (username: string) =>
  app.visit({
    path: `/users/${username}/store`,
    stored: { ...withoutWelcome, username, token: app.sandbox.tokenOf(username) },
  });

/** Adds a photo to the open editor. */
async function addPhoto(page: Page, testID: string) {
  // The editor must be open already. On return the picker is gone and the photo belongs to the
  // form, but the store isn't saved: the caller still has to press `NextButton`.
  await page.getByTestId('selectedMedia').click();
  await page.getByTestId(testID).click();
  await page.getByRole('button', { name: 'Done', exact: true }).last().click();
  // The picker closes only after its photos are uploaded.
  await page.getByRole('button', { name: 'arrow-forward' }).click();
  await page.getByRole('button', { name: 'arrow-forward' }).waitFor({ state: 'detached' });
  // "Done" is where the arrow was, and the app ignores a second press there that follows too quickly.
  await page.waitForTimeout(1000);
}

test('a seller adds a backdrop, a story and photos to their store, and visitors see them', async () => {
  const { world } = app.sandbox;
  const page = await openStoreOf('kenji');
  await page.getByRole('button', { name: 'Edit Store' }).click();

  await page.getByTestId('touchable').click();
  await page.getByTestId('add-photo-gallery-img-1').click();
  await page.getByRole('button', { name: 'Done', exact: true }).last().click();
  // The backdrop has to appear in the editor before the other fields are filled in.
  await page.getByTestId('backdrop-image').waitFor();

  await page.getByLabel('Store name').fill('Kenji’s pantry');
  await page.getByLabel('Headline').fill('Broth first');
  await page.getByLabel(story).fill('I dry what others throw away.');
  await addPhoto(page, 'add-photo-gallery-img-2');
  await page.getByTestId('NextButton').click();
  await page.getByText('BROTH FIRST').waitFor();
  // Two photos were chosen, but the backdrop doesn't count among `images`, so there is one.
  assert.equal(world.people.named('kenji').store.images?.length, 1);

  const visitor = await app.visit({ path: '/users/kenji/store' });
  await visitor.getByText('Kenji’s pantry').waitFor();
  await visitor.getByText('I dry what others throw away.').waitFor();
  await visitor.getByLabel('store-image-thumbnail').waitFor();
  // `count` doesn't wait. The waits above make sure that the store is on the screen, so zero means
  // that a visitor gets no pen.
  assert.equal(await visitor.getByTestId('icon-pen').count(), 0);

  app.sandbox.beBehind(8000);
  for (const photo of ['add-photo-gallery-img-1', 'add-photo-gallery-img-3']) {
    await page.getByRole('button', { name: 'Edit Store' }).click();
    await addPhoto(page, photo);
    await page.getByTestId('NextButton').click();
    await page.getByTestId('NextButton').waitFor({ state: 'detached' });
  }
  // One photo was there and each round adds one: 1, 2, 3. If the second round saved a list without
  // the photo of the first, there would be 2.
  assert.equal(world.people.named('kenji').store.images?.length, 3);
});

test('two phones of one seller edit a store without undoing each other’s changes', async () => {
  // This is the sandbox's own object and not a copy, so reading its fields later shows what has
  // been saved by then.
  const { store } = app.sandbox.world.people.named('mayalim');
  const [first, second] = [await openStoreOf('mayalim'), await openStoreOf('mayalim')];
  // Both editors open before either phone saves, so both forms start from the same store.
  for (const page of [first, second]) await page.getByRole('button', { name: 'Edit Store' }).click();

  await second.getByLabel('Headline').fill('Soup first');
  await second.getByLabel(story).fill('I dry what others throw away.');
  await addPhoto(second, 'add-photo-gallery-img-2');
  await second.getByTestId('NextButton').click();
  await second.getByText('SOUP FIRST').waitFor();

  // This form was opened before the other phone's change.
  await first.getByLabel('Store name').fill('Maya’s pantry');
  await addPhoto(first, 'add-photo-gallery-img-1');
  await first.getByTestId('NextButton').click();
  // The first phone never typed this headline. Seeing it here means that its save has kept the
  // other phone's change.
  await first.getByText('SOUP FIRST').waitFor();
  const { name, headline, images } = store;
  // The name comes from the first phone, the headline from the second, and the two photos are one
  // from each.
  assert.deepEqual([name, headline, images?.length], ['Maya’s pantry', 'Soup first', 2]);

  // The other phone does not show the new name yet, but its editor reads the store anew.
  await second.getByRole('button', { name: 'Edit Store' }).click();
  // What a field contains is a property and not text on the page, so it is read inside the
  // browser. The function runs there and can't see the test's variables, which is why the label is
  // passed in.
  await second.waitForFunction(
    (label) => document.querySelector<HTMLInputElement>(`[aria-label="${label}"]`)?.value === 'Maya’s pantry',
    'Store name',
  );
  // An emptied field has to be saved as an empty string and not be taken for one left unchanged.
  await second.getByLabel(story).fill('');
  await second.getByTestId('NextButton').click();
  await second.getByText('Maya’s pantry').waitFor();
  assert.deepEqual([store.name, store.story, store.images?.length], ['Maya’s pantry', '', 2]);
});

test('a store marks a listing as sold, and no longer shows a deleted one', async () => {
  const page = await openStoreOf('mayalim');
  const grid = page.locator('iframe[title="Marketplace"]');
  // The listing lies in another document, the frame's, so it is looked up through `contentFrame`.
  // The menu that `choose` opens is part of the page itself.
  const tile = grid.contentFrame().getByRole('link', { name: 'Noodle soups, volume one' });
  const choose = async (...entries: string[]) => {
    // Waits until the page takes presses again after the way back.
    await grid.click({ trial: true });
    await tile.click();
    await page.getByLabel('edit icon').click();
    // Presses the entries one after the other: `Delete` is followed by `Yes`, which confirms it.
    for (const entry of entries) await page.getByText(entry, { exact: true }).click();
  };
  // Makes sure that the mark isn't there beforehand, so that finding it later is due to the
  // change.
  assert.doesNotMatch(await tile.innerText(), /Sold/);
  await choose('Mark as Sold');
  await back(page);
  await tile.getByText('Sold').waitFor();
  await choose('Delete', 'Yes');
  await tile.waitFor({ state: 'detached' });
});
