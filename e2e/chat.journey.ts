/*
 * Journeys for the chat between members, run in a browser against a sandbox whose `world` holds
 * the server's data. A test signs somebody in through stored items, writes or presses in one page,
 * and then waits for the effect in another member's page or in `world`. The pages and the
 * simulated connection hang on the one `app`, so going offline, slow or refusing touches whatever
 * pages are open. Pages update in their own time, so a wait has to come before a count or a
 * comparison, which looks just once.
 */
import assert from 'node:assert/strict';
import { readFileSync } from 'node:fs';
import path from 'node:path';
import { afterEach, beforeEach, test } from 'node:test';

import type { Page } from 'playwright-core';

import { back, journeys, withoutWelcome, until } from './support';

const app = journeys();

// Has to be set before a test opens its first page, so that the page finds the flag on when it
// starts.
beforeEach(() => {
  app.sandbox.world.flags['connect-stream-user-in-feed'] = true;
});
// Runs after a failed test as well, so that a lost connection, a delay or a refusal does not reach
// the next test.
afterEach(() => app.sandbox.comeBack());

/**
 * The user name and token come after the spread, so they win over items of the same name in
 * `withoutWelcome`.
 */
const visitAs = (username: string, to = '/') =>
  app.visit({ path: to, stored: { ...withoutWelcome, username, token: app.sandbox.tokenOf(username) } });

/**
 * With nothing unread there is no badge at all, rather than one that says 0: the tests check for a
 * count of no elements.
 */
const badge = (page: Page) => page.getByLabel('view-unreadCount');
const idOf = (username: string) => app.sandbox.world.people.named(username)._id;
/**
 * Takes the last match, because screens further down can stay in the page with buttons of the same
 * name.
 */
const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();

/** A text in the open conversation. The list below it shows the last message, too. */
const said = (page: Page, text: string) => page.getByText(text).and(page.locator(':not([inert] *)'));

/**
 * Returns once the button is pressed, not when the message has arrived. Callers wait for the
 * arrival themselves, which also lets them write while offline.
 */
async function write(page: Page, text: string) {
  await page.getByTestId('chat-input').fill(text);
  await press(page, 'Send');
}

/** From the feed to the conversation with somebody. */
async function openTalk(page: Page, username: string) {
  await page.getByTestId('chat-button').click();
  // The name matches a part of the button's label, so a row that also shows the last message is
  // still found. It has to match a single button, or Playwright refuses the click.
  await page.getByRole('button', { name: username }).click();
  await page.getByTestId('chat-input').waitFor();
}

test('two members exchange messages and photos, and both see how many they have not read', async () => {
  const kenji = await visitAs('kenji');
  const lucia = await visitAs('lucia', `/open/Chat?sellerId=${idOf('kenji')}`);
  await write(lucia, 'Ciao Kenji, which kombu do you use?');
  // An exact match, as 1 would otherwise be found in 10 or 21, too.
  await badge(kenji).getByText('1', { exact: true }).waitFor();

  // The stored log-in belongs to the browser context and outlives the page. The new page is
  // therefore still Kenji's, and must count the message that came while no page was open: 1 + 1 =
  // 2.
  const closed = kenji.context();
  await kenji.close();
  await write(lucia, 'For the risotto.');
  const again = await closed.newPage();
  await again.goto(app.address);
  await badge(again).getByText('2', { exact: true }).waitFor();
  await openTalk(again, 'lucia');
  await said(again, 'For the risotto.').waitFor();
  await lucia.getByLabel('Seen').waitFor();

  // Lucia leaves the conversation first. In an open one, Kenji's answer would be read on arrival
  // and not be counted.
  await lucia.goto(app.address);
  await write(again, 'Rishiri. And patience.');
  await badge(lucia).getByText('1', { exact: true }).waitFor();
  // Once back to the list of conversations, and once more to the feed, where the badge would be.
  await back(again);
  await back(again);
  await again.getByTestId('chat-button').waitFor();
  await until(async () => (await badge(again).count()) === 0);

  await openTalk(lucia, 'kenji');
  // Begins to listen before the press, since the event could otherwise pass unnoticed. It is
  // awaited further down, when the refusal is in place.
  const chooser = lucia.waitForEvent('filechooser');
  await press(lucia, 'Add photos');
  // Refuses a single upload, so the later retry gets through. The second file never needs a
  // refusal: its bytes are no image, and it fails with a message of its own.
  app.sandbox.refuse({ path: /\/image$/, status: 500, times: 1 });
  const photo = readFileSync(path.join(import.meta.dirname, '../src/assets/pictures/no_brands.png'));
  await (
    await chooser
  ).setFiles([
    { name: 'soup.png', mimeType: 'image/png', buffer: photo },
    { name: 'broken.png', mimeType: 'image/png', buffer: Buffer.from('no picture') },
  ]);
  await lucia.getByText('This photo could not be read.').waitFor();
  const retry = lucia.getByRole('button', { name: 'This photo could not be uploaded. Tap to try again.' });
  await retry.waitFor();
  // A picture stays in the conversation when its writer leaves during the upload, failed or not.
  await back(lucia);
  await lucia.getByRole('button', { name: 'kenji' }).click();
  // The delay keeps the upload running while Lucia leaves the conversation.
  app.sandbox.beSlow(500);
  await retry.click();
  await back(lucia);
  app.sandbox.comeBack();
  await lucia.getByRole('button', { name: 'kenji' }).click();
  await retry.waitFor({ state: 'detached' });
  await lucia.getByRole('button', { name: 'Remove photo' }).waitFor();
  await press(lucia, 'Send');
  await openTalk(again, 'lucia');
  await again.getByRole('button', { name: 'Photo', exact: true }).waitFor();
});

