import { FlashList } from '@shopify/flash-list';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { ZORVELA_USER_ID } from '@/platform/sandboxDefaults';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { getItem, removeItem, setItem } from '@/app/storage';
import { PagedList } from '@/components/longList/PagedList';
import { setAppState } from '@/platform/appState.web';
import { settings } from '@/platform/settings';
import { blockReview } from '@/state/blockContent/blockContentSlice';
import { RECEIVED_IP_COUNTRY, RECEIVED_LOCAL_STORAGE_COUNTRY } from '@/state/location/actionTypes';
import { makeStore } from '@/state/store';
import { UPDATED_VIEWER } from '@/state/users/actionTypes';
import { getLatestHistory } from '@/tracking/analytics';

import { FeedWrapper } from './FeedWrapper';

jest.useFakeTimers();

const others = ['CreatePost', 'Conversations', 'Activity', 'Profile', 'ExploreTab', 'SimpleSignUp'];
const storedKeys = [
  'flag-personalised-feed',
  'feedView',
  'blockedReviews',
  'country',
  'token',
  'username',
  'reviewsToOmitNextSession',
  'timeOnFeed',
];

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

beforeEach(async () => {
  server = startSandbox();
  store = makeStore();
  setDefaultAuthorization(settings.loggedOutAccessToken);
  for (const key of storedKeys) await removeItem(key);
});
afterEach(() => setAppState('active'));

const settle = (milliseconds = 200) => act(() => jest.advanceTimersByTimeAsync(milliseconds));

async function open(stored: Record<string, string> = {}, time?: number) {
  for (const [key, value] of Object.entries(stored)) await setItem(key, value);
  const navigation = renderOverHome({ name: 'Feed', screens: { Feed: FeedWrapper }, others, store });
  await settle(time);
  return navigation;
}

const openAsMember = (stored?: Record<string, string>) => {
  logIn(server, store);
  return open({ username: 'robin', token: server.tokenOf('robin'), ...stored });
};

const list = () => screen.UNSAFE_getByType(PagedList).props.list as { rows: string[]; refresh: () => void };
const rows = () => list().rows;
const pull = async () => {
  act(() => list().refresh());
  await settle();
};
const reachEnd = async () => {
  act(() => screen.UNSAFE_getByType(FlashList).props.onEndReached());
  await settle();
};
const choose = async (country: string) => {
  fireEvent.press(screen.getByLabelText('select country'));
  await settle();
  fireEvent.press(screen.getByLabelText(`change country to ${country}`));
  await settle();
};
const see = (index: number) =>
  act(() =>
    screen.UNSAFE_getByType(FlashList).props.onViewableItemsChanged({ viewableItems: [{ index }], changed: [] }),
  );

const queries = (path: RegExp) =>
  server.requests.filter((request) => path.test(request.path)).map(({ query }) => query);
/** In tests, the list also requests the second page by itself, since its rows have no height. */
const firstPageQueries = (path: RegExp) => queries(path).filter(({ skip }) => skip === '0');
const endOfFeed = "You've reached the end of your feed!";
const countryFeed = /reviews\/query/;
const followingFeed = /users\/feed/;
const personalisedFeed = /feeds\/personalised/;
const events = () => getLatestHistory().map(({ event }) => event);

