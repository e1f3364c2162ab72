/*
 * Tests gifts, the totals of all members, the partners and the viewer's credits, with a real store
 * against the sandbox server. Each test starts with a new server and a new store in which robin is
 * logged in, and most steps dispatch a service and then compare the store with what the server
 * holds. The helpers read `server` and `store` when they are called, so a test can replace the
 * store or the member halfway.
 */
import type { Sandbox } from '@sandbox/sandbox';
import { startSandbox } from '@test/startSandbox';

import { patience } from '@/api/doubt';
import { setDefaultAuthorization } from '@/api/http';
import { endSession } from '@/api/session/session';
import { getItem, setItem } from '@/app/storage';
import { flashStore, hideFlashMessage } from '@/components/flash/showFlashMessage';
import { makeStore } from '@/state/store';

import { challenge } from './challenge';
import { findLastGift, giveToPartners, resetGiveToPartners } from './giveToPartners';
import { fetchImpact } from './impact/fetchImpact';
import { showImpactProgress } from './impact/showImpactProgress';
import { fetchPartners } from './partners';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;
let viewerID: string;

/**
 * The token and the viewer in the store must belong to the same member: requests go out with the
 * first, while the services take the member's id from the second.
 */
function logIn(username: string) {
  const member = server.world.people.named(username);
  setDefaultAuthorization(server.tokenOf(username));
  store.dispatch({ type: 'RECEIVED_VIEWER', data: member });
  viewerID = member._id;
}

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  logIn('robin');
});
afterEach(() => jest.restoreAllMocks());

const sent = (path: string) => server.requests.filter((request) => request.path.endsWith(path));
const gift = () => store.getState().redemptions.post;
const credits = () => server.world.people.named('robin').impactCredits;

