/*
 * Renders the real navigator and moves through it with NavigationService, then checks which routes
 * are open. `navigate` makes a move and lets the waiting timers run, `where` turns the navigation
 * state into one line of text, and `paramsInFront` reads what the screen in front received. In
 * that text " > " leads one navigator deeper and a comma separates the routes of one stack. The
 * service works on the container that is mounted at the moment, so a test has to render before it
 * navigates, and what it stores has to be there before the render.
 */
import {
  CommonActions,
  findFocusedRoute,
  StackActions,
  type NavigationContainerRef,
  type NavigationState,
  type PartialState,
} from '@react-navigation/native';
import { act, fireEvent, screen, userEvent } from '@testing-library/react-native';
import { Linking } from 'react-native';

import { setItem } from '@/app/storage';
import { shownDialogs } from '@/platform/dialogs.web';
import { marketingRecorder } from '@/platform/marketing.web';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';
import { logIn } from '@test/logIn';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { NavigationService, type Destination } from '../NavigationService';
import type { RouteParams } from '../routes';
import { getInitialRoute } from './getInitialRoute';
import { RootNavigator } from './RootNavigator';

// So that animations run inside `act`.
jest.useFakeTimers();

/**
 * RootNavigator fills this when its container mounts. The tests use it for what NavigationService
 * is not asked for here: the key of the current route, and actions sent with a `source`.
 */
const container = { current: null as NavigationContainerRef<RouteParams> | null };

/**
 * The item is stored before the render because the first route is chosen in the first render: with
 * it, and without a token, that is 'Main' and not 'SignUpIntro'. 'feed-tab' is the test id of an
 * icon in the tab bar, so once it is found the tabs are drawn.
 */
async function startOnFeed() {
  await setItem('isSignUpSeen', 'true');
  renderWithStore(<RootNavigator appContainerRefForSentry={container} />);
  await screen.findByTestId('feed-tab');
}

/** Takes any name, since older messages hold names that the app does not have any more. */
const navigate = (name: string, params?: object, key?: string) =>
  act(() => {
    NavigationService.navigate({ name, params, key } as Destination);
    // Runs the timers that are waiting now but not those they start in turn, so a timer that
    // repeats cannot keep this going forever.
    jest.runOnlyPendingTimers();
  });

/** Each stack on the way to the screen in front, from its first route to the one on top. */
function where(
  state: NavigationState | PartialState<NavigationState> | null = NavigationService.getNavigationState(),
): string {
  if (!state) return '';
  // A partial state may come without an index; its last route then counts as the one in front.
  const front = state.index ?? state.routes.length - 1;
  // A tab navigator holds all its tabs in `routes`, opened or not, so only the one in front is
  // named. In a stack every route is really open, so all of them are.
  const routes = state.type === 'tab' ? state.routes.slice(front, front + 1) : state.routes;
  // Only the front route is followed down. With a screen above the tabs the text is 'Main,
  // AuthContainer', and the tab underneath does not appear.
  const inner = state.routes[front]?.state;
  return `${routes.map(({ name }) => name).join(', ')}${inner ? ` > ${where(inner)}` : ''}`;
}

/**
 * Goes down through the nested states to the innermost route in front, whose params `where` leaves
 * out.
 */
const paramsInFront = () => findFocusedRoute(NavigationService.getNavigationState() ?? { routes: [] })?.params;

// A token without a username counts as signed out, so the third row ignores the onboarding that is
// due. In the fifth row it is due too, but the welcome screen has not been seen and comes first.
// The last two rows compare the names: 'Jane' matches 'jane' in spite of the capital, 'ada' does
// not.
test.each([
  [{}, 'SignUpIntro'],
  [{ isSignUpSeen: 'true' }, 'Main'],
  [{ token: 't', isSignUpSeen: 'true', showOnboarding: 'jane' }, 'Main'],
  [{ token: 't', username: 'jane' }, 'Main'],
  [{ token: 't', username: 'jane', showOnboarding: 'jane' }, 'SignUpIntro'],
  [{ token: 't', username: 'jane', showOnboarding: 'Jane', isSignUpSeen: 'true' }, 'OnboardingStack'],
  [{ token: 't', username: 'jane', showOnboarding: 'ada', isSignUpSeen: 'true' }, 'Main'],
])('with %j stored, the first route is %s', async (stored, expected) => {
  // The writes are finished one by one before the check, since `getInitialRoute` reads
  // synchronously and waits for nothing.
  for (const [key, value] of Object.entries(stored)) await setItem(key, value);
  expect(getInitialRoute()).toBe(expected);
});

