/*
 * Opens product, brand, hashtag and shop screens in a browser page and checks what they show
 * against the records of the sandbox world. Each test gets its page from `app.visit`, takes ids
 * from the world and waits for texts or buttons of the screen in front. Some tests steer the other
 * side as well: they cut the connection, hold back a request, or read the log in
 * `app.sandbox.requests` to see what the app asked for.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { back, journeys, scroll } from './support';

const app = journeys();

const productNamed = (name: string) => app.sandbox.world.products.named(name);
const brandNamed = (name: string) => app.sandbox.world.brands.named(name);

/** Elements of the screen in front. Those below it stay in the page, but are inert. */
const front = '*:not([inert] *)';
/**
 * With `exact`, a string has to be the whole text of an element, in the same case. The locator is
 * evaluated anew at each use, so it follows whichever screen is in front at that moment.
 */
const inFront = (page: Page, text: string | RegExp) => page.locator(front).getByText(text, { exact: true }).last();
/**
 * A regular expression keeps its case, so `/Cashew Brie/` matches the capitals on the button
 * although the record is named "Cashew brie".
 */
const buttonInFront = (page: Page, name: string | RegExp) => page.locator(front).getByRole('button', { name }).last();

test('products, brands and hashtags open by long and short ids and by their web addresses', async () => {
  const page = await app.visit();
  const [brie, nutcraft] = [productNamed('Cashew brie'), brandNamed('Nutcraft')];
  // The same brie is reached by its slug id behind a readable name, by its bare `_id`, as JSON in
  // a query and as a single query parameter. Each path is paired with a text that its screen has
  // to show.
  for (const [path, text] of [
    [`/products/cashew-brie-${brie.slugId}`, 'Review this product'],
    [`/products/${brie._id}`, 'Review this product'],
    [`/open/Product?product={"_id":"${brie._id}"}`, 'Review this product'],
    [`/open/Retailers?productId=${brie._id}`, 'Green Basket'],
    [`/open/WhereToBuy?slugId=${brie.slugId}`, 'Tiong Bahru Provisions'],
    [`/brands/nutcraft-${nutcraft.slugId}`, '3 products'],
    [`/brands/${nutcraft._id}`, '3 products'],
    ['/hashtags/vegan', '#vegan'],
  ] as const) {
    await page.goto(app.address + path);
    await inFront(page, text).waitFor();
  }
});

test('unknown products, brands and hashtags are reported, and a product that failed to load can be retried', async () => {
  const page = await app.visit({ path: '/products/nothing-00000000' });
  await inFront(page, 'No product found').waitFor();
  await page.goto(`${app.address}/brands/nothing`);
  await inFront(page, 'No brand found').waitFor();
  await page.goto(`${app.address}/hashtags/nobody-uses-this`);
  await inFront(page, 'There are no reviews with that hashtag').waitFor();

  await page.goto(`${app.address}/brands/${brandNamed('Nutcraft').slugId}`);
  await buttonInFront(page, /Cashew Brie/).waitFor();
  // The connection is cut only after the brand page has its products, so the product screen is
  // what fails to load. It must still offer the review button next to "Retry".
  app.sandbox.goOffline();
  await buttonInFront(page, /Cashew Brie/).click();
  await inFront(page, 'Retry').waitFor();
  await inFront(page, 'Review this product').waitFor();
  app.sandbox.comeBack();
  await inFront(page, 'Retry').click();
  // This text has to be there before the count below is taken, because `count()` does not wait and
  // could still find the "Retry" that is about to go.
  await inFront(page, 'Suggested by members').waitFor();
  assert.equal(await page.locator(front).getByText('Retry').count(), 0);
});

