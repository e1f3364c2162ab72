/*
 * Follows lists of dishes and products from their creation through reordering, notes, following
 * and sharing to their deletion. The steps are taken in the page as robin, and the outcome is
 * compared with the collections in the sandbox. Slow, outdated and missing answers are switched on
 * along the way, to see that the screens keep what the member has done.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { back, journeys, scroll } from './support';

const app = journeys();

const listNamed = (name: string) => app.sandbox.world.collections.named(name);

/** Elements of the screen in front. Those below it stay in the page, but are inert. */
const front = (page: Page) => page.locator('*:not([inert] *)');
const inFront = (page: Page, text: string | RegExp) => front(page).getByText(text, { exact: true }).last();
const button = (page: Page, name: string | RegExp) => front(page).getByRole('button', { name, exact: true }).last();

test('a dish from the feed is saved to a new list, and is still there after a restart', async () => {
  const page = await app.visit({ path: '/feed', stored: app.asMember('robin') });
  const bowl = app.sandbox.world.dishes.named('Charred cauliflower bowl');
  const card = page.getByRole('button', { name: bowl.name, exact: true }).first();
  await page.getByTestId('feed-flatlist').waitFor();
  // Scrolls until the card is in the page, at most 30 times. If it never turns up, the next step
  // fails by running into its timeout.
  for (let turn = 0; turn < 30 && !(await card.count()); turn += 1) await scroll(page, 600);
  await card.scrollIntoViewIfNeeded();
  // Climbs from the card to the nearest ancestor that contains a "Save" button, so that the
  // bookmark belongs to this dish and not to its neighbour in the feed.
  const bookmark = card.locator('xpath=ancestor::*[.//*[@aria-label="Save"]][1]').getByLabel('Save');
  await bookmark.click();

  await button(page, 'Create new list').click();
  // The first press opens the form; this one submits it without a name, which must be refused.
  await button(page, 'Create new list').click();
  await inFront(page, 'A list name is required').waitFor();
  await page.getByLabel('List name').fill('Beets 🥬 and friends');
  app.sandbox.beSlow(600);
  app.sandbox.beBehind(8000);
  // With answers delayed by 600 ms, the second click comes while the first request is still open.
  // Only one list may be made.
  await button(page, 'Create new list').dblclick();
  await page.getByText('Saved to Beets 🥬 and friends').click();
  await inFront(page, 'Beets 🥬 and friends').waitFor();
  await inFront(page, bowl.name).waitFor();
  app.sandbox.comeBack();
  const made = app.sandbox.world.collections.filter(({ name }) => name.startsWith('Beets'));
  // The outer array has one entry for each list whose name starts with "Beets", so this proves
  // both that there is a single list and that it holds just the bowl.
  assert.deepEqual(
    made.map(({ items }) => items.map(({ entity }) => entity)),
    [[bowl._id]],
  );

  await page.goto(`${app.address}/users/robin/collections`);
  // The overview shows the name with other capitals than the list's own screen, and exact matching
  // respects case.
  await inFront(page, 'Beets 🥬 And Friends').click();
  await inFront(page, bowl.name).click();
  // `and` asks for one element that has the test id and is pressed as well, which marks the dish
  // as saved.
  await front(page).getByTestId('actions-save').and(page.locator('[aria-pressed=true]')).waitFor();
});

/** The names on the manage screen from top to bottom. */
const arranged = (page: Page) =>
  front(page)
    .getByRole('checkbox')
    .evaluateAll((marks) => marks.map((mark) => mark.getAttribute('aria-label')));