// One destination lies within a tab and the other above the tabs. 'SignUpIntro' is missing from
// both expected texts, so going back cannot lead to the welcome screen again.
test.each([
  ['Restaurant', 'Main > ExploreTab > Explore, Restaurant'],
  ['AuthContainer', 'Main, AuthContainer'],
])('opening %s from the welcome screen replaces that with the tabs', async (name, expected) => {
  renderWithStore(<RootNavigator appContainerRefForSentry={container} />);
  await screen.findByText('Get started');
  navigate('ExploreTab');
  navigate(name);
  expect(where()).toBe(expected);
});

describe('navigating', () => {
  beforeEach(startOnFeed);

  test('returns to the screen of the same record and closes what lies above', () => {
    const dish = (_id: string) => ({ dish: { _id } });
    navigate('Dish', dish('a'));
    navigate('Dish', dish('b'));
    navigate('Profile', { username: 'jane' });
    expect(where()).toBe('Main > FeedTab > Feed, Dish, Dish, Profile');
    // The params differ from those of the first call, but the id is the same, 'a'. So the lower
    // Dish comes to the front, the Dish of 'b' and the Profile above it close, and the new params
    // replace the old ones.
    navigate('Dish', { ...dish('a'), previousScreen: 'profile' });
    expect(where()).toBe('Main > FeedTab > Feed, Dish');
    expect(paramsInFront()).toEqual({ dish: { _id: 'a' }, previousScreen: 'profile' });
  });

  // Neither a dish with only `slugId` nor a null dish has an `_id` that could match 'a', so each
  // call adds a Dish. The null must not throw either.
  test('opens a new screen for a record with only a short id, and for a broken link', () => {
    navigate('Dish', { dish: { _id: 'a' } });
    navigate('Dish', { dish: { slugId: 12345678 } });
    navigate('Dish', { dish: null });
    expect(where()).toBe('Main > FeedTab > Feed, Dish, Dish, Dish');
  });

  test('returns to a screen that is open already, if it shows no record or was opened with the same key', () => {
    navigate('Settings');
    navigate('EditProfile');
    navigate('Settings');
    expect(where()).toBe('Main > FeedTab > Feed, Settings');
    // The third argument is the route's key. The second call with this key finds the open route,
    // and EditCollection above it closes.
    navigate('Collections', { isViewer: true }, 'Collections');
    navigate('EditCollection', { collectionID: 'c' });
    navigate('Collections', { isViewer: true }, 'Collections');
    expect(where()).toBe('Main > FeedTab > Feed, Settings, Collections');
  });

  // In the last two rows the start is a screen above the tabs. It has to close as well, otherwise
  // the new page would open underneath it: the expected text has 'Main' alone at the root.
  test.each([
    ['a page the tab does not have', 'ImpactTab', 'Restaurant', undefined, 'Main > ExploreTab > Explore, Restaurant'],
    ['a screen of one tab only', 'ImpactTab', 'Activity', undefined, 'Main > FeedTab > Feed, Activity'],
    ['a new post', 'ExploreTab', 'CreatePost', { type: 'listing' }, 'Main > FeedTab > Feed, CreatePost'],
    ['a page from a screen above the tabs', 'WebViewContainer', 'Brand', undefined, 'Main > FeedTab > Feed, Brand'],
    ['another tab', 'PostStack', 'MarketplaceTab', undefined, 'Main > MarketplaceTab > Marketplace'],
  ])('opens %s: from %s to %s', (_, from, to, params, expected) => {
    navigate(from);
    navigate(to, params);
    expect(where()).toBe(expected);
  });

  test.each(['MapTab', 'GeneralPostStack'])('opens two screens, one above the other, from %s', async (from) => {
    navigate(from);
    await act(async () => {
      // Given two destinations, the service opens the first at once and the second later, on top
      // of it.
      const result = NavigationService.navigate(
        { name: 'Activity' },
        { name: 'Profile', params: { username: 'jane' } },
      );
      // Checked inside `act`, right after the call: the result is there already, while only
      // Activity is open. Profile follows by the time `act` has ended.
      expect([result, where()]).toEqual(['arrived', 'Main > FeedTab > Feed, Activity']);
    });
    expect(where()).toBe('Main > FeedTab > Feed, Activity, Profile');
  });

  // The last column is what the screen in front receives. For 'User' the name moves out of the
  // `user` object, and `previousScreen` stays. 'Dining' leads to the first screen of the explore
  // tab. For 'ImpactTab' the level of 'ChallengeStack' drops out, and the innermost params reach
  // Challenge.
  test.each([
    ['SignUp', { skipIntro: true }, 'Main, SimpleSignUp > SignUpSingleAuth', undefined],
    [
      'User',
      { user: { username: 'jane' }, previousScreen: 'feed' },
      'Main > FeedTab > Feed, Profile',
      { username: 'jane', previousScreen: 'feed' },
    ],
    ['ExploreTab', { screen: 'Dining' }, 'Main > ExploreTab > Explore', undefined],
    ['Partners', undefined, 'Main > FeedTab > Feed, GiveToPartners', undefined],
    [
      'ImpactTab',
      { screen: 'ChallengeStack', params: { screen: 'Challenge', params: { openTodaysDiaryEntry: true } } },
      'Main > ImpactTab > Challenge',
      { openTodaysDiaryEntry: true },
    ],
  ])('still understands the older destination %s %j', (name, params, expected, received) => {
    navigate(name, params);
    expect(where()).toBe(expected);
    expect(paramsInFront()).toEqual(received);
  });

  test('to "Home" leaves only the feed open, as resetToFeed does', () => {
    // Both ways run in turn on the same container, so the second round starts from the feed that
    // the first one left.
    for (const reset of [() => navigate('Home'), () => act(NavigationService.resetToFeed)]) {
      navigate('ExploreTab');
      navigate('Profile', { username: 'jane' });
      navigate('AuthContainer');
      expect(where()).toBe('Main, AuthContainer');
      reset();
      expect(where()).toBe('Main > FeedTab > Feed');
      expect(NavigationService.getRouteName()).toBe('Feed');
    }
  });

  test('from the impact tab, opens screens that it lacks in the explore tab, also by push, each with its own params', () => {
    const userID = (id: string) => ({ userID: id });
    navigate('ImpactTab');
    // The impact tab has a Review screen of its own, so both reviews pile up there, and going back
    // from 'b' shows 'a' again.
    navigate('Review', { review: { _id: 'a' } });
    navigate('Review', { review: { _id: 'b' } });
    expect(where()).toBe('Main > ImpactTab > Challenge, Review, Review');
    act(NavigationService.back);
    expect(paramsInFront()).toEqual({ review: { _id: 'a' } });

    navigate('Comments', { type: 'review' });
    expect(where()).toBe('Main > ExploreTab > Explore, Comments');
    // Each push has to start from the impact tab, and the push before it has moved to the explore
    // tab. Hence the return at the start of each round.
    for (const id of ['a', 'b']) {
      navigate('ImpactTab');
      act(() => NavigationService.push('Followers', userID(id)));
    }
    expect(where()).toBe('Main > ExploreTab > Explore, Comments, Followers, Followers');
    expect(paramsInFront()).toEqual(userID('b'));
    act(NavigationService.back);
    expect(paramsInFront()).toEqual(userID('a'));
  });

  test('back from a screen that is covered or closed by now closes no other screen', () => {
    navigate('Settings');
    navigate('EditProfile');
    // Taken while EditProfile is in front. Sent as `source`, the key makes the action look as if
    // that screen had called `goBack` itself.
    const { key: source } = container.current!.getCurrentRoute()!;
    const leave = () => act(() => container.current!.dispatch({ ...CommonActions.goBack(), source }));
    navigate('Profile', { username: 'jane' });
    // EditProfile is covered by Profile now, so its late request must not close anything.
    leave();
    expect(where()).toBe('Main > FeedTab > Feed, Settings, EditProfile, Profile');
    // Going back closes Profile. The first `leave` then closes EditProfile, which is in front
    // again. The second `leave` and the pop name a route that is gone, so Settings stays, although
    // a pop of two would otherwise take it too.
    act(NavigationService.back);
    leave();
    leave();
    act(() => container.current!.dispatch({ ...StackActions.pop(2), source }));
    expect(where()).toBe('Main > FeedTab > Feed, Settings');
  });

  test('close() closes only the given route, and only if it is still open', () => {
    const collection = (_id: string) => ({ collection: { _id } });
    navigate('Collection', collection('a'));
    navigate('Collection', collection('b'));
    navigate('EditCollection');
    navigate('AddToCollectionStack', { screen: 'CreateNewCollection' });
    act(() => NavigationService.close('AddToCollectionStack'));
    // The second call finds no such route any more and must leave the screens below alone.
    act(() => NavigationService.close('AddToCollectionStack'));
    expect(where()).toBe('Main > FeedTab > Feed, Collection, Collection, EditCollection');

    // Three calls without a render between them, so each has to work on the state that the one
    // before left. EditCollection and the collection 'b' close, then Collections opens above the
    // collection 'a'.
    act(() => {
      NavigationService.close('EditCollection');
      NavigationService.close('Collection', collection('b'));
      NavigationService.navigate({ name: 'Collections', key: 'Collections', params: { isViewer: true } });
    });
    expect(where()).toBe('Main > FeedTab > Feed, Collection, Collections');
    navigate('MapTab');
    // Called from another tab and without params: the name alone is enough, and the route closes
    // in the feed's stack, which is not in front.
    act(() => NavigationService.close('Collection'));
    navigate('FeedTab');
    expect(where()).toBe('Main > FeedTab > Feed, Collections');

    // The form is the only screen open in this stack, so closing it closes the whole stack above
    // the tabs.
    navigate('GeneralPostStack');
    act(() => NavigationService.close('GeneralPostFormModal'));
    expect(where()).toBe('Main > FeedTab > Feed, Collections');
  });

  test('back from the first screen of a tab leads to the feed', () => {
    navigate('ImpactTab');
    act(NavigationService.back);
    expect(where()).toBe('Main > FeedTab > Feed');
  });
});

