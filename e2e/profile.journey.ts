/*
 * Plays journeys around member profiles in a browser page: scrolling through photos, following,
 * blocking, inviting and changing accounts. A test opens its page with app.visit and then checks
 * what the screen shows, the requests that the sandbox recorded, or the people of the sandbox
 * world. The tests hold the world's own objects, so a list such as followedUsers shows what the
 * app has changed since. Any edit to the world, as in bringUp, comes before the visit that has to
 * show it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { back, journeys, until } from './support';

const app = journeys();

const person = (name: string) => app.sandbox.world.people.named(name);
/**
 * The extra key is spread last, so it wins over one of the same name from app.asMember.
 */
const asMember = (username: string) => ({ ...app.asMember(username), userReferralPopover: 'true' });
/**
 * Names match by substring unless exact is set, and "Follow" would then also find "Following" and
 * the button that counts followers.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** The screen in front; those below it are inert. */
const front = (page: Page, selector: string) => page.locator(`${selector}:not([inert] *)`);
const list = (page: Page) => front(page, '[data-testid="profile-list"]');
/**
 * The part that scrolls may be the list itself or something inside it, so the largest scrollTop
 * among them counts. The list is part of the array, which gives 0 when nothing has moved.
 */
const offsetOf = (page: Page) =>
  list(page).evaluate((element) =>
    Math.max(...[element, ...element.querySelectorAll('*')].map(({ scrollTop }) => scrollTop)),
  );

/**
 * Turns the wheel until the offset is reached and returns where the list really stands. Aiming at
 * 2500 in steps of 400 can end at 2800. A list that is too short ends the loop after 100 turns
 * without an error.
 */
async function scrollTo(page: Page, offset: number): Promise<number> {
  // Wheel events go to whatever lies under the mouse.
  await list(page).hover();
  for (let tries = 0; tries < 100 && (await offsetOf(page)) < offset; tries += 1) {
    await page.mouse.wheel(0, 400);
    await page.waitForTimeout(50);
  }
  // The wheel call does not wait for the scrolling to end, so the offset is read only after a
  // rest.
  await page.waitForTimeout(300);
  return offsetOf(page);
}

/** Makes a post the first one of the feed. */
function bringUp(username: string) {
  const { _id } = person(username);
  const post = app.sandbox.world.reviews.find(
    ({ user, type, images }) => user === _id && type === 'dish' && images.length > 0,
  )!;
  // Thirty days ahead is later than anything posted during the run.
  post.createdAt = new Date(Date.now() + 30 * 24 * 3_600_000).toISOString();
}

test('a profile loads more photos on scrolling, and going back from a review leads to the same position', async () => {
  bringUp('kavitha-r');
  const page = await app.visit({ stored: asMember('robin') });
  await page.getByText('kavitha-r', { exact: true }).first().click();
  await page.getByText('Kavitha Raman').waitFor();
  // A request without a skip gives NaN, which is never at least a number, so it does not count. A
  // skip of 9 satisfies asked(9) but not asked(18).
  const asked = (skip: number) =>
    app.sandbox.requests.some(({ query }) => query.user === person('kavitha-r')._id && Number(query.skip) >= skip);
  await until(() => asked(9));
  // A request that must not happen cannot be awaited, so it gets half a second to show up.
  await page.waitForTimeout(500);
  assert.ok(!asked(18), 'A further page was loaded without scrolling');

  const offset = await scrollTo(page, 2500);
  // Clicks a point and not a photo, because clicking a locator may scroll it into view and change
  // the offset that is compared later.
  await page.mouse.click(195, 500);
  await page.waitForURL('**/reviews/**');
  await back(page);
  await page.waitForURL('**/users/kavitha-r');
  assert.equal(await offsetOf(page), offset);

  await page.mouse.wheel(0, -9000);
  await page.getByTestId('toggle-view').click();
  await page.getByRole('button', { name: 'like button' }).first().waitFor();
  await scrollTo(page, 6000);
  // The whole record is searched, so the further page may have been asked for in either view.
  assert.ok(asked(18));
});