describe('the classic feed', () => {
  test('starts with the stored country, even if other stored values are damaged', async () => {
    await open({ blockedReviews: '{"no":', feedView: 'elsewhere', country: JSON.stringify({ countryFeed: 'SG' }) });
    expect(rows()).not.toHaveLength(0);
    expect(firstPageQueries(countryFeed)).toEqual([expect.objectContaining({ countryCode: 'SG' })]);
  });

  test('offers a retry after a failure, and two presses on it send one request', async () => {
    server.goOffline();
    await open();
    expect(screen.queryByText('Retry')).toBeOnTheScreen();
    server.comeBack();
    const count = firstPageQueries(countryFeed).length;
    const retry = screen.getByText('Retry');
    fireEvent.press(retry);
    fireEvent.press(retry);
    await settle();
    expect(rows()).not.toHaveLength(0);
    expect(firstPageQueries(countryFeed)).toHaveLength(count + 1);
  });

  test('leaves out null posts, and shows those with missing fields', async () => {
    const posts = Array.from({ length: 9 }, (_, index) => ({
      _id: `post${index}`,
      type: 'general',
      text: null,
      images: null,
      comments: index ? null : [null, { _id: 'comment', text: null, user: null }],
      user: { _id: 'somebody', username: 'somebody', avatar: null },
    }));
    server.refuse({ path: '/reviews/query', status: 200, body: [null, ...posts], times: 1 });
    await open();
    expect(rows().slice(0, 9)).toEqual(posts.map(({ _id }) => _id));
    expect(screen.queryByText('Retry')).toBeNull();
    // A page that contains a null still counts as full.
    expect(queries(countryFeed).map(({ skip }) => skip)).toEqual(['0', '10']);
  });

  test('leaves out seen posts on every page after a refresh', async () => {
    const navigation = await open({ reviewsToOmitNextSession: 'old' });
    const [first, second] = rows();
    see(2);
    see(1);
    act(() => navigation.navigate('Profile'));
    await settle();
    expect(await getItem('reviewsToOmitNextSession')).toBe(`old,${first},${second}`);
    expect(events()).toContain('scroll feed');

    act(() => navigation.goBack());
    await pull();
    const seen = `old,${first},${second}`;
    expect(queries(countryFeed).map(({ skip, nin }) => [skip, nin])).toEqual([
      ['0', 'old'],
      ['10', 'old'],
      ['0', seen],
      ['10', seen],
    ]);
  });

  test.each([
    [3, 0, 0],
    [3, 1, 0],
    [3, 3, 0],
    [15, 4, 0],
    [15, 12, 0],
    [70, 60, 0],
    [120, 2, 117],
  ])(
    'with %d posts, %d of them seen, shows new ones first, and all of them after each refresh',
    async (count, seen, firstSeen) => {
      const { reviews } = server.world;
      const others = reviews.filter(({ status, user }) => status !== 'deleted' && user !== ZORVELA_USER_ID);
      const newest = others.sort((a, b) => b.createdAt.localeCompare(a.createdAt));
      const posts = newest.filter(({ images }) => images.length > 0).slice(0, count);
      for (const post of others) if (!posts.includes(post)) reviews.remove(post._id);
      for (const post of posts) post.likes = [];
      const ids = posts.map(({ _id }) => _id);
      // Leaves out the posts of the product's own account, which the server adds to the pages.
      const shown = () => rows().filter((id) => ids.includes(id));
      const readAll = async () => {
        for (let page = 0; page < count / 10 + 1; page += 1) await reachEnd();
      };

      const old = ids.slice(firstSeen, firstSeen + seen);
      await open({ reviewsToOmitNextSession: old.join() });
      await readAll();
      expect(shown()).toEqual([...ids.filter((id) => !old.includes(id)), ...old]);
      for (let pulls = 0; pulls < 3; pulls += 1) {
        await pull();
        await readAll();
        expect(shown().toSorted()).toEqual(ids.toSorted());
      }
    },
  );

  test('waits for a page that is still loading before it refreshes', async () => {
    await open();
    const count = queries(countryFeed).length;
    server.beSlow(1000);
    await reachEnd();
    await pull();
    expect(queries(countryFeed).length).toBe(count + 1);
    await settle(1000);
    expect(queries(countryFeed)[count + 1]?.skip).toBe('0');
  });

  test('starts again without seen posts when it is pulled down while repeating them', async () => {
    server.beSlow(100);
    await open({ reviewsToOmitNextSession: 'old' });
    const last = () => queries(countryFeed).at(-1);
    while (last()?.nin) await reachEnd();
    const count = queries(countryFeed).length;
    await pull();
    expect(queries(countryFeed)[count]).toMatchObject({ skip: '0', nin: expect.stringContaining('old') });
  });

  test.each([
    [600_000, 1],
    [600_001, 2],
  ])('refreshes on a return more than ten minutes after the previous one (%d ms: %d requests)', async (time, times) => {
    const now = Date.now();
    await open({ timeOnFeed: String(now) });
    jest.setSystemTime(now + time);
    act(() => {
      setAppState('background');
      setAppState('active');
    });
    await settle();
    expect(firstPageQueries(countryFeed)).toHaveLength(times);
    expect(await getItem('timeOnFeed')).toBe(String(now + time));
  });

  test('starts again for another country, and sends the position only for the phone’s own one', async () => {
    const data = { json: {}, city: '', region: '', countryCode: 'SG', position: { lat: 1, lng: 103 } };
    store.dispatch({ type: RECEIVED_IP_COUNTRY, data });
    await open({ country: JSON.stringify({ countryFeed: 'SG' }) });
    await choose('Albania');
    await choose('Anywhere');
    expect(firstPageQueries(countryFeed).map(({ countryCode, latitude }) => [countryCode, latitude])).toEqual([
      ['SG', '1'],
      ['AL', ''],
      ['', ''],
    ]);
  });

  test('removes the posts of the previous country, even if the new ones fail to load', async () => {
    await open({ country: JSON.stringify({ countryFeed: 'SG' }) });
    server.goOffline();
    await pull();
    expect(rows()).not.toHaveLength(0);
    await choose('Albania');
    expect(rows()).toHaveLength(0);
    expect(screen.getAllByText('Retry')).toHaveLength(1);
  });

  test('still hides and adds posts after a failed refresh, and keeps them when switching sections', async () => {
    await openAsMember();
    const [first, ...others] = rows();
    server.goOffline();
    await pull();
    act(() => void store.dispatch(blockReview(first!)));
    expect(rows()).toEqual(others);
    const data = { _id: 'own', type: 'general', user: { _id: 'somebody', username: 'somebody' } } as const;
    act(() => void store.dispatch({ type: 'POST_REVIEW_COMPLETE', _id: 'own', data }));
    expect(rows()).toEqual(['own', ...others]);
    for (const section of ['Your feed', 'By country']) {
      fireEvent.press(screen.getByLabelText('arrow-drop-down-icon'));
      fireEvent.press(screen.getByText(section));
      await settle();
    }
    expect(rows()).toEqual(['own', ...others]);
  });

  test.each([0, 200])('switches to the phone’s country when that is known %d ms later', async (time) => {
    server.beSlow(100);
    await open({}, time);
    const data = { postReview: 'SG', countryFeed: 'SG' };
    act(() => void store.dispatch({ type: RECEIVED_LOCAL_STORAGE_COUNTRY, data }));
    await settle(500);
    expect(firstPageQueries(countryFeed).map(({ countryCode }) => countryCode)).toEqual(['', 'SG']);
    expect(rows()).not.toHaveLength(0);
  });

  test('offers visitors the sign-up in "Your feed" without a request, also after a pull or a return', async () => {
    store.dispatch({ type: UPDATED_VIEWER });
    await open({ timeOnFeed: '1' });
    fireEvent.press(screen.getByLabelText('arrow-drop-down-icon'));
    fireEvent.press(screen.getByText('Your feed'));
    await settle();
    await pull();
    act(() => {
      setAppState('background');
      setAppState('active');
    });
    await settle();
    expect(queries(followingFeed)).toEqual([]);
    expect(screen.getByText('Sign up or log in')).toBeOnTheScreen();
    expect(await getItem('feedView')).toBe('following');
  });

  test('opens on "Your feed" if that was chosen, and loads the country’s posts only when they are shown', async () => {
    await openAsMember({ feedView: 'following' });
    await settle(1000);
    expect(getLatestHistory()[0]).toMatchObject({ event: 'view feed', data: { feed_type: 'following' } });
    const friends = rows();
    expect([firstPageQueries(followingFeed).length, firstPageQueries(countryFeed).length]).toEqual([1, 0]);
    for (const section of ['By country', 'Your feed']) {
      fireEvent.press(screen.getByLabelText('arrow-drop-down-icon'));
      fireEvent.press(screen.getByText(section));
      await settle();
    }
    expect(rows()).toEqual(friends);
    expect([firstPageQueries(followingFeed).length, firstPageQueries(countryFeed).length]).toEqual([1, 1]);

    server.refuse({ path: 'users/feed', status: 200, body: [] });
    await pull();
    expect(rows()).toEqual([]);
    expect(screen.queryByText(endOfFeed)).toBeNull();
  });
});

