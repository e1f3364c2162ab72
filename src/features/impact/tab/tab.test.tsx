/*
 * Runs the impact tab and the giving history together against a sandbox server and checks what a
 * member sees, where a tap leads and which requests are sent. A test first sets up the gifts and
 * the store, then logs in if it needs a member, and only then opens a screen. Failures are
 * arranged before the opening, because the screens load their data at that point.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { press, settle } from '@test/openPage';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { endSession } from '@/api/session/session';
import { setItem } from '@/app/storage';
import { NavigationService } from '@/navigation/NavigationService';
import { giveToPartners } from '@/services/giveToPartners';
import { UPDATE_DEVICE_LANGUAGE } from '@/state/app/actionTypes';
import { LOG_OUT } from '@/state/auth/actionTypes';
import { makeStore } from '@/state/store';
import { UPDATED_VIEWER } from '@/state/users/actionTypes';

import { GivingHistory } from '../history/GivingHistory';
import { amountText } from './amountText';
import { Impact } from './Impact';

// The counter runs for 800 ms; fake timers let a test stop in the middle of it without real
// waiting.
jest.useFakeTimers();

/**
 * Both are the real screens, so a tap in the tab opens the actual history.
 */
const screens = { Challenge: Impact, RedemptionHistory: GivingHistory };
const others = ['Article', 'GiveToPartners', 'WebViewContainer'];

/** Gives robin this history of gifts. A negative amount stands for a gift that is still pending. */
function begin(gifts: [partner: string, amount: number][]) {
  const server = startSandbox();
  const { newId, partners, people, redemptions } = server.world;
  const user = people.named('robin')._id;
  // Robin's existing gifts go first, so that the sums depend on the given list alone.
  for (const { _id } of redemptions.filter((gift) => gift.user === user)) redemptions.remove(_id);
  for (const [name, amount] of gifts) {
    // A name that no partner has becomes the id "unknown", which stands for a partner that is no
    // longer listed.
    const partner = partners.find((one) => one.name === name)?._id ?? 'unknown';
    const time = new Date().toISOString();
    // The sign only chooses the status and is dropped from the stored amount; 0 would count as
    // donated.
    const status = amount < 0 ? 'pending' : 'donated';
    redemptions.add({
      _id: newId(),
      user,
      partner,
      amount: Math.abs(amount),
      status,
      createdAt: time,
      updatedAt: time,
    });
  }
  const store = makeStore();
  return { server, store };
}

async function open(name: keyof typeof screens, { store }: ReturnType<typeof begin>, params?: object) {
  const navigation = renderOverHome({ name, params, screens, others, store });
  // Long enough for the counter to finish after the data has arrived.
  await settle(2000);
  // Returns a function and not the route itself, so that a test can ask again after a tap.
  return () => navigation.getCurrentRoute();
}

/** The texts of the history, without those above the first section. */
const rows = () =>
  screen
    .getAllByText(/^(Pending|Raised|\$[\d.]+|Reef Watch|Hilltop Hens|Second Helping)$/)
    .map(({ props }) => [props.children].flat().join(''));

// From 100 on, amounts are rounded to whole dollars: 99.5 keeps its cents, while 1234.5 becomes
// 1,235.
test.each([
  [0, 'en', 'US$0'],
  [5.5, 'en', 'US$5.50'],
  [99.5, 'es', 'US$99,50'],
  [100, 'en', 'US$100'],
  [1234.5, 'en', 'US$1,235'],
  [1000000, 'es', 'US$1.000.000'],
] as const)('the amount %d in "%s" is written as "%s"', (amount, language, text) =>
  expect(amountText(amount, language)).toBe(text),
);

