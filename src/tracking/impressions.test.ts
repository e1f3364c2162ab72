/*
 * Follows impressions from the store's memory through the stored list to the server, and checks
 * that none is lost or doubled when these steps overlap. The first group looks at memory and
 * storage; the second adds a sandbox server and fake timers, so that the pauses between tries cost
 * no real time. Automatic flushes and uploads go on after the call that started them, so the tests
 * call `settle` before they look at the outcome.
 */
import { startSandbox } from '@test/startSandbox';

import { http, setDefaultAuthorization } from '@/api/http';
import { config } from '@/app/config';
import { getItem, setItem } from '@/app/storage';
import { settings } from '@/platform/settings';
import { selectImpressions } from '@/state/impressions/selectors';
import { makeStore } from '@/state/store';
import { RECEIVED_VIEWER } from '@/state/users/actionTypes';

import { flushAndSerializeImpressions, recordImpression, sendBulkImpressions } from './impressions';

const stored = async () => JSON.parse((await getItem('impressions')) ?? 'null');
const storedIds = async () => ((await stored()) as { reviewId: string }[]).map(({ reviewId }) => reviewId);
const ids = (count: number) => Array.from({ length: count }, (_, index) => `r${index}`);
/** Waits until requests are answered, which fake timers cannot do. */
async function settle() {
  // `setImmediate` has to stay real here: if it were faked, the first turn would never end.
  for (let turn = 0; turn < 100; turn += 1) await new Promise(setImmediate);
}

function phone() {
  const store = makeStore();
  const see = (itemId: string) => store.dispatch(recordImpression({ type: 'review', screen: 'feed', itemId }));
  const buffered = () => selectImpressions(store.getState()).map(({ reviewId }) => reviewId);
  return { store, see, buffered, flush: () => store.dispatch(flushAndSerializeImpressions()) };
}

describe('recording impressions', () => {
  test('notes what was seen, where and by whom', () => {
    const { store } = phone();
    const seen = { recordedAt: expect.any(String), platform: 'mobile' };
    // Without a screen the record says `unknown`, and the type names the id's field:
    // `collectionItem` gives `collectionItemId`. No viewer has been received yet, so `viewerId` is
    // absent.
    store.dispatch(recordImpression({ type: 'collectionItem', itemId: 'i1' }));
    store.dispatch({ type: RECEIVED_VIEWER, _id: 'u1', data: { _id: 'u1', username: 'jane' } });
    const nestedEntitiesInfo = { productId: 'p1', brandId: 'b1' };
    store.dispatch(recordImpression({ type: 'product', screen: 'brand', isMultiTarget: true, nestedEntitiesInfo }));
    expect(selectImpressions(store.getState())).toEqual([
      { ...seen, screen: 'unknown', collectionItemId: 'i1' },
      { ...seen, screen: 'brand', viewerId: 'u1', productId: 'p1', brandId: 'b1' },
    ]);
  });

  test('moves ten at a time to the storage', async () => {
    const { see, buffered } = phone();
    ids(10).forEach(see);
    expect(await stored()).toBeNull();
    // The buffer is checked before the new record is added: the eleventh finds ten, has r0 to r9
    // flushed and stays in memory alone.
    see('r10');
    await settle();
    expect(buffered()).toEqual(['r10']);
    expect(await storedIds()).toEqual(ids(10));
  });

  test('leaves none behind when more come while the first ten are being moved', async () => {
    const { see, buffered } = phone();
    // r10, r11 and r12 each find a full buffer, since no flush can run before this loop ends.
    // Their flushes see 10, 11 and 12 records, but each stores only what is still in memory at its
    // turn: ten, then r10, then r11.
    ids(13).forEach(see);
    await settle();
    expect(buffered()).toEqual(['r12']);
    expect(await storedIds()).toEqual(ids(12));
  });

  test('loses and doubles nothing when flushes overlap', async () => {
    const { see, buffered, flush } = phone();
    ids(4).forEach(see);
    const first = flush();
    see('r4');
    // This flush also sees r0 to r3, which the first has not cleared yet; at its turn only r4 is
    // left to store.
    const second = flush();
    see('r5');
    await Promise.all([first, second]);
    expect(await storedIds()).toEqual(ids(5));
    expect(buffered()).toEqual(['r5']);
  });

  test.each(['{"half a', '{"not":"a list"}'])('replaces the damaged list %s', async (damaged) => {
    const { see, flush } = phone();
    await setItem('impressions', damaged);
    see('r0');
    await flush();
    expect(await storedIds()).toEqual(['r0']);
  });

  test('keeps at most 100 impressions in memory and 1000 in the storage', async () => {
    const { see, buffered, flush } = phone();
    ids(150).forEach(see);
    expect(buffered().length).toBeLessThanOrEqual(100);
    // New records are appended and the list is cut at its end, so a full list keeps the older
    // ones.
    await setItem('impressions', Array(1000).fill({}));
    await flush();
    expect(await stored()).toHaveLength(1000);
  });
});

describe('the upload of impressions', () => {
  const { impressions: address } = config.api.v2;
  const uploads = (server: ReturnType<typeof startSandbox>) =>
    server.requests.filter(({ path }) => path.endsWith('/impressions')).map(({ body }) => (body as unknown[]).length);

  beforeEach(() => {
    setDefaultAuthorization(settings.loggedOutAccessToken);
    jest.useFakeTimers({ doNotFake: ['nextTick', 'setImmediate', 'queueMicrotask'] });
  });
  afterEach(() => {
    jest.useRealTimers();
  });

  test('sends batches of 50, each record once, and keeps what was stored meanwhile', async () => {
    const server = startSandbox();
    const { see, flush } = phone();
    // An upload with nothing to send must release `isUploading` at once, or the upload below would
    // be skipped.
    await sendBulkImpressions();
    await setItem(
      'impressions',
      ids(120).map((reviewId) => ({ reviewId })),
    );
    // The first call sets `isUploading` before it returns, so the second does nothing: 120 records
    // make three requests, not six.
    await Promise.all([sendBulkImpressions(), sendBulkImpressions()]);
    see('new');
    await flush();
    // The upload removes its 120 records only when all batches are done. It cuts them from the
    // front, which spares `new` because additions go to the end.
    expect(await stored()).toHaveLength(121);
    await settle();
    expect(uploads(server).sort()).toEqual([20, 50, 50]);
    expect(await storedIds()).toEqual(['new']);
  });

  test('repeats a failed request three times, then drops its records; other requests are sent once', async () => {
    const server = startSandbox();
    server.refuse({ path: '/', status: 503 });
    await setItem('impressions', [{ reviewId: 'r0' }]);
    await sendBulkImpressions();
    await expect(http.post(config.api.comments, {})).rejects.toThrow();
    await settle();
    expect(uploads(server)).toHaveLength(1);
    expect(await stored()).toHaveLength(1);

    for (let pause = 0; pause < 5; pause += 1) {
      // The pauses are 1, 2 and 4 seconds, so each step is long enough for the next try. One
      // request and three repeats make four; the spare steps would reveal a fifth.
      await jest.advanceTimersByTimeAsync(10_000);
      await settle();
    }
    expect(uploads(server)).toHaveLength(4);
    expect(await stored()).toEqual([]);
    expect(server.requests.filter(({ url }) => url !== address)).toHaveLength(1);
  });
});
