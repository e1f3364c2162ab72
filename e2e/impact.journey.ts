/*
 * Lets a member earn credits with a review and give them to partners, comparing the amounts on the
 * screen with the credits and redemptions in the sandbox. `earnCredits` and `enter` carry out the
 * steps in the page, while `robin` and `givenBy` look into the world at each call and so see its
 * current state. Redemptions are counted relative to an earlier number, which makes the checks
 * independent of gifts that robin has made before.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { back, journeys } from './support';

const app = journeys();

// Runs after a failed test too, so a test that stops while the sandbox is offline or behind does
// not spoil the next one.
afterEach(() => app.sandbox.comeBack());

const robin = () => app.sandbox.world.people.named('robin');
const givenBy = (user: string) => app.sandbox.world.redemptions.filter((gift) => gift.user === user);

const inFront = (page: Page) => page.locator('*:not([inert] *)');
/**
 * `exact` matters for short names such as "Yes" or "Done", which could otherwise match inside
 * longer ones. Of several matches, the last in the page is pressed.
 */
const press = (page: Page, name: string | RegExp) =>
  inFront(page).getByRole('button', { name, exact: true }).last().click();

/**
 * The amount is passed on as typed, so that a test can use a decimal comma. The card is found by
 * the partner's id, which is part of its test id.
 */
const enter = async (page: Page, partner: string, amount: string) => {
  const { _id } = app.sandbox.world.partners.named(partner);
  await page.getByTestId(`donate-card-${_id}`).getByLabel('give-input').fill(amount);
};

/** Posts a review with a photo, which earns credits. */
async function earnCredits(page: Page) {
  await press(page, 'Review this dish');
  await page.getByTestId('selectedMedia').click();
  await page.getByTestId('add-photo-gallery-img-1').click();
  await press(page, 'Done');
  await press(page, 'arrow-forward');
  for (const rating of ['taste', 'presentation', 'nutrition', 'value', 'originality']) {
    await page.getByTestId(`rating-${rating}-5`).click();
  }
  await page
    .getByTestId('taggable-text-input')
    .fill('Soft, warm and gone far too soon. I would walk here through the rain.');
  await page.getByTestId('NextButton').last().click();
  await page.getByTestId('SkipButton').click();
}

test('a member gives the credits from a review to three partners, to the last cent', async () => {
  const { world } = app.sandbox;
  const dish = world.dishes.named('Percik tofu nasi campur');
  const page = await app.visit({ path: `/dishes/${dish._id}`, stored: app.asMember('robin') });
  await earnCredits(page);
  await page.getByText('Amazing, you got').waitFor();
  // Counted after the review but before the gift, so that the difference at the end comes from the
  // gift alone.
  const earlier = givenBy(robin()._id).length;
  assert.equal(robin().impactCredits, 13);

  await press(page, 'Give now');
  await page.getByText('Balance remaining: US$13.00').waitFor();
  await enter(page, 'Savanna Wells', '0.1');
  await enter(page, 'Mangrove Mothers', '0,2');
  // The comma counts as a decimal point: 0.10 + 0.20 + 12.71 = 13.01, one cent more than the
  // balance. The button then carries its disabled name, and pressing it must lead nowhere.
  await enter(page, 'Reef Watch', '12.71');
  await page.getByText('The most you can donate is $13').waitFor();
  await press(page, 'give-disabled-true');
  // Now 0.10 + 0.20 + 12.70 = 13.00 uses up the balance exactly, which has to be allowed.
  await enter(page, 'Reef Watch', '12.70');
  await page.getByText('Balance remaining: US$0.00').waitFor();
  await press(page, 'give-disabled-false');
  await page.getByText('You are giving US$13.00 to 3 selections').waitFor();
  await press(page, 'Yes');
  // The records are read only after the giving screen has gone; before that, the donation might
  // still be under way.
  await page.getByText('Causes we support').waitFor({ state: 'detached' });
  assert.equal(robin().impactCredits, 0);
  assert.equal(givenBy(robin()._id).length, earlier + 3);

  await page.goto(`${app.address}/challenge`);
  await page.getByText('US$21.50 pending').click();
  await page.getByText('$18.70').waitFor();
  await page.getByText('$0.10').waitFor();
  // Changes the gifts directly in the world. The total on the screen below must then be up to date
  // after going back, without a reload.
  for (const gift of givenBy(robin()._id)) gift.status = 'donated';
  await back(page);
  await page.getByText('US$35.50', { exact: true }).waitFor();
});

test('a donation is made only once, even when the connection breaks before the server has finished', async () => {
  // Sets the balance directly, so this test does not depend on what the one before has left.
  robin().impactCredits = 8;
  const earlier = givenBy(robin()._id).length;
  const page = await app.visit({ path: '/give-to-partners', stored: app.asMember('robin') });
  await page.getByText('Balance remaining: US$8.00').waitFor();
  await enter(page, 'Reef Watch', '3');
  // The app gets no answer to its first donation, yet the server completes it. The app has to find
  // that out: 8 - 3 = 5 dollars are left, and there is one new redemption, not two.
  app.sandbox.refuse({ method: 'POST', path: 'v1/redemptions', status: 0, takes: 3000, times: 1 });
  await press(page, 'give-disabled-false');
  await page.getByText('You are giving US$3.00 to Reef Watch').waitFor();
  await press(page, 'Yes');
  await page.getByText('You have US$5 to give').waitFor();
  assert.equal(givenBy(robin()._id).length, earlier + 1);

  await press(page, 'Pick a cause');
  await enter(page, 'Reef Watch', '2');
  // This time the donation does not reach the server, so "Try again" has to send it.
  app.sandbox.goOffline();
  await press(page, 'give-disabled-false');
  await press(page, 'Yes');
  await page.getByText('There was an error submitting your donation').waitFor();
  app.sandbox.comeBack();
  // For eight seconds, reads still count the credits that were given away.
  app.sandbox.beBehind(8000);
  await press(page, 'Try again');
  await press(page, 'Yes');
  await page.getByText('You have US$3 to give').waitFor();
  // Looks at the amount twice, one second apart. 5 - 2 = 3 dollars must remain on the screen even
  // if an outdated read arrives in between and still says 5.
  await page.waitForTimeout(1000);
  await page.getByText('You have US$3 to give').waitFor();
  // One redemption for each of the two donations; the attempt made offline adds none.
  assert.equal(givenBy(robin()._id).length, earlier + 2);
});

test('"Discover" opens the charities on the marketplace, even when that tab was never open', async () => {
  const page = await app.visit({ path: '/give-to-partners', stored: app.asMember('robin') });
  await press(page, 'Discover');
  await page.waitForURL('**/marketplace/npo');
});