test('buttons stay in their place while the rest of a page loads', async () => {
  const page = await app.visit({ path: `/brands/${brandNamed('Nutcraft').slugId}` });
  // The distance is measured from the top of the window, so two values can be compared only if the
  // page is not scrolled in between.
  const heightOf = async (text: string) => (await inFront(page, text).boundingBox())?.y;
  await buttonInFront(page, /Cashew Brie/).waitFor();
  const order = await heightOf('Recent');
  await inFront(page, 'Recent').click();
  await buttonInFront(page, /Cashew Brie/).waitFor();
  // Gives a late shift of the layout time to happen, since the position is compared just once.
  await page.waitForTimeout(300);
  assert.equal(await heightOf('Recent'), order);

  // A promise runs its executor at once, so `tellShops` is the real resolver before the route
  // below is set up. Until it is called, each request for retailer outlets waits in the handler.
  let tellShops = () => {};
  const shopsAreFound = new Promise<void>((resolve) => (tellShops = resolve));
  await page.route('**/retailerOutlets*', (route) => shopsAreFound.then(() => route.continue()));
  await buttonInFront(page, /Cashew Brie/).click();
  await inFront(page, 'Suggested by members').waitFor();
  // Measured while the shops are still held back, and compared again once they have appeared above
  // or below the button.
  const review = await heightOf('Review this product');
  tellShops();
  await inFront(page, 'See all retailers').waitFor();
  assert.equal(await heightOf('Review this product'), review);
});

test('a product leads to the shops that sell it', async () => {
  const page = await app.visit({ path: `/products/${productNamed('Mung bean scramble').slugId}` });
  await inFront(page, 'See all retailers').click();
  // Accepts distances such as "0.35km" or "2.4km", with a single digit before the point; "12.3km"
  // would not match.
  await inFront(page, /^0\.\d+km$|^\d\.\d+km$/).waitFor();
  await back(page);
  await buttonInFront(page, /Suggested by members/).click();
  await inFront(page, 'Veg Express').click();
  // The in-app browser shows the name of the site.
  await page.locator(front).getByRole('heading', { name: 'vegexpress.example' }).waitFor();
});

test('a member follows a brand and finds it in their own list', async () => {
  const robin = app.sandbox.world.people.named('robin');
  const spread = brandNamed('Good Spread');
  // If robin followed the brand already, the click below would not show that following works.
  assert.ok(!robin.followedBrands.includes(spread._id));
  const page = await app.visit({ path: `/brands/${spread.slugId}`, stored: app.asMember('robin') });
  await page.getByLabel('follow button touchable').click();
  await page.getByText('Following', { exact: true }).waitFor();
  // Read after the click, because the screen opened next takes the followed brands from its
  // address. The list is JSON, so it has to be encoded to fit into a query.
  const followed = encodeURIComponent(JSON.stringify(robin.followedBrands));
  await page.goto(`${app.address}/open/Following?userID=${robin._id}&isUserViewer=true&userFollowedBrands=${followed}`);
  await page.getByText('Brands', { exact: true }).click();
  await inFront(page, 'Good Spread').click();
  await page.waitForURL(`**/brands/**`);
  await inFront(page, '20 products').waitFor();
});

test('two brands opened one over the other each load their own products, even after going back', async () => {
  const atlas = brandNamed('Cacao Atlas');
  const page = await app.visit({ path: `/brands/${atlas.slugId}` });
  await buttonInFront(page, /Ghana 70/).click();
  await inFront(page, 'You might also like').scrollIntoViewIfNeeded();
  await buttonInFront(page, /Cocoa Collective/).click();
  await inFront(page, 'by Cocoa Collective').click();
  await inFront(page, '2 products').waitFor();
  await buttonInFront(page, /Sea Salt Almond/).waitFor();
  // Three screens were opened on top of Cacao Atlas, so three steps back bring it to the front
  // again.
  for (let step = 0; step < 3; step += 1) await back(page);

  // Picks the requests for pages of a brand's products out of the log. Query values are strings
  // there, hence '20' and not 20.
  const pagesAsked = () => app.sandbox.requests.filter(({ query }) => query.query === 'brand' && query.limit === '20');
  const before = pagesAsked().length;
  for (let turn = 0; turn < 8; turn += 1) await scroll(page, 1500);
  const more = pagesAsked().slice(before);
  // Going back must neither restart the list nor mix up the brands: the next pages belong to Cacao
  // Atlas and skip 20, then 40. Eight scrolls may cause no third request and no repeated one.
  assert.deepEqual(
    more.map(({ query }) => [query.brand, query.skip]),
    [
      [atlas._id, '20'],
      [atlas._id, '40'],
    ],
  );
});
