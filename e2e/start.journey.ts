import assert from 'node:assert/strict';
import { test } from 'node:test';

import { journeys } from './support';

const app = journeys();

test('the five tabs appear and a press changes the tab', async () => {
  const page = await app.visit();
  for (const name of ['Home', 'Map', 'Explore', 'Marketplace', 'Impact']) {
    await page.getByText(name, { exact: true }).first().waitFor();
  }
  await page.getByLabel('impact tab').click();
  await page.waitForURL('**/challenge');
});

test('the address of a restaurant opens its page inside a tab, above the tab’s home', async () => {
  const restaurant = Object.values(app.sandbox.world.restaurants)[0]!;
  const page = await app.visit({ path: `/restaurants/green-fork-${restaurant._id}` });
  await page.getByLabel('explore tab').waitFor();
  assert.equal(await page.getByLabel('explore tab').getAttribute('aria-selected'), 'true');
});
