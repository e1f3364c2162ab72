/*
 * Drives the three people screens against a sandbox server, with a server and a store made for
 * each test and a clock that moves only when told to. A test prepares the server's world first,
 * opens a screen with `open`, and then acts through `press` and `reachEnd`, which both let 200 ms
 * pass. It judges the result by what is on screen, by the requests the server has recorded and by
 * the latest analytics event. Changes to the world have to precede the request that should see
 * them.
 */
import { FlashList } from '@shopify/flash-list';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { newPerson } from '@sandbox/world/newPerson';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { getItem, setItem } from '@/app/storage';
import { settings } from '@/platform/settings';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { Followers } from './Followers';
import { Following } from './Following';
import { LikedBy } from './LikedBy';

// With fake timers, animations run inside `act`.
jest.useFakeTimers();

const screens = { Followers, Following, LikedBy };

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

// Tests begin with the token of a logged-out visitor. Those that need a viewer call `logIn`
// afterwards, before they open the screen.
beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  setDefaultAuthorization(settings.loggedOutAccessToken);
});

/**
 * The async form lets promises resolve between timers, so an answer and the render it causes both
 * happen here. An answer slowed to more than 200 ms is still on its way afterwards, which several
 * tests use to look at the state in between.
 */
const settle = () => act(() => jest.advanceTimersByTimeAsync(200));
const idOf = (username: string) => server.world.people.named(username)._id;

/**
 * `where` is a function because the route has to be read after later presses, not when the screen
 * opens.
 */
async function open(name: keyof typeof screens, params: object) {
  const navigation = renderOverHome({ name, params, screens, others: ['SimpleSignUp', 'Brand', 'Profile'], store });
  await settle();
  return { where: () => navigation.getCurrentRoute() };
}

/**
 * `index` picks one of several buttons with the same name, in the order in which they are
 * rendered. If there is none at all, `getAllByRole` throws before the press.
 */
async function press(name: string, index = 0) {
  fireEvent.press(screen.getAllByRole('button', { name })[index]!);
  await settle();
}

/**
 * Calls the list's own handler instead of imitating a scroll. The lookup throws unless exactly one
 * list is rendered.
 */
const reachEnd = async () => {
  act(() => screen.UNSAFE_getByType(FlashList).props.onEndReached());
  await settle();
};
/**
 * Matches a part of the path and keeps the order of the requests. Refused requests are included,
 * so a retry shows up as a repeated query.
 */
const queriesTo = (part: string) => server.requests.filter(({ path }) => path.includes(part)).map(({ query }) => query);
const lastEvent = () => [getLatestHistory()[0]?.event, getLatestHistory()[0]?.data];

/** Gives mayalim this many followers, and nobody else any. */
function giveFollowers(count: number) {
  const { world } = server;
  // A follow is stored with the member who follows, so emptying `followedUsers` everywhere removes
  // all followers. It also removes whatever robin follows, and tests that need those set them
  // again afterwards.
  for (const person of world.people) person.followedUsers = [];
  for (let number = 0; number < count; number += 1) {
    const username = `fan${number}`;
    // The id equals the username, so "fan0" serves both as an id in `followedUsers` and as the
    // text to look for.
    world.people.add(newPerson(world, { _id: username, username, email: '', followedUsers: [idOf('mayalim')] }));
  }
}