describe('a gift', () => {
  const reefWatch = () => server.world.partners.named('Reef Watch')._id;
  const give = (amount: number) => store.dispatch(giveToPartners({ partners: { [reefWatch()]: amount } }));

  // The second number is passed to `beBehind`: with 0 reads are up to date, with 8000 they still
  // show the state before the gift.
  test.each([
    ['', 0],
    [', also while reads are stale', 8000],
  ])('counts as soon as the server has it, even if marking it as pending fails%s', async (_, behind) => {
    const before = credits();
    server.beBehind(behind);
    await store.dispatch(fetchImpact());
    await store.dispatch(challenge.fetchRedemptions({ isUserViewer: true, userID: viewerID }));
    // `send` does not wait for `markPending`, which swallows this failure, so only the answer to
    // the gift itself decides.
    server.refuse({ path: 'pendingRedeem', status: 500 });
    await give(2);
    expect(gift()).toEqual({ isLoading: false, completed: true, error: false });
    expect(credits()).toBe(before - 2);
    // A stale answer still has the old credits. The 2 stay subtracted because `showGift` has noted
    // the change from `before` to `before - 2`.
    await store.dispatch(fetchImpact());
    expect(store.getState().impact.impactCredits).toBe(before - 2);

    const shown = store.getState().redemptions.redeemed.items;
    expect(shown[0]).toMatchObject({ partnerId: reefWatch(), amount: 2, status: 'pending' });
    // Now the server's list may have the gift too. The length must stay the same, or the gift
    // would be shown twice: as the pending row added here and as the server's own.
    await store.dispatch(challenge.fetchRedemptions({ isUserViewer: true, userID: viewerID }));
    expect(store.getState().redemptions.redeemed.items).toHaveLength(shown.length);
  });

  // The refusal comes with status 200, so only `success: false` in the body tells that no gift was
  // made.
  test.each([
    ['refused', () => server.refuse({ path: 'v1/redemptions', status: 200, body: { success: false } })],
    ['sent offline', () => server.goOffline()],
  ])('can be tried again when it was %s', async (_, interfere) => {
    interfere();
    await give(1);
    expect(gift()).toEqual({ isLoading: false, completed: false, error: true });
    server.comeBack();
    await give(1);
    expect(gift().completed).toBe(true);
  });

  test('waits for the one before, even if its screen was reopened meanwhile', async () => {
    const before = credits();
    const first = give(1);
    // This clears the outcome that the screen shows, but does not stop the gift that is being
    // sent.
    store.dispatch(resetGiveToPartners());
    // The screen for gifts hears of the one that is still on its way.
    expect(await store.dispatch(findLastGift())).toEqual({ [reefWatch()]: 1 });
    await give(2);
    expect([await first, gift().completed, credits()]).toEqual([{ [reefWatch()]: 1 }, true, before - 3]);
  });

  // Both reads start before the gift and are answered after it, so they bring the old credits and
  // a list without the gift.
  test('is not undone by the late answer to an earlier request', async () => {
    const before = credits();
    await store.dispatch(fetchImpact());
    // With `times: 1` only the next request for each path is late, not the later reads that belong
    // to the gift.
    for (const path of ['v2/impact', 'v2/redemptions']) server.refuse({ path, status: 0, late: 300, times: 1 });
    const late = [
      store.dispatch(fetchImpact()),
      store.dispatch(challenge.fetchRedemptions({ isUserViewer: true, userID: viewerID })),
    ];
    // The credits do not come back either when the server cannot tell what is left.
    server.refuse({ path: 'v2/impact', status: 500 });
    await give(2);
    // Without this wait, the checks could run before the late answers had a chance to overwrite
    // anything.
    await Promise.all(late);
    const { impact, redemptions } = store.getState();
    expect(impact.impactCredits).toBe(before - 2);
    expect(redemptions.redeemed.items[0]).toMatchObject({ partnerId: reefWatch(), amount: 2 });
  });

  // In the second case `spare: 1` lets the read before the gift through, and the read that looks
  // for the lost gift fails.
  test.each([
    ['at once', () => {}],
    [
      'before the next try',
      () => server.refuse({ method: 'GET', path: 'v2/redemptions', status: 0, spare: 1, times: 1 }),
    ],
  ])('whose response was lost is found %s, and not sent again', async (_, interfere) => {
    const before = credits();
    // `isDone` makes the server carry out the gift although the app gets no answer.
    server.refuse({ method: 'POST', path: 'v1/redemptions', status: 0, isDone: true, times: 1 });
    interfere();
    // The next try may be for another amount: it is not sent, and not reported as given.
    const given = (await give(1.5)) || (await give(2));
    // In the first case `give(1.5)` resolves with this itself. In the second it resolves with
    // false, so `give(2)` runs, finds the earlier gift and resolves with its amount.
    expect(given).toEqual({ [reefWatch()]: 1.5 });
    expect([gift().completed, credits()]).toEqual([true, before - 1.5]);
    const { items } = store.getState().redemptions.redeemed;
    expect(items.filter(({ amount }) => amount === 1.5)).toHaveLength(1);
    // The lost gift is settled by now, so the same amount counts as a new gift: 1.5 + 1.5 = 3.
    await give(1.5);
    expect(credits()).toBe(before - 3);
  });

  // The last number is all that robin gives. If the failed gift was not made, the third is sent: 2
  // + 1 = 3. If it was made, the third is not sent: 2 + 2 = 4, and `give(1)` resolves with 4 - 2 =
  // 2.
  test.each([
    ['is not mistaken for that one', {}, 3],
    ['is found if the server has made it after all', { isDone: true }, 4],
  ])('that fails after one of the same amount %s, even while reads are stale', async (_, how, all) => {
    // `restoreAllMocks` puts the old value back after the test.
    jest.replaceProperty(patience, 'untilOver', 1000);
    const before = credits();
    server.beBehind(500);
    await give(2);
    // The first gift is already part of `given` here. If the partner had 10 before it, `given` is
    // 12, and this one only counts as found once the list adds up to 14.
    server.refuse({ method: 'POST', path: 'v1/redemptions', status: 500, times: 1, ...how });
    expect(await give(2)).toBe(false);
    // The next gift is another amount. It is only sent if the failed one was not made after all.
    expect(await give(1)).toEqual({ [reefWatch()]: all - 2 });
    expect(credits()).toBe(before - all);
  });

  // Turns are kept under `GIVING`, which names no member, so a gift left behind could hold up the
  // next member's.
  test('of a former member does not block those of the next one', async () => {
    void give(1);
    endSession();
    logIn('mayalim');
    await give(3);
    expect(gift().completed).toBe(true);
    expect(sent('/v1/redemptions').at(-1)?.body).toMatchObject({ items: [{ partner: reefWatch(), amount: 3 }] });
  });
});

