/*
 * Opens dishes and restaurants by address and by presses, stacks their screens and goes back
 * through them. Screens below the current one stay in the page, so text that could match there too
 * is looked up through `inFront`, and `openDish` waits out the moment in which a restaurant's page
 * ignores presses. Failures and delays come from the sandbox or from a request the test holds
 * back, and the outcome is read from the page, the world's records or the list of requests.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Locator, Page, Route } from 'playwright-core';

import { back, journeys, scroll, until } from './support';

const app = journeys();

const dishNamed = (name: string) => app.sandbox.world.dishes.named(name);
const placeNamed = (name: string) => app.sandbox.world.restaurants.named(name);

/** Elements of the screen in front. Those below it stay in the page, but are inert. */
const inFront = (page: Page, text: string) => page.locator('*:not([inert] *)').getByText(text, { exact: true }).last();

/** Opens a dish from the page of a restaurant, where presses are ignored for a moment after dishes have appeared. */
async function openDish(card: Locator): Promise<void> {
  await card.waitFor();
  await card.page().waitForTimeout(400);
  await card.click();
}

test('dishes and restaurants open by long and short ids and by their web addresses', async () => {
  const page = await app.visit();
  const [dish, place] = [dishNamed('Moon dumplings'), placeNamed('Mushroom & Moon')];
  // Both kinds of page accept a slug that ends in the short id, or the long id alone; a dish also
  // opens from JSON in the query.
  for (const [path, name] of [
    [`/dishes/moon-dumplings-${dish.slugId}`, dish.name],
    [`/dishes/${dish._id}`, dish.name],
    [`/open/Dish?dish={"_id":"${dish._id}"}`, dish.name],
    [`/restaurants/mushroom-and-moon-${place.slugId}`, place.name],
    [`/restaurants/${place._id}`, place.name],
  ] as const) {
    await page.goto(app.address + path);
    await inFront(page, name).waitFor();
  }
});

test('unknown dishes and restaurants are reported, and a dish that failed to load can be retried', async () => {
  const page = await app.visit({ path: '/dishes/nothing-00000000' });
  await inFront(page, 'No dish found').waitFor();
  await page.goto(`${app.address}/restaurants/nothing`);
  await inFront(page, 'No restaurant found').waitFor();

  const place = placeNamed('Mushroom & Moon');
  await page.goto(`${app.address}/restaurants/${place.slugId}`);
  await inFront(page, 'Moon dumplings').waitFor();
  app.sandbox.goOffline();
  await openDish(inFront(page, 'Moon dumplings'));
  await inFront(page, 'Retry').waitFor();
  // The dish's name is shown even though loading the dish failed. The card that was pressed lies
  // on an inert screen by now and cannot match.
  await inFront(page, 'Moon dumplings').waitFor();
  app.sandbox.comeBack();
  await inFront(page, 'Retry').click();
  await inFront(page, place.name).waitFor();
  assert.equal(await page.locator('*:not([inert] *)').getByText('Retry').count(), 0);
});

test('a member follows a restaurant and pokes it', async () => {
  const robin = app.sandbox.world.people.named('robin');
  const place = placeNamed('Opening Soon on Sago Street');
  const page = await app.visit({ path: `/restaurants/${place.slugId}`, stored: app.asMember('robin') });
  await page.getByLabel('follow button touchable').click();
  await page.getByText('Following', { exact: true }).waitFor();
  await page.getByText('Poke', { exact: true }).click();
  await page.getByText(/^You poked Opening Soon/).waitFor();
  // After a reload, the message about the poke can no longer come from the memory of the running
  // page.
  await page.reload();
  await page.getByText(/^You poked Opening Soon/).waitFor();
  assert.ok(robin.followedRestaurants.includes(place._id));
});

