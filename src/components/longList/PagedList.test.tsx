/*
 * Renders `PagedList` against a sandbox server and checks which rows are on the screen and which
 * offsets were requested. `Feed` ties the list to the store through `useStoredPages`. The tests
 * call the handlers that the rendered components hold at that moment, then move the fake clock on
 * with `settle` so that answers can arrive. The test of a row that cannot be drawn passes in a
 * fixed list instead.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';
import { FlashList } from '@shopify/flash-list';
import { Text } from 'react-native';

import { setDefaultAuthorization } from '@/api/http';
import { RefreshControl } from '@/platform/refreshControl';
import { settings } from '@/platform/settings';
import { fetchFeedTabReviews } from '@/services/reviews/feeds';
import { useAppDispatch } from '@/state/hooks';
import { selectCountryFeedIds } from '@/state/reviews/shownReviewIds';

import { PagedList } from './PagedList';
import type { Pages } from './pages';
import { useStoredPages } from './useStoredPages';

jest.useFakeTimers();

beforeEach(() => setDefaultAuthorization(settings.loggedOutAccessToken));

/** The country feed as its screen would show it. */
function Feed() {
  const dispatch = useAppDispatch();
  const feed = { feedType: 'country', countryCode: '' };
  const list = useStoredPages({
    selectList: (state) => state.reviews.country,
    selectIds: selectCountryFeedIds,
    fetchFirst: () => dispatch(fetchFeedTabReviews({ ...feed, isFetchInitial: true })),
    // `skip` comes from the list in the store, so a page that failed is requested with the same
    // offset again.
    fetchNext: ({ skip }) => dispatch(fetchFeedTabReviews({ ...feed, skip })),
  });
  return (
    <PagedList
      empty={<Text>Nothing yet</Text>}
      list={list}
      renderRow={(id) => <Text testID="row">{id}</Text>}
      rowName="Row"
      skeleton={<Text>Skeleton</Text>}
    />
  );
}

/**
 * The async variant also lets promises settle between timers, which a request followed by a store
 * update needs. The default of 200 ms is shorter than the delay of 1000 ms that some tests set, so
 * a slow request is still open after one call.
 */
const settle = (ms = 200) => act(() => jest.advanceTimersByTimeAsync(ms));
const rows = () => screen.queryAllByTestId('row').map(({ props }) => props.children as string);
/**
 * Looks the control up anew on each call, because every render may give it another `onRefresh`.
 */
const pull = () => act(() => screen.UNSAFE_getByType(RefreshControl).props.onRefresh());
const reachEnd = () => act(() => screen.UNSAFE_getByType(FlashList).props.onEndReached());
/**
 * Offsets are compared as strings, since they are read from the query of the request.
 */
const requestedOffsets = (server: ReturnType<typeof startSandbox>) =>
  server.requests.filter(({ path }) => path.includes('/reviews/query')).map(({ query }) => query.skip);

test('a stored list loads its pages, and a failed page again only on request', async () => {
  const server = startSandbox();
  server.refuse({ path: '/reviews/query', status: 500, times: 1 });
  renderWithStore(<Feed />);
  expect(screen.getByText('Skeleton')).toBeOnTheScreen();
  await settle();
  expect(screen.queryByText('Skeleton')).toBeNull();
  fireEvent.press(screen.getByText('Retry'));
  await settle();
  expect(rows()).not.toHaveLength(0);

  server.refuse({ path: '/reviews/query', status: 500, times: 1 });
  const count = requestedOffsets(server).length;
  // Only the first call sends a request. The second comes while that page is still loading, and
  // the third, after the failure, is ignored because `onEndReached` asks for a page only in the
  // status `received`.
  reachEnd();
  reachEnd();
  await settle();
  reachEnd();
  await settle();
  expect(requestedOffsets(server)).toHaveLength(count + 1);
  // This is the function that "Retry" below the rows is given. It requests offset 20 a second
  // time, as the failed page did not move the list on.
  act(() => screen.UNSAFE_getByType(PagedList).props.list.fetchNext());
  await settle();
  expect(requestedOffsets(server).slice(count)).toEqual(['20', '20']);
});

