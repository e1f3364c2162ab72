/*
 * Writes, edits, reposts and discards posts as a member, or as a visitor who logs in midway, and
 * compares the screen with the sandbox's own records. `own` filters those records anew on each
 * call, while a post taken from it stays the same record, so that a later edit can be read from
 * it. The helpers act on whatever page is open, so the order of the steps matters: `mention` needs
 * the focus in the text field, and `breakLine` has to come before the press it disturbs.
 */
import assert from 'node:assert/strict';
import { afterEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, pauseBetweenPresses, withoutWelcome, until } from './support';

const app = journeys();

// A test that fails halfway could otherwise leave its refusals to the next one, as they share
// `app`.
afterEach(() => app.sandbox.comeBack());

const loggedIn = (username: string) => ({ ...withoutWelcome, username, token: app.sandbox.tokenOf(username) });
/**
 * Includes posts of any status but `deleted`, so that a duplicate counts whatever state it is in.
 */
const own = (username: string) => {
  const { people, reviews } = app.sandbox.world;
  const author = people.named(username)._id;
  return reviews.filter(({ user, status }) => user === author && status !== 'deleted');
};

const field = (page: Page) => page.getByTestId('taggable-text-input');
/**
 * The exact match matters: a loose "Post" would also find a button such as "Repost".
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).click();

/** Found by its text, since the list keeps its rows in the page in any order. */
const cardWith = (page: Page, words: string) => page.getByTestId('review-card').filter({ hasText: words }).last();

async function mention(page: Page, word: string, name: string) {
  // The keys go wherever the focus is, so the text field must have it already. The word stops
  // partway through a name, which brings up the suggestions.
  await page.keyboard.type(word);
  await page.getByTestId('suggestions').getByText(name, { exact: true }).click();
}

test('a post with a link, a photo, a hashtag and a mention is published, leads to their pages, and can be edited', async () => {
  const page = await app.visit({ path: '/feed', stored: loggedIn('robin') });
  await page.getByLabel('create post').dblclick();
  await page.getByTestId('create-socialpost').dblclick();
  await field(page).click();
  await mention(page, 'Soup with @basti', 'bastien');
  await mention(page, 'for #vega', 'veganuary');
  await page.keyboard.type('green-pantry.example.com/soup');
  await page.getByText('A page of green-pantry.example.com').waitFor();

  await page.getByTestId('selectedMedia').click();
  await page.getByTestId('add-photo-gallery-img-1').click();
  await press(page, 'Done');
  await page.getByTestId('remove-photo').waitFor();
  await page.getByLabel('arrow-forward').dblclick();
  // The button shows its label only when the photo is uploaded.
  await page.getByTestId('NextButton').getByText('Post').waitFor();
  await pauseBetweenPresses(page);
  await page.getByRole('button', { name: 'Post', exact: true }).dblclick();

  const text = 'Soup with @bastien for #veganuary green-pantry.example.com/soup';
  await cardWith(page, 'Soup with').waitFor();
  // The double press on "Post" must have made a single post; a second copy would land in `others`.
  const [post, ...others] = own('robin').filter((review) => review.text === text);
  assert.deepEqual(others, []);
  // The link was typed without a scheme, and its preview has https.
  assert.equal(post!.linkPreview?.url, 'https://green-pantry.example.com/soup');
  assert.equal(post!.images.length, 1);
  assert.deepEqual(
    post!.taggedEntities?.map(({ name }) => name),
    ['bastien', 'veganuary'],
  );

  // A double tap on the photo claps; the hashtag, the mention and the link open their pages.
  const card = cardWith(page, 'Soup with');
  const clap = card.getByLabel('like count').filter({ hasText: '1' });
  for (let tries = 0; tries < 20 && !(await clap.isVisible()); tries += 1) {
    // A busy browser may deliver the second tap too late for a double tap. People would tap again, too.
    await card.getByTestId('review-media-section').dblclick();
    // Swallows the timeout so that the loop can tap again. The wait after the loop fails if none
    // of the tries has worked.
    await clap.waitFor({ timeout: 1000 }).catch(() => {});
  }
  await clap.waitFor();
  for (const [word, path] of [
    ['#veganuary', 'hashtags/veganuary'],
    ['@bastien', 'users/bastien'],
  ] as const) {
    await card.getByText(word, { exact: true }).click();
    await page.waitForURL(`**/${path}*`);
    await page.goBack();
    await page.waitForURL('**/feed');
  }
  // Set on the context and not on the page, so that it also answers the tab that the link opens.
  await page.context().route('https://green-pantry.example.com/**', (route) => route.fulfill({ body: 'Soup' }));
  // Listening has to begin before the click, or the new tab could open unnoticed.
  const opened = page.context().waitForEvent('page');
  await card.getByText('green-pantry.example.com/soup').click();
  const site = await opened;
  assert.equal(site.url(), 'https://green-pantry.example.com/soup');
  await site.close();

  // Without its photo the post shows the preview of its link.
  await card.getByLabel('edit icon').click();
  await page.getByText('Edit', { exact: true }).click();
  await page.getByText('Edit Post').waitFor();
  await page.getByTestId('selectedMedia').click();
  await page.getByTestId('remove-photo').click();
  await page.getByLabel('arrow-forward').click();
  await field(page).click();
  // Moves the caret to the start, so that the new word goes in front of the text.
  await page.keyboard.press('Control+Home');
  await page.keyboard.type('Hot ');
  await press(page, 'Done');
  // `card` is looked up anew and still matches, since "Hot Soup with" contains "Soup with".
  await card.getByText('A page of green-pantry.example.com').waitFor();
  assert.equal(new URL(page.url()).pathname, '/feed');
  assert.deepEqual([post!.text, post!.images], [`Hot ${text}`, []]);
  assert.equal(post!.linkPreview?.url, 'https://green-pantry.example.com/soup');
});

