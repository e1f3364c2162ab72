/*
 * Checks that the list of notifications leads to the right screens, and that visiting it moves the
 * member's time of last visit past the newest entry. One entry is added directly to the sandbox's
 * world while the page is open, and the list is pulled down to show it.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { journeys, pullDown } from './support';

const app = journeys();

test('a notification opens what it is about, and no longer counts as new after the visit', async () => {
  const { world } = app.sandbox;
  const [newest] = [...world.notifications].sort((a, b) => b.createdAt.localeCompare(a.createdAt));
  const reply = world.notifications.find(({ type }) => type === 'replyReviewSuccess');
  const lastVisit = () => world.people.named('robin').checkedNotification ?? '';
  // Without an unseen entry at the start, the later comparison with the time of the last visit
  // would prove nothing. The times are compared as text.
  assert.ok(newest && lastVisit() < newest.createdAt);

  const page = await app.visit({
    path: '/activity',
    stored: app.asMember('robin'),
  });
  const { _id: sender } = world.people.named('lucia');
  const follow = world.notifications.find(({ type }) => type === 'followSuccess')!;
  world.notifications.add({ ...follow, _id: world.newId(), sender, createdAt: world.clock.iso() });
  await page.getByText('replied to your comment').first().waitFor();
  await pullDown(page);
  await page.getByText(/^lucia\s+started following you/).waitFor();

  await page.getByText('replied to your comment on the review of Midnight Shiitake Ramen').click();
  await page.waitForURL(`**/reviews/${reply?.review}`);
  assert.ok(lastVisit() > newest.createdAt);

  await page.goBack();
  // Her name is also in the feed below.
  await page.getByText('mayalim', { exact: true }).last().click();
  await page.waitForURL('**/users/mayalim');
});
