/*
 * Sends push messages from the sandbox to an open browser page and checks which screen they lead
 * to. A test opens the page as robin, asks the sandbox over HTTP to deliver a kind of message, and
 * then waits for the address to change or checks that it did not. The map at /near is the neutral
 * place between messages, since a wait for an address ends at once if the page is already there.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { samplePushes } from '../sandbox/control/samplePushes';
import { back, journeys } from './support';

const app = journeys();

/**
 * What the sandbox can send, and the path that a tap on it opens. Tabs come first, while each still shows its home
 * screen.
 */
const paths: Record<string, RegExp> = {
  'The explore tab': /\/explore/,
  'The impact tab': /\/challenge$/,
  'The feed': /\/feed$/,
  'The marketplace': /\/marketplace\/fashion$/,
  'A diary reminder': /\/challenge$/,
  'Somebody likes a post': /\/reviews\/\w+$/,
  'Somebody likes an article': /article/i,
  'Somebody follows you': /\/users\/\w+$/,
  'Somebody follows a list': /\/collections\/\w+$/,
  'Credits were given': /\/activity$/,
  'A chat message': /chat/i,
  'A purchase to pick up': /\/activity$/,
  'A purchase by post': /\/activity$/,
  'An article': /article/i,
  'A brand': /\/brands\/\w+$/,
  'A list': /\/collections\/\w+$/,
  'A dish': /\/dishes\/\w+$/,
  'A product': /\/products\/\w+$/,
  'A restaurant': /\/restaurants\/\w+$/,
  'A post': /\/reviews\/\w+$/,
  'A tag': /\/hashtags\/\w+$/,
  'A profile': /\/users\/\w+$/,
  'Your lists': /\/users\/robin\/collections$/,
  'A campaign for a brand': /\/brands\/\w+$/,
  'A web page': /\/activity$/,
  'A campaign with a web page': /\/near$/,
  'A new post': /create/i,
  'Signing up': /\/SignUpSingleAuth\?/,
};

/**
 * The expected path of "Your lists" contains robin, so the table depends on this member.
 */
const openPhone = () => app.visitAsRobin();

/**
 * Resolves once the sandbox has answered, not when the app has reacted. An error status does not
 * reject a fetch, so a refused command appears later as a wait that runs out of time.
 */
const send = (kind: string, arrives: 'foreground' | 'tapped' | 'launch') =>
  fetch(`${app.address}/sandbox/control`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ command: 'push', kind, arrives }),
  });

/**
 * Without this step between messages, two kinds that share a path, such as both purchases with
 * /activity, could not be told apart: the second wait would succeed on the first one's screen.
 */
const goToMap = async (page: Page, from = '') => {
  // The reminder has opened today's note over the tabs.
  if (from === 'A diary reminder') await page.getByRole('button', { name: 'Close' }).click();
  await page.getByLabel('map tab').click();
  await page.waitForURL('**/near');
};

/** What a phone does when its owner looks at another app for a moment. */
const leaveAndComeBack = (page: Page) =>
  page.evaluate(() => {
    // The property has to be configurable, or the second round could not define it again.
    for (const hidden of [true, false]) {
      Object.defineProperty(document, 'hidden', { configurable: true, value: hidden });
      document.dispatchEvent(new Event('visibilitychange'));
    }
  });

test('a tap on a push message of each kind opens the right screen', async () => {
  const { world } = app.sandbox;
  const kinds = Object.keys(samplePushes(world, world.people.named('robin'), 'android'));
  // A new kind of sample without a path here fails the test, and so does a path without a sample.
  // Both lists are sorted because the table has an order of its own.
  assert.deepEqual(Object.keys(paths).sort(), kinds.sort());

  const page = await openPhone();
  let last = '';
  for (const [kind, path] of Object.entries(paths)) {
    await goToMap(page, last);
    last = kind;
    // The listener starts before the message is sent, or a quick tab would be missed. For other
    // kinds the value is false. The campaign with a web page ends on /near, where the page already
    // is, so its new tab is the real proof.
    const tab = kind.includes('web page') && page.context().waitForEvent('page');
    await send(kind, 'tapped');
    await page.waitForURL(path);
    if (tab) assert.match((await tab).url(), /\/policies\/terms$/);
  }
});