test('a link that would close a form in another tab asks its writer first', async () => {
  await setItem('isSignUpSeen', 'true');
  const store = makeStore();
  const { description } = logIn(startSandbox(), store);
  // The store in which the member was logged in is passed on, so that the form shows the
  // description of that member.
  renderWithStore(<RootNavigator appContainerRefForSentry={container} />, store);
  await screen.findByTestId('feed-tab');
  navigate('EditProfileField', { type: 'description' });
  fireEvent.changeText(await screen.findByDisplayValue(description!), 'Half a sentence');
  // Leaves the form open with unsaved text, but behind another tab.
  navigate('ExploreTab');

  // `addEventListener` is a mock here, so its last call holds the listener for links. Calling that
  // with a URL plays the part of the system opening a link while the app runs.
  const subscribe = Linking.addEventListener as jest.Mock<unknown, [string, (event: { url: string }) => void]>;
  act(() => subscribe.mock.lastCall![1]({ url: 'https://www.zorvela.example/feed' }));
  expect(shownDialogs.map(({ title }) => title)).toEqual(['Changes will not be saved']);
  // The form has come to the front, so the writer sees what the question is about. The link has
  // not been followed yet.
  expect(where()).toBe('Main > FeedTab > Feed, EditProfileField');
  expect(screen.getByDisplayValue('Half a sentence')).toBeOnTheScreen();
});