test('a follow is counted on both profiles', async () => {
  const [robin, kenji] = [person('robin'), person('kenji')];
  const page = await app.visit({ path: '/users/kenji', stored: asMember('robin') });
  // Counted before the press. If it is 4, the page has to say "4 Followers" now and "5 Followers"
  // after the reload.
  const followers = app.sandbox.world.people.filter(({ followedUsers }) => followedUsers.includes(kenji._id)).length;
  await page.getByRole('button', { name: `${followers} Followers` }).waitFor();
  await press(page, 'Follow');
  await page.getByTestId('unfollow-button').waitFor();
  assert.ok(robin.followedUsers.includes(kenji._id));

  await page.reload();
  await page.getByRole('button', { name: `${followers + 1} Followers` }).click();
  await page.getByText('robin', { exact: true }).click();
  await page.getByRole('button', { name: `${robin.followedUsers.length} Following` }).click();
  await page.getByText('kenji', { exact: true }).last().waitFor();
});

test('a blocked member disappears from the app until they are unblocked', async () => {
  const robin = person('robin');
  bringUp('mayalim');
  const page = await app.visit({ stored: asMember('robin') });
  await page.getByText('mayalim', { exact: true }).first().click();
  await page.getByText('Maya Lim').waitFor();
  await front(page, '[data-testid="user-bottom-sheet-icon"]').first().click();
  await page.getByText('Block this member').click();
  await press(page, 'Yes');
  await page.waitForURL('**/feed');

  for (const path of ['/', `/open/Followers?userID=${person('kenji')._id}`, `/open/Following?userID=${robin._id}`]) {
    await page.goto(app.address + path);
    // Counting does not wait, and a page that is still loading would pass with 0. A button that
    // belongs to loaded content has to appear first.
    await page
      .getByRole('button', { name: /^(like button|Follow|Following)$/ })
      .first()
      .waitFor();
    assert.equal(await page.getByText('mayalim', { exact: true }).count(), 0, path);
  }

  await page.goto(`${app.address}/open/Settings`);
  await press(page, 'Blocked Members');
  await press(page, 'Unblock');
  await page.getByText('No blocked members').waitFor();
  assert.deepEqual(robin.blockedUsers, []);
  await page.goto(app.address);
  await page.getByText('mayalim', { exact: true }).first().waitFor();
});

test('a member shares an invitation from their own page', async () => {
  const page = await app.visit({ stored: asMember('robin') });
  await page.getByRole('button', { name: 'profile-icon' }).click();
  await page.getByText('Robin Tan').waitFor();
  await page.getByTestId('actions-share').click();
  const sheet = page.getByRole('dialog', { name: /robin has invited you/ });
  await sheet.getByText(/Use my code ROBIN/).waitFor();
});

test('after a change of accounts, the profile is that of the new member', async () => {
  const page = await app.visit({ stored: asMember('robin') });
  await page.getByRole('button', { name: 'profile-icon' }).click();
  await page.getByText('Robin Tan').waitFor();
  await page.getByTestId('actions-settings').click();
  await press(page, 'Log Out');
  await page.waitForURL('**/feed');
  await page.getByRole('button', { name: 'profile-icon' }).click();
  await page.getByText('See your reviews and impact on your profile').waitFor();
  await press(page, 'Sign up or log in');
  await page.getByLabel('email').fill('kenji@sandbox.test');
  await press(page, 'Continue with email');
  await page.getByLabel('password').fill('plant-based');
  await press(page, 'Login');
  await page.waitForURL('**/feed');
  await page.getByRole('button', { name: 'profile-icon' }).click();
  await page.getByText('Kenji Mori').waitFor();
  // The test itself never reloads between the two accounts, so anything kept from the first member
  // could still show here.
  assert.equal(await page.getByText('Robin Tan').count(), 0);
});
