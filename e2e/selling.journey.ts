/*
 * Takes marketplace listings and a charity campaign from the form to the sale, with a seller and a
 * buyer on pages of their own. The form is filled in on the screen, the payment service is
 * answered in its popup, and the outcome is read from the sandbox world by seller and title.
 * Drafts, slow reads and blocked popups each get a journey or a step. Listeners for a popup start
 * before the press that opens it, or the event could be missed.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, until } from './support';

const app = journeys();

/**
 * Returns every match, so that a test can also see a listing that was posted twice. Posts without
 * a sale have no title and drop out.
 */
const listingsOf = (username: string, title: string) => {
  const { people, reviews } = app.sandbox.world;
  return reviews.filter(
    ({ user, sales, status }) => user === people.named(username)._id && sales?.title === title && status !== 'deleted',
  );
};

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();
const tick = (page: Page, name: string) => page.getByRole('checkbox', { name, exact: true }).click();
/**
 * A locator is looked up anew at each use, so the same card still works after its listing was
 * edited.
 */
const cardWith = (page: Page, words: string) => page.getByTestId('review-card').filter({ hasText: words }).last();

/** Adds photos, chosen by their positions in the phone's library. */
async function addPhotos(page: Page, ...positions: number[]) {
  await page.getByTestId('selectedMedia').click();
  // Photos that are already there shift the count. With one left, the first new photo is awaited
  // at index 1, which is the second remove button.
  const before = await page.getByTestId('remove-photo').count();
  for (const [index, position] of positions.entries()) {
    await page.getByTestId(`add-photo-gallery-img-${position}`).click();
    await press(page, 'Done');
    await page
      .getByTestId('remove-photo')
      .nth(before + index)
      .waitFor();
  }
  await page.getByLabel('arrow-forward').click();
}