test('a member sees their shares, gifts and pending gifts, and where each went', async () => {
  // Mixes pending shares, several gifts to one partner and a gift to an unlisted one. In floating
  // point 0.1 + 0.2 is slightly more than 0.3, so the pending pair also checks that the sum is
  // shown as $0.30.
  const app = begin([
    ['Community Equity', -7],
    ['Reef Watch', 5],
    ['Reef Watch', 2.5],
    ['Reef Watch', 1],
    ['Hilltop Hens', -0.1],
    ['Hilltop Hens', -0.2],
    ['Nobody', 4],
  ]);
  logIn(app.server, app.store);
  const where = await open('Challenge', app);
  expect(screen.getByRole('button', { name: /^zorvela Equity/ })).toHaveTextContent('zorvela EquityUS$7');
  await press(/^Donated/);
  expect(where()).toMatchObject({
    name: 'RedemptionHistory',
    params: { isUserViewer: true, previousScreen: 'impact' },
  });
  // The $4.00 has no name before it and comes last, as its partner is unknown. The shares are in
  // neither section.
  expect(rows()).toEqual(['Pending', 'Hilltop Hens', '$0.30', 'Raised', 'Reef Watch', '$8.50', '$4.00']);
});

test('another member’s history shows only completed gifts', async () => {
  const app = begin([
    ['Reef Watch', 5],
    ['Hilltop Hens', -3],
  ]);
  // Logs in as someone else, so that robin's history is not the viewer's own.
  logIn(app.server, app.store, 'mayalim');
  await open('RedemptionHistory', app, {
    user: { _id: app.server.world.people.named('robin')._id },
    username: 'robin',
  });
  expect(screen.getByText("robin's Donation History")).toBeOnTheScreen();
  // The pending gift of 3 is left out, and so is the heading of its section.
  expect(rows()).toEqual(['Raised', 'Reef Watch', '$5.00']);
});

// Without params the history is the viewer's own, but nobody is logged in. The second case has an
// id that cannot be used.
test.each([
  [undefined, 'Donations you make will appear here'],
  [{ user: { _id: '../me' } }, 'User not found'],
])('a link to the history with %j sends no request', async (params, text) => {
  const app = begin([]);
  // Marks the viewer as fetched although there is none; until then the screen would show a loading
  // state instead of these texts.
  app.store.dispatch({ type: UPDATED_VIEWER });
  await open('RedemptionHistory', app, params);
  expect(screen.getByText(text)).toBeOnTheScreen();
  expect(app.server.requests).toHaveLength(0);
});

test('the next visit loads what had failed', async () => {
  const app = begin([]);
  logIn(app.server, app.store);
  app.server.goOffline();
  await open('Challenge', app);
  // Neither the counter nor the member's boxes may show an amount that was never loaded.
  expect(screen.queryByText(/US\$/)).toBeNull();
  // One button belongs to the counter, the other to the member's own figures.
  expect(screen.getAllByRole('button', { name: 'Retry' })).toHaveLength(2);
  app.server.comeBack();
  // Opening an article and going back makes the second visit; no retry is pressed.
  act(() => NavigationService.push('Article', { article: { slug: 'a' } }));
  await settle();
  act(() => NavigationService.back());
  await settle(2000);
  expect(screen.getByText('You have US$12.50 to give')).toBeOnTheScreen();
  // Other members' gifts count too, so the total is taken from the server's data. It has to stay
  // below 1,000, because the counter would write a separator that this text lacks.
  const all = [...app.server.world.redemptions].reduce((sum, { amount }) => sum + amount, 0);
  expect(screen.getByText(`US$${all}`)).toBeOnTheScreen();
});

test('"Retry" loads everything that had failed', async () => {
  const app = begin([['Reef Watch', 5]]);
  logIn(app.server, app.store);
  app.server.goOffline();
  await open('Challenge', app);
  app.server.comeBack();
  // The second button is the one below the counter. Both call the same refresh, so the counter has
  // to recover as well.
  fireEvent.press(screen.getAllByRole('button', { name: 'Retry' })[1]!);
  await settle(2000);
  expect(screen.queryByText('Retry')).toBeNull();
  expect(screen.getByRole('button', { name: /^Donated/ })).toHaveTextContent('DonatedUS$5');
  expect(screen.getByText('You have US$12.50 to give')).toBeOnTheScreen();
});

// Either request can fail alone, and the screen offers a different retry for each.
test.each(['/redemptions', '/partners'])('the history offers a retry when the request for %s fails', async (path) => {
  const app = begin([['Reef Watch', 5]]);
  logIn(app.server, app.store);
  app.server.refuse({ path, status: 500 });
  await open('RedemptionHistory', app);
  app.server.comeBack();
  await press('Retry');
  await settle(2000);
  expect(rows()).toEqual(['Raised', 'Reef Watch', '$5.00']);
});