test('a reply in a thread appears for another member who has the thread open', async () => {
  const robin = await visitAs('robin');
  const weichen = await visitAs('weichen');
  for (const [page, other] of [
    [robin, 'weichen'],
    [weichen, 'robin'],
  ] as const) {
    await openTalk(page, other);
    // The thread starts with three replies. Robin's is the fourth, which the button's label has to
    // show at the end.
    await press(page, '3 replies');
    await page.getByText('Seven o’clock, by the window.').waitFor();
  }
  await write(robin, 'I will wear the good scarf.');
  await said(weichen, 'I will wear the good scarf.').waitFor();
  // A double press closes only the thread, not the conversation as well.
  await weichen.getByTestId('header-back-button').last().dblclick();
  await weichen.getByRole('button', { name: '4 replies' }).waitFor();
  await weichen.getByText('I will wear the good scarf.').waitFor({ state: 'detached' });
});

test('a tapped push message opens its conversation, also over another one', async () => {
  const page = await visitAs('robin');
  const { devices } = app.sandbox.world.chat;
  const { streamId } = app.sandbox.world.people.named('robin');
  await openTalk(page, 'mayalim');
  // The phone is registered some time after the page has opened. A message sent before that would
  // find no device of Robin's.
  await until(() => devices.find(({ user }) => user === streamId) !== undefined);
  // The first message arrives over the conversation with mayalim. The texts differ between the
  // rounds, so the second one cannot pass on the text of the first.
  for (const arrives of ['tapped', 'launch']) {
    const text = `Grüße, ${arrives}`;
    await fetch(`${app.address}/sandbox/control`, {
      method: 'POST',
      headers: { 'Content-Type': 'application/json' },
      body: JSON.stringify({ command: 'write', username: 'jonas_b', text, arrives }),
    });
    await page.getByRole('button', { name: 'jonas_b' }).last().waitFor();
    await page.getByText(text).last().waitFor();
  }
});

