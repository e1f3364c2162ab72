/*
 * Writes, discards, retries and edits dish reviews through the app's form, then checks the reviews
 * and pictures in the sandbox world. The helpers follow the order of the form: photos first, then
 * ratings and text, and the tests press the post button themselves. Each review has a text of its
 * own, because reviewsWith and expectOne find it by that text alone. Several tests disturb the
 * connection, and the hook after each test restores it.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, pauseBetweenPresses, until } from './support';

const app = journeys();

// Runs after a failed test too, so one that stopped while offline does not leave the next without
// a server.
afterEach(() => app.sandbox.comeBack());

/**
 * Screens can lie on top of each other with the same words, and the last match in the document is
 * the one taken.
 */
const inFront = (page: Page, text: string | RegExp) =>
  page.locator('*:not([inert] *)').getByText(text, { exact: true }).last();
/**
 * The pause keeps two steps in a row from counting as a double press. Where a double press is the
 * point, the tests call dblclick directly.
 */
async function press(page: Page, name: string | RegExp) {
  await page.locator('*:not([inert] *)').getByRole('button', { name, exact: true }).last().click();
  await pauseBetweenPresses(page);
}
const postButton = (page: Page) => page.getByTestId('NextButton').last();

const ratings = ['taste', 'presentation', 'nutrition', 'value', 'originality'];
const field = (page: Page) => page.getByTestId('taggable-text-input');

/**
 * Expects an empty selection, because the photo at gallery position 2 is awaited as "Delete 2".
 * Waiting for that button makes sure a photo has been added before the next is chosen.
 */
async function pickPhotos(page: Page, count: number) {
  for (let position = 1; position <= count; position += 1) {
    await page.getByTestId(`add-photo-gallery-img-${position}`).click();
    await press(page, 'Done');
    await page.getByRole('button', { name: `Delete ${position}` }).waitFor();
  }
  await press(page, 'arrow-forward');
}

async function rateAndWrite(page: Page, text: string) {
  // Gives every rating four stars, by test ids such as rating-taste-4.
  for (const rating of ratings) await page.getByTestId(`rating-${rating}-4`).click();
  await field(page).fill(text);
}

/** Writes a review of a dish that only has to be posted. */
async function compose(page: Page, dish: string, text: string, photos = 1) {
  // This loads the app afresh, so it must not be used while a request of the same page is still
  // under way.
  await page.goto(`${app.address}/dishes/${app.sandbox.world.dishes.named(dish)._id}`);
  await press(page, 'Review this dish');
  await page.getByTestId('selectedMedia').click();
  await pickPhotos(page, photos);
  await rateAndWrite(page, text);
}

/**
 * Deleted reviews stay in the world with a status, so they are left out here.
 */
const reviewsWith = (text: string) =>
  app.sandbox.world.reviews.filter((review) => review.text === text && review.status !== 'deleted');

/** Waits until there is exactly one review with this text, with all its photos. */
async function expectOne(text: string, photos = 1) {
  // While there is no review yet, the comparison is with undefined, and the waiting goes on.
  await until(() => reviewsWith(text)[0]?.images.length === photos);
  // Compares the whole list, so a review that was posted twice gives [3, 3] instead of [3] and
  // fails.
  assert.deepEqual(
    reviewsWith(text).map(({ images }) => images.length),
    [photos],
  );
  return reviewsWith(text)[0]!;
}

test('a member posts a review with three photos, is rewarded at once, and finds it in the feed', async () => {
  const page = await app.visit({ path: '/feed', stored: app.asMember('robin') });
  await press(page, 'create post');
  await press(page, 'Select review');
  await press(page, 'Select dish');
  await pickPhotos(page, 3);
  await page.getByLabel('Find a restaurant').fill('daun');
  await press(page, /Daun Kari/);
  await press(page, /Percik tofu nasi campur/);
  const text = 'Crisp outside, soft inside, and the sauce has a kick that I did not expect at all.';
  await rateAndWrite(page, text);
  // An impatient double press must still send one review, which expectOne checks below.
  await postButton(page).dblclick();
  await page.getByTestId('SkipButton').dblclick();

  await page.getByText('Amazing, you got').waitFor();
  await page.getByTestId('rewarded-review').click();
  await inFront(page, text).waitFor();
  const review = await expectOne(text, 3);
  assert.equal(review.dish, app.sandbox.world.dishes.named('Percik tofu nasi campur')._id);
  await page.goBack();
  await press(page, 'close');
  await inFront(page, text).waitFor();
});