test('a double press on "Repost" reposts a post only once', async () => {
  const page = await app.visit({ path: '/feed', stored: loggedIn('robin') });
  const before = own('robin').length;
  const card = cardWith(page, 'reefwatch');
  await card.getByLabel('share').click();
  await page.getByText('Repost on zorvela').dblclick();
  await page.getByText('Successfully posted!').waitFor();
  await page.getByText('See original post').waitFor();
  assert.equal(own('robin').length, before + 1);
  assert.deepEqual(own('robin').at(-1)?.images, []);
});

test('an edit that is discarded, in whichever way, leaves the next new post empty', async () => {
  const page = await app.visit({ path: '/feed', stored: loggedIn('robin') });
  const begin = async () => {
    await page.getByLabel('create post').click();
    await page.getByTestId('create-socialpost').click();
    await page.getByText('Create Post').waitFor();
  };
  const edit = async (before: string, after: string) => {
    await cardWith(page, before).getByLabel('edit icon').click();
    await page.getByText('Edit', { exact: true }).click();
    await field(page).fill(after);
  };
  await begin();
  await field(page).fill('To be');
  await press(page, 'Post');

  const ways = {
    cross: () => press(page, 'close'),
    'the Escape key': () => page.keyboard.press('Escape'),
    'the browser’s back button': () => page.goBack(),
  };
  let text = 'To be';
  // A round first leaves, cancels and saves, then leaves again and discards. The saved text grows
  // by " or not" each time, from "To be" to "To be or not or not or not" after three rounds, and
  // the next edit finds its card by that text.
  for (const [way, leave] of Object.entries(ways)) {
    await edit(text, `${text} or not`);
    await leave();
    await press(page, 'Cancel');
    text = `${text} or not`;
    // "Cancel" returns to the form with the unsaved words still in the field.
    assert.equal(await field(page).inputValue(), text, way);
    await press(page, 'Done');

    await edit(text, 'Changed');
    await leave();
    await press(page, 'Discard');
    await begin();
    assert.equal(await field(page).inputValue(), '', way);
    // Two steps back undo the two presses in `begin`; the wait between them lets the first one
    // finish.
    await page.goBack();
    await page.getByText('Create Post').waitFor({ state: 'hidden' });
    await page.goBack();
  }
  assert.ok(own('robin').some((post) => post.text === text));
});