describe('the personalised feed', () => {
  const flag = { 'flag-personalised-feed': 'true' };
  const pages = () => queries(personalisedFeed).map(({ page }) => page);

  test('leaves out posts that the viewer hides', async () => {
    await openAsMember(flag);
    const [first, second] = rows();
    act(() => void store.dispatch(blockReview(first!)));
    expect(rows()[0]).toBe(second);
  });

  test('repeats a failed page without skipping any', async () => {
    await open(flag);
    server.refuse({ path: '/personalised', status: 500, times: 1 });
    await reachEnd();
    await reachEnd();
    fireEvent.press(screen.getAllByText('Retry')[0]!);
    await settle();
    await reachEnd();
    expect(pages()).toEqual(['1', '2', '3', '3', '4']);
  });

  test('starts again from the first page when a refresh finds no more posts', async () => {
    const { reviews } = server.world;
    for (const review of reviews.filter(({ user }) => user !== ZORVELA_USER_ID).slice(15)) reviews.remove(review._id);
    await open(flag);
    const all = rows();
    await pull();
    expect(rows()).toEqual(all);
    await pull();
    expect(rows()).toEqual(all);
    expect(pages()).toEqual(['1', '2', '3', '1', '2']);
  });

  test('says so when there are no posts, and sends no further request', async () => {
    server.refuse({ path: '/personalised', status: 200, body: [] });
    await open(flag);
    expect(screen.getByText('No items to show')).toBeOnTheScreen();
    expect(screen.getByText(endOfFeed)).toBeOnTheScreen();
    expect(pages()).toEqual(['1']);
  });
});