test('an unfinished review is discarded only after a question', async () => {
  const { world } = app.sandbox;
  // The pictures known beforehand, so that those uploaded by this test can be told apart later.
  const known = new Set([...world.pictures].map(({ _id }) => _id));
  const dish = world.dishes.named('Moon dumplings');
  const page = await app.visit({ path: `/dishes/${dish._id}`, stored: app.asMember('robin') });
  await press(page, 'Review this dish');
  await field(page).waitFor();
  const question = page.getByRole('alertdialog', { name: 'Discard review?' });
  // The close button, the browser's back and the Escape key all have to ask.
  for (const leave of [() => press(page, 'close'), () => page.goBack(), () => page.keyboard.press('Escape')]) {
    await leave();
    await question.waitFor();
    await press(page, 'Cancel');
    // The question must be gone before the next attempt, or the next wait would find the old one.
    await question.waitFor({ state: 'detached' });
  }

  const text = 'The dumplings were gone before I could count them, which says it all.';
  await page.getByTestId('selectedMedia').click();
  await pickPhotos(page, 2);
  await rateAndWrite(page, text);

  // The text survives a look at other dishes.
  await press(page, 'Change: Dish');
  await page.getByTestId('query-input').fill('tofu');
  await page.goBack();
  assert.equal(await field(page).inputValue(), text);

  await press(page, 'close');
  await press(page, 'Discard');
  await inFront(page, 'Review this dish').waitFor();
  const left = () => [...world.pictures].filter(({ _id }) => !known.has(_id));
  // Discarding also has to remove the uploaded pictures from the server, which may take a moment.
  await until(() => left().length === 0);
  await press(page, 'Review this dish');
  assert.equal(await field(page).inputValue(), '');
});

test('a review that fails offline is kept with its text and photos, and can be posted after a restart', async () => {
  const page = await app.visit({ stored: app.asMember('robin') });
  const text = 'I went offline in the middle of my lunch, and lost neither the soup nor the words.';
  await compose(page, 'Oyster mushroom schnitzel', text, 2);
  // Only now, since the dish page and the form had to load first.
  app.sandbox.goOffline();
  await postButton(page).click();
  await press(page, 'Skip');
  const offer = page.getByText('Your review was not posted. Tap here to finish it.');
  await offer.waitFor();
  // Waits for the end of its animation.
  await page.waitForTimeout(300);
  assert.ok((await offer.boundingBox())!.y >= 48, 'The message covers the back button');
  app.sandbox.comeBack();

  // Loading the address again drops what the page had in memory, so the text and photos must come
  // from storage.
  await page.goto(app.address);
  await offer.click();
  assert.equal(await field(page).inputValue(), text);
  await postButton(page).dblclick();
  await press(page, 'Skip');
  await expectOne(text, 2);
});

test('a second review can be written while the first is being sent, and both arrive complete', async () => {
  const page = await app.visit({ stored: app.asMember('robin') });
  const [first, second] = [
    'The first of two: slow to arrive, as good things are, and worth it.',
    'The second of two: quicker than the first, and just as much of a joy.',
  ];
  await compose(page, 'Miso aubergine toast', first, 2);
  // The executor of a promise runs at once, so goOn already is the real resolver when the route
  // below is set.
  let goOn = () => {};
  const secondIsReady = new Promise<void>((resolve) => (goOn = resolve));
  // Holds back the first request whose address ends in v1/reviews until goOn is called. With times
  // set to 1, the second review passes freely.
  await page.route(/v1\/reviews\/?$/, async (route) => (await secondIsReady, route.continue()), { times: 1 });
  await postButton(page).click();
  await press(page, 'Skip');
  // The second review starts from the button in the app and not with compose, whose page load
  // would cut off the request that is being held.
  await press(page, 'create post');
  await press(page, 'Select review');
  await press(page, 'Select dish');
  await pickPhotos(page, 1);
  await page.getByLabel('Find a restaurant').fill('green fork');
  await press(page, /^Green Fork/);
  await press(page, /Charred cauliflower bowl/);
  await rateAndWrite(page, second);
  // Proves that the first review was still waiting while the second was written.
  assert.deepEqual(reviewsWith(first), []);
  goOn();
  await postButton(page).click();
  await press(page, 'Skip');
  const { dishes } = app.sandbox.world;
  // The two differ in dish and in number of photos, so a mix-up of their drafts would show.
  assert.equal((await expectOne(first, 2)).dish, dishes.named('Miso aubergine toast')._id);
  assert.equal((await expectOne(second, 1)).dish, dishes.named('Charred cauliflower bowl')._id);
});

