/*
 * Opens a member's page against a sandbox server and follows it through loading, scrolling,
 * refreshing, failed requests and changes of account. Each test begins as a visitor with a new
 * server and store, and calls `logIn` where it needs a viewer. Changes to `server.world` stand for
 * what happens outside the app: those made before `open` are part of the first read, later ones
 * show only after another read. Timers are fake, so time passes through `settle` and the helpers
 * that wait. Results are read from the screen, the list's data, the store, the recorded events and
 * the server's own records.
 */
import { act, fireEvent, screen } from '@testing-library/react-native';

import { refuseInTurn } from '@sandbox/refuseInTurn';
import { logIn } from '@test/logIn';
import { asVisitor, listInFront, openPage, press, reachEnd, settle } from '@test/openPage';
import type { startSandbox } from '@test/startSandbox';

import { getItem, setItem, STORAGE_KEYS } from '@/app/storage';
import { PagedList } from '@/components/longList/PagedList';
import { i18n } from '@/i18n/i18n';
import { shownDialogs } from '@/platform/dialogs.web';
import { restarts } from '@/platform/restart.web';
import { sharedContents } from '@/platform/share.web';
import { services } from '@/services/services';
import { startSession } from '@/services/session/memberSession';
import { type makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { Profile } from './Profile';

jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;

beforeEach(async () => {
  ({ server, store } = asVisitor());
  // The list of dialogs belongs to its module and outlives a test, so it is emptied in place.
  // Otherwise a title from an earlier test could satisfy a later check.
  shownDialogs.length = 0;
  // Marks the explanation of invitations as already seen, so that it does not appear in tests
  // about other things. The test of the explanation itself overwrites this.
  await setItem(STORAGE_KEYS.userReferralPopover, 'true');
});

const others = [
  'SimpleSignUp',
  'Followers',
  'Following',
  'Chat',
  'StoreFront',
  'WebViewContainer',
  'Review',
  'Report',
  'Feed',
];
/**
 * Without a user name the page is that of the viewer. `from` adds the parameters that a previous
 * screen would pass, and can also replace the name.
 */
const open = (username?: string, from?: object) =>
  openPage({ name: 'Profile', params: { username, ...from }, screens: { Profile }, others, store, wait: 1000 });

const person = (name: string) => server.world.people.named(name);
/**
 * A row is either the id of one review or an object with the ids of several, depending on how the
 * posts are laid out.
 */
const rows = (): (string | { reviewIds: string[] })[] => listInFront().data;
/**
 * The ids in the order of the list, whatever the layout: `['a', { reviewIds: ['b', 'c'] }]`
 * becomes `['a', 'b', 'c']`.
 */
const shown = () => rows().flatMap((row) => (typeof row === 'string' ? row : row.reviewIds));
/**
 * An id that the server does not know gives undefined instead of an error, so a wrong row shows up
 * as a difference in the set of authors.
 */
const author = (id = '') => server.world.people.get(server.world.reviews.get(id)?.user)?.username;
const events = () => getLatestHistory().map(({ event }) => event);

test('two stacked profiles keep their own posts, also after loading more', async () => {
  const { push, goBack } = await open('kavitha-r');
  const before = shown();
  await reachEnd();
  const first = shown();
  expect(first.length).toBeGreaterThan(before.length);
  await push({ username: 'weichen' });
  await settle(1000);
  expect(new Set(shown().map(author))).toEqual(new Set(['weichen']));
  await goBack();
  // The profile below must still have the additional page it had loaded, not only the first one,
  // and none of the posts of the profile that was opened above it.
  expect(shown()).toEqual(first);
  await reachEnd();
  // New posts may only be added behind the old ones. The size of the set then has to grow as well,
  // which repeated ids would not achieve.
  expect(shown().slice(0, first.length)).toEqual(first);
  expect(new Set(shown()).size).toBeGreaterThan(first.length);
  expect(new Set(shown().map(author))).toEqual(new Set(['kavitha-r']));
});

test('a page of posts that does not fill the screen is followed by the next one', async () => {
  const { _id } = person('kavitha-r');
  await open('kavitha-r');
  const listOf = () => store.getState().reviews.user[_id]?.['dish,product'];
  const { fetchNext } = screen.UNSAFE_getByType(PagedList).props.list;
  const before = listOf()?.items.length ?? 0;
  // The subscriber runs during the dispatch that stores the new page, and so before the promise of
  // that request has settled. The condition holds only at exactly one page more than before, so
  // the second page does not trigger a third.
  const stop = store.subscribe(() => {
    // The list renders a new page before the request for it settles, and may ask for the next one at once.
    if (listOf()?.items.length === before + 9 && !listOf()?.isLoading) fetchNext();
  });
  await reachEnd();
  await settle(1000);
  stop();
  // Two pages of 9: with 9 the early call would have been ignored, with more than 18 a page would
  // have been loaded too often or stored twice.
  expect(listOf()?.items).toHaveLength(before + 18);
});

test('a review without a photo opens like any other', async () => {
  const { _id: maya } = person('mayalim');
  // The images are removed from the server's records before the page reads them.
  for (const review of server.world.reviews.filter(({ user }) => user === maya)) review.images = [];
  const { where } = await open('mayalim');
  fireEvent.press(screen.getAllByRole('imagebutton')[0]!);
  await settle();
  expect(where()).toMatchObject({ name: 'Review', params: { previousScreen: 'profile' } });
  const tap = getLatestHistory().find(({ event }) => event === 'tap media');
  expect(tap?.data).toMatchObject({ entity_type: 'review', list_index: 0 });
  expect(tap?.data).not.toHaveProperty('image_id');
});

test('a post without a type cannot be opened, neither as a tile nor as a card', async () => {
  await open('kavitha-r');
  const photos = () => screen.getAllByRole('imagebutton').length;
  const before = photos();
  const fourth = shown()[3]!;
  // `void` keeps the callback from returning the result of the dispatch, since `act` would treat a
  // promise as asynchronous work that has to be awaited.
  act(() => void store.dispatch({ type: 'UPDATED_REVIEWS', _id: fourth, value: { type: undefined } }));
  expect(photos()).toBe(before - 1);
  fireEvent.press(screen.getByTestId('toggle-view'));
  await settle();
  const cards = screen.getAllByTestId('review-card').length;
  // The cards were counted when the fourth post had already lost its type, so another post has to
  // change for the number to fall by one.
  act(() => void store.dispatch({ type: 'UPDATED_REVIEWS', _id: shown()[0]!, value: { type: undefined } }));
  expect(screen.getAllByTestId('review-card')).toHaveLength(cards - 1);
});

test('a tab is selected at once, before its posts are drawn', async () => {
  await open('kavitha-r');
  const photos = shown();
  // There is no `settle` after the press, so the next two checks see the moment in between: the
  // tab is already selected while the list still has its old rows.
  fireEvent.press(screen.getByTestId('profile-tab-posts'));
  expect(screen.getByTestId('profile-tab-posts')).toBeSelected();
  expect(shown()).toEqual(photos);
  await settle();
  expect(shown()).not.toEqual(photos);
});

test('a visitor sees a member’s page, and "Follow" leads to the sign-up', async () => {
  const { where } = await open('mayalim');
  expect(screen.getByText('Maya Lim')).toBeOnTheScreen();
  expect(screen.getByText('Singapore')).toBeOnTheScreen();
  await press('Follow');
  expect(where()?.name).toBe('SimpleSignUp');
  // A visitor's press on "Follow" must not send anything that changes data.
  expect(server.requests.every(({ method }) => method === 'GET')).toBe(true);
});

test('following and unfollowing show at once, and a refused change is reverted', async () => {
  logIn(server, store);
  await open('kenji');
  await press('Follow');
  expect(person('robin').followedUsers).toContain(person('kenji')._id);
  server.refuse({ method: 'DELETE', path: '/follow', status: 500 });
  // The delay keeps the refusal away long enough to see the button change first. The short
  // `settle` ends before the answer arrives, the one of 1000 ms after it, when the change has to
  // be undone.
  server.beSlow(500);
  fireEvent.press(screen.getByTestId('unfollow-button'));
  await settle();
  expect(screen.getByTestId('follow-button')).toBeOnTheScreen();
  await settle(1000);
  expect(screen.getByTestId('unfollow-button')).toBeOnTheScreen();
});

test('after a log-in on a member’s page, it shows that the viewer follows them', async () => {
  await open('mayalim');
  expect(screen.getByTestId('follow-button')).toBeOnTheScreen();
  const { _id, username } = person('robin');
  // The page stays mounted while the session starts and the viewer's record arrives, so it has to
  // update itself without being opened again.
  await act(() => store.dispatch(startSession({ _id, username, token: server.tokenOf('robin') })));
  act(() => void logIn(server, store));
  await settle(1000);
  expect(screen.getByTestId('unfollow-button')).toBeOnTheScreen();
});

describe('after a change on another phone', () => {
  const pullDown = async () => {
    // Calls the handler of the refresh control directly, in place of the gesture.
    act(() => listInFront().refreshControl.props.onRefresh());
    await settle(1000);
  };

  test('a refresh shows the viewer’s new name, and offers a retry when it fails', async () => {
    const { _id } = logIn(server, store);
    await open('robin');
    Object.assign(person('robin'), { username: 'rob', name: 'Rob Anders' });
    // Somebody else takes the old name.
    person('kenji').username = 'robin';
    // A read by the old name would now find the other member, so the refresh has to ask by id. The
    // refusal further down matches the id in the path for the same reason.
    await pullDown();
    expect(screen.getByText('Rob Anders')).toBeOnTheScreen();
    expect(store.getState().users.all[_id]?.username).toBe('rob');

    server.refuse({ path: `minimal/${_id}`, status: 500 });
    await pullDown();
    expect(screen.getByText('Rob Anders')).toBeOnTheScreen();
    server.comeBack();
    await press('Retry');
    expect(screen.queryByText('Retry')).toBeNull();
  });

  test('a card with a member’s former user name does not lead to somebody else', async () => {
    const { _id: userId } = person('kenji');
    Object.assign(person('kenji'), { username: 'ken' });
    person('amelie').username = 'kenji';
    // The name now belongs to another member, and the id to the one whose card was pressed. When
    // the two disagree, the id decides.
    await open('kenji', { userId });
    expect(screen.getByText('Kenji Mori')).toBeOnTheScreen();
  });

  test('a refresh shows a member’s new reviews, and keeps those that were loaded', async () => {
    await open('kavitha-r');
    await reachEnd();
    const [first, ...read] = shown();
    const { reviews } = server.world;
    // The copy has a new id and the current time, so it belongs at the top, while the review it
    // was copied from disappears. From `[a, b, c]` the refresh has to make `[new, b, c]`, where
    // the rest includes the page loaded by scrolling.
    reviews.add({ ...reviews.get(first)!, _id: 'f'.repeat(24), createdAt: new Date().toISOString() });
    reviews.remove(first!);
    await pullDown();
    expect(shown()).toEqual(['f'.repeat(24), ...read]);
  });

  test('a refresh shows that the viewer no longer follows a member', async () => {
    logIn(server, store);
    await open('kenji');
    await press('Follow');
    // Takes back the follow on the server only, so the app still believes in it until the next
    // read that it accepts.
    person('robin').followedUsers = [];
    // For some seconds after a follow, the app considers a read without the follow outdated.
    await settle(30_000);
    await pullDown();
    expect(screen.getByTestId('follow-button')).toBeOnTheScreen();
  });
});

test('in French, "Following" is singular on the button and plural in the count', async () => {
  logIn(server, store);
  await act(() => i18n.changeLanguage('fr'));
  await open('mayalim');
  // A text given as a string has to match completely, so "Suivi" does not also find "Suivis". The
  // counts are kept in a variable so that the language is English again before a check can fail.
  const words = ['Suivi', 'Suivis'].map((word) => screen.queryAllByText(word).length);
  await act(() => i18n.changeLanguage('en'));
  expect(words).toEqual([1, 1]);
});

test('opening "Following" passes on the ids of what the member follows', async () => {
  const { where } = await open('mayalim');
  fireEvent.press(screen.getByText('Following'));
  await settle();
  const { _id: userID, followedBrands, followedRestaurants, followedCollections } = person('mayalim');
  expect(where()).toMatchObject({
    name: 'Following',
    params: {
      userID,
      userFollowedBrands: followedBrands,
      userFollowedRestaurants: followedRestaurants,
      userFollowedCollections: followedCollections,
      isUserViewer: false,
    },
  });
  // Two empty lists would also match above, so this makes sure that real ids were passed on.
  expect(followedBrands).not.toHaveLength(0);
});

test('the product’s own account shows no followers, reviews or chat', async () => {
  logIn(server, store);
  await open('zorvela');
  expect(screen.getByText('Posts')).toBeOnTheScreen();
  for (const text of ['Followers', 'Reviews', 'Chat']) expect(screen.queryByText(text)).toBeNull();
  expect(screen.getByTestId('unfollow-button')).toBeOnTheScreen();
});

// An address without a scheme gets https, and one with http keeps it. Where `uri` is undefined,
// the press must leave the viewer on the profile.
test.each([
  ['noodles.example/soup', 'https://noodles.example/soup'],
  ['http://noodles.example', 'http://noodles.example'],
  ['javascript:alert(1)', undefined],
  ['mailto:maya@noodles.example', undefined],
])('the website "%s" opens %s', async (website, uri) => {
  person('mayalim').website = website;
  const { where } = await open('mayalim');
  fireEvent.press(screen.getByText(website.replace('http://', '')));
  await settle();
  expect(where()).toMatchObject(uri ? { name: 'WebViewContainer', params: { uri } } : { name: 'Profile' });
});

test('whichever request fails, a retry completes the page', async () => {
  const flow = async () => {
    await open('kenji');
    // Not every refused request leads to an error on the page, so the button is pressed only if it
    // is there.
    if (screen.queryByText('Retry')) await press('Retry');
    await settle(1000);
    expect(screen.getByText('Kenji Mori')).toBeOnTheScreen();
    expect(new Set(shown().map(author))).toEqual(new Set(['kenji']));
    expect(screen.queryByText('Retry')).toBeNull();
    // The next round opens the page anew, and must not find texts of this one.
    screen.unmount();
  };
  const begin = () => {
    // Assigns the outer variables, because `open` and `author` read those. A new store also keeps
    // data of one round from hiding a failed request in the next.
    ({ server, store } = asVisitor());
    logIn(server, store);
    return server;
  };
  const failed = await refuseInTurn({ begin, flow, how: { status: 500 } });
  // Makes sure that the flow was really tried with several different failures. With an empty
  // result the test would prove nothing.
  expect(failed.length).toBeGreaterThan(5);
});

test('a page shows no error of an earlier read', async () => {
  logIn(server, store);
  await open('robin');
  server.refuse({ path: 'users/minimal', status: 500 });
  act(() => listInFront().refreshControl.props.onRefresh());
  await settle(1000);
  expect(screen.getByText('Retry')).toBeOnTheScreen();
  server.comeBack();
  // Only the screen is thrown away. The store stays the same, so whatever it kept of the failed
  // refresh is still there when the page opens again.
  screen.unmount();
  await open('robin');
  expect(screen.getByText('Robin Tan')).toBeOnTheScreen();
  expect(screen.queryByText('Retry')).toBeNull();
});

describe('the button that opens a member’s store', () => {
  test('is there if the member sells something', async () => {
    const { where } = await open('mayalim');
    await press('Visit shop');
    expect(where()).toMatchObject({
      name: 'StoreFront',
      params: { username: 'mayalim', userId: person('mayalim')._id },
    });
  });

  test('disappears once the app knows that the member sells nothing', async () => {
    // Holds back the reviews for 3 seconds. Until they arrive the app cannot know whether the
    // member sells anything, and it shows the button in the meantime.
    server.refuse({ path: 'reviews/query', late: 3000 });
    await open('zorvela');
    expect(screen.getByText('Visit shop')).toBeOnTheScreen();
    await settle(3000);
    expect(screen.queryByText('Visit shop')).toBeNull();
  });
});

test('a member is found by their id instead of a user name', async () => {
  await open(person('kenji')._id);
  expect(screen.getByText('Kenji Mori')).toBeOnTheScreen();
});

test('a user name leads to the member who has it now', async () => {
  const { _id, username } = person('weichen');
  // The store still connects the name with one member, while the server gives it to another. The
  // page has to follow the server.
  store.dispatch({ type: 'RECEIVED_USER', data: { _id: person('kenji')._id, username: 'wei' } });
  // With the status 200 and a body, `refuse` serves as a prepared answer instead of an error.
  server.refuse({ path: 'users/minimal/wei', status: 200, body: { _id, username } });
  await open('wei');
  expect(screen.getByText('weichen')).toBeOnTheScreen();
});

describe('a missing member', () => {
  test('is not reported when the request has only failed', async () => {
    logIn(server, store);
    server.refuse({ path: 'users/minimal', status: 500, times: 1 });
    await open('mayalim');
    await press('Retry');
    await settle(1000);
    expect(screen.getByText('Maya Lim')).toBeOnTheScreen();
  });

  // The last two names have a meaning inside a path, and must still end as an unknown member
  // instead of a different request.
  test.each(['nobody-at-all', 'ole', '..', 'a/b'])(
    'is reported without a retry button if the name is "%s"',
    async (username) => {
      logIn(server, store);
      await open(username);
      expect(screen.getByText('No member found')).toBeOnTheScreen();
      expect(screen.queryByText('Retry')).toBeNull();
    },
  );

  test('is reported only after the viewer has loaded', async () => {
    // With a token but no record of the viewer, the app is still loading the viewer. Until that is
    // over, the page shows the loading state instead of a final answer.
    store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf('robin') });
    await open('nobody-at-all');
    expect(screen.getByLabelText('loading user profile')).toBeOnTheScreen();
    act(() => void logIn(server, store));
    expect(screen.getByText('No member found')).toBeOnTheScreen();
  });

  // Both answers count as "there is no such member", unlike the status 500 above, after which the
  // page offers a retry.
  test.each([
    ['an empty answer', { status: 200, body: '' }],
    ['a refusal', { status: 403 }],
  ])('is reported after %s', async (_, how) => {
    logIn(server, store);
    server.refuse({ path: 'users/minimal', ...how });
    await open('mayalim');
    expect(screen.getByText('No member found')).toBeOnTheScreen();
  });
});

