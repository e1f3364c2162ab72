/*
 * Tests `usePages` together with the page sources from `pages.ts`, without drawing anything.
 * `openList` renders the hook with a fetch that records what it was asked and leaves each promise
 * open, so a test decides when and in which order answers arrive. Requests are numbered from 0 in
 * the order they were made, whatever page they ask for. `ids` and `now` sum up the list as short
 * strings to compare.
 */
import { act, renderHook } from '@testing-library/react-native';

import { atOnce, byIds, byPage, bySkip, type FetchPage } from './pages';
import { usePages } from './usePages';

type Row = { _id: string };

/**
 * Splitting an empty string would give one empty part, and so a row with an empty id. No ids
 * therefore have to be handled separately, as a page without rows.
 */
const rowsOf = (ids: string): Row[] => (ids ? ids.split(' ').map((_id) => ({ _id })) : []);

/** A list whose requests stay open until the test answers them, in any order. */
function openList(makeSource: (fetch: (asked: unknown) => Promise<Row[]>) => FetchPage<Row> = bySkip) {
  const asked: unknown[] = [];
  const open: { resolve: (rows: Row[]) => void; reject: () => void }[] = [];
  const source = makeSource((given) => {
    asked.push(given);
    return new Promise((resolve, reject) => open.push({ resolve, reject }));
  });
  const { result, unmount } = renderHook(() => usePages(source));
  return {
    asked,
    unmount,
    // A plain `act` is enough here: the hook shows the loading list and calls the fetch before its
    // first `await`, so `asked` is up to date as soon as this returns.
    press: (control: 'fetchNext' | 'refresh') => act(() => result.current[control]()),
    // The async `act` waits until the promise chain in `addPage` has run and the new list is
    // rendered.
    answer: (number: number, ids: string) => act(async () => open[number]!.resolve(rowsOf(ids))),
    fail: (number: number) => act(async () => open[number]!.reject()),
    // A getter, because `result.current` is replaced with each render. A plain property would keep
    // the rows of the first one.
    get ids() {
      return result.current.rows.map(({ _id }) => _id).join(' ');
    },
    // Flags that are false drop out, so a list may read `received, refreshing` or just `received`.
    get now() {
      const { status, isRefreshing, hasRefreshFailed } = result.current;
      return [status, isRefreshing && 'refreshing', hasRefreshFailed && 'refresh failed'].filter(Boolean).join(', ');
    },
  };
}

test('a list loads one page at a time until a page is empty, and shows no row twice', async () => {
  const list = openList();
  expect(list.now).toBe('new');
  list.press('fetchNext');
  // Ignored, since the hook looks at its `latest` ref, which says `waiting` at once.
  list.press('fetchNext');
  expect(list.asked).toEqual([0]);
  await list.answer(0, 'a b');
  expect(list.now).toBe('received');
  list.press('fetchNext');
  // Row `b` is dropped as a duplicate but still counts as received. The next offset is therefore
  // 4, although only three rows are shown.
  await list.answer(1, 'b c');
  list.press('fetchNext');
  await list.answer(2, '');
  list.press('fetchNext');
  expect([list.asked, list.ids, list.now]).toEqual([[0, 2, 4], 'a b c', 'complete']);
});

test('a page that fails to load leaves the earlier rows in the list, and can be requested again', async () => {
  const list = openList();
  list.press('fetchNext');
  await list.fail(0);
  expect([list.ids, list.now]).toEqual(['', 'failed']);
  list.press('fetchNext');
  await list.answer(1, 'a b');
  list.press('fetchNext');
  await list.fail(2);
  expect([list.ids, list.now]).toEqual(['a b', 'failed']);
  // A failure leaves `received` as it was, so the request is for offset 2 again.
  list.press('fetchNext');
  await list.answer(3, 'c');
  expect([list.asked, list.ids, list.now]).toEqual([[0, 0, 2, 2], 'a b c', 'received']);
});

test('an answer that is not a list counts as a failure', async () => {
  const list = openList();
  list.press('fetchNext');
  await act(async () => list.answer(0, ''));
  // The object has no `filter`, so `addPage` throws and the list fails. The empty array above, in
  // contrast, completes its list.
  const refusing = renderHook(() => usePages(bySkip(async () => ({ success: false }) as unknown as Row[])));
  await act(async () => refusing.result.current.fetchNext());
  expect([list.now, refusing.result.current.status]).toEqual(['complete', 'failed']);
});