test('what a member tells about a restaurant after a review is saved, and not asked again', async () => {
  const { sandbox } = app;
  const page = await app.visit({ stored: app.asMember('priya') });
  await compose(page, 'Moon dumplings', 'Round, warm and full of mushrooms: what more could a dumpling want to be?');
  await postButton(page).click();
  await page.getByRole('radio', { name: 'Unfriendly' }).click();
  await inFront(page, 'Poke').click();
  await page.getByRole('radio', { name: 'Very Friendly' }).click();
  await page.getByTestId('pick-cuisines').click();
  await inFront(page, 'Chinese').click();
  await press(page, 'Apply');
  await inFront(page, 'Chinese').waitFor();
  await page.getByRole('radio', { name: '$$', exact: true }).click();
  // Picks the requests that carry the answers about a restaurant.
  const isAnswer = ({ path }: { path: string }) => path.endsWith('/provided-info');
  await page.getByTestId('SkipButton').dblclick();
  // Back at the main screen the double press has had its effect, so the requests can be counted.
  await page.getByRole('button', { name: 'create post' }).waitFor();
  assert.equal(sandbox.requests.filter(isAnswer).length, 1);
  const place = sandbox.world.restaurants.named('Mushroom & Moon');
  assert.ok(sandbox.world.people.named('priya').infoProvided?.includes(place._id));

  // The same dish leads to the same restaurant, whose id is now in infoProvided.
  await compose(
    page,
    'Moon dumplings',
    'Second helping, second review: I only wanted to see whether they are still round.',
  );
  await postButton(page).click();
  // The open question has to be on screen first, because a count of 0 would also be true of an
  // empty page.
  await inFront(page, 'How can this business adopt more sustainable practices?').waitFor();
  assert.equal(await page.getByRole('radio').count(), 0);
  await page.goBack();
  // A second review of the same dish earns nothing more.
  await page.getByTestId('reward-soon-toast').waitFor();
});

test('the text, photos and stars of a review can be edited, and the form can be left while they are being saved', async () => {
  const { people, reviews } = app.sandbox.world;
  const robin = people.named('robin')._id;
  // Exactly one photo is needed: the new one becomes number 2, and "Delete 1" then removes the old
  // one. One is left, as expectOne assumes by default.
  const review = reviews.find(({ user, type, images }) => user === robin && type === 'dish' && images.length === 1)!;
  const page = await app.visit({ path: `/reviews/${review._id}`, stored: app.asMember('robin') });
  await press(page, 'edit icon');
  await press(page, 'Edit');
  await page.getByTestId('selectedMedia').click();
  await page.getByTestId('add-photo-gallery-img-2').click();
  await press(page, 'Done');
  await page.getByRole('button', { name: 'Delete 2' }).waitFor();
  await press(page, 'Delete 1');
  await press(page, 'arrow-forward');

  // With the keyboard alone.
  await page.getByRole('radio', { name: 'Taste: 2 / 5' }).focus();
  await page.keyboard.press('Space');
  assert.equal(await page.getByRole('radio', { name: 'Taste: 2 / 5' }).getAttribute('aria-checked'), 'true');
  const text = 'I have been back since, and must say that it has cooled down a little.';
  await field(page).fill(text);

  // Refuses a single save, so the second attempt with the same form goes through.
  app.sandbox.refuse({ method: 'PUT', path: `v1/reviews/${review._id}`, status: 500, times: 1 });
  await postButton(page).click();
  await page.getByText('There was a problem updating your review. Please try again.').waitFor();
  // Makes the save last long enough to close the form while it is running.
  app.sandbox.beSlow(800);
  await postButton(page).dblclick();
  await press(page, 'close');
  await page.waitForURL(`**/reviews/${review._id}`);
  await inFront(page, text).waitFor();
  const saved = await expectOne(text);
  // The two stars set by keyboard have survived the failed attempt.
  assert.equal(saved.rating?.taste, 2);
});