describe('the followers', () => {
  test('load in pages until one is empty', async () => {
    giveFollowers(10);
    await open('Followers', { userID: idOf('mayalim') });
    expect(screen.getAllByText(/^fan\d$/)).toHaveLength(10);
    await reachEnd();
    await reachEnd();
    // Ten followers fill the first page exactly, so only the empty page at skip 10 can tell that
    // the list has ended. The second `reachEnd` must not add a third request.
    expect(queriesTo('/followers')).toEqual([
      { skip: '0', limit: '10' },
      { skip: '10', limit: '10' },
    ]);
    expect(screen.queryByTestId('loader')).toBeNull();
  });

  test.each([
    ['mayalim', 'Share your adventure'],
    ['robin', 'It’s more fun with friends'],
  ])('are replaced by a text when there are none: %s sees "%s"', async (viewer, title) => {
    giveFollowers(0);
    logIn(server, store, viewer);
    // `open` waits 200 ms of the 1000, so the loader is checked before the answer arrives. The
    // text for an empty list must not appear that early, when nobody knows yet whether it is
    // empty.
    server.beSlow(1000);
    await open('Followers', { userID: idOf('mayalim') });
    expect(screen.getByTestId('loader')).toBeOnTheScreen();
    expect(screen.queryByText(title)).toBeNull();
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(screen.getByText(title)).toBeOnTheScreen();
  });

  test('load after a retry, and those already shown stay', async () => {
    giveFollowers(25);
    // Only the first request is refused, so the press on "Retry" gets the page.
    server.refuse({ path: '/followers', status: 500, times: 1 });
    await open('Followers', { userID: idOf('mayalim') });
    await press('Retry');
    expect(screen.getByText('fan0')).toBeOnTheScreen();

    server.goOffline();
    await reachEnd();
    expect(screen.getByText('fan0')).toBeOnTheScreen();
    server.comeBack();
    await press('Retry');
    expect(queriesTo('/followers').at(-1)).toEqual({ skip: '20', limit: '10' });
    expect(screen.queryByText('Retry')).toBeNull();
  });

  test('can be followed and unfollowed at once, and a refused change is reverted', async () => {
    logIn(server, store);
    const { followedUsers } = server.world.people.named('robin');
    // Robin must not follow mayalim beforehand, or that row would offer "Following" instead of the
    // "Follow" pressed below.
    server.world.people.named('robin').followedUsers = followedUsers.filter((id) => id !== idOf('mayalim'));
    await open('Followers', { userID: idOf('zorvela') });
    // The first row is robin's own, which has no button.
    await press('Follow');
    expect(server.world.people.named('robin').followedUsers).toContain(idOf('mayalim'));
    // `list_index` is 1 because robin's own row is at 0. These are the fields that
    // `trackFollowInList` sends.
    const data = { screen: 'followers', user_id: idOf('mayalim'), username: 'mayalim', list_index: 1 };
    expect(lastEvent()).toEqual(['follow user', data]);

    server.refuse({ method: 'DELETE', path: '/follow', status: 500 });
    // The refusal takes 500 ms but `press` waits only 200, so the checks that follow see the
    // change made ahead of the answer.
    server.beSlow(500);
    // Other rows say "Following" too, so the test compares counts: one fewer after the press, and
    // the same number again once the change is reverted.
    const following = screen.getAllByRole('button', { name: 'Following' }).length;
    await press('Following');
    expect(lastEvent()).toEqual(['unfollow user', data]);
    expect(screen.getAllByRole('button', { name: 'Following' })).toHaveLength(following - 1);
    // After the error, the app finds out whether the server has removed the follow.
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(screen.getAllByRole('button', { name: 'Following' })).toHaveLength(following);
  });

  test('lead a visitor who wants to follow one to the sign-up', async () => {
    const { where } = await open('Followers', { userID: idOf('zorvela') });
    expect(screen.queryByText('Following')).toBeNull();
    await press('Follow');
    expect(where()?.name).toBe('SimpleSignUp');
    const data = { authentication_type: 'signup', screen_name: 'followers', engagement_action: 'follow_user' };
    expect(lastEvent()).toEqual(['initiate sign up', data]);
    // Nothing but reads reached the server, so the follow was held back and not merely hidden.
    expect(server.requests.every(({ method }) => method === 'GET')).toBe(true);
  });
});

