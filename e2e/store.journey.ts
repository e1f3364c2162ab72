import assert from 'node:assert/strict';
import { test } from 'node:test';

import { journeys, returning } from './support';

const app = journeys();

test('a seller gives their shop a backdrop, a story and photos, and visitors find them there', async () => {
  const { world, tokenOf } = app.sandbox;
  const stored = { ...returning, username: 'kenji', token: tokenOf('kenji') };
  const page = await app.visit({ path: '/users/kenji/store', stored });
  await page.getByRole('button', { name: 'Edit Store' }).click();

  await page.getByTestId('touchable').click();
  await page.getByTestId('add-photo-gallery-img-1').click();
  await page.getByRole('button', { name: 'Done', exact: true }).last().click();
  await page.getByTestId('backdrop-image').waitFor();

  await page.getByLabel('Store name').fill('Kenji’s pantry');
  await page.getByLabel('Headline').fill('Broth first');
  await page.getByLabel('Your sustainability and seller story').fill('I dry what others throw away.');
  await page.getByTestId('selectedMedia').click();
  await page.getByTestId('add-photo-gallery-img-2').click();
  await page.getByRole('button', { name: 'Done', exact: true }).last().click();
  await page.getByRole('button', { name: 'Delete 1' }).waitFor();
  // The picker lets nobody go before its photos are on the server.
  await page.getByRole('button', { name: 'arrow-forward' }).click();
  await page.getByRole('button', { name: 'arrow-forward' }).waitFor({ state: 'detached' });
  // "Done" stands where the arrow was: nobody means two presses there that follow each other at once.
  await page.waitForTimeout(1000);
  await page.getByTestId('NextButton').click();
  await page.getByText('BROTH FIRST').waitFor();
  assert.equal(world.people.named('kenji').store.images?.length, 1);

  const visitor = await app.visit({ path: '/users/kenji/store' });
  await visitor.getByText('Kenji’s pantry').waitFor();
  await visitor.getByText('I dry what others throw away.').waitFor();
  await visitor.getByLabel('store-image-thumbnail').waitFor();
  assert.equal(await visitor.getByTestId('icon-pen').count(), 0);
});
