/*
 * Follows members, refreshes a list of them and blocks one, all through the browser, and checks
 * the outcome on screen or in the sandbox's world. `person` hands out records of that world, which
 * the journeys use in both directions: some read a record after a press, and one changes a record
 * to give the page something new to load.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { journeys, pullDown } from './support';

const app = journeys();

const person = (name: string) => app.sandbox.world.people.named(name);
const followersOf = (name: string) => `/open/Followers?userID=${person(name)._id}`;

test('a visitor who wants to follow somebody is led to the sign-up', async () => {
  const page = await app.visit({ path: followersOf('zorvela') });
  // No member is stored for this visit, and the list may offer several such buttons, so the first
  // is taken.
  await page.getByRole('button', { name: 'Follow', exact: true }).first().click();
  await page.getByLabel('email').waitFor();
});

test('a member follows somebody, finds them in their own list and opens their page', async () => {
  const [robin, amelie] = [person('robin'), person('amelie')];
  const stored = app.asMember('robin');
  const page = await app.visit({ path: followersOf('lucia'), stored });
  // There is only one such button: robin already follows lucia's other follower.
  await page.getByRole('button', { name: 'Follow', exact: true }).click();
  // The press must have taken effect on the page before the next address replaces it.
  await page.getByRole('button', { name: 'Follow', exact: true }).waitFor({ state: 'detached' });

  await page.goto(`${app.address}/open/Following?userID=${robin._id}`);
  await page.getByText('amelie', { exact: true }).click();
  await page.waitForURL('**/users/amelie');
  assert.ok(robin.followedUsers.includes(amelie._id));
});

test('pulling down a list of members adds new ones, and offers a retry when it fails', async () => {
  const page = await app.visit({ path: followersOf('lucia') });
  // The first list has to be there before kenji is added; otherwise he could arrive with it, and
  // the pull would prove nothing.
  await page.getByRole('button', { name: 'Follow', exact: true }).first().waitFor();
  person('kenji').followedUsers.push(person('lucia')._id);
  await pullDown(page);
  await page.getByText('kenji', { exact: true }).waitFor();

  app.sandbox.goOffline();
  await pullDown(page);
  await page.getByText('Retry').waitFor();
  // A failed refresh must keep the rows already loaded, including the one that came with the last
  // pull.
  assert.ok(await page.getByText('kenji', { exact: true }).isVisible());
  app.sandbox.comeBack();
  await page.getByText('Retry').click();
  await page.getByText('Retry').waitFor({ state: 'detached' });
});

test('blocking a member leads back to the feed', async () => {
  const [robin, tom] = [person('robin'), person('tomgreens')];
  const { _id } = app.sandbox.world.reviews.find(({ user, status }) => user === tom._id && status === 'approved')!;
  const stored = app.asMember('robin');
  // The address carries only the id as JSON, escaped because of its quotes and braces, so the
  // screen has to find the rest of the review itself.
  const page = await app.visit({ path: `/open/Review?review=${encodeURIComponent(JSON.stringify({ _id }))}`, stored });
  await page.getByRole('button', { name: 'more options' }).last().click();
  await page.getByText('Report', { exact: true }).click();
  await page.getByText("Just don't show me content from this user").click();
  await page.getByRole('button', { name: 'Block tomgreens' }).click();
  await page.getByRole('button', { name: 'Yes' }).click();
  await page.waitForURL('**/feed');
  assert.ok(robin.blockedUsers.includes(tom._id));
});
