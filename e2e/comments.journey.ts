/*
 * Journeys for comments and replies, with the stress on text that must not get lost: through a
 * sign-up, a failed connection or an ended session. The tests work on one known comment and the
 * post it belongs to, which `question` and `talkedAbout` look up in the sandbox's world. They
 * write through the page and then read the stored comments with `said`, where a list of exactly
 * one shows that nothing was posted twice.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, pauseBetweenPresses, withoutWelcome, until } from './support';

const app = journeys();

afterEach(() => app.sandbox.comeBack());

const question = () => app.sandbox.world.comments.named('Is it very hot? Asking for a friend who is me.');
const talkedAbout = () => app.sandbox.world.reviews.get(question().review)!;
/**
 * Copies the list but not the comments in it. A comment found here is the stored one, so its
 * `status` can be checked after a later change.
 */
const said = (text: string) => [...app.sandbox.world.comments].filter((comment) => comment.text === text);
const loggedIn = (username: string) => ({ ...withoutWelcome, username, token: app.sandbox.tokenOf(username) });

/**
 * The address carries the post as JSON, whose braces and quotes have to be encoded. Without an
 * argument, the page belongs to a visitor.
 */
const openPost = (stored = withoutWelcome) =>
  app.visit({ path: `/open/Review?review=${encodeURIComponent(JSON.stringify({ _id: talkedAbout()._id }))}`, stored });

async function write(page: Page, text: string) {
  // Types key by key instead of setting the text at once, so the field gets the key events of real
  // typing.
  await page.getByTestId('taggable-comment-input').pressSequentially(text);
  await page.getByLabel('create comment').click();
}
/** Screens below stay in the page: the last button belongs to the one in front. */
const goBack = (page: Page) => page.getByTestId('header-back-button').last().click();

test('a member comments on a post, replies, claps, and deletes the comment without its reply', async () => {
  app.sandbox.world.flags['delete-comment'] = true;
  const page = await openPost(loggedIn('priya'));
  await page.getByTestId('add-comment').click();
  await write(page, 'Two chillies would be one too many.');
  await page.getByText('a few seconds ago').waitFor();
  await goBack(page);

  // The comment is in the world by now, because its time was already shown. Its id leads to its
  // place on the page.
  const [mine] = said('Two chillies would be one too many.');
  const below = page.getByLabel(`comment ${mine!._id}`);
  await below.getByRole('button', { name: 'Reply' }).click();
  await page.getByText('Replying to priya').waitFor();
  await write(page, 'Or two.');
  await page.getByText('Replying to priya').waitFor({ state: 'detached' });
  assert.deepEqual(
    said('@priya Or two.').map(({ responseTo }) => responseTo),
    [mine!._id],
  );
  await goBack(page);

  // The reply stands inside the same labelled element with buttons of its own. The first one
  // belongs to the comment itself.
  await below.getByLabel('likeIcon').first().click();
  await below.getByText('1 clap').waitFor();
  await below.getByText('Delete').first().click();
  await page.getByRole('button', { name: 'Yes' }).click();
  // A deleted comment leaves a message in its place, which the reply below it needs to remain
  // visible.
  await below.getByText('This comment has been deleted').waitFor();
  await below.getByText('Or two.').waitFor();
  assert.equal(mine!.status, 'deleted');
});

test('a visitor’s reply is kept until they have signed up', async () => {
  // Makes the post a new one, so that it is near the top of the feed.
  talkedAbout().createdAt = new Date().toISOString();
  const page = await app.visit({ path: '/feed' });
  const below = page.getByLabel(`comment ${question()._id}`);
  await below.getByRole('button', { name: 'Reply' }).first().click();
  await write(page, 'So am I');

  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  await page.getByLabel('email').fill('nina@example.com');
  await press('Continue with email');
  await page.getByLabel('username').fill('nina');
  await page.getByLabel('password').fill('green-apples');
  await press('Sign up');
  await page.getByRole('checkbox', { name: 'Baking' }).click();
  await press('Next');
  // The next button may be at the same spot, where the app ignores a press that follows too
  // quickly.
  await pauseBetweenPresses(page);
  await press("I'm all set!");
  // The sign-up does not post the reply by itself. This notice leads back to it, and the text is
  // sent with another press.
  await page.getByText('Your comment could not be posted').click();
  await page.getByText('Replying to priya').waitFor();
  await page.getByLabel('create comment').click();
  await page.getByText('a few seconds ago').last().waitFor();
  assert.deepEqual(
    said('@priya So am I').map(({ responseTo }) => responseTo),
    [question()._id],
  );
});

test('a comment in the name of a restaurant stays in the field when it fails offline, and can be sent again', async () => {
  const restaurant = app.sandbox.world.restaurants.get(talkedAbout().restaurant)!;
  // The same business on the restaurant and on Kenji is what lets him choose the restaurant's name
  // for his comment.
  restaurant.business = 'nasi-hijau';
  app.sandbox.world.people.named('kenji').businesses = ['nasi-hijau'];
  const page = await openPost(loggedIn('kenji'));
  await page.getByTestId('add-comment').click();
  await page.getByLabel('Identity Toggle').click();
  await page.getByTestId('identities').getByText(restaurant.name).click();

  // Cuts off this browser alone. The sandbox itself goes on as usual.
  await page.context().setOffline(true);
  await write(page, 'Come back soon!');
  await page.getByText('Your comment could not be posted').waitFor();
  await page.context().setOffline(false);
  // Nothing is typed again, so the comment can only come from what stayed in the field.
  await page.getByLabel('create comment').click();
  await until(() => said('Come back soon!').length > 0);
  await goBack(page);
  await page.getByRole('link', { name: restaurant.name }).waitFor();
  // A single entry also shows that the failed attempt left no comment behind.
  assert.deepEqual(
    said('Come back soon!').map((comment) => comment.restaurant),
    [restaurant._id],
  );
});

test('a comment is kept when the session has ended and its writer logs in again', async () => {
  const page = await openPost(loggedIn('priya'));
  await page.getByTestId('add-comment').click();
  await page.getByTestId('taggable-comment-input').pressSequentially('Three chillies it is.');
  // Refuses only these two: any other refused request could end the session before the press.
  for (const path of ['/comments', '/login-info']) app.sandbox.refuse({ path, status: 401 });
  await page.getByLabel('create comment').click();
  await page.getByLabel('email', { exact: true }).fill('priya@sandbox.test');
  // Ends the refusals before the log-in, which would otherwise meet them as well.
  app.sandbox.comeBack();
  await page.getByRole('button', { name: 'Continue with email' }).click();
  await page.getByLabel('password', { exact: true }).fill('plant-based');
  await page.getByRole('button', { name: 'Login', exact: true }).click();
  await page.getByText('Your comment could not be posted').click();
  await page.getByLabel('create comment').click();
  await page.getByText('a few seconds ago').last().waitFor();
  assert.equal(said('Three chillies it is.').length, 1);
});
