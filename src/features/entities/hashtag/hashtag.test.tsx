import { act, fireEvent, screen, within } from '@testing-library/react-native';

import { logIn } from '@test/logIn';
import { asVisitor, listInFront, openPage, press, reachEnd, settle } from '@test/openPage';
import type { startSandbox } from '@test/startSandbox';

import { blockReview } from '@/state/blockContent/blockContentSlice';
import { type makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { Hashtag } from './Hashtag';

jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  ({ server, store } = asVisitor());
});

const asked = (part: string) => server.requests.filter(({ path }) => path.includes(part));
const pagesAsked = () => asked('reviews/hashtag').map(({ query: { sortKey, skip } }) => `${sortKey} ${skip}`);
const others = ['PostStack', 'SimpleSignUp', 'Profile'];

const open = (tag?: string, wait?: number) =>
  openPage({ name: 'Tags', params: { tag, previousScreen: 'feed' }, screens: { Tags: Hashtag }, others, store, wait });

const shown = (): string[] => listInFront().data;
const likes = (id: string) => server.world.reviews.get(id)!.likes.length;

test('recent and popular posts stay separate, even if a page of one list arrives after switching to the other', async () => {
  await open('vegan');
  const recent = shown();
  server.beSlow(1000);
  act(() => listInFront().onEndReached());
  await press('Popular');
  expect(screen.getByLabelText('loading review cards')).toBeOnTheScreen();
  await settle(3000);
  server.beSlow(0);
  await reachEnd();
  const popular = shown().map(likes);
  expect(popular).toEqual([...popular].sort((a, b) => b - a));
  await press('Recent');
  expect(shown().slice(0, 20)).toEqual(recent);
  expect(pagesAsked()).toEqual(['createdAt 0', 'createdAt 20', 'likesCount 0', 'likesCount 20', 'createdAt 0']);
});

test('two stacked hashtag pages keep their own posts', async () => {
  const { push, goBack } = await open('vegan');
  const first = shown().slice(0, 20);
  await push({ tag: 'singapore' });
  expect(shown()).not.toEqual(first);
  await goBack();
  expect(shown().slice(0, 20)).toEqual(first);
});

test('the page of a hashtag leaves out posts that the viewer has hidden', async () => {
  await open('vegan');
  const [first = '', second] = shown();
  act(() => void store.dispatch(blockReview(first)));
  expect(shown()[0]).toBe(second);
});

test('the page of a hashtag offers a retry after a failure, and to write a post if there are none', async () => {
  server.goOffline();
  await open('vegan', 70_000);
  expect(screen.queryByText('There are no reviews with that hashtag')).toBeNull();
  server.comeBack();
  await press('Retry');
  expect(shown().length).toBeGreaterThan(19);
  screen.unmount();

  const { where, goBack } = await open('nobody-uses-this');
  expect(screen.getByText('There are no reviews with that hashtag')).toBeOnTheScreen();
  await press('Write one now!');
  expect([where()?.name, getLatestHistory()[0]?.data?.engagement_action]).toEqual([
    'SimpleSignUp',
    'navigate_to_review',
  ]);
  await goBack();
  act(() => void logIn(server, store));
  await press('Write one now!');
  expect(where()?.name).toBe('PostStack');
});

test.each([undefined, '', '..', '/'])('no request is sent for the invalid hashtag %j', async (tag) => {
  await open(tag);
  expect(screen.getByText('There are no reviews with that hashtag')).toBeOnTheScreen();
  expect(server.requests.filter(({ path }) => path.includes('hashtag'))).toEqual([]);
});

describe('following a hashtag', () => {
  // The first button belongs to the page. The cards below have follow buttons, too.
  const button = () => screen.getAllByLabelText('follow button touchable')[0]!;
  const pill = () => within(button()).queryByText('Following') !== null;
  const pressPill = () => fireEvent.press(button());

  test('a press on the follow button shows at once, and is reverted when the server refuses', async () => {
    logIn(server, store);
    await open('vegan');
    const before = pill();
    server.refuse({ path: 'followHashtag', status: 500 });
    pressPill();
    expect(pill()).toBe(!before);
    await settle();
    expect(pill()).toBe(before);
    server.comeBack();
    pressPill();
    await settle();
    expect(pill()).toBe(!before);
    expect(server.world.people.named('robin').followedHashtags.includes('vegan')).toBe(!before);
  });

  test('a follow is not undone by answers to earlier requests', async () => {
    logIn(server, store);
    server.beSlow(1000);
    await open('singapore', 100);
    pressPill();
    await settle(5000);
    expect(pill()).toBe(true);
  });

  test('the follow button leads a visitor to the sign-up', async () => {
    const { where } = await open('vegan');
    pressPill();
    await settle();
    expect([where()?.name, getLatestHistory()[0]?.data?.engagement_action]).toEqual(['SimpleSignUp', 'follow_hashtag']);
  });
});