test('blocking a member hides the conversation, and unblocking brings it back', async () => {
  const robin = await visitAs('robin');
  const amelie = await visitAs('amelie', `/open/Chat?sellerId=${idOf('robin')}`);
  await badge(robin).waitFor();
  // Noted before the block, to be compared after Amelie has written: her message must not raise
  // it.
  const before = await badge(robin).textContent();
  await robin.goto(`${app.address}/users/amelie`);
  await press(robin, 'more options');
  await robin.getByText(/Block/).last().click();
  await press(robin, 'Yes');
  // The block must have reached the server before Amelie writes, or her message would still count.
  await until(() => app.sandbox.world.people.named('robin').blockedUsers.includes(idOf('amelie')));

  await write(amelie, 'Tu es là ?');
  await robin.goto(app.address);
  assert.equal(await badge(robin).textContent(), before);
  await robin.getByTestId('chat-button').click();
  // Shows that the list has loaded. Without this, finding no amelie would prove nothing.
  await robin.getByRole('button', { name: 'jonas_b' }).waitFor();
  assert.equal(await robin.getByText('amelie').count(), 0);

  await robin.goto(`${app.address}/open/BlockedMembers`);
  await press(robin, 'Unblock');
  await until(() => !app.sandbox.world.people.named('robin').blockedUsers.includes(idOf('amelie')));
  // Unblocking changes two things, the member's list and the muted channels. Both must be done
  // before the page loads anew.
  await until(() => app.sandbox.world.chat.channels.filter(({ mutedBy }) => mutedBy.length > 0).length === 0);
  await robin.goto(app.address);
  await openTalk(robin, 'amelie');
  await said(robin, 'Tu es là ?').waitFor();
});

test('messages written offline are sent when the connection is back, and appear only once', async () => {
  const robin = await visitAs('robin');
  const maya = await visitAs('mayalim');
  await openTalk(robin, 'mayalim');
  await openTalk(maya, 'robin');
  app.sandbox.goOffline();
  await write(robin, 'First, in a tunnel');
  await write(maya, 'Same tunnel');
  // The first message has to have failed before the second is written, so that their order is
  // beyond doubt.
  await robin.getByText('Not sent. Tap to try again.').waitFor();
  await write(robin, 'Second, still there');
  // Messages are sent even when their writer has left the conversation.
  await back(robin);
  await back(robin);
  await robin.getByTestId('chat-button').waitFor();
  app.sandbox.comeBack();

  const texts = ['First, in a tunnel', 'Same tunnel', 'Second, still there'];
  const arrived = () =>
    app.sandbox.world.chat.messages.filter(({ text }) => texts.includes(text)).map(({ text }) => text);
  // A message that had been sent twice by then would make this 4 instead of 3.
  await until(() => arrived().length === 3);
  // Compares Robin's two messages only. Maya's may come before, between or after them, as she
  // writes from another page.
  assert.ok(arrived().indexOf(texts[0]!) < arrived().indexOf(texts[2]!));
  await openTalk(robin, 'mayalim');
  for (const page of [robin, maya]) {
    for (const text of texts) {
      await said(page, text).waitFor();
      // Counts after the wait, so a sent message that stands beside its unsent copy is noticed.
      assert.equal(await said(page, text).count(), 1);
    }
    await page.getByText('Not sent. Tap to try again.').waitFor({ state: 'detached' });
  }
});

test('after an offline log-out, the next member gets no messages of the former one', async () => {
  const { world } = app.sandbox;
  const page = await visitAs('robin');
  await openTalk(page, 'mayalim');
  const phone = () => page.evaluate(() => localStorage.getItem('playedPushToken') ?? '');
  // Reads the phone's token afresh on each call, as a new log-in may bring a new one.
  const owner = async () => world.chat.devices.get(await phone())?.user;
  await until(async () => (await owner()) === world.people.named('robin').streamId);
  // Kept from before the log-out, to try the old token at the end.
  const former = await phone();

  await page.goto(`${app.address}/open/Settings`);
  await page.getByText('Log out').waitFor();
  // Offline before the press, so the log-out cannot tell the server to forget this phone.
  app.sandbox.goOffline();
  await page.getByText('Log out').click();
  // The log-out must have cleared the storage before Lucia's items go in, or it could remove them.
  await until(async () => (await page.evaluate(() => localStorage.getItem('username'))) === null);
  app.sandbox.comeBack();
  await page.evaluate(
    ([username, token]) => {
      localStorage.setItem('username', username!);
      localStorage.setItem('token', token!);
    },
    ['lucia', app.sandbox.tokenOf('lucia')],
  );
  await page.goto(app.address);
  await page.getByTestId('chat-button').waitFor();
  await until(async () => (await owner()) === world.people.named('lucia').streamId);
  // Push messages to the former member's phone reach nobody.
  assert.equal(world.phones.send(former, { data: {} }), 0);
  assert.equal(await badge(page).count(), 0);
});
