import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page, Response } from 'playwright-core';

import { addressOf, visitsTo } from '../scripts/phones/routes';
import { journeys, returning } from './support';
import { tableTexts } from './tableTexts';

const app = journeys();

/** What these show depends on who looks, or on what they are opened with. */
const forVisitors = [
  '/open/Activity',
  '/open/Settings',
  '/open/AuthContainer?authType=login',
  '/open/LogIn?email=robin@sandbox.test',
  '/open/SignUpFormNew?email=new@example.com',
];

/** The product's name, an address that was typed, the fixed words in a version's name, and English labels that no post brings. */
const inEveryLanguage = ['zorvela', 'robin@sandbox.test', '1.0.0 Build 1', 'lgbtqowned', 'organic'];

/** Amounts, the dates of articles, and single letters, as those above a calendar. */
const alikeEverywhere = /^\s*((US\$|[A-Z]{3} )[\d.,]*|\d+ [A-Z][a-z]{2} \d{4}|.)\s*$/;

/** Goes to a place as a browser's own buttons do, and reads what stands there once it has come to rest. */
const readPlace = (page: Page, path: string) =>
  page.evaluate(async (address) => {
    history.pushState(null, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
    for (let rest = 0, tries = 0, last = ''; rest < 2 && tries < 50; tries += 1) {
      await new Promise((resolve) => setTimeout(resolve, 80));
      const loaders = [...document.querySelectorAll('[aria-label="loading"]:not([inert] *)')];
      // Not those at the end of a list, which wait until somebody comes there.
      const isLoading = loaders.some((loader) => {
        const { x, y } = loader.getBoundingClientRect();
        return x < innerWidth && y >= 0 && y < innerHeight;
      });
      rest = document.body.innerText === last && !isLoading ? rest + 1 : 0;
      last = document.body.innerText;
    }
    const texts = new Set<string>();
    for (const field of document.querySelectorAll('input')) texts.add(field.placeholder);
    const nodes = document.createTreeWalker(document.querySelector('#root')!, NodeFilter.SHOW_TEXT);
    while (nodes.nextNode()) {
      const { parentElement, textContent } = nodes.currentNode;
      // Not what another screen covers.
      if (textContent && !parentElement?.closest('[inert]')) texts.add(textContent);
    }
    return [...texts];
  }, path);

/** Gathers every text in the records that the servers send, which nobody translates. */
function listen(page: Page): () => Promise<Set<string>> {
  const sent = new Set<string>();
  const read = async (response: Response) => {
    if (!response.headers()['content-type']?.includes('json')) return;
    JSON.parse(await response.text().catch(() => 'null'), (_, value) => typeof value === 'string' && sent.add(value));
  };
  const answers: Promise<void>[] = [];
  page.on('response', (response) => answers.push(read(response)));
  return async () => {
    await Promise.all(answers);
    return sent;
  };
}

/** Whether the app made a text of those that were sent: capitals in a name, names in a row, a part of a long text. */
function isMadeOf(sent: Set<string>, text: string): boolean {
  const whole = new Set([...sent].map((each) => each.toLowerCase()));
  // In Japanese the colon after a heading belongs to what follows.
  const words = text.trim().replace(/^：/, '').toLowerCase();
  const isPassage = /\p{L}+\P{L}+\p{L}+/u.test(words) && [...whole].some((each) => each.includes(words));
  return isPassage || words.split(/, | • /).every((name) => whole.has(name.replace(/^[@#]/, '')));
}

const isInEnglishTable = tableTexts('en');
/** A weekday's one letter and the sign of a currency are of no language. */
const isEnglish = (text: string) => /\p{L}{2}/u.test(text.replace('US$', '')) && isInEnglishTable(text);
const isLatin = (text: string) => /\p{Script=Latin}{3}/u.test(text) && !/[^\p{Script=Latin}\P{L}]/u.test(text);

/** The texts that somebody who reads this language would not expect, with the places where they stand. */
async function strangeTexts(code: string, places: string[], stored: Record<string, string> = {}): Promise<string[]> {
  const isOwn = tableTexts(code);
  let sentTexts = async () => new Set<string>();
  const page = await app.visit({
    stored: { ...returning, ...stored, language: code },
    prepare: (opened) => {
      sentTexts = listen(opened);
    },
  });
  await page.locator(`html[lang=${code}]`).waitFor();

  const strange: string[] = [];
  for (const place of places) {
    const texts = await readPlace(page, place);
    const sent = await sentTexts();
    for (const text of texts) {
      // Hashtags are written with their sign.
      const isKnown = isOwn(text) || isOwn(text.replace(/^#/, '')) || sent.has(text.trim());
      if (isKnown || inEveryLanguage.includes(text) || alikeEverywhere.test(text)) continue;
      // What the screen was opened with.
      if (decodeURIComponent(place).includes(text.replace('#', ''))) continue;
      // What stands in no table was written into the code; among other letters it shows.
      const isInCode = code === 'ja' && isLatin(text) && !isMadeOf(sent, text);
      if (isEnglish(text) || isInCode) strange.push(`${code} ${place}: ${text}`);
    }
  }
  await page.context().close();
  return strange;
}

test('in no language a text is left in English', async () => {
  const member = { username: 'robin', token: app.sandbox.tokenOf('robin') };
  const screens = visitsTo(app.sandbox.world, app.address).map(addressOf);
  const walk = async (code: string) => [
    ...(await strangeTexts(code, screens, member)),
    ...(await strangeTexts(code, forVisitors)),
  ];
  // On a busy machine, more of them at once would not even start in time.
  for (const codes of [
    ['es', 'fr'],
    ['it', 'pt'],
    ['ja', 'zh'],
  ]) {
    assert.deepEqual((await Promise.all(codes.map(walk))).flat(), []);
  }
});
