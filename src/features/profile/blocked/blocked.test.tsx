/*
 * Tests the page of blocked members against a sandbox server with fake timers. Each test gets a
 * fresh server and store, sets up what the server holds or refuses, opens the page, and then
 * checks both the screen and the server's own records.
 */
import { screen } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { asVisitor, openPage, press, settle } from '@test/openPage';
import type { startSandbox } from '@test/startSandbox';

import { shownDialogs } from '@/platform/dialogs.web';
import { type makeStore } from '@/state/store';

import { BlockedMembers } from './BlockedMembers';

jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  ({ server, store } = asVisitor());
  // Emptied in place, because the imported array is the same object in each test.
  shownDialogs.length = 0;
});

const idOf = (name: string) => server.world.people.named(name)._id;
const blocked = () => server.world.people.named('robin').blockedUsers;

/**
 * The ids are put on the server before the log-in and the opening, so that both already meet the
 * blocked members.
 */
async function open(...names: string[]) {
  server.world.people.named('robin').blockedUsers = names.map(idOf);
  logIn(server, store);
  await openPage({ name: 'BlockedMembers', screens: { BlockedMembers }, store, wait: 1000 });
}

test('a member leaves the list only when the server has unblocked them', async () => {
  await open('kenji');
  // Refuses once only: the first press fails and shows a dialog, the second one gets through.
  server.refuse({ path: '/unblock', status: 500, times: 1 });
  await press('Unblock');
  expect(shownDialogs).toHaveLength(1);
  expect(screen.getByText('kenji')).toBeOnTheScreen();
  expect(blocked()).toEqual([idOf('kenji')]);

  await press('Unblock');
  await settle(6000);
  expect(blocked()).toEqual([]);
  expect(screen.getByText('No blocked members')).toBeOnTheScreen();
});

test('a visitor is led to the sign-up', async () => {
  store.dispatch({ type: 'LOG_OUT' });
  await openPage({ name: 'BlockedMembers', screens: { BlockedMembers }, store, wait: 1000 });
  expect(screen.getByText('Sign up or log in')).toBeOnTheScreen();
});

test('a retry loads all blocked members with one request', async () => {
  const names = ['kenji', 'lucia', 'priya'];
  // Set before the page opens, so that it is the first load that fails.
  server.refuse({ path: 'blockedUsers', status: 500, times: 1 });
  await open(...names);
  expect(screen.queryByText('No blocked members')).toBeNull();
  await press('Retry');
  for (const name of names) expect(screen.getByText(name)).toBeOnTheScreen();
  // Three blocked members give a limit of 3 on page 1, so a single request covers them all.
  expect(server.requests.findLast(({ path }) => path.includes('blockedUsers'))?.query).toEqual({
    limit: '3',
    page: '1',
  });
});