describe('the tab bar', () => {
  beforeEach(startOnFeed);

  const button = (name: string) => screen.getByRole('button', { name });
  const toggles = () =>
    getLatestHistory()
      .filter(({ event }) => event === 'toggle tab')
      .map(({ data }) => data);
  // userEvent waits between the steps of a press. Under fake timers such a wait ends only if
  // userEvent moves the clock itself.
  const press = (name: string) => userEvent.setup({ advanceTimers: jest.advanceTimersByTime }).press(button(name));

  test('changes the tab, and reports it to analytics once, with the tab pressed before as source', async () => {
    await press('explore tab');
    expect(where()).toBe('Main > ExploreTab > Explore');
    expect(button('explore tab')).toBeSelected();
    // This changes the tab without a press, so the next press still reports 'explore' as its
    // source and not the map.
    navigate('MapTab');
    await press('impact tab');
    await press('impact tab');

    const step = { screen_name: 'TAB-BAR', category: 'navigation' };
    // The newest entry comes first. The second press on the impact tab adds none, and the first
    // press of all has 'feed' as its source.
    expect(toggles()).toEqual([
      { ...step, source_screen: 'explore', destination_screen: 'impact' },
      { ...step, source_screen: 'feed', destination_screen: 'explore' },
    ]);
  });

  test('reports every press on the map tab to the marketing platform, even if the tab is open already', async () => {
    await press('map tab');
    await press('map tab');
    expect(marketingRecorder.calls.filter(({ given }) => given[0] === 'tap_map')).toHaveLength(2);
  });

  test('returns to the first screen of a tab that is pressed again', async () => {
    navigate('MarketplaceTab');
    navigate('Conversations');
    await press('marketplace tab');
    // A stack returns to its first screen a frame after the press on its tab, so that frame has to
    // pass before the check.
    act(() => jest.runOnlyPendingTimers());
    expect(where()).toBe('Main > MarketplaceTab > Marketplace');
  });

  test('is hidden on screens that need the whole height', () => {
    // AddPhotos is in the tab bar's list of screens without it. The bar must come back once that
    // screen is closed.
    navigate('AddPhotos');
    expect(screen.queryByRole('button', { name: 'map tab' })).toBeNull();
    act(NavigationService.back);
    expect(button('map tab')).toBeOnTheScreen();
  });
});