describe('the totals of all members', () => {
  const totals = () => store.getState().redemptions.statistics;
  const fetchTotals = () => store.dispatch(challenge.getOrFetchRedemptionStats());
  // `age` is in milliseconds. A negative one puts the date into the future.
  const storeTotals = (age: number) =>
    setItem('redemptionStats', { totalDonated: 5, partnerCount: 2, lastFetchedDate: Date.now() - age });

  test('are requested once a day, and the stored ones are kept, so that a screen can count up from them', async () => {
    // Ten seconds short of a day (86,400,000 ms), so the stored totals are used without a request.
    await storeTotals(86_390_000);
    await fetchTotals();
    expect(totals()).toMatchObject({ totalDonated: 5, newTotalDonated: 5, partnerCount: 2 });
    expect(server.requests).toHaveLength(0);

    await storeTotals(86_400_000);
    await fetchTotals();
    // `totalDonated` keeps the stored 5 and `newTotalDonated` has the fetched 129, so a screen can
    // count from one to the other.
    expect(totals()).toMatchObject({ totalDonated: 5, newTotalDonated: 129, partnerCount: 12 });
    expect(JSON.parse((await getItem('redemptionStats')) ?? '')).toMatchObject({ totalDonated: 129 });

    // The clock was set back meanwhile.
    await storeTotals(-100_000_000);
    await fetchTotals();
    // One request for the totals that were a day old and one for those dated in the future.
    expect(server.requests).toHaveLength(2);
  });

  test('show an error when the server sends no amount, and are requested again', async () => {
    server.refuse({ path: 'summary', status: 200, body: { redemptions: { amount: null } }, times: 1 });
    await fetchTotals();
    expect(totals()).toMatchObject({ error: true, newTotalDonated: 0 });
    // An older version of the app has kept such an answer.
    await setItem('redemptionStats', { partnerCount: 2, lastFetchedDate: Date.now() });
    // The stored date is fresh, but the amount is missing, so the server is asked all the same.
    await fetchTotals();
    expect(totals()).toMatchObject({ error: false, newTotalDonated: 129 });
  });

  test.each(['{}', 'null', 'no JSON'])('count up from 0 when "%s" is stored', async (stored) => {
    await setItem('redemptionStats', stored);
    server.goOffline();
    await fetchTotals();
    expect(totals()).toMatchObject({ error: true, isLoading: false });
    // A failed read must leave the stored text as it was.
    expect(await getItem('redemptionStats')).toBe(stored);
    server.comeBack();
    await fetchTotals();
    expect(totals()).toMatchObject({ error: false, totalDonated: 0, newTotalDonated: 129 });
  });
});

test('another member’s gifts are stored by member, and a failed read shows an error', async () => {
  const { _id } = server.world.people.named('mayalim');
  const list = () => store.getState().redemptions.user[_id];
  const fetchGifts = () => store.dispatch(challenge.fetchRedemptions({ isUserViewer: false, userID: _id }));
  await fetchGifts();
  expect(list()).toMatchObject({ fetched: true, items: [{ amount: 25 }, { amount: 18 }] });
  expect(server.requests.at(-1)?.headers.skip).toBe('true');
  // An answer without a list counts as a failure, even with status 200.
  server.refuse({ path: 'redemptions', status: 200, body: {} });
  await fetchGifts();
  expect(list()).toMatchObject({ error: true, isLoading: false });
});

test('offline, the partners that were loaded last are shown, if there are any', async () => {
  const challenge = () => store.getState().partners.challenge;
  server.goOffline();
  await store.dispatch(fetchPartners());
  expect(challenge()).toEqual({ isLoading: false, items: [], error: true });

  server.comeBack();
  await store.dispatch(fetchPartners());
  const { items } = challenge();
  expect(items).toHaveLength(13);
  server.goOffline();
  // A new store has no partners, so those shown next must have been kept outside it.
  store = makeStore();
  await store.dispatch(fetchPartners());
  expect(challenge()).toEqual({ isLoading: false, items, error: false });
});

describe('the credits of the viewer', () => {
  beforeEach(hideFlashMessage);

  test('are not requested for a visitor', async () => {
    // Robin's token is still set, but this store has no viewer, and that alone stops both calls.
    store = makeStore();
    await store.dispatch(fetchImpact());
    await store.dispatch(showImpactProgress());
    expect([server.requests, flashStore.get()]).toEqual([[], null]);
  });

  // One amount is enough for a valid answer. The `null` gets through the spread in
  // `getUserImpact`, so it becomes 0 only on its way into the state.
  test.each([
    [null, { hasError: true, impactCredits: 0 }],
    [{}, { hasError: true, impactCredits: 0 }],
    [
      { impactCredits: 3, totalDonations: null },
      { hasError: false, impactCredits: 3, totalDonations: 0 },
    ],
  ])('are numbers even if the server answers %j', async (body, expected) => {
    server.refuse({ path: 'v2/impact', status: 200, body });
    await store.dispatch(fetchImpact());
    expect(store.getState().impact).toMatchObject({ totalDonations: 0, totalPendingDonations: 0, ...expected });
  });

  test('are shown in a message if there are any, and stay when reading them fails', async () => {
    await store.dispatch(showImpactProgress());
    expect(flashStore.get()).toMatchObject({ duration: 5000, message: '', backgroundColor: 'transparent' });
    const { impactCredits } = store.getState().impact;
    expect(impactCredits).toBe(credits());

    hideFlashMessage();
    server.refuse({ path: 'v2/impact', status: 500, times: 1 });
    await store.dispatch(showImpactProgress());
    expect(store.getState().impact).toMatchObject({ impactCredits, hasError: true, impactCreditsFetched: false });
    server.world.people.named('robin').impactCredits = 0;
    await store.dispatch(showImpactProgress());
    // Covers both calls since the message was hidden: neither a failed read nor 0 credits may show
    // one.
    expect(flashStore.get()).toBeNull();
  });
});
