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

const asked = (path: RegExp) => server.requests.filter((request) => path.test(request.path)).map(({ query }) => query);
/** Only the first pages: the list asks for the second one by itself, since its rows have no height without a layout. */
const begun = (path: RegExp) => asked(path).filter(({ skip }) => skip === '0');
const countryFeed = /reviews\/query/;
const followingFeed = /users\/feed/;
const personalisedFeed = /feeds\/personalised/;
const events = () => getLatestHistory().map(({ event }) => event);

describe('the classic feed', () => {
  test('begins with what was chosen, and a damaged memory or a failing step keeps nobody from it', async () => {
    await open({ blockedReviews: '{"no":', feedView: 'elsewhere', country: JSON.stringify({ countryFeed: 'SG' }) });
    expect(rows()).not.toHaveLength(0);
    expect(begun(countryFeed)).toEqual([expect.objectContaining({ countryCode: 'SG' })]);
  });

  test('that fails offers to try again, and then asks once', async () => {
    server.goOffline();
    await open();
    expect(screen.queryByText('Retry')).toBeOnTheScreen();
    server.comeBack();
    const count = begun(countryFeed).length;
    const retry = screen.getByText('Retry');
    fireEvent.press(retry);
    fireEvent.press(retry);
    await settle();
    expect(rows()).not.toHaveLength(0);
    expect(begun(countryFeed)).toHaveLength(count + 1);
  });

  test('is drawn without a post that is null, and with those that lack something', async () => {
    const posts = Array.from({ length: 9 }, (_, place) => ({
      _id: `post${place}`,
      type: 'general',
      text: null,
      images: null,
      comments: place ? null : [null, { _id: 'comment', text: null, user: null }],
      user: { _id: 'somebody', username: 'somebody', avatar: null },
    }));
    server.refuse({ path: '/reviews/query', status: 200, body: [null, ...posts], times: 1 });
    await open();
    expect(rows().slice(0, 9)).toEqual(posts.map(({ _id }) => _id));
    expect(screen.queryByText('Retry')).toBeNull();
    // A page is still a full one without its null.
    expect(asked(countryFeed).map(({ skip }) => skip)).toEqual(['0', '10']);
  });

  test('leaves out what was seen when it begins anew, and in all of its pages', async () => {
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
    expect(asked(countryFeed).map(({ skip, nin }) => [skip, nin])).toEqual([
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
    'of %d posts, %d of them seen, shows what is new first, and all of them at every pull',
    async (count, seen, at) => {
      const { reviews } = server.world;
      const others = reviews.filter(({ status, user }) => status !== 'deleted' && user !== ZORVELA_USER_ID);
      const newest = others.sort((a, b) => b.createdAt.localeCompare(a.createdAt));
      const posts = newest.filter(({ images }) => images.length > 0).slice(0, count);
      for (const post of others) if (!posts.includes(post)) reviews.remove(post._id);
      for (const post of posts) post.likes = [];
      const ids = posts.map(({ _id }) => _id);
      // The server adds a post of the product's own to each ten.
      const shown = () => rows().filter((id) => ids.includes(id));
      const readAll = async () => {
        for (let page = 0; page < count / 10 + 1; page += 1) await reachEnd();
      };

      const old = ids.slice(at, at + seen);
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

  test('pulled down while its next page is on its way, begins anew after that', async () => {
    await open();
    const count = asked(countryFeed).length;
    server.beSlow(1000);
    await reachEnd();
    await pull();
    expect(asked(countryFeed).length).toBe(count + 1);
    await settle(1000);
    expect(asked(countryFeed)[count + 1]?.skip).toBe('0');
  });

  test('pulled down while it is read once more for what was seen, begins anew after one page', async () => {
    server.beSlow(100);
    await open({ reviewsToOmitNextSession: 'old' });
    const last = () => asked(countryFeed).at(-1);
    while (last()?.nin) await reachEnd();
    const count = asked(countryFeed).length;
    await pull();
    expect(asked(countryFeed)[count]).toMatchObject({ skip: '0', nin: expect.stringContaining('old') });
  });

  test.each([
    [600_000, 1],
    [600_001, 2],
  ])('after %d ms away it was asked for %d times', async (time, times) => {
    const now = Date.now();
    await open({ timeOnFeed: String(now) });
    jest.setSystemTime(now + time);
    act(() => {
      setAppState('background');
      setAppState('active');
    });
    await settle();
    expect(begun(countryFeed)).toHaveLength(times);
    expect(await getItem('timeOnFeed')).toBe(String(now + time));
  });

  test('shows another country from its first post; only the phone’s own country is told the place', async () => {
    const data = { json: {}, city: '', region: '', countryCode: 'SG', position: { lat: 1, lng: 103 } };
    store.dispatch({ type: RECEIVED_IP_COUNTRY, data });
    await open({ country: JSON.stringify({ countryFeed: 'SG' }) });
    await choose('Albania');
    await choose('Anywhere');
    expect(begun(countryFeed).map(({ countryCode, latitude }) => [countryCode, latitude])).toEqual([
      ['SG', '1'],
      ['AL', ''],
      ['', ''],
    ]);
  });

  test('shows nothing of the former country, also when it could not be read anew', async () => {
    await open({ country: JSON.stringify({ countryFeed: 'SG' }) });
    server.goOffline();
    await pull();
    expect(rows()).not.toHaveLength(0);
    await choose('Albania');
    expect(rows()).toHaveLength(0);
    expect(screen.getAllByText('Retry')).toHaveLength(1);
  });

  test('lives on after a failed pull: posts can be hidden and added, and none go with another section', async () => {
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

  test.each([0, 200])('follows the phone when it learns %d ms later where it is', async (time) => {
    server.beSlow(100);
    await open({}, time);
    const data = { postReview: 'SG', countryFeed: 'SG' };
    act(() => void store.dispatch({ type: RECEIVED_LOCAL_STORAGE_COUNTRY, data }));
    await settle(500);
    expect(begun(countryFeed).map(({ countryCode }) => countryCode)).toEqual(['', 'SG']);
    expect(rows()).not.toHaveLength(0);
  });

  test('asks nothing about a visitor’s friends, and leads them to the sign-up', async () => {
    store.dispatch({ type: UPDATED_VIEWER });
    await open();
    fireEvent.press(screen.getByLabelText('arrow-drop-down-icon'));
    fireEvent.press(screen.getByText('Your feed'));
    await settle();
    expect(asked(followingFeed)).toEqual([]);
    expect(screen.getByText('Sign up or log in')).toBeOnTheScreen();
    expect(await getItem('feedView')).toBe('following');
  });

  test('shows a member their friends’ posts at once, and the country’s only when they look there', async () => {
    await openAsMember({ feedView: 'following' });
    const friends = rows();
    expect([begun(followingFeed).length, begun(countryFeed).length]).toEqual([1, 0]);
    for (const section of ['By country', 'Your feed']) {
      fireEvent.press(screen.getByLabelText('arrow-drop-down-icon'));
      fireEvent.press(screen.getByText(section));
      await settle();
    }
    expect(rows()).toEqual(friends);
    expect([begun(followingFeed).length, begun(countryFeed).length]).toEqual([1, 1]);
  });
});

describe('the personalised feed', () => {
  const flag = { 'flag-personalised-feed': 'true' };
  const pages = () => asked(personalisedFeed).map(({ page }) => page);

  test('leaves out what the viewer hides', async () => {
    await openAsMember(flag);
    const [first, second] = rows();
    act(() => void store.dispatch(blockReview(first!)));
    expect(rows()[0]).toBe(second);
  });

  test('asks for a failed page again, and passes none over', async () => {
    await open(flag);
    server.refuse({ path: '/personalised', status: 500, times: 1 });
    await reachEnd();
    await reachEnd();
    fireEvent.press(screen.getAllByText('Retry')[0]!);
    await settle();
    await reachEnd();
    expect(pages()).toEqual(['1', '2', '3', '3', '4']);
  });

  test('begins again when there was nothing more to come', async () => {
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

  test('without any post says so and asks no more', async () => {
    server.refuse({ path: '/personalised', status: 200, body: [] });
    await open(flag);
    expect(screen.getByText('No items to show')).toBeOnTheScreen();
    expect(pages()).toEqual(['1']);
  });
});
