/*
 * Opens articles in the browser and checks their links, the space their pictures take, the actions
 * of a member and the handling of code inside the text. Positions are measured through `heightOf`
 * before and after an event and must be exactly equal, so a jump of the page fails the test. What
 * a member does is checked both on the reloaded page and on the person's record in the sandbox.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { back, journeys, withoutWelcome } from './support';

const app = journeys();

afterEach(() => app.sandbox.comeBack());

const read = (slug: string, stored = withoutWelcome) => app.visit({ path: `/articles/${slug}`, stored });
const heightOf = async (page: Page, text: string) => (await page.getByText(text).first().boundingBox())?.y;

test('the links of an article open screens of the app, and going back returns to the same position', async () => {
  const page = await read('one-day-in-katong');
  const link = (name: string) => page.getByRole('link', { name, exact: true });
  await link('Maya’s soups').scrollIntoViewIfNeeded();
  const height = await heightOf(page, 'and argue about the order');
  // Guards the comparisons below: if the text were not laid out, both heights would be undefined
  // and thus equal.
  assert.ok(height);

  for (const [name, address] of [
    ['Pantry of the Seven Aunts', /\/brands\//],
    ['what one week of plant lunches does', /\/articles\/what-a-week-of-lunches-does/],
    ['on our web site', /\/products\//],
    ['dish that does not exist', /\/dishes\//],
  ] as const) {
    await link(name).click();
    await page.waitForURL(address);
    await back(page);
    await page.waitForURL(/one-day-in-katong/);
    assert.equal(await heightOf(page, 'and argue about the order'), height, name);
  }
  await link('#hawkerfinds').click();
  await page.waitForURL(/\/hashtags\//);
  await page.goBack();
  await page.waitForURL(/one-day-in-katong/);
  assert.equal(await heightOf(page, 'and argue about the order'), height);
});

test('a picture that arrives late does not move the text below', async () => {
  const page = await app.visit();
  const wide =
    '<svg xmlns="http://www.w3.org/2000/svg" width="900" height="300"><rect width="900" height="300" /></svg>';
  // Holds back the pictures until `arrive()` is called. The promise runs its function at once, so
  // `arrive` is already the resolver when the route is set. Once it is resolved, later requests
  // pass without waiting.
  let arrive = () => {};
  const isDue = new Promise<void>((resolve) => (arrive = resolve));
  await page.route(/\/v1\/jar\//, async (route) => {
    await isDue;
    await route.fulfill({ contentType: 'image/svg+xml', body: wide });
  });
  // The load event would wait for the pictures.
  await page.goto(`${app.address}/articles/a-year-in-jars`, { waitUntil: 'commit' });
  const [first, second] = [page.getByLabel('Five jars on a window sill'), page.getByLabel('A jar of green sambal')];
  const below = await heightOf(page, 'The rules');
  arrive();
  const shapeOf = async (picture: typeof first) => {
    const { width, height } = (await picture.first().boundingBox())!;
    return Math.round(width / height);
  };
  // Waiting for the second picture to take its real shape, 900 / 300 = 3, keeps the last checks
  // from passing before any picture has arrived. The first picture must stay square.
  await page.waitForFunction(
    (picture) => {
      const { width, height } = picture!.getBoundingClientRect();
      return Math.round(width / height) === 3;
    },
    await second.first().elementHandle(),
  );
  assert.equal(await shapeOf(first), 1);
  assert.equal(await heightOf(page, 'The rules'), below);
});

test('a member claps for an article, saves it and comments on it, and finds all of it after a reload', async () => {
  const page = await read('a-year-in-jars', app.asMember('robin'));
  const { world } = app.sandbox;
  const robin = world.people.named('robin');
  const { _id } = world.articles.named('a-year-in-jars');
  // Clears Robin's claps on the record. The page has already loaded with the old list, so it is
  // reloaded before the press.
  robin.likedArticles = [];

  await page.reload();
  await page.getByLabel('Clap').click();
  await page.getByTestId('actions-save').click();
  await page.getByText('Add a comment...').click();
  await page.getByTestId('taggable-comment-input').pressSequentially('My lids have names now.');
  await page.getByLabel('create comment').click();
  await page.getByText('a few seconds ago').waitFor();
  // The comment is written on a screen of its own, and the article must show it on return without
  // being reloaded.
  await back(page);
  await page.getByText('My lids have names now.').waitFor();

  await page.reload();
  await page.getByText('My lids have names now.').waitFor();
  assert.equal(await page.getByTestId('actions-save').getAttribute('aria-pressed'), 'true');
  assert.ok(robin.likedArticles.includes(_id));
  assert.ok(robin.savedArticles.includes(_id));
});

test('code in an article does not run, and its unsafe links do nothing', async () => {
  const page = await read('what-a-recipe-may-not-do');
  await page.getByText('Still code').waitFor();
  const [url, title] = [page.url(), await page.title()];
  const links = await page.getByRole('listitem').all();
  // An empty list would let the loop below pass without pressing anything.
  assert.equal(links.length, 8);
  for (const item of links) await item.click({ position: { x: 60, y: 12 } });
  assert.equal(await page.evaluate('window.somethingRan'), undefined);
  // One page in the context means that no link has opened a new window, and the same title that no
  // code has changed it.
  assert.deepEqual([page.url(), await page.title(), page.context().pages().length], [url, title, 1]);
});