test('two restaurants opened one over the other each load their own dishes, even after going back', async () => {
  const [hall, larder] = [placeNamed('Telok Ayer Green Food Hall'), placeNamed('Nonya Larder')];
  const page = await app.visit({ path: `/restaurants/${hall.slugId}` });
  await openDish(inFront(page, 'Sambal okra laksa lemak'));
  await inFront(page, larder.name).click();
  await page.waitForURL(`**/restaurants/${larder._id}`);
  await inFront(page, 'Sambal okra laksa lemak').waitFor();
  // One step leaves the second restaurant, the other leaves the dish between the two.
  await back(page);
  await back(page);
  await page.waitForURL(`**/restaurants/${hall.slugId}`);
  const menusAsked = () => app.sandbox.requests.filter(({ path }) => path.endsWith('/restaurants/dishes'));
  // Counted after the way back, so that only later requests are judged.
  const before = menusAsked().length;
  for (let turn = 0; turn < 12; turn += 1) await scroll(page, 900);
  await inFront(page, 'Report an error').waitFor();
  const more = menusAsked().slice(before);
  // Having made no requests fails here too, since `[]` differs from `[hall._id]`.
  assert.deepEqual([...new Set(more.map(({ query }) => query.restaurantId))], [hall._id]);
});

test('when more dishes push the buttons below them down, presses are ignored for a moment where the buttons were', async () => {
  const requests: Route[] = [];
  const page = await app.visit({
    path: `/restaurants/${placeNamed('Telok Ayer Green Food Hall').slugId}`,
    // Requests for page 2 are caught and left unanswered until the test continues them. The last
    // `\b` keeps `page=20` from matching.
    prepare: (next) => void next.route(/restaurants\/dishes\?.*\bpage=2\b/, (request) => void requests.push(request)),
  });
  await inFront(page, 'Sambal okra laksa lemak').waitFor();
  const report = inFront(page, 'Report an error');
  await report.scrollIntoViewIfNeeded();
  await until(() => requests.length > 0, 'the second page is requested');
  // The promise is wrapped in an object because `evaluateHandle` would await a bare one. This one
  // settles only after the held request is continued below, so the test would be waiting for
  // itself.
  const presses = await report.evaluateHandle((button) => ({
    areIgnored: (async () => {
      const { top } = button.getBoundingClientRect();
      // Looks again in each frame, so that the presses follow right after the button has moved.
      while (button.getBoundingClientRect().top === top) await new Promise(requestAnimationFrame);
      // Where the button was, and on a dish above the buttons.
      return [top, top - 400].map((clientY) => {
        const press = new MouseEvent('click', { clientX: 100, clientY, detail: 1, bubbles: true, cancelable: true });
        // `dispatchEvent` returns false when a listener has cancelled the event, so true here
        // means that the press was ignored.
        return !document.elementFromPoint(100, clientY)!.dispatchEvent(press);
      });
    })(),
  }));
  await requests[0]!.continue();
  assert.deepEqual(await presses.evaluate(({ areIgnored }) => areIgnored), [true, false]);
});

test('going back from a dish, its restaurant and another dish leads to the same position in the feed', async () => {
  const dumplings = dishNamed('Moon dumplings');
  const place = app.sandbox.world.restaurants.get(dumplings.restaurants[0])!;
  const page = await app.visit({ path: '/feed', stored: app.asMember('robin') });
  const feed = page.getByTestId('feed-flatlist');
  const spot = () => feed.evaluate((list) => list.scrollTop);
  await feed.waitFor();
  const card = page.getByRole('button', { name: dumplings.name, exact: true }).first();
  // The card may be drawn only after some scrolling. At most 30 turns are made, and no more once
  // it is in the page.
  for (let turn = 0; turn < 30 && !(await card.count()); turn += 1) await scroll(page, 600);
  await card.scrollIntoViewIfNeeded();
  await page.waitForTimeout(300);
  const before = await spot();

  await card.click();
  await inFront(page, 'Review this dish').waitFor();
  await inFront(page, place.name).click();
  // Another dish is a button whose name has a number in parentheses, such as "(12)", and whose
  // text lacks the name of the first dish.
  const other = page
    .locator('*:not([inert] *)')
    .getByRole('button', { name: /\(\d+\)/ })
    .filter({ hasNotText: dumplings.name });
  await openDish(other.first());
  await inFront(page, 'Review this dish').waitFor();
  for (let step = 0; step < 3; step += 1) await back(page);
  await card.waitFor();
  // The position may differ by less than 2 pixels: from 1200, a return to 1201 passes and one to
  // 1202 does not.
  assert.ok(Math.abs((await spot()) - before) < 2);
});