/** Answers the payment service's page, which opens in a popup and closes itself. */
async function answerPaymentService(page: Page, button: string, answer: 'Finish' | 'Later') {
  const opened = page.waitForEvent('popup');
  await press(page, button);
  const site = await opened;
  // Set up before the answer, because the popup may close as soon as its button is pressed.
  const closed = site.waitForEvent('close');
  await site.getByRole('button', { name: answer }).click();
  await closed;
  // Headless browsers do not tell a page that it is visible again.
  await page.evaluate(() => {
    // First hidden, then visible, as when the seller returns from the other window. The property
    // stays configurable for the second round.
    for (const isHidden of [true, false]) {
      Object.defineProperty(document, 'hidden', { configurable: true, value: isHidden });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
}

test('a first listing can be posted once its seller has a payment account, and then be found, edited and sold', async () => {
  const page = await app.visit({ path: '/open/CreatePost?type=listing', stored: app.asMember('robin') });
  await page.getByLabel('titleInput').fill('Kimchi, three jars');
  await page.getByLabel('descriptionInput').fill('Fermented at home.');
  await tick(page, 'Food');
  await page.getByLabel('priceInput').fill('12.50');
  await tick(page, 'Pickup');
  await page.getByLabel('Location').fill('Tiong Bahru Market');
  await addPhotos(page, 1, 2);

  // "Later" leaves the account pending, and the next visit to the service finishes it. Both states
  // have to show in the form.
  await answerPaymentService(page, 'Create new Stripe account', 'Later');
  await page.getByText('Stripe account is pending').waitFor();
  await answerPaymentService(page, 'Go to Stripe Dashboard', 'Finish');
  await page.getByText('Stripe account is successfully set up').waitFor();
  await page.getByLabel('postButton').dblclick();

  const card = cardWith(page, 'Kimchi, three jars');
  await card.waitFor();
  // Anything in others is a second listing made by the double press.
  const [listing, ...others] = listingsOf('robin', 'Kimchi, three jars');
  assert.deepEqual(others, []);
  assert.equal(listing?.images.length, 2);
  assert.equal(listing?.sales?.delivery?.[0]?.location, 'Tiong Bahru Market');

  // Reads do not know the listing yet.
  app.sandbox.beBehind(8000);
  // Reads lag behind by now, so the edit form has to open with what the app already knows.
  await card.getByLabel('edit icon').click();
  await page.getByText('Edit', { exact: true }).click();
  await page.getByText('Edit marketplace listing').waitFor();
  await page.getByTestId('selectedMedia').click();
  await page.getByTestId('remove-photo').first().click();
  await page.getByLabel('arrow-forward').click();
  // Two photos, less the one removed, plus this one, make the two that are checked below.
  await addPhotos(page, 3);
  await page.getByLabel('priceInput').first().fill('10');
  await page.getByLabel('postButton').dblclick();
  await page.getByText('Edit marketplace listing').waitFor({ state: 'detached' });
  await card.getByText(/10/).first().waitFor();
  // The removed photo is deleted after the listing is saved.
  await until(() => listing?.images.length === 2);
  // The object found before the edit is read again, so it must be the world's own and not a copy.
  assert.deepEqual([listing?.sales?.price, listing?.images.length], [{ amount: '10', currency: 'SGD' }, 2]);
  // The store page is loaded afresh and can only show the listing if reads are up to date again.
  app.sandbox.comeBack();

  await page.goto(`${app.address}/open/StoreFront?username=robin`);
  // The store is in a frame, whose content a plain page locator does not reach.
  await page.frameLocator('iframe[title="Marketplace"]').getByText('Kimchi, three jars').waitFor();

  const buyer = await app.visit({ path: `/reviews/${listing?._id}`, stored: app.asMember('mayalim') });
  await press(buyer, 'Buy');
  await press(buyer, 'Submit');
  await press(buyer, 'Pay');
  await buyer.getByText('Purchase successful').waitFor();
});

test('when the browser blocks a tab that opens after a request, the app asks the seller for one more press', async () => {
  // Takes away any payment account, so that the form offers to create one.
  app.sandbox.world.people.named('robin').stripe = {};
  const page = await app.visit({
    path: '/open/CreatePost?type=listing',
    stored: app.asMember('robin'),
    // An init script runs before the page's own scripts, so the app only meets the replaced
    // window.open.
    prepare: (made) =>
      void made.addInitScript(() => {
        const { open } = window;
        // The window's current event is set only while a handler runs. A call made after a request
        // has been awaited finds none and gets null, as from a popup blocker, while one made
        // directly in a click opens the tab.
        window.open = (...given) => (window.event?.type === 'click' ? open.apply(window, given) : null);
      }),
  });
  const opened = page.waitForEvent('popup');
  await press(page, 'Create new Stripe account');
  // This press is a click of its own, so the tab may open now.
  await press(page, 'OK');
  await (await opened).getByRole('button', { name: 'Finish' }).waitFor();
});

test('a charity creates a campaign and receives a donation', async () => {
  const page = await app.visit({ path: '/open/CreatePost?type=listing', stored: app.asMember('reefwatch') });
  await page.getByText('Raise funds').click();
  await page.getByLabel('titleInput').fill('A boat for the divers');
  await addPhotos(page, 4);
  await page.getByLabel('postButton').click();
  await cardWith(page, 'A boat for the divers').waitFor();
  const [campaign] = listingsOf('reefwatch', 'A boat for the divers');
  // The test entered no price and no category, so both values come from the choice to raise funds.
  assert.deepEqual([campaign?.sales?.price.amount, campaign?.sales?.categories], ['0', ['npo']]);

  const giver = await app.visit({ path: `/reviews/${campaign?._id}`, stored: app.asMember('mayalim') });
  await press(giver, 'Give');
  // The campaign itself has a price of 0, and the giver names the amount.
  await giver.getByLabel('priceInput').fill('5');
  await press(giver, 'Donate');
  await press(giver, 'Pay');
  await giver.getByText('Donation successful').waitFor();
});

test('an unfinished listing survives a reload and the edit of another listing', async () => {
  const page = await app.visit({ path: '/open/SalesPostFormModal', stored: app.asMember('mayalim') });
  // Selects by the value attribute, so it waits until the form has been filled with the draft and
  // not just until the field exists.
  const isBack = () => page.locator('input[aria-label="titleInput"][value="Half a thought"]').waitFor();
  await page.getByLabel('titleInput').fill('Half a thought');
  await addPhotos(page, 1);
  await page.reload();
  await isBack();

  const [book] = listingsOf('mayalim', 'Noodle soups, volume one');
  await page.goto(`${app.address}/reviews/${book?._id}`);
  await page.getByLabel('edit icon').click();
  await page.getByText('Edit', { exact: true }).click();
  // The edit form must show the listing's own title and not that of the draft.
  await page.locator('input[aria-label="titleInput"][value="Noodle soups, volume one"]').waitFor();
  // Leaves without saving. The draft must then come back on a fresh load, with its photo as well
  // as its title.
  await page.goBack();
  await page.waitForURL(`**/reviews/${book?._id}`);
  await page.goto(`${app.address}/open/SalesPostFormModal`);
  await isBack();
  await page.getByTestId('selectedMedia').locator('img').waitFor();
});
