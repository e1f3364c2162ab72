/*
 * Takes two people through an invitation, each in a page of their own. The text that robin shares
 * supplies the link for the friend, and the page behind that link supplies the code for the
 * sign-up form, so the steps have to run in this order. In the end, the request that was sent, the
 * new member's record and robin's activity must all agree.
 */
import assert from 'node:assert/strict';
import { test } from 'node:test';

import { journeys } from './support';

const app = journeys();

test('an invited friend signs up, has a dollar to give away, and can create a listing', async () => {
  const { world } = app.sandbox;
  world.flags['sales-post'] = true;
  const robin = await app.visitAsRobin({ path: '/open/Settings' });
  await robin.getByRole('button', { name: 'Share profile' }).click();
  const invitation = await robin.getByText('Use my code ROBIN').textContent();

  // Cuts the first web address out of the shared text and keeps its path. The friend starts with
  // nothing stored, as a new visitor.
  const friend = await app.visit({ path: new URL(invitation!.match(/http\S+/)![0]).pathname, stored: {} });
  const press = (name: string) => friend.getByRole('button', { name, exact: true }).click();
  const code = await friend.locator('b').textContent();
  await friend.getByRole('link', { name: 'Sign up' }).click();
  await friend.getByLabel('email').fill('nora@example.com');
  await press('Continue with email');
  // The code is typed in lower case with spaces around it. The app must send it as plain `robin`,
  // which is checked below.
  await friend.getByLabel('referralCode').fill(` ${code!.toLowerCase()} `);
  await friend.getByLabel('username').fill('nora');
  await friend.getByLabel('password').fill('green-apples');
  await press('Sign up');
  await friend.getByRole('checkbox', { name: 'Gardening' }).click();
  await press('Next');
  await press("I'm all set!");
  // The contents of an iframe are a separate document, which locators of the page itself do not
  // reach.
  await friend.frameLocator('iframe[title="Explore"]').getByText('Window basil seedling').waitFor();

  await friend.getByText('Impact', { exact: true }).last().click();
  await friend.getByText('You have US$1 to give').waitFor();
  await friend.getByText('Marketplace', { exact: true }).last().click();
  await friend.frameLocator('iframe[title="Marketplace"]').getByText('Sell something of yours').click();
  await friend.getByText('Create marketplace listing').waitFor();

  const sent = app.sandbox.requests.find(({ path }) => path.endsWith('auth/signup'))?.body;
  assert.equal((sent as { referralCode: string }).referralCode, 'robin');
  assert.equal(world.people.named('nora').invitedBy, world.people.named('robin')._id);
  await robin.goto(`${app.address}/activity`);
  await robin.getByText('nora', { exact: true }).waitFor();
});
