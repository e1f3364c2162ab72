/*
 * Runs the gift form against a sandbox server, from typing amounts to the credits left on the
 * server. `begin` sets up a member with a balance, `open` renders the form over the home screen,
 * and the small helpers find fields and answer dialogs. The server, store and list of shown
 * dialogs are shared by the tests, so `begin` has to come before `open` unless a test sets up its
 * own. Several tests lose or delay a response, to check that a gift is neither made twice nor left
 * unreported.
 */
import { act, fireEvent, screen, within } from '@testing-library/react-native';

import { failures, refuseInTurn } from '@sandbox/refuseInTurn';
import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { press, settle } from '@test/openPage';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { flashStore } from '@/components/flash/showFlashMessage';
import { shownDialogs } from '@/platform/dialogs.web';
import { marketingRecorder } from '@/platform/marketing.web';
import { HANDLE_TOKEN } from '@/state/app/actionTypes';
import { GAVE_TO_PARTNERS } from '@/state/redemptions/actionTypes';
import { makeStore } from '@/state/store';

import { GiveToPartners } from './GiveToPartners';

jest.useFakeTimers();

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

/**
 * Credits are in dollars here, so the default of 0.3 becomes 30 cents in the form.
 */
function begin(credits = 0.3): Sandbox {
  // The array is shared with the dialogs module, so it is emptied in place rather than replaced.
  shownDialogs.length = 0;
  server = startSandbox();
  server.world.people.named('robin').impactCredits = credits;
  store = makeStore();
  logIn(server, store);
  store.dispatch({ type: HANDLE_TOKEN, token: server.tokenOf('robin') });
  return server;
}

async function open() {
  const others = ['Review', 'MarketplaceTab', 'AuthContainer'];
  const navigation = renderOverHome({ name: 'GiveToPartners', screens: { GiveToPartners }, others, store });
  await settle();
  return { where: () => navigation.getCurrentRoute()?.name };
}

const idOf = (name: string) => server.world.partners.named(name)._id;
const card = (name: string) => within(screen.getByTestId(`donate-card-${idOf(name)}`));
const field = (name: string) => card(name).getByLabelText('give-input');
const enter = (name: string, text: string) => fireEvent.changeText(field(name), text);
const credits = () => server.world.people.named('robin').impactCredits;
const question = () => shownDialogs.at(-1);
/**
 * Presses a button of the newest dialog, then lets time pass so that the requests and any
 * following dialog can appear.
 */
const answer = async (text: string) => {
  act(() => question()?.press(text));
  await settle(1000);
};

test('a member can give all their credits, but not more', async () => {
  begin();
  // The form must not confuse this earlier gift with the next one.
  store.dispatch({ type: GAVE_TO_PARTNERS, partners: {} });
  const { where } = await open();
  expect(where()).toBe('GiveToPartners');

  await press('give-disabled-true');
  enter('Reef Watch', '0.1');
  // 10 + 21 = 31 cents, one more than the credits. The error belongs below this field because it
  // was changed last, and the untouched partner's field is locked.
  enter('Savanna Wells', ',21');
  expect(card('Savanna Wells').getByText('The most you can donate is $0.30')).toBeOnTheScreen();
  expect(field('Mangrove Mothers').props.editable).toBe(false);
  await press('give-disabled-true');
  expect(shownDialogs).toHaveLength(0);

  // Has three decimals, so the field ignores it and keeps the earlier text.
  enter('Savanna Wells', '0.205');
  const inArabic = '\u0660\u066B\u0662';
  // Enters the Arabic digits one character at a time, because each partial text has to be accepted
  // too. The result is 20 cents, which with the other 10 uses up exactly 30.
  for (let length = 1; length <= inArabic.length; length += 1) enter('Savanna Wells', inArabic.slice(0, length));
  expect(field('Savanna Wells').props.value).toBe(inArabic);
  expect(screen.getByText('Balance remaining: US$0.00')).toBeOnTheScreen();
  expect(screen.queryByText(/^The most/)).toBeNull();
  await press('give-disabled-false');
  // A second press while the first is still being handled must not ask twice.
  await press('give-disabled-false');
  expect(shownDialogs.map(({ message }) => message)).toEqual(['You are giving US$0.30 to 2 selections']);
  await answer('Yes');
  expect([where(), credits()]).toEqual(['Home', 0]);
  expect(marketingRecorder.calls.find(({ given }) => given[0] === 'donate')?.given[1]).toEqual({
    partner_ids: [idOf('Reef Watch'), idOf('Savanna Wells')],
    partner_names: ['Reef Watch', 'Savanna Wells'],
    amounts: [0.1, 0.2],
  });
});

test.each(Object.entries(failures))('credits are given once, also when a request %s', async (_, how) => {
  const failed = await refuseInTurn({
    begin: () => begin(5),
    how,
    path: /redemptions|v2\/impact|pendingRedeem/,
    flow: async () => {
      const { where } = await open();
      if (screen.queryByText('Retry')) await press('Retry');
      enter('Reef Watch', '2');
      await press('give-disabled-false');
      await answer('Yes');
      // Which dialogs appear depends on the request that was refused. After "Try again",
      // `makeGift` looks for the gift first: if it was made, the flow ends, otherwise the member
      // has to confirm once more.
      if (question()?.title === 'Error') {
        await answer('Try again');
        if (question()) await answer('Yes');
      }
      // 5 - 2 = 3 proves that the gift was made exactly once; a second one would leave 1.
      expect([where(), credits(), shownDialogs.length]).toEqual(['Home', 3, 0]);
    },
  });
  // Guards against a pass in which the request that makes the gift was never among those refused.
  expect(failed).toContain('POST /api/v1/redemptions');
});

