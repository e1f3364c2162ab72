/*
 * Tests how the app starts: its tabs, requests that hang, addresses that open a screen directly,
 * the count of launches and what the keyboard can reach. Most tests open a page with `app.visit`
 * and wait for a tab before they go on. Where the number of requests matters, they compare the
 * sandbox's record with its length before the visit.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys, pullDown, until } from './support';

const app = journeys();

test('the five tabs appear and a press changes the tab', async () => {
  const page = await app.visit();
  for (const name of ['Home', 'Map', 'Explore', 'Marketplace', 'Impact']) {
    await page.getByText(name, { exact: true }).first().waitFor();
  }
  // Two tabs load their web pages in advance, after the first posts have come.
  await page.locator('iframe').nth(1).waitFor({ state: 'attached' });
  // The impact tab has the address `/challenge`, unlike its label.
  await page.getByLabel('impact tab').click();
  await page.waitForURL('**/challenge');
});

test('pulling the feed down or pressing "Home" repeats requests that hang at the start', async () => {
  const impatient = {
    'pulls down': pullDown,
    'presses "Home"': (page: Page) => page.getByRole('tab', { name: 'Home' }).click(),
  };
  for (const act of Object.values(impatient)) {
    // The pattern matches every path that isn't empty, so all requests of the start hang for 30
    // seconds.
    app.sandbox.refuse({ path: /./, takes: 30_000 });
    const page = await app.visit();
    await page.getByLabel('explore tab').waitFor();
    await page.waitForTimeout(5500);
    app.sandbox.comeBack();
    await act(page);
    // About 5.5 seconds have passed since the tab bar appeared, and this waits 10 more. That is
    // less than the 30 seconds of the hanging requests, so the posts should come from repeated
    // ones.
    await page.getByLabel('like').first().waitFor({ timeout: 10_000 });
  }
});

test('the address of a restaurant opens its page inside a tab, above the tab’s home', async () => {
  const [restaurant] = app.sandbox.world.restaurants;
  const page = await app.visit({ path: `/restaurants/green-fork-${restaurant?._id}` });
  const exploreTab = page.getByLabel('explore tab');
  await exploreTab.waitFor();
  await page.getByRole('tab', { name: 'explore tab', selected: true }).waitFor();
  // The tab is already selected. Pressing it again leaves the restaurant and shows the tab's own
  // first page.
  await exploreTab.click();
  await page.waitForURL('**/explore');
});

test('a launch is counted once, whatever screen the app opens with', async () => {
  const [restaurant] = app.sandbox.world.restaurants;
  for (const path of ['/feed', `/restaurants/green-fork-${restaurant?._id}`, '/open/Settings']) {
    const before = app.sandbox.requests.length;
    const page = await app.visit({ path });
    await page.getByLabel('explore tab').waitFor();
    // `Object` turns a missing body into an empty object, so reading `signal` gives undefined and
    // doesn't throw.
    const launches = () => app.sandbox.requests.slice(before).filter(({ body }) => Object(body).signal === 'appLaunch');
    await until(() => launches().length > 0);
    // The path is the assertion's message and tells which of the three starts has failed.
    assert.equal(launches().length, 1, path);
  }
});

test('the keyboard reaches nothing that another screen or a modal covers', async () => {
  const page = await app.visit({ path: '/open/AuthContainer' });
  const coveredTab = page.getByLabel('map tab');
  await page.getByLabel('Email').waitFor();
  const reached = new Set<string | undefined>();
  // Collects the tag names that 15 presses of Tab reach. An INPUT must be among them, because
  // without it the absence of frames would show little.
  for (let press = 0; press < 15; press++) {
    await page.keyboard.press('Tab');
    reached.add(await page.evaluate(() => document.activeElement?.tagName));
  }
  // The pages of the map and explore tabs are frames.
  assert.ok(reached.has('INPUT') && !reached.has('IFRAME'));
  // Tries to focus the covered tab directly, which must have no effect.
  await coveredTab.focus();
  assert.equal(await coveredTab.evaluate((tab) => tab === document.activeElement), false);

  await page.goto(`${app.address}/open/AddPhotos`);
  const albums = page.getByRole('button', { name: 'All Photos' }).first();
  await albums.press('Enter');
  await page.getByRole('dialog').waitFor();
  // `inert` is a boolean attribute and reads as an empty string when set, so the comparison is
  // with null and not for truth.
  assert.notEqual(await page.locator('#root').getAttribute('inert'), null);
  await page.keyboard.press('Escape');
  // Closing the dialog has to return the focus to the button that opened it.
  await page.waitForFunction(() => document.activeElement?.textContent?.includes('All Photos'));

  // The backdrop of a menu closes it, but the Tab key skips it.
  await page.goto(`${app.address}/feed`);
  await page.getByRole('button', { name: 'logoContainer' }).press('Enter');
  // Waits until the focus is inside the menu, since Tab moves on from wherever it is.
  await page.waitForFunction(() => document.activeElement?.closest('[role="dialog"]'));
  await page.keyboard.press('Tab');
  assert.equal(await page.evaluate(() => document.activeElement?.textContent), 'By country');
});
