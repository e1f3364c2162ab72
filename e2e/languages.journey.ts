import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page, Response } from 'playwright-core';

import { addressOf, visitsTo } from '../scripts/phones/routes';
import { journeys, withoutWelcome } from './support';
import { tableTexts } from './tableTexts';

const app = journeys();

/** Screens that look different to visitors, or with these params. */
const forVisitors = [
  '/open/Activity',
  '/open/Settings',
  '/open/AuthContainer?authType=login',
  '/open/LogIn?email=robin@sandbox.test',
  '/open/SignUpFormNew?email=new@example.com',
];

/** The product's name, a typed address, a version, and English labels that come from no post. */
const inEveryLanguage = ['zorvela', 'robin@sandbox.test', '1.0.0 Build 1', 'lgbtqowned', 'organic'];

/** Amounts, the dates of articles, and single characters, such as the weekdays above a calendar. */
const alikeEverywhere = /^\s*((US\$|[A-Z]{3} )[\d.,]*|\d+ [A-Z][a-z]{2} \d{4}|.)\s*$/;

/** Opens a path without a reload, as a browser's back button does, and reads all texts once the page is at rest. */
const readTexts = (page: Page, path: string) =>
  page.evaluate(async (address) => {
    history.pushState(null, '', address);
    dispatchEvent(new PopStateEvent('popstate'));
    for (let rest = 0, tries = 0, last = ''; rest < 2 && tries < 50; tries += 1) {
      await new Promise((resolve) => setTimeout(resolve, 80));
      const loaders = [...document.querySelectorAll('[aria-label="loading"]:not([inert] *)')];
      // Spinners outside of the window do not count: those at the end of a list wait until somebody scrolls there.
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
      // Skips screens that are covered by another one.
      if (textContent && !parentElement?.closest('[inert]')) texts.add(textContent);
    }
    return [...texts];
  }, path);

/** Collects every text in the servers' answers. Nobody translates those. */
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

/**
 * Whether the app has made a text from sent ones: with other capitals, as a list of names, or as a part of a long text.
 */
function isMadeOf(sent: Set<string>, text: string): boolean {
  const whole = new Set([...sent].map((each) => each.toLowerCase()));
  // In Japanese, the colon after a heading is drawn with the text that follows.
  const words = text.trim().replace(/^：/, '').toLowerCase();
  const isPassage = /\p{L}+\P{L}+\p{L}+/u.test(words) && [...whole].some((each) => each.includes(words));
  return isPassage || words.split(/, | • /).every((name) => whole.has(name.replace(/^[@#]/, '')));
}

const isInEnglishTable = tableTexts('en');
/** Single letters (weekdays) and currency signs belong to no language. */
const isEnglish = (text: string) => /\p{L}{2}/u.test(text.replace('US$', '')) && isInEnglishTable(text);
const isLatin = (text: string) => /\p{Script=Latin}{3}/u.test(text) && !/[^\p{Script=Latin}\P{L}]/u.test(text);

/** All texts that seem untranslated, with the language and the path where each is shown. */
async function strangeTexts(code: string, paths: string[], stored: Record<string, string> = {}): Promise<string[]> {
  const isOwn = tableTexts(code);
  let sentTexts = async () => new Set<string>();
  const page = await app.visit({
    stored: { ...withoutWelcome, ...stored, language: code },
    prepare: (opened) => {
      sentTexts = listen(opened);
    },
  });
  await page.locator(`html[lang=${code}]`).waitFor();

  const strange: string[] = [];
  for (const path of paths) {
    const texts = await readTexts(page, path);
    const sent = await sentTexts();
    for (const text of texts) {
      // Hashtags are shown with a "#", which the tables and records lack.
      const isKnown = isOwn(text) || isOwn(text.replace(/^#/, '')) || sent.has(text.trim());
      if (isKnown || inEveryLanguage.includes(text) || alikeEverywhere.test(text)) continue;
      // Part of the address with which the screen was opened.
      if (decodeURIComponent(path).includes(text.replace('#', ''))) continue;
      // Texts that were written into the code are in no table. Only among Japanese letters do they stand out.
      const isInCode = code === 'ja' && isLatin(text) && !isMadeOf(sent, text);
      if (isEnglish(text) || isInCode) strange.push(`${code} ${path}: ${text}`);
    }
  }
  await page.context().close();
  return strange;
}

test('no text is left in English when the app is in another language', async () => {
  const member = { username: 'robin', token: app.sandbox.tokenOf('robin') };
  const screens = visitsTo(app.sandbox.world, app.address).map(addressOf);
  const walk = async (code: string) => [
    ...(await strangeTexts(code, screens, member)),
    ...(await strangeTexts(code, forVisitors)),
  ];
  // Two at a time: on a busy machine, more of them would run into the timeout.
  for (const codes of [
    ['es', 'fr'],
    ['it', 'pt'],
    ['ja', 'zh'],
  ]) {
    assert.deepEqual((await Promise.all(codes.map(walk))).flat(), []);
  }
});
