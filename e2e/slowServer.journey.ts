/*
 * Checks that a text is saved once, in its last version, when the first attempt seems to fail but
 * the server still carries it out. The `writings` table describes four forms, and the loop at the
 * end makes one test from each entry. The test saves a first text under a broken connection,
 * restores the connection, saves a second text in the same form, and then reads the sandbox world.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import type { RefusalRule } from '../sandbox/frame/Trouble';
import { journeys, withoutWelcome } from './support';

const app = journeys();

const inFront = (page: Page) => page.locator('*:not([inert] *)');
/**
 * Screens that lie on top of each other can hold buttons of the same name, so the last one in the
 * document is taken.
 */
const button = (page: Page, name: string) => inFront(page).getByRole('button', { name, exact: true }).last();
const world = () => app.sandbox.world;

/**
 * What the shared test needs to know about one form. `path` and `saved` are functions because the
 * table is built when the module loads, while the world is read when a test runs.
 */
interface Writing {
  username: string;
  path: () => string;
  open: (page: Page) => Promise<unknown>;
  /** The label of the field, and the button that saves it. */
  field: string;
  save: string;
  /** The request that saves it, and the one with which the app finds out whether that was done. */
  sent: RefusalRule;
  asked: RefusalRule;
  failure: string;
  /** The button that closes the error message, where that covers the form. */
  close?: string;
  /** The texts that the server has saved. */
  saved: () => unknown[];
}

const writings: Record<string, Writing> = {
  'a note': {
    username: 'robin',
    path: () => '/challenge',
    // The button for today bears the day of the month: on the 7th its name is `7`.
    open: (page) => button(page, String(new Date().getDate())).click(),
    field: 'Reflect on your day…',
    save: 'Save',
    sent: { method: 'POST', path: 'diary-entries' },
    // Lets the first request through, which loads the diary.
    asked: { method: 'GET', path: 'diary-entries', spare: 1 },
    failure: 'There was an error saving your note, please try again.',
    saved: () => [...world().diaryEntries].map(({ text }) => text),
  },
  'a new list': {
    username: 'robin',
    path: () => `/dishes/${world().dishes.named('Moon dumplings')._id}`,
    async open(page) {
      await inFront(page).getByTestId('actions-save').click();
      await button(page, 'Create new list').click();
    },
    field: 'List name',
    save: 'Create new list',
    sent: { method: 'POST', path: /v1\/collections$/ },
    asked: { method: 'GET', path: /v1\/collections$/ },
    failure: 'There was an error saving the item to your collection.',
    close: 'Done',
    // Takes the names of all lists, so a list created twice shows up as two entries.
    saved: () => [...world().collections].map(({ name }) => name),
  },
  'the description of a list': {
    username: 'mayalim',
    path: () => `/collections/soups-${world().collections.named('Soups that fix everything').slugId}`,
    open: (page) => button(page, 'Edit').click(),
    field: 'Description',
    save: 'Save',
    sent: { method: 'PUT', path: 'v1/collections' },
    asked: { method: 'GET', path: 'v1/collection' },
    failure: 'There was a problem updating your collection. Please try again.',
    saved: () => [...world().collections].map(({ description }) => description),
  },
  'a store': {
    username: 'kenji',
    path: () => '/users/kenji/store',
    open: (page) => button(page, 'Edit Store').click(),
    field: 'Headline',
    save: 'Done',
    sent: { method: 'PATCH', path: 'v2/users' },
    asked: { method: 'GET', path: 'users/minimal' },
    failure: 'There was a problem updating your store',
    close: 'OK',
    // A store has a single headline, so this case can't show a duplicate. It shows which of the
    // two texts has won.
    saved: () => [world().people.named('kenji').store.headline],
  },
};

for (const [name, { username, path, open, field, save, sent, asked, failure, close, saved }] of Object.entries(
  writings,
)) {
  test(`${name} is saved once with its last text when the connection breaks before the server has finished`, async () => {
    const { sandbox } = app;
    const stored = { ...withoutWelcome, username, token: sandbox.tokenOf(username) };
    const page = await app.visit({ path: path(), stored });
    await open(page);
    const write = (words: string) => inFront(page).getByLabel(field, { exact: true }).fill(words);
    await write('First words');
    // The app is told 504, but the server goes on and finishes this save after 3000 ms. `times: 1`
    // leaves the second save untouched.
    sandbox.refuse({ ...sent, status: 504, takes: 3000, times: 1 });
    // Without `times` this lasts until `comeBack`, so the app can't find out meanwhile whether the
    // first save was done.
    sandbox.refuse({ ...asked, status: 0 });
    await button(page, save).click();
    await inFront(page).getByText(failure).last().waitFor();
    sandbox.comeBack();
    if (close) await button(page, close).click();
    // Typed into the form that is still open, possibly before the server has finished the first
    // save.
    await write('Last words');
    await button(page, save).click();
    // The form closes only when the second save has succeeded.
    await inFront(page).getByLabel(field, { exact: true }).waitFor({ state: 'detached' });
    // By now the server has carried out every request.
    await page.waitForTimeout(3000);
    // The filter drops texts that the sandbox had from the start. `First words` beside `Last
    // words` would mean a second copy, and `First words` alone that the late request has
    // overwritten the newer text.
    assert.deepEqual(
      saved().filter((words) => /(First|Last) words/.test(String(words))),
      ['Last words'],
    );
  });
}