test('an unfinished post survives a reload', async () => {
  const page = await app.visit({ path: '/create/social', stored: loggedIn('robin') });
  await field(page).fill('Half a thought');
  await page.reload();
  // After the reload, the draft is offered in a message that has to be pressed.
  await page.getByText('Tap here to finish it').click();
  await page.getByText('Half a thought').waitFor();
  assert.equal(await field(page).inputValue(), 'Half a thought');
});

test('a post whose answer is lost is published once with its last text, and a discarded one is reported if it was published', async () => {
  const page = await app.visit({ path: '/create/social', stored: loggedIn('robin') });
  const { sandbox } = app;
  /** The post gets no answer, and for a while the app cannot find out whether it has arrived. */
  const breakLine = () => {
    // This refusal is for one request, while that of the GET has no `times` and stays until
    // `comeBack`.
    sandbox.refuse({ method: 'POST', path: 'v1/reviews', status: 0, takes: 3000, times: 1 });
    sandbox.refuse({ method: 'GET', path: 'v1/reviews', status: 0 });
  };
  await field(page).fill('Teh soup');
  await page.getByTestId('selectedMedia').click();
  await page.getByTestId('add-photo-gallery-img-1').click();
  await press(page, 'Done');
  await page.getByTestId('remove-photo').waitFor();
  await page.getByLabel('arrow-forward').click();
  await pauseBetweenPresses(page);
  breakLine();
  await press(page, 'Post');
  await page.getByText('There was a problem adding your post').waitFor();
  await field(page).fill('The soup');
  sandbox.comeBack();
  await press(page, 'Post');
  await cardWith(page, 'The soup').waitFor();
  // Matches both "Teh soup" and "The soup", so that a copy left under the first text would show up
  // as a second row. A link ending in "/soup" has no space before that word and does not count.
  const soups = () => own('robin').filter(({ text }) => / soup$/.test(text));
  // The record may hold the first text for a while before the last one reaches it.
  await until(() => soups()[0]?.text === 'The soup');
  assert.deepEqual(
    soups().map(({ text, images }) => [text, images.length]),
    [['The soup', 1]],
  );

  await page.goto(`${app.address}/create/social`);
  await field(page).fill('Only a thought');
  breakLine();
  await press(page, 'Post');
  await page.getByText('There was a problem adding your post').waitFor();
  await press(page, 'close');
  await press(page, 'Discard');
  sandbox.comeBack();
  await page.getByText('A post that you discarded was published after all').click();
  // The post was discarded on the page, yet its record exists, as only the answer was lost.
  const [thought] = own('robin').filter(({ text }) => text === 'Only a thought');
  await page.waitForURL(`**/reviews/${thought?._id}*`);
});

test('a visitor’s post is kept until they have logged in', async () => {
  const page = await app.visit({ path: '/create/social' });
  await field(page).click();
  await mention(page, 'Hello @basti', 'bastien');
  await press(page, 'Post');
  await page.getByText('Log in', { exact: true }).click();
  await page.getByLabel('Email').fill('robin@sandbox.test');
  await page.getByLabel('Password', { exact: true }).fill('plant-based');
  await press(page, 'Log in');
  await page.getByText('Your post was not published').click();
  // Logging in publishes nothing by itself; the kept post has to be sent again.
  await press(page, 'Post');
  await cardWith(page, 'Hello').waitFor();
  // The newest record is the last one. Its mention shows that the tags, and not only the text,
  // were kept through the login.
  assert.deepEqual(
    own('robin')
      .at(-1)
      ?.taggedEntities?.map(({ name }) => name),
    ['bastien'],
  );
});