test('a 404 counts as an empty list', async () => {
  const { result } = renderHook(() => usePages(byPage<Row>(() => Promise.reject({ status: 404 }))));
  await act(async () => result.current.fetchNext());
  expect(result.current).toMatchObject({ rows: [], status: 'complete' });
});

describe('the refresh of a list', () => {
  // Uses up request 0, so the next request of a test that starts from here is number 1.
  async function filled() {
    const list = openList();
    list.press('fetchNext');
    await list.answer(0, 'a b');
    return list;
  }

  test('keeps the old rows until the new ones arrive', async () => {
    const list = await filled();
    list.press('refresh');
    list.press('refresh');
    list.press('fetchNext');
    expect([list.asked, list.ids, list.now]).toEqual([[0, 0], 'a b', 'received, refreshing']);
    // A refresh builds on an empty list, not on the old rows: `a` is no duplicate here, and the
    // next offset is 2 rather than 4.
    await list.answer(1, 'x a');
    expect([list.ids, list.now]).toEqual(['x a', 'received']);
    list.press('fetchNext');
    expect(list.asked).toEqual([0, 0, 2]);
  });

  test('drops the answer to an earlier request for the next page', async () => {
    const list = await filled();
    list.press('fetchNext');
    list.press('refresh');
    // Request 2 is the refresh and request 1 the next page. When the latter is answered, `latest`
    // no longer holds its loading list, so its rows are thrown away.
    await list.answer(2, 'x');
    await list.answer(1, 'c d');
    expect([list.ids, list.now]).toEqual(['x', 'received']);
  });

  test('reports a failure, after which the old list can load its next page', async () => {
    const list = await filled();
    list.press('refresh');
    await list.fail(1);
    expect([list.ids, list.now]).toEqual(['a b', 'received, refresh failed']);
    // The old list has kept its count of two received rows, so it continues at offset 2.
    list.press('fetchNext');
    await list.answer(2, 'c');
    expect([list.asked, list.ids]).toEqual([[0, 0, 2], 'a b c']);
  });

  test('can fill an empty list', async () => {
    const list = openList();
    list.press('fetchNext');
    await list.answer(0, '');
    // `fetchNext` does nothing once a list is complete, so only a refresh can bring rows here.
    // With no old rows to keep, the status is `waiting` as well.
    list.press('refresh');
    expect(list.now).toBe('waiting, refreshing');
    await list.answer(1, 'a');
    expect([list.ids, list.now]).toEqual(['a', 'received']);
  });
});

test('an answer that comes after the list was closed does no harm, and no further page is requested', async () => {
  const list = openList();
  list.press('fetchNext');
  list.unmount();
  await list.answer(0, 'a');
  expect(list.asked).toEqual([0]);
});

test('a list with numbered pages begins with page 1, and ends after five pages without new rows', async () => {
  const list = openList(byPage);
  list.press('fetchNext');
  await list.answer(0, 'a');
  list.press('fetchNext');
  // One press causes all five requests, for pages 2 to 6. Each is made only after the answer
  // before it, so the answers have to be awaited one by one.
  for (let number = 1; number <= 5; number += 1) await list.answer(number, 'a');
  expect([list.asked, list.ids, list.now]).toEqual([[1, 2, 3, 4, 5, 6], 'a', 'complete']);
});

test('a list of ids is complete after its last id, even when records were deleted', async () => {
  const list = openList((fetch) => byIds(['a', 'b', 'c', 'd', 'e'], 2, fetch));
  list.press('fetchNext');
  // No record is left for `a` and `b`, but five ids are more than the two asked for. `addPage`
  // goes on to `c` and `d` without another press.
  await list.answer(0, '');
  await list.answer(1, 'd');
  expect([list.ids, list.now]).toEqual(['d', 'received']);
  list.press('fetchNext');
  await list.answer(2, 'e');
  expect([list.asked, list.ids, list.now]).toEqual([[['a', 'b'], ['c', 'd'], ['e']], 'd e', 'complete']);

  const nothing = openList((fetch) => byIds([], 2, fetch));
  nothing.press('fetchNext');
  // There is no request to answer, as `byIds` does not call its fetch without ids. This only lets
  // the promises settle.
  await act(async () => {});
  expect([nothing.asked, nothing.now]).toEqual([[], 'complete']);
});

test('a list that comes in one answer is complete at once', async () => {
  // The cast is needed because `atOnce` expects a fetch without parameters, while `openList` hands
  // out one that takes `asked`.
  const list = openList(atOnce as typeof bySkip);
  list.press('fetchNext');
  await list.answer(0, 'a b');
  expect([list.ids, list.now]).toEqual(['a b', 'complete']);
});
