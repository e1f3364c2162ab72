/*
 * Journeys through the choice of what a review is about: a dish at a restaurant, or a product of a
 * brand, including ones the app does not know yet. `begin` opens the review and adds a photo, the
 * test then finds or creates the subject, and `postReview` rates it and hands back the review as
 * the server stored it. The tests follow the ids in that review to the new entries in
 * `app.sandbox.world`.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, pauseBetweenPresses, until } from './support';

const app = journeys();

/** Presses a button, then pauses: the app ignores a second press that follows too quickly at the same spot. */
async function press(page: Page, name: string | RegExp) {
  // A plain string matches part of a label here, and the last match is the one in front.
  await page.getByRole('button', { name }).last().click();
  await pauseBetweenPresses(page);
}

/** Begins a review with one photo, up to the question where the dish or product comes from. */
async function begin(type: 'dish' | 'product'): Promise<Page> {
  const stored = app.asMember('robin');
  const page = await app.visit({ path: '/open/Step0TypeOrOnboarding', stored });
  await page.getByTestId(`create-${type}`).click();
  await page.getByTestId('add-photo-gallery-img-1').click();
  await press(page, 'Done');
  // The photo must have been added before the arrow is pressed.
  await page.getByTestId('remove-photo').waitFor();
  await press(page, 'arrow-forward');
  return page;
}

/** Rates what was chosen, writes about it, and waits until the server has the review. */
async function postReview(page: Page, text: string) {
  for (const rating of ['taste', 'presentation', 'nutrition', 'value', 'originality']) {
    await page.getByTestId(`rating-${rating}-4`).click();
  }
  await page.getByTestId('taggable-text-input').fill(text);
  await page.getByTestId('NextButton').last().click();
  const { reviews } = app.sandbox.world;
  // The text is what identifies the review, so it must differ from that of other reviews in the
  // world.
  const posted = () => reviews.filter((review) => review.text === text);
  await until(() => posted().length > 0);
  // The wait ends with the first match. This makes sure that one press did not post two.
  assert.equal(posted().length, 1);
  return posted()[0]!;
}

test('a member can request a restaurant that the search does not find', async () => {
  const page = await begin('dish');
  await page.getByLabel('Find a restaurant').fill('Le petit chou');
  await press(page, 'Find more results');
  await press(page, /Request for it to be added/);
  const details = { name: 'Le petit chou', address: '12 Rue des Lentilles', city: 'Lyon', country: 'France' };
  // The labels are built from the keys, so `city` fills "Restaurant city". The same object is then
  // compared with the request that the server received.
  for (const [field, text] of Object.entries(details)) await page.getByLabel(`Restaurant ${field}`).fill(text);
  await press(page, 'Submit');
  await page.getByText('Thank you for your request!').waitFor();
  assert.deepEqual(
    app.sandbox.world.complaints.map(({ restaurantDetails }) => restaurantDetails),
    [details],
  );
  await press(page, 'Close');
  // Closing the thanks leads back to the search, with its words still in place.
  assert.equal(await page.getByLabel('Find a restaurant').inputValue(), 'Le petit chou');
});

test('a member reviews a new dish at a restaurant that only the maps know', async () => {
  const page = await begin('dish');
  await page.getByLabel('Find a restaurant').fill('humble radish');
  await press(page, 'Find more results');
  await press(page, /The Humble Radish/);
  await page.getByTestId('query-input').fill('radish in a coat');
  // A new dish is offered after the search has found none, so this waits for that answer.
  await page.getByText('No dishes found. Be the first to review one!').waitFor();
  await press(page, 'Review a new plant-based dish');
  await press(page, 'Add dish');
  const { dish, restaurant } = await postReview(
    page,
    'Warm, peppery and crisp. The coat is made of chickpeas, and it fits.',
  );
  const { dishes, restaurants } = app.sandbox.world;
  assert.equal(restaurant, restaurants.named('The Humble Radish')._id);
  // The new dish must belong to this restaurant and to no other.
  assert.deepEqual(dishes.get(dish)?.restaurants, [restaurant]);
  // Nobody typed a name for the dish: it comes from the words of the search.
  assert.equal(dishes.get(dish)?.name, 'radish in a coat');
});

test('a member reviews a new product of a new brand', async () => {
  const page = await begin('product');
  await page.getByLabel('Find a brand').fill('Bean There');
  await page.getByText('No brands found').waitFor();
  await press(page, 'Add a new brand');
  await page.getByRole('radio', { name: 'Food' }).click();
  await press(page, 'Add brand');
  await press(page, 'Review a new product');
  await page.getByLabel('What is it called?').last().fill('Smoked beans');
  await press(page, 'Drinks');
  await press(page, 'Plant Milk');
  await press(page, 'Add product');
  const { brand, product } = await postReview(
    page,
    'Smoky and smooth, which nobody expects of a milk. I had two glasses.',
  );
  const { brands, products } = app.sandbox.world;
  assert.equal(brands.get(brand)?.name, 'Bean There');
  assert.equal(products.get(product)?.name, 'Smoked beans');
  // The product must point to the same brand as the review, not to a second one of that name.
  assert.equal(products.get(product)?.brand, brand);
});
