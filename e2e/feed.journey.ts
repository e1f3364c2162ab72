/*
 * Journeys through the feed: reading on, clapping, reposting, hiding, deleting, refreshing and
 * recovering from failures. `bringUp` moves a known post to the top, so that a test finds it
 * without scrolling, and `readOn` scrolls until a condition holds. What the page shows is compared
 * with the stored posts and with the log of requests, from which `askedFrom` tells the pages that
 * were asked for. Posts are changed in place in the shared world, so they stay changed after the
 * step that needed it.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, pullDown, until, withoutWelcome } from './support';

const app = journeys();

afterEach(() => app.sandbox.comeBack());

const feed = (page: Page) => page.getByTestId('feed-flatlist');
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Makes a post the first one of every feed, even of those that are sorted by likes. */
function bringUp(text: RegExp) {
  // Some reviews have no text. The pattern must fit one of them, or the next line throws.
  const post = app.sandbox.world.reviews.find((review) => text.test(review.text ?? ''))!;
  // Thirty days ahead is later than any present date. A post brought up later gets a later time
  // still, and so comes before the earlier ones.
  post.createdAt = new Date(Date.now() + 30 * 24 * 3_600_000).toISOString();
  return post;
}

async function readOn(page: Page, isFar: () => boolean | Promise<boolean>) {
  // The wheel scrolls whatever is under the pointer, so the pointer has to be over the list first.
  await feed(page).hover();
  // Gives up after 200 turns of 2000 pixels, at least ten seconds. The condition is then checked
  // once more, and a failure prints its source.
  for (let tries = 0; tries < 200 && !(await isFar()); tries += 1) {
    await page.mouse.wheel(0, 2000);
    await page.waitForTimeout(50);
  }
  assert.ok(await isFar(), `Read in vain until ${isFar}`);
}

/**
 * Leaves room for a fraction of a pixel.
 */
const isAtTop = (page: Page) => feed(page).evaluate((list) => list.scrollTop < 1);

/** The `skip` of every feed page that was requested. */
const askedFrom = () =>
  app.sandbox.requests.flatMap(({ path, query }) =>
    path.includes('reviews/query') && query.skip ? Number(query.skip) : [],
  );

test('a visitor can scroll through several pages of the feed, and a clap leads to the sign-up', async () => {
  const page = await app.visit();
  await feed(page).getByRole('button', { name: 'like button' }).first().waitFor();
  // Before the first further page is requested, the maximum of the empty list is -Infinity, so the
  // scrolling goes on.
  await readOn(page, () => Math.max(...askedFrom()) >= 30);
  await feed(page).getByRole('button', { name: 'like button' }).first().click();
  await page.getByRole('button', { name: 'Continue with email' }).waitFor();
});

test('a member claps for a post, translates it, comments on it and reposts it', async () => {
  const { people, comments, reviews } = app.sandbox.world;
  const post = bringUp(/^Des oignons fondants/);
  // The page opens on the feed of followed members, where the post appears only if Tom follows its
  // writer.
  people.named('tomgreens').followedUsers.push(post.user);
  // High enough for the whole first post.
  const context = { viewport: { width: 390, height: 1400 } };
  const page = await app.visit({ stored: { ...app.asMember('tomgreens'), feedView: 'following' }, context });
  // A number and not the list, which grows with the clap. With 4 claps before, the wait ends at 5.
  const claps = post.likes.length;
  await feed(page)
    .getByText(/^Des oignons fondants/)
    .waitFor();
  await feed(page).getByRole('button', { name: 'like button' }).first().click();
  await until(() => post.likes.length === claps + 1);
  await feed(page).getByText('See Translation').first().click();
  await feed(page).getByText('See Original').first().waitFor();

  await feed(page).getByTestId('add-comment').first().click();
  await page.getByTestId('taggable-comment-input').pressSequentially('I can smell it from here.');
  await press(page, 'create comment');
  // Leaves out whatever lies inside an inert screen, such as one that is covered by another.
  await page.locator('*:not([inert] *)').getByText('a few seconds ago').last().waitFor();
  await page.goBack();
  await feed(page).getByText('I can smell it from here.').waitFor();
  assert.equal(comments.filter(({ review }) => review === post._id).at(-1)?.text, 'I can smell it from here.');

  await feed(page).getByRole('button', { name: 'share', exact: true }).first().click();
  // Pressed twice on purpose: the last line of the test still expects a single repost.
  await page.getByText('Repost on zorvela').dblclick();
  await page.getByText('Successfully posted!').waitFor();
  // At the top of the feed, the new post appears by itself.
  await feed(page).getByRole('button', { name: 'See original post' }).waitFor();
  await until(() => isAtTop(page));
  assert.equal(reviews.filter(({ review }) => review === post._id).length, 1);
});