test('a log-out clears the amount that is left to give', async () => {
  const app = begin([]);
  logIn(app.server, app.store);
  await open('Challenge', app);
  expect(screen.getByText('You have US$12.50 to give')).toBeOnTheScreen();
  act(() => void app.store.dispatch({ type: LOG_OUT }));
  // The block stays visible at 0 because there is no viewer any more; a member with 0 credits
  // would not see it.
  expect(screen.getByText('You have US$0 to give')).toBeOnTheScreen();
});

test('after a restart, credits of a gift that is still being sent are not shown as available', async () => {
  const { server, store } = begin([]);
  logIn(server, store);
  const partners = { [server.world.partners.named('Reef Watch')._id]: 2 };
  // The request takes 100, and the session ends after 50, so the gift is still on its way at that
  // moment.
  server.refuse({ method: 'POST', path: 'v1/redemptions', status: 0, takes: 100, times: 1 });
  void store.dispatch(giveToPartners({ partners }));
  await settle(50);
  endSession();
  // A second store plays the restarted app; what it knows of the unfinished gift cannot come from
  // the first store's memory.
  const nextStart = makeStore();
  logIn(server, nextStart);
  // Collects every value the credits take, so that even a brief 12.5 would be noticed. A set keeps
  // the order of insertion: first 0, then 12.5 - 2 = 10.5.
  const seen = new Set<number>();
  nextStart.subscribe(() => seen.add(nextStart.getState().impact.impactCredits));
  await open('Challenge', { server, store: nextStart });
  expect([...seen]).toEqual([0, 10.5]);
  expect(screen.getByText('You have US$10.50 to give')).toBeOnTheScreen();
});

test('a member with shares but no gifts has no history to open', async () => {
  const app = begin([['Community Equity', 7]]);
  logIn(app.server, app.store);
  await open('Challenge', app);
  // The box is still there, but without a history it has no button role.
  expect(screen.queryByRole('button', { name: /^Donated/ })).toBeNull();
});

test('the explanation of shares opens the article in the app’s language', async () => {
  const app = begin([]);
  logIn(app.server, app.store);
  const where = await open('Challenge', app);
  // The language changes after the tab has opened, so the article must be chosen by the current
  // language and not by the one at the start.
  act(() => void app.store.dispatch({ type: UPDATE_DEVICE_LANGUAGE, languageCode: 'pt' }));
  await press(/^zorvela Equity/);
  expect(where()?.params).toMatchObject({ article: { slug: 'quero-que-voce-seja-dono-de-um-pedaco-de-zorvela' } });
});

test('the community’s total counts up from the stored amount', async () => {
  const app = begin([]);
  const gift = {
    _id: 'g',
    user: 'u',
    partner: 'p',
    amount: 0,
    status: 'donated' as const,
    createdAt: '',
    updatedAt: '',
  };
  const { redemptions } = app.server.world;
  // Loops over a copy, because the collection shrinks while its entries are removed.
  for (const { _id } of [...redemptions]) redemptions.remove(_id);
  redemptions.add({ ...gift, amount: 1234.56 });
  // The stored total is where the count starts. The date of 1 is above 0, which is enough for the
  // total to count as known.
  await setItem('redemptionStats', { totalDonated: 1000, partnerCount: 1, lastFetchedDate: 1 });
  renderOverHome({ name: 'Challenge', screens, others, store: app.store });
  // Stops while the count is still running, so the amount must lie above 1000 but not yet be the
  // final one.
  await settle(400);
  const amount = () => [screen.getAllByText(/^US\$[\d,.]+$/)[0]?.props.children].flat().join('');
  expect(Number(amount().replace(/[^\d.]/g, ''))).toBeGreaterThan(1000);
  expect(amount()).not.toBe('US$1,234.56');
  // Now the 800 ms are over. The count shows whole dollars on its way and the exact amount, with
  // cents, at its end.
  await settle(1000);
  expect(amount()).toBe('US$1,234.56');
});