describe('the list of what a member follows', () => {
  // A function, because the server and its world are replaced before each test.
  const params = () => {
    const { _id: userID, followedBrands } = server.world.people.named('robin');
    return { userID, screen: 'profile', userFollowedBrands: followedBrands, isUserViewer: true };
  };

  test('has a tab for each kind, each with its own records', async () => {
    // Both tabs are pressed while earlier answers are still on their way. Each answer must end up
    // in its own tab, whichever tab is in front when it arrives.
    server.beSlow(1000);
    const { where } = await open('Following', params());
    await press('Hashtags');
    await press('Brands');
    expect(lastEvent()).toEqual(['toggle-to-brands', undefined]);
    await act(() => jest.advanceTimersByTimeAsync(1000));
    expect(screen.getByText('Oat & Co')).toBeOnTheScreen();
    await press('Hashtags');
    expect(screen.getByText('#tempeh')).toBeOnTheScreen();
    await press('Members');
    // The event uses the vocabulary's word for the section, "users", and not the label "Members".
    expect(lastEvent()).toEqual(['toggle-to-users', undefined]);
    expect(screen.getByText('mayalim')).toBeOnTheScreen();

    server.comeBack();
    await press('Brands');
    await reachEnd();
    // Returning to a tab that has its records, and reaching its end, must not request them again.
    expect(queriesTo('/brands/follow')).toHaveLength(1);
    fireEvent.press(screen.getByText('Oat & Co'));
    await settle();
    expect(where()).toMatchObject({ name: 'Brand', params: { previousScreen: 'profile' } });
  });

  test('skips nobody on later pages after the viewer has unfollowed some', async () => {
    logIn(server, store);
    giveFollowers(25);
    const fans = Array.from({ length: 25 }, (_, number) => `fan${number}`);
    server.world.people.named('robin').followedUsers = fans;
    await open('Following', params());
    // A press turns that row's button into "Follow", so the same index finds the next row still
    // followed. Three different members are unfollowed.
    for (let unfollowed = 0; unfollowed < 3; unfollowed += 1) await press('Following', 2);
    await reachEnd();
    await reachEnd();
    const rows: { username: string }[] = screen.UNSAFE_getByType(FlashList).props.data;
    // The server now has 22 follows, but the screen still lists the three unfollowed members.
    // Skipping as many follows as there are rows would start the next page three too far and lose
    // three fans.
    expect(rows.map(({ username }) => username)).toEqual(fans);
  });

  test('is requested in several parts when there are hundreds of restaurants', async () => {
    const last = server.world.restaurants.find(() => true)!;
    // With the real restaurant at the very end there are 450 ids, which makes parts of 200, 200
    // and 50. Its name can therefore appear only if the last part is requested too.
    const gone = Array.from({ length: 449 }, (_, number) => `${number}`.padStart(24, '0'));
    await open('Following', { ...params(), userFollowedRestaurants: [...gone, last._id] });
    await press('Restaurants');
    expect(screen.getByText(last.name)).toBeOnTheScreen();
    expect(queriesTo('/restaurants/follow').map(({ restaurants = '' }) => restaurants.split(',').length)).toEqual([
      200, 200, 50,
    ]);
  });

  test('closes when the back button is pressed, and reports that press to analytics', async () => {
    const { where } = await open('Following', params());
    await press('back');
    expect(where()?.name).toBe('Home');
    // The destination is the `screen` parameter, "profile", although the route underneath is Home
    // in this test.
    expect(lastEvent()).toEqual(['tap back', { source_screen: 'following', destination_screen: 'profile' }]);
  });

  test('is empty without a request when there are no ids of a kind', async () => {
    await open('Following', params());
    const before = server.requests.length;
    await press('Restaurants');
    expect(screen.getByText('Stay in the know')).toBeOnTheScreen();
    expect(server.requests).toHaveLength(before);
    const latest = getLatestHistory()[0];
    await press('Restaurants');
    // Pressing the tab that is already active sends no event, because `MainSections` returns
    // before it does so.
    expect(getLatestHistory()[0]).toEqual(latest);
  });

  test('marks new hashtags until the viewer has seen them', async () => {
    await setItem('newFollowingHashtag', true);
    // The mark is stored, but this list is not the viewer's own, so the badge must stay hidden.
    await open('Following', { ...params(), isUserViewer: false });
    expect(screen.queryByTestId('new-badge')).toBeNull();
    screen.unmount();

    await open('Following', params());
    expect(screen.getByTestId('new-badge')).toBeOnTheScreen();
    await press('Hashtags');
    expect(screen.queryByTestId('new-badge')).toBeNull();
    // Opening the tab removes the stored mark as well, so the badge does not return with the next
    // visit.
    expect(await getItem('newFollowingHashtag')).toBeUndefined();
  });
});