test('a hidden post stays out of every feed, even after a restart', async () => {
  const post = bringUp(/^The broth has been on the stove/);
  // Priya has to follow the writer, or the post would be missing from that feed anyway.
  app.sandbox.world.people.named('priya').followedUsers.push(post.user);
  const page = await app.visit({ stored: app.asMember('priya') });
  const hidden = feed(page).getByText(/^The broth has been on the stove/);
  // Any other post will do as a sign that the feed has loaded. Counting the hidden one earlier
  // would find none in an empty list.
  const next = feed(page).getByRole('button', { name: 'like button' }).first();
  await hidden.waitFor();
  await feed(page).getByRole('button', { name: 'more options' }).first().click();
  await page.getByText('Hide', { exact: true }).click();
  await press(page, 'Yes');
  await hidden.waitFor({ state: 'detached' });

  // The usual feed, that of followed members and the personalised one. The items are added to the
  // storage, so `feedView` is still there in the last round.
  for (const stored of [{}, { feedView: 'following' }, { 'flag-personalised-feed': 'true' }]) {
    app.sandbox.world.flags['personalised-feed'] = 'flag-personalised-feed' in stored;
    await page.evaluate((items) => Object.assign(localStorage, items), stored);
    await page.reload();
    await next.waitFor();
    assert.equal(await hidden.count(), 0);
  }
  // Makes sure that the last round really asked for the personalised feed and did not fall back on
  // another.
  assert.ok(app.sandbox.requests.some(({ path }) => path.endsWith('feeds/personalised')));
  app.sandbox.world.flags['personalised-feed'] = false;
});

test('a deleted post disappears, but stays with a message when the server refuses to delete it', async () => {
  const post = bringUp(/^Six hours in the pot/);
  const page = await app.visit({ stored: app.asMember('robin') });
  const shown = feed(page).getByText(/^Six hours in the pot/);
  const remove = async () => {
    await press(page, 'edit icon');
    await press(page, 'Delete');
    await press(page, 'Yes');
  };
  await shown.waitFor();
  // Refuses the first attempt for this one post, and lets the second through.
  app.sandbox.refuse({ path: `${post._id}/delete`, status: 500, times: 1 });
  await remove();
  await page.getByText('could not be deleted').waitFor();
  await shown.waitFor();
  await remove();
  await shown.waitFor({ state: 'detached' });
  assert.equal(post.status, 'deleted');
});

test('pulling the feed down shows new posts', async () => {
  const page = await app.visit();
  // The feed has to be loaded before the post moves up. Otherwise the post could be there without
  // any pull.
  await feed(page).getByRole('button', { name: 'like button' }).first().waitFor();
  bringUp(/^Six little moons/);
  await pullDown(page);
  await feed(page)
    .getByText(/^Six little moons/)
    .waitFor();
});

test('returning to the app after a while shows the newest post at the top of the feed', async () => {
  // Says that the feed was last seen an hour ago.
  const page = await app.visit({ stored: { ...withoutWelcome, timeOnFeed: String(Date.now() - 3_600_000) } });
  await feed(page).getByRole('button', { name: 'like button' }).first().waitFor();
  await readOn(page, () => feed(page).evaluate((list) => list.scrollTop > 1500));
  bringUp(/^Nine mountains of vegetables/);
  await page.evaluate(() => {
    for (const hidden of [true, false]) {
      // `hidden` cannot be assigned, so the page gets a property of its own. It must be
      // configurable, or the second round could not define it again.
      Object.defineProperty(document, 'hidden', { value: hidden, configurable: true });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });
  const newest = feed(page).getByText(/^Nine mountains of vegetables/);
  await newest.waitFor();
  // Gives a late movement of the list time to happen before the position is checked.
  await page.waitForTimeout(500);
  assert.ok(await isAtTop(page));
  assert.ok((await newest.boundingBox())!.y < 844);
});

test('the feed offers a retry after a failure, and requests the failed page again only then', async () => {
  app.sandbox.goOffline();
  const page = await app.visit();
  // Pressed while still offline: the retry fails, and must offer itself again.
  await press(page, 'Retry');
  app.sandbox.comeBack();
  app.sandbox.beSlow(500);
  await press(page, 'Retry');
  await feed(page).getByRole('button', { name: 'like button' }).first().waitFor();

  app.sandbox.comeBack();
  // Without `times`, this refusal lasts until `comeBack`, so a request made by mere scrolling
  // would fail and still be recorded.
  app.sandbox.refuse({ path: 'reviews/query', status: 500 });
  await readOn(page, () => page.getByRole('button', { name: 'Retry' }).isVisible());
  // A new list that later requests do not extend, so it can be compared after the scrolling.
  const asked = askedFrom();
  await page.mouse.wheel(0, 2000);
  await page.mouse.wheel(0, -1000);
  await page.waitForTimeout(300);
  assert.deepEqual(askedFrom(), asked);
  app.sandbox.comeBack();
  await press(page, 'Retry');
  await page.getByRole('button', { name: 'Retry' }).waitFor({ state: 'detached' });
  // The retry must ask for the page that failed. If that one began at 20, the last request does so
  // again, and 20 is not skipped for 30.
  assert.equal(askedFrom().at(-1), asked.at(-1));
});