test('a list is reordered with its arrows, gets notes, and drops changes that were not saved', async () => {
  const list = listNamed('Tempeh, ranked');
  // Items hold only an id and a type, so the type decides where the name is looked up. The list is
  // read at each call and therefore shows the order after a save.
  const namesNow = () =>
    list.items.map(({ entity, type }) => app.sandbox.world[type === 'dish' ? 'dishes' : 'products'].get(entity)!.name);
  const page = await app.visit({ path: `/collections/tempeh-${list.slugId}`, stored: app.asMember('robin') });
  await button(page, 'Edit').click();
  await front(page).getByLabel('Add notes').nth(1).fill('Greener than it looks.');
  await button(page, 'Manage list').click();
  await button(page, /^Move up: Smoky Tempeh Strips/).click();
  assert.deepEqual(await arranged(page), [
    'Tempeh Rendang',
    'Green Nasi Lemak',
    'Smoky Tempeh Strips',
    'Classic Tempeh',
  ]);
  // The second Enter goes to whatever has the focus, so the focus must move along with the item.
  // Tempeh Rendang then goes from first to second to third place.
  await button(page, /^Move down: Tempeh Rendang/).focus();
  await page.keyboard.press('Enter');
  await page.waitForTimeout(350);
  await page.keyboard.press('Enter');
  const order = ['Green Nasi Lemak', 'Smoky Tempeh Strips', 'Tempeh Rendang', 'Classic Tempeh'];
  assert.deepEqual(await arranged(page), order);

  app.sandbox.goOffline();
  await button(page, 'Save').click();
  await inFront(page, 'There was an error reordering your list').waitFor();
  // A failed save must leave the new order on the screen, so that it can be saved again.
  assert.deepEqual(await arranged(page), order);
  app.sandbox.comeBack();
  await button(page, 'Save').click();
  await page.getByText('List reordered').waitFor();
  // Compared in lower case, because the manage screen may write names with other capitals than the
  // records do.
  assert.deepEqual(
    namesNow().map((name) => name.toLowerCase()),
    order.map((name) => name.toLowerCase()),
  );

  await button(page, /^Move down: Green Nasi Lemak/).click();
  await button(page, 'back').click();
  await page.getByText('The changes you made are not saved').waitFor();
  await page.getByRole('button', { name: 'Continue' }).click();
  await button(page, 'Manage list').waitFor();
  // The note was typed before the list was managed. Saving here shows that it has survived the
  // visit to the other screen.
  await button(page, 'Save').click();
  await inFront(page, 'Latest').waitFor();
  await page.goBack();
  await inFront(page, 'Greener than it looks.').waitFor();
  // Sorted, since the items have changed places, and without the empty notes. The two older notes
  // must still be there beside the new one.
  assert.deepEqual(
    list.items
      .map(({ note }) => note)
      .filter(Boolean)
      .toSorted(),
    ['Buy it warm.', 'Greener than it looks.', 'Number one until further notice.'],
  );

  await button(page, 'Edit').click();
  await page.getByLabel('Name').fill('Something else');
  // Leaves by the browser's own history this time, which has to bring up the same warning as the
  // app's back button.
  await page.goBack();
  await page.getByText('The changes you made are not saved').waitFor();
  await page.getByRole('button', { name: 'Continue' }).click();
  await inFront(page, 'Tempeh, ranked').waitFor();
  assert.equal(list.name, 'Tempeh, ranked');
});

test('a list opens by its short address, and is followed, clapped for and shared', async () => {
  const list = listNamed('Supermarkt, aber schön');
  const robin = app.sandbox.world.people.named('robin');
  const page = await app.visit({ path: `/collections/supermarkt-${list.slugId}`, stored: app.asMember('robin') });
  await inFront(page, list.name).waitFor();
  await button(page, 'clap').click();
  await inFront(page, /^1\sclap$/).waitFor();
  await button(page, 'follow button touchable').click();
  await inFront(page, /^1\sfollowers$/).waitFor();
  // After a reload, the clap can no longer come from the memory of the page.
  await page.reload();
  await inFront(page, /^1\sclap$/).waitFor();
  assert.deepEqual(
    [robin.likedCollections, robin.followedCollections].map((ids) => ids.includes(list._id)),
    [true, true],
  );

  await button(page, 'Share').click();
  await page.getByText(new RegExp(`/collections/.*${list.slugId}`)).waitFor();
});

test('deleting a list leads back to the overview of lists, which is open only once', async () => {
  const page = await app.visit({ path: '/users/robin/collections', stored: app.asMember('robin') });
  await inFront(page, 'To Try').click();
  await button(page, 'Edit').click();
  await button(page, 'Delete list').click();
  await button(page, 'Delete').click();
  await inFront(page, 'Latest').waitFor();
  // One step back must leave the overview. If deleting had opened a second one on top of the
  // first, "Latest" would still be there.
  await back(page);
  await inFront(page, 'Latest').waitFor({ state: 'detached' });
});