describe('the members who clapped', () => {
  // Ids are the numbers in hexadecimal, padded to 24 digits: number 10 ends in "a".
  const ids = (count: number) => Array.from({ length: count }, (_, number) => number.toString(16).padStart(24, '0'));
  const listed = () => screen.UNSAFE_getByType(FlashList).props.data?.length;
  /** Adds members, one of whom has deleted their account, and returns their ids. */
  function addFans(count: number): string[] {
    const { world } = server;
    for (const [number, _id] of ids(count).entries()) {
      world.people.add(newPerson(world, { _id, username: `fan${number}`, email: '', isGone: number === 3 }));
    }
    return ids(count);
  }

  test('are requested by id, twenty at a time, until none are left', async () => {
    const liked = { users: addFans(45), screen: 'comment_liked_by', entityId: 'c1', entityType: 'comment' };
    await open('LikedBy', liked);
    expect(lastEvent()).toEqual(['view liked by', { entity_type: 'comment', entity_id: 'c1' }]);
    // The first page asks for 20 ids, but member 3 has deleted their account, which leaves 19
    // rows. A page with fewer rows than ids is not the end of the list.
    expect(listed()).toBe(19);
    server.refuse({ path: 'likedReview', status: 500, times: 1 });
    await reachEnd();
    expect(listed()).toBe(19);
    await press('Retry');
    await reachEnd();
    await reachEnd();
    expect(listed()).toBe(44);
    // The second and third entries are the same page, refused once and then retried. The last
    // `reachEnd` finds no ids left and sends nothing.
    expect(queriesTo('likedReview').map(({ users = '' }) => users.split(',').length)).toEqual([20, 20, 20, 5]);
  });

  test('are requested page by page for a review, and can be followed', async () => {
    logIn(server, store);
    const review = server.world.reviews.find(({ type }) => type === 'general')!;
    review.likes = [idOf('robin'), ...addFans(25)];
    const entity = { _id: review._id, type: 'general' };
    const { where } = await open('LikedBy', { screen: 'review_liked_by', entity, entityType: 'post' });
    expect(lastEvent()).toEqual(['view liked by', { entity_type: 'post', entity_id: review._id }]);
    // The first row is robin's own, which has no button.
    await press('Follow');
    expect(server.world.people.named('robin').followedUsers).toContain(ids(1)[0]);
    // Unlike the list of followers, this screen reports `screen_name` and no index, which is the
    // form that `trackFollow` sends.
    expect(lastEvent()).toEqual([
      'follow user',
      { screen_name: 'review_liked_by', user_id: ids(1)[0], username: 'fan0' },
    ]);
    await reachEnd();
    // Robin and 25 fans make 26 likes, less the one deleted account.
    expect(listed()).toBe(25);
    await press('fan0');
    expect(where()).toMatchObject({ name: 'Profile', params: { username: 'fan0' } });
  });

  test.each([
    { screen: 'review_liked_by', entityId: 'unknown' },
    { entityType: 'review', entityId: 'unknown' },
  ])('are replaced by "No member found" if the record is unknown: %p', async (params) => {
    await open('LikedBy', params);
    expect(await screen.findByText('No member found')).toBeOnTheScreen();
  });
});
