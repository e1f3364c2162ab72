/*
 * Journeys for the diary, in which a member writes one note per day on a calendar. They save
 * through a failure, edit, arrive from a reminder and change the time zone, and compare the days
 * marked on the page with the entries in the sandbox's world. Buttons are matched exactly, since
 * the days are buttons too and 1 must not find 15.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import type { Page } from 'playwright-core';

import { journeys } from './support';

const app = journeys();

const press = (page: Page, name: string) => page.getByRole('button', { name, exact: true }).last().click();
const field = (page: Page) => page.getByPlaceholder('Reflect on your day…');
const noted = async (page: Page) => {
  // Reading the texts does not wait by itself and would give an empty list while the page loads. A
  // month without notes therefore fails here.
  await page.getByTestId('day with a note').first().waitFor();
  return page.getByTestId('day with a note').allTextContents();
};

test('a note can be saved after a failure, and edited after a reload', async () => {
  const page = await app.visit({ path: '/challenge', stored: app.asMember('robin') });
  const today = String(new Date().getDate());
  await press(page, today);
  // Eight characters 400 times make 3200, long enough to push what follows the field out of sight.
  await field(page).fill('Walked. '.repeat(400));
  app.sandbox.refuse({ method: 'POST', path: 'diary-entries', status: 500, times: 1 });
  await press(page, 'Save');
  const failure = await page.getByText('There was an error saving your note').elementHandle();
  // It is not enough that the message exists: its lower edge must be inside the window, despite
  // the long note.
  await page.waitForFunction((remark) => remark!.getBoundingClientRect().bottom < innerHeight, failure);
  await field(page).fill('Shared my umbrella');
  await press(page, 'Save');
  await field(page).waitFor({ state: 'detached' });

  await page.reload();
  assert.ok((await noted(page)).includes(today));
  await press(page, today);
  await page.getByText('Shared my umbrella').waitFor();
  // "Save" takes the place of "Edit": the second press must not reach it.
  await page.getByRole('button', { name: 'Edit' }).dblclick();
  await field(page).fill('Shared my umbrella, twice');
  // Nobody types that fast, and the app ignores a press that follows too quickly.
  await page.waitForTimeout(300);
  await press(page, 'Save');
  await press(page, 'Edit');
  // One entry is expected, as the edit has to change the first note and not add a second.
  const saved = app.sandbox.world.diaryEntries.filter(({ text }) => text?.startsWith('Shared my umbrella') ?? false);
  assert.deepEqual(
    saved.map(({ text }) => text),
    ['Shared my umbrella, twice'],
  );
});

test('the reminder opens today’s note', async () => {
  const page = await app.visitAsRobin({ path: '/feed' });
  await fetch(`${app.address}/sandbox/control`, {
    method: 'POST',
    headers: { 'Content-Type': 'application/json' },
    body: JSON.stringify({ command: 'push', kind: 'A diary reminder', arrives: 'tapped' }),
  });
  await page.getByText('How did you make an impact today').waitFor();
});

test('notes stay on their days when the time zone changes', async () => {
  const { diaryEntries, newId, people } = app.sandbox.world;
  const user = people.named('robin')._id;
  // Months count from 1 here, unlike in `Date`: 7 is the July of the clock below.
  for (const day of [1, 9, 15]) diaryEntries.add({ _id: newId(), user, year: 2026, month: 7, day, text: `Day ${day}` });
  const page = await app.visit({ path: '/feed', stored: app.asMember('robin') });
  // At 11:00 UTC it is the 15th in both zones: 23:00 in Auckland, 12 hours ahead, and 01:00 in
  // Honolulu, 10 hours behind.
  await page.clock.setFixedTime('2026-07-15T11:00:00Z');
  const browser = await page.context().newCDPSession(page);
  const travelTo = (timezoneId: string) => browser.send('Emulation.setTimezoneOverride', { timezoneId });
  await travelTo('Pacific/Auckland');
  await page.goto(`${app.address}/challenge`);
  assert.deepEqual(await noted(page), ['1', '9', '15']);

  // Here the 15th has only just begun.
  await travelTo('Pacific/Honolulu');
  // The page is not reloaded. This event stands for a return to the app, which has to cope with
  // the new zone.
  await page.evaluate(() => document.dispatchEvent(new Event('visibilitychange')));
  await press(page, '9');
  await page.getByText('Day 9').waitFor();
  await press(page, 'Close');
  assert.deepEqual(await noted(page), ['1', '9', '15']);
});