test('a message that started the app opens its screen only once, and a later one opens it again', async () => {
  const page = await openPhone();
  for (const arrives of ['launch', 'tapped'] as const) {
    await send('A diary reminder', arrives);
    await page.waitForURL('**/challenge');
    await goToMap(page, 'A diary reminder');
    await leaveAndComeBack(page);
    // Gives a repeated opening the time to happen before the address is checked.
    await page.waitForTimeout(500);
    assert.match(page.url(), /\/near$/);
  }
});

test('a message that arrives while the app is in use does not change the screen, but a purchase is announced', async () => {
  const page = await openPhone();
  await goToMap(page);
  await send('A post', 'foreground');
  await send('A purchase by post', 'foreground');
  // Waiting for the purchase also gives the post, which was sent first, time to change the screen
  // if it wrongly did so.
  await page.getByText('Purchase successful').waitFor();
  assert.match(page.url(), /\/near$/);
  await page.getByLabel('close message icon').click();
  await page.getByText('Purchase successful').waitFor({ state: 'hidden' });
});

test('a push message reaches seven tabs of the same browser', async () => {
  const first = await openPhone();
  const tabs = [first];
  while (tabs.length < 7) {
    // Pages of one context share their storage, as the tabs of one browser do.
    const tab = await first.context().newPage();
    await tab.goto(app.address);
    tabs.push(tab);
  }
  // The message is sent once, so all seven tabs have to be ready before it.
  await Promise.all(tabs.map((tab) => tab.getByLabel('map tab').waitFor()));
  await send('A diary reminder', 'tapped');
  await Promise.all(tabs.map((tab) => tab.waitForURL('**/challenge')));
});

test('a message tapped over an unfinished form opens its screen only after its writer agrees to leave', async () => {
  const page = await openPhone();
  const press = (name: string) => page.getByRole('button', { name, exact: true }).click();
  /** Taps a message over a form: "No" keeps the text, "Yes" leaves. Nothing opens while the question is shown. */
  const tap = async (kind: string, words: () => Promise<string>) => {
    // The words come from a function because they are read twice: before the message, and again
    // after "No".
    const before = await words();
    await send(kind, 'tapped');
    await page.getByText('Would you like to go back?').waitFor();
    // A screen that opened behind the question would take the form away, and this pause leaves
    // time for that.
    await page.waitForTimeout(2500);
    await press('No');
    assert.equal(await words(), before);
    // The first message was declined, so leaving takes a second one.
    await send(kind, 'tapped');
    await press('Yes');
  };

  // Puts the activity list below the form: a message that opens there would close the form.
  await send('Somebody follows you', 'tapped');
  await page.waitForURL(/\/users\/\w+$/);
  await page.getByRole('button', { name: 'more options' }).last().click();
  await page.getByText('Report this member').click();
  await press('Something else');
  const report = page.getByLabel('Why are you reporting this member?');
  await report.fill('Sells what is not theirs');
  await tap('Somebody likes a post', () => report.inputValue());
  await page.waitForURL(/\/reviews\/\w+$/);
  await back(page);
  // Going back from the post leads to the list under the form, not to the form that was left.
  await page.waitForURL('**/activity');

  const { _id } = app.sandbox.world.reviews.find(({ sales }) => sales?.title === 'Savon au lait d’avoine')!;
  await page.goto(`${app.address}/reviews/${_id}`);
  await press('Buy');
  await page.getByRole('radio', { name: /International delivery/ }).click();
  await press('Submit');
  await press('Add address');
  const street = page.getByLabel('Address Line 1', { exact: true });
  await street.fill('1 Seng Poh Road');
  await tap('A profile', () => street.inputValue());
  // The same question guards a form reached through a purchase, and "Yes" leaves that one too.
  await page.waitForURL(/\/users\/\w+$/);
});
