/*
 * Lets members buy, sell and donate through the app's screens and compares the outcome with the
 * orders in the sandbox's world. Placing an order and paying for it are two steps: Submit creates
 * an unpaid order and opens the payment dialog, and Pay completes it. A cancelled payment
 * therefore leaves an unpaid order behind, and the tests look at `isPaid` and not just at the
 * number of orders. Listings are found by title, and some are adjusted directly in the world
 * before the page is opened.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, withoutWelcome } from './support';

const app = journeys();

const listingOf = (title: string) => {
  // What is for sale is a review with `sales`, and the optional chaining passes over the others.
  // An unknown title fails here instead of on a page with `undefined` in its address.
  const listing = app.sandbox.world.reviews.find(({ sales }) => sales?.title === title);
  assert.ok(listing);
  return listing;
};

const ordersOf = (title: string) => app.sandbox.world.orders.filter(({ listing }) => listing === listingOf(title)._id);

const openListing = (title: string) => app.visitAsRobin({ path: `/reviews/${listingOf(title)._id}` });

const button = (page: Page, name: string) => page.getByRole('button', { name, exact: true });

test('a member buys two pieces from abroad with a new address, and can then write to the seller', async () => {
  const title = 'Savon au lait d’avoine';
  const page = await openListing(title);
  await page.getByLabel('Quantity: 1').click();
  await page.getByRole('radio', { name: '2', exact: true }).click();
  await button(page, 'Buy').click();
  await page.getByRole('radio', { name: /International delivery/ }).click();
  await button(page, 'Submit').click();
  await page.getByText('Please add delivery address').waitFor();

  await button(page, 'Add address').click();
  const address = {
    ...{ 'First Name': 'Robin', 'Last Name': 'Tan', 'Address Line 1': '1 Seng Poh Road', 'Postal Code': '168899' },
    ...{ City: 'Singapore', Country: 'Singapore', 'Phone Number': '+65 6123 4567' },
  };
  for (const [field, text] of Object.entries(address)) await page.getByLabel(field, { exact: true }).fill(text);
  await button(page, 'Add delivery address').click();
  await page.getByText('1 Seng Poh Road').waitFor();
  // Twice 6 euros and once 7.5, in Singapore dollars.
  await page.getByText('SGD 28.61', { exact: true }).waitFor();
  await button(page, 'Submit').click();
  await page.getByRole('alertdialog', { name: 'SGD 28.61' }).waitFor();
  await button(page, 'Pay').click();

  await page.getByText('Purchase successful').click();
  await page.waitForURL(/chat/i);
  // Exactly one order must exist although Submit was pressed twice, because the first press
  // stopped at the missing address.
  const [order, ...others] = ordersOf(title);
  assert.equal(others.length, 0);
  assert.deepEqual([order?.quantity, order?.isPaid, order?.address.city], [2, true, 'Singapore']);
});

test('a buyer sees a changed price before paying, and the seller’s unfinished edit leaves the piece sold', async () => {
  const title = 'Noodle soups, volume one';
  const listing = listingOf(title);
  // Without delivery options no fee is added and no address is needed, so the total is a plain
  // product: 3 × 7 = 21.
  Object.assign(listing.sales!, { delivery: [], price: { amount: '7', currency: 'SGD' } });
  const visitAs = (username: string) =>
    app.visit({
      path: `/reviews/${listing._id}`,
      stored: { ...withoutWelcome, username, token: app.sandbox.tokenOf(username) },
    });

  const buyer = await visitAs('robin');
  await buyer.getByLabel('Quantity: 1').click();
  await buyer.getByRole('radio', { name: '3', exact: true }).click();
  await button(buyer, 'Buy').click();
  await buyer.getByText('SGD 21', { exact: true }).first().waitFor();

  const seller = await visitAs('mayalim');
  const edit = async () => {
    await seller.getByLabel('edit icon').click();
    await seller.getByText('Edit', { exact: true }).click();
    await seller.getByText('Edit marketplace listing').waitFor();
  };
  // The buyer's order stays open at 3 pieces for 7 each while the seller raises the price to 700
  // and stops selling more than one.
  await edit();
  await seller.getByLabel('priceInput').first().fill('700');
  await seller.getByRole('checkbox', { name: 'Selling more than one' }).click();
  await seller.getByLabel('postButton').click();
  await seller.getByText('Edit marketplace listing').waitFor({ state: 'hidden' });

  // A double press must not let the second press accept the new price unseen, so no payment dialog
  // may be open afterwards.
  await button(buyer, 'Submit').dblclick();
  await buyer.getByText(/^Your order has changed/).waitFor();
  await buyer.getByText('SGD 700', { exact: true }).first().waitFor();
  assert.equal(await buyer.getByRole('alertdialog').count(), 0);

  // The seller's form is opened before the sale and saved after it, so it still holds the state
  // from when the piece was available. Saving must change the text and leave the status at `sold`.
  await edit();
  // Without a push token, the buyer gets no message about the payment.
  app.sandbox.world.people.named('robin').pushTokens = [];
  await button(buyer, 'Submit').click();
  await buyer.getByRole('alertdialog', { name: 'SGD 700.00' }).waitFor();
  await button(buyer, 'Pay').click();
  await button(buyer, 'Sold out').waitFor();

  await seller.getByLabel('descriptionInput').fill('The last copy.');
  await seller.getByLabel('postButton').click();
  await button(seller, 'Sold out').waitFor();
  assert.deepEqual([listing.text, listing.sales?.status], ['The last copy.', 'sold']);
  // The quantity fell from 3 to 1 with the seller's change, so the paid total is 1 × 700.
  const paid = ordersOf(title).filter(({ isPaid }) => isPaid);
  assert.deepEqual(
    paid.map(({ quantity, total }) => [quantity, total.amount]),
    [[1, '700.00']],
  );
});

test('a member donates 12.50 to a campaign', async () => {
  const page = await openListing('Plant a coral with us');
  await button(page, 'Give').click();
  // Filled at once: a script types so fast that the field would select and replace its first digits.
  await page.getByLabel('priceInput').fill('12.50');
  await button(page, 'Donate').click();
  await page.getByRole('alertdialog', { name: 'SGD 12.50' }).waitFor();
  await button(page, 'Pay').click();
  await page.getByText('Donation successful').waitFor();
});

test('a payment succeeds after a declined card, and a cancelled one can be followed by a new order', async () => {
  const title = 'Plant power tee';
  const page = await openListing(title);
  const order = async () => {
    await button(page, 'Buy').click();
    await button(page, 'Submit').waitFor();
    // The second order finds the address that the first one added, so the form is filled in just
    // once.
    if (await button(page, 'Add address').isVisible()) {
      await button(page, 'Add address').click();
      const address = {
        'First Name': 'R',
        'Last Name': 'T',
        'Address Line 1': 'A 1',
        'Postal Code': '1',
        City: 'S',
        'Phone Number': '6123 4567',
      };
      for (const [field, text] of Object.entries(address)) await page.getByLabel(field, { exact: true }).fill(text);
      await button(page, 'Add delivery address').click();
    }
    await button(page, 'Submit').click();
  };
  await order();
  await button(page, 'Cancel').click();
  assert.deepEqual(
    ordersOf(title).map(({ isPaid }) => isPaid),
    [false],
  );

  await order();
  await button(page, 'Decline the card').click();
  await page.getByText('Your card was declined.').waitFor();
  await button(page, 'Pay').click();
  await page.getByText('Purchase successful').waitFor();
  // The declined card and the successful payment belong to the same order, so there are two orders
  // and not three.
  assert.deepEqual(
    ordersOf(title).map(({ isPaid }) => isPaid),
    [false, true],
  );
});

test('an order whose answer is lost is paid only once', async () => {
  const title = 'Bamboo steamer, two floors';
  const { sales } = listingOf(title);
  Object.assign(sales ?? {}, { status: 'on sale', delivery: [] });
  const page = await openListing(title);
  // The server creates the order, but the app never gets the answer. With `times: 1`, the second
  // Submit goes through normally.
  app.sandbox.refuse({ path: 'marketplace/checkout', status: 0, isDone: true, times: 1 });
  await button(page, 'Buy').click();
  await button(page, 'Submit').click();
  await page.getByText(/^We couldn't get the details/).waitFor();
  await button(page, 'OK').click();

  await button(page, 'Submit').click();
  await button(page, 'Pay').click();
  await page.getByText('Purchase successful').waitFor();
  // The order with the lost answer stays unpaid, and the one from the second Submit is the only
  // one that is paid.
  assert.deepEqual(
    ordersOf(title).map(({ isPaid }) => isPaid),
    [false, true],
  );
});