test('a row that fails to draw stays empty until another record takes its place', () => {
  // React reports errors that a boundary catches to the console, which would clutter the test
  // output.
  jest.spyOn(console, 'error').mockImplementation(() => {});
  startSandbox();
  const list = (rows: string[]): Pages<string> => ({
    rows,
    status: 'complete',
    fetchNext() {},
    refresh() {},
    isRefreshing: false,
    hasRefreshFailed: false,
  });
  function Row({ id }: { id: string }) {
    if (id === 'broken') throw new Error('No author');
    return <Text testID="row">{id}</Text>;
  }
  const listOf = (...ids: string[]) => (
    <PagedList empty={null} list={list(ids)} renderRow={(id) => <Row id={id} />} rowName="Row" />
  );
  const { rerender } = renderWithStore(listOf('broken', 'sound'));
  expect(rows()).toEqual(['sound']);
  // The new id at the same position changes the `resetKey` of the `ErrorBoundary`, which makes it
  // draw its row again.
  rerender(listOf('mended', 'sound'));
  expect(rows()).toEqual(['mended', 'sound']);
  jest.restoreAllMocks();
});

test('pulling the list down keeps its rows until the new ones arrive, and offers a retry after a failure', async () => {
  const server = startSandbox();
  renderWithStore(<Feed />);
  await settle();
  const before = rows();

  server.beSlow(1000);
  pull();
  // The second pull is ignored, because `refresh` returns early while one is under way.
  pull();
  await settle();
  expect(rows()).toEqual(before);
  // Together with the 200 ms before, this passes the delay of 1000 ms, so the slow answer is in.
  await settle(1000);
  server.comeBack();
  await settle(1000);

  const shown = rows();
  server.goOffline();
  pull();
  await settle();
  expect(rows()).toEqual(shown);
  expect(screen.getAllByText('Retry')).not.toHaveLength(0);
  server.comeBack();
  const count = requestedOffsets(server).length;
  // There may be a "Retry" above the rows and one below them. Either leads to the first page,
  // since `fetchNext` calls `refresh` as long as a failed pull is still set.
  fireEvent.press(screen.getAllByText('Retry')[0]!);
  await settle();
  expect(screen.queryByText('Retry')).toBeNull();
  expect(requestedOffsets(server)[count]).toBe('0');
});

test('a stored list skips pages without new rows, but ends after five of them', async () => {
  const server = startSandbox();
  renderWithStore(<Feed />);
  await settle();
  const shown = rows();
  // A successful answer with ten copies of a row that the list already has: it moves the offset on
  // by ten, but shows nothing new.
  const page = { status: 200, body: Array.from({ length: 10 }, () => ({ _id: shown[0] })), path: '/reviews/query' };

  // Offsets 20 and 30 get the repeated page, so `fetchUntilNew` goes on by itself to 40, where the
  // sandbox answers normally again.
  server.refuse({ ...page, times: 2 });
  reachEnd();
  await settle();
  expect(requestedOffsets(server).slice(2, 5)).toEqual(['20', '30', '40']);
  expect(rows().length).toBeGreaterThanOrEqual(shown.length);

  // Without `times` the repeated page is the answer to all five requests that follow.
  server.refuse(page);
  const count = requestedOffsets(server).length;
  reachEnd();
  await settle();
  // After five pages without a new row the status is `complete`, so this second call must not add
  // a request.
  reachEnd();
  await settle();
  expect(requestedOffsets(server)).toHaveLength(count + 5);
  expect(screen.queryByLabelText('loading')).toBeNull();
});

test('pulling the list down while a page is loading reloads the list after that page', async () => {
  const server = startSandbox();
  renderWithStore(<Feed />);
  await settle();
  const count = requestedOffsets(server).length;
  server.beSlow(1000);
  reachEnd();
  // `refresh` waits for the open request before it asks for the first page, hence the order 20,
  // then 0. The 3000 ms below leave room for both slow answers.
  pull();
  await settle(3000);
  expect(requestedOffsets(server).slice(count, count + 2)).toEqual(['20', '0']);
  expect(screen.UNSAFE_getByType(RefreshControl).props.refreshing).toBe(false);
});