describe('the viewer’s own page', () => {
  test('shows the new member after a change of accounts', async () => {
    logIn(server, store);
    const { goTo } = await open('robin');
    expect(screen.getByText('Give $12.50')).toBeOnTheScreen();
    expect(screen.queryByTestId('unfollow-button')).toBeNull();

    await act(() => store.dispatch(services.auth.logOut()));
    await goTo('Profile');
    await settle(1000);
    expect(screen.getByText('Sign up or log in')).toBeOnTheScreen();
    expect(screen.queryByText('Robin Tan')).toBeNull();

    // The page was already used by the first member and by a visitor, so neither the name nor the
    // posts of the first may remain.
    act(() => void logIn(server, store, 'kenji'));
    await settle(1000);
    expect(screen.getByText('Kenji Mori')).toBeOnTheScreen();
    expect(new Set(shown().map(author))).toEqual(new Set(['kenji']));
  });

  test('shows the amount raised even if the impact request fails', async () => {
    logIn(server, store);
    server.refuse({ path: 'impact', status: 500 });
    await open('robin');
    // The amount has to begin with a digit from 1 to 9, so a zero shown in place of the missing
    // answer would not pass.
    expect(screen.getByText(/^US\$[1-9]/)).toBeOnTheScreen();
  });

  test('offers a retry when the viewer could not be loaded', async () => {
    const token = server.tokenOf('robin');
    // Sets up an app that starts with a saved log-in: the token and the name are in the storage,
    // but reading the viewer's record has failed.
    await setItem('token', token);
    await setItem('username', 'robin');
    store.dispatch({ type: 'HANDLE_TOKEN', token });
    store.dispatch({ type: 'ERROR_FETCHING_VIEWER' });
    await open();
    await press('Retry');
    await settle(1000);
    expect(screen.getByText('Robin Tan')).toBeOnTheScreen();
  });

  test('stays open when the viewer changes their user name', async () => {
    logIn(server, store);
    const { where } = await open('robin');
    const { _id } = person('robin');
    const rename = { _id, oldUsername: 'robin', newUsername: 'robin-tan', language: 'en' } as const;
    await act(() => store.dispatch(services.users.updateUsername(rename)));
    await settle(1000);
    // The parameter of the open page has to change together with the name. With the old one, the
    // page would look for a member who no longer exists under it.
    expect(where()).toMatchObject({ name: 'Profile', params: { username: 'robin-tan' } });
    expect(screen.getByText('Robin Tan')).toBeOnTheScreen();
    expect(screen.queryByText('No member found')).toBeNull();
  });

  test('offers to start a first review', async () => {
    const { _id } = person('reefwatch');
    for (const { _id: id } of server.world.reviews.filter(({ user }) => user === _id)) server.world.reviews.remove(id);
    // Opened as a visitor first: the same empty page has one text for others, and another with a
    // button for the member it belongs to.
    await open('reefwatch');
    expect(screen.getByText("It's more fun with friends")).toBeOnTheScreen();
    expect(screen.queryByText('Start a review')).toBeNull();
    act(() => void logIn(server, store, 'reefwatch'));
    await settle(1000);
    expect(screen.getByText('Make an impact today')).toBeOnTheScreen();
    expect(screen.getByText('Start a review')).toBeOnTheScreen();
  });

  test('goes back to the feed after an identity was chosen', async () => {
    logIn(server, store);
    const { where } = await open('robin', { previousScreen: 'ChooseIdentity', selectedIdentity: 'omnivore' });
    // The identity arrives as a parameter of the page, and has to end up in the viewer's record in
    // the store.
    expect(store.getState().users.all[person('robin')._id]?.identity).toBe('omnivore');
    fireEvent.press(screen.getByTestId('header-back-button'));
    await settle();
    expect(where()?.name).toBe('Feed');
    expect(getLatestHistory()[0]?.data).toEqual({ source_screen: 'profile', destination_screen: 'Feed' });
  });

  test('explains invitations once', async () => {
    await setItem(STORAGE_KEYS.userReferralPopover, '');
    logIn(server, store);
    await open('robin');
    expect(screen.getByText(/Gift your friends/)).toBeOnTheScreen();
    // The mark is saved as soon as the explanation is shown, without waiting until it is closed.
    expect(await getItem(STORAGE_KEYS.userReferralPopover)).toBe('true');
    fireEvent.press(screen.getByTestId('beside-popover'));
    await settle();
    expect(screen.queryByText(/Gift your friends/)).toBeNull();
  });

  test('adds the charity that the viewer supports most to an invitation, even before it has loaded', async () => {
    person('robin').preferredPartner = undefined;
    logIn(server, store);
    // The slow server makes the press on the share button come before the charity is known, so the
    // invitation has to wait for it. At the end the loading state must be off again.
    server.beSlow(1000);
    await open('robin');
    fireEvent.press(screen.getByTestId('actions-share'));
    await settle(5000);
    const invitation = getLatestHistory().find(({ event }) => event === 'share invite link');
    expect(invitation?.data).toMatchObject({ username: 'robin', partner_source: 'mostSupported' });
    expect(store.getState().profile.showReferralLinkLoading).toBe(false);
  });
});