/** The server gets the gift, but the phone does not learn of it until it looks for the gift again. */
const loseGift = () => {
  server.refuse({ method: 'POST', path: 'v1/redemptions', status: 0, isDone: true, times: 1 });
  server.refuse({ method: 'GET', path: 'v2/redemptions', status: 0, spare: 1, times: 1 });
};

test('a gift of all credits is found on the next try when its response was lost', async () => {
  begin(5);
  const { where } = await open();
  enter('Reef Watch', '5');
  await press('give-disabled-false');
  // Set up only once the question is open, so the lookup that `makeGift` does before asking is not
  // affected.
  loseGift();
  await answer('Yes');
  // The failed attempt keeps the form, so the 5 typed still cover the 5 credits the phone knows
  // of.
  expect(screen.getByText('Balance remaining: US$0.00')).toBeOnTheScreen();
  await answer('Try again');
  expect([where(), credits(), shownDialogs.length]).toEqual(['Home', 0, 0]);
});

test('an earlier gift whose response was lost is reported before another one is made', async () => {
  begin(5);
  const { where } = await open();
  enter('Reef Watch', '2');
  await press('give-disabled-false');
  loseGift();
  await answer('Yes');
  await answer('Cancel');
  enter('Reef Watch', '1');
  await press('give-disabled-false');
  // The gift found is 2 dollars and the one entered is 1, so `makeGift` returns "earlier": it
  // reports the first and does not make the second. That leaves 3 credits and a cleared form.
  expect(question()?.message).toBe('Your donation is being reviewed: US$2.00');
  await answer('OK');
  expect([where(), credits()]).toEqual(['GiveToPartners', 3]);
  expect(screen.getByText('Balance remaining: US$3.00')).toBeOnTheScreen();
});

test('a gift whose response was lost is reported when the form opens after a restart', async () => {
  begin(5);
  await open();
  enter('Reef Watch', '2');
  await press('give-disabled-false');
  loseGift();
  await answer('Yes');
  await answer('Cancel');
  screen.unmount();
  // A new store takes the place of the one that sent the gift, so the report has to come from the
  // lookup on opening.
  store = makeStore();
  logIn(server, store);
  store.dispatch({ type: HANDLE_TOKEN, token: server.tokenOf('robin') });
  await open();
  expect(question()?.message).toBe('Your donation is being reviewed: US$2.00');
  await answer('OK');
  expect(screen.getByText('Balance remaining: US$3.00')).toBeOnTheScreen();
});

test('a gift that fails after leaving the form shows a message, but no dialog', async () => {
  begin(5);
  const { where } = await open();
  enter('Reef Watch', '2');
  await press('give-disabled-false');
  server.goOffline();
  // Pressed without `answer`, which would let time pass, so that the form is left before the
  // failure arrives. `isInFront` is then false, and a flash message replaces the dialog.
  act(() => question()?.press('Yes'));
  fireEvent.press(screen.getByTestId('header-back-button'));
  await settle(1000);
  expect([where(), shownDialogs.length, credits()]).toEqual(['Home', 0, 5]);
  expect(flashStore.get()?.message).toMatch(/^There was an error submitting/);
});

test.each([
  ['the same gift is not made again', 'Reef Watch', '3', 2],
  ['another one waits, and is made as well', 'Savanna Wells', '2', 0],
])('when the form is opened again while a gift is being sent, %s', async (_, partner, amount, left) => {
  begin(5);
  await open();
  enter('Reef Watch', '3');
  await press('give-disabled-false');
  // Longer than the 1000 that `answer` waits, so the gift is still on its way when the form is
  // left.
  server.beSlow(2000);
  await answer('Yes');
  fireEvent.press(screen.getByTestId('header-back-button'));
  await settle();
  screen.unmount();
  await open();
  enter(partner, amount);
  await press('give-disabled-false');
  // The second press is waiting for the outcome of the first gift, so nothing has been asked yet.
  expect(shownDialogs).toHaveLength(0);
  await settle(10_000);
  expect(shownDialogs[0]?.message).toBe('Your donation is being reviewed: US$3.00');
  server.comeBack();
  // For the same gift, `makeGift` ends with the one found, leaving 5 - 3 = 2. For a different one
  // it goes on to ask, and the 2 remaining credits just cover it, leaving 0.
  if (left === 0) {
    expect(question()?.message).toBe('You are giving US$2.00 to Savanna Wells');
    expect(screen.getByText('Balance remaining: US$0.00')).toBeOnTheScreen();
    await answer('Yes');
  }
  // The one dialog left is the thanks for the first gift, which the test does not answer.
  expect([credits(), shownDialogs.length]).toEqual([left, 1]);
});

test('only partners that take gifts are listed, by region and name', async () => {
  begin();
  await open();
  // The first header is not a region, so the comparison starts at the second.
  const titles = screen.getAllByRole('header').map(({ props }) => props.children);
  expect(titles.slice(1, 4)).toEqual(['International', 'Africa', 'Asia Pacific']);
  expect(screen.queryByText('Paws on the Bosphorus')).toBeNull();
  expect(screen.queryByText('The Slow Orchard')).toBeNull();
  await press(/Savanna Wells/);
  expect(screen.getByText(/Repairs village wells/)).toBeOnTheScreen();
});

test('a visitor is led to the log-in', async () => {
  // Set up by hand, since `begin` would log a member in.
  server = startSandbox();
  store = makeStore();
  store.dispatch({ type: 'UPDATED_VIEWER' });
  const { where } = await open();
  expect(where()).toBe('AuthContainer');
});