describe('the menu on another member’s page', () => {
  // The first `settle` gives the menu time to open, since its entries can only be found
  // afterwards.
  async function choose(name: string) {
    fireEvent.press(screen.getByTestId('user-bottom-sheet-icon'));
    await settle();
    fireEvent.press(screen.getByText(name));
    await settle(1000);
  }

  test('blocks the member after a confirmation, and restarts the app once the server has saved the block', async () => {
    logIn(server, store);
    const before = restarts.count;
    await open('kenji');
    server.refuse({ path: '/block', status: 500, times: 1 });
    // The first round meets the refusal and must leave the number of restarts alone. In the second
    // the server saves the block, and the number goes up by one.
    for (const count of [before, before + 1]) {
      await choose('Block this member');
      // The list also holds the dialogs of the first round, so the confirmation to press is the
      // last one.
      shownDialogs.at(-1)?.press('Yes');
      await settle(6000);
      expect(restarts.count).toBe(count);
    }
    expect(shownDialogs.map(({ title }) => title)).toContain('An unexpected error has occurred.');
    expect(person('robin').blockedUsers).toEqual([person('kenji')._id]);
    expect(events()).toContain('block user');
  });

  test('blocks the member, but does not restart the app while the viewer is in the chat', async () => {
    logIn(server, store);
    const before = restarts.count;
    const { goTo } = await open('kenji');
    await choose('Block this member');
    // The delay leaves time to move to the chat before the server has saved the block.
    server.beSlow(1000);
    shownDialogs.at(-1)?.press('Yes');
    await settle();
    await goTo('Chat');
    await settle(9000);
    expect(person('robin').blockedUsers).toEqual([person('kenji')._id]);
    // The block is saved by now, but the restart is held back. It follows as soon as the viewer
    // leaves the chat.
    expect(restarts.count).toBe(before);
    await goTo('Feed');
    expect(restarts.count).toBe(before + 1);
  });

  test.each(['Report this member', 'Block this member'])('leads a visitor to the sign-up from "%s"', async (action) => {
    const { where } = await open('kenji');
    await choose(action);
    expect(where()?.name).toBe('SimpleSignUp');
  });

  test('shares the address of the member’s page', async () => {
    await open('kenji');
    await choose('Share this profile');
    // The shared contents are not emptied between tests, so only the last entry belongs to this
    // one.
    expect(sharedContents.at(-1)?.content.message).toContain('/users/kenji?');
    expect(events()).toContain('share user');
  });

  test('opens a report about the member', async () => {
    logIn(server, store);
    const { where } = await open('kenji');
    await choose('Report this member');
    expect(where()).toMatchObject({ name: 'Report', params: { type: 'user', item: { username: 'kenji' } } });
  });
});
