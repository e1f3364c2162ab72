/*
 * Tests how `NavigationService` behaves before, while and after its navigator becomes ready. A
 * fake container records the dispatched actions, and fake timers drive the service's polling. The
 * service keeps its navigator between calls, so each test has to leave it empty for the next.
 */
import type { NavigationState } from '@react-navigation/native';

import { NavigationService, type Container } from './NavigationService';

/**
 * One shared object, so `getRootState` returns the same state before and after an action.
 */
const root: NavigationState = { key: 'root', index: 0, routeNames: [], routes: [], type: 'stack', stale: false };

/** A navigation container that becomes ready on demand, and records the actions that it gets. */
function makeContainer() {
  let isReady = false;
  const actions: unknown[] = [];
  const container: Container = {
    isReady: () => isReady,
    dispatch: (action) => void actions.push(action),
    getRootState: () => root,
  };
  return { container, actions, becomeReady: () => (isReady = true) };
}

const opening = (payload: object) => ({ type: 'NAVIGATE', payload });

beforeEach(() => jest.useFakeTimers());
// Without the reset to null, a container would outlive its test, and the last test, which expects
// no navigator, would find one.
afterEach(() => {
  NavigationService.setTopLevelNavigator(null);
  jest.useRealTimers();
});

test('screens that are opened before the navigator is ready open as soon as it is, once each', () => {
  NavigationService.navigate({ name: 'Activity' });
  NavigationService.navigate({ name: 'Chat', params: { channelId: 'c' } });
  jest.advanceTimersByTime(1000);
  const { container, actions, becomeReady } = makeContainer();
  NavigationService.setTopLevelNavigator(container);
  jest.advanceTimersByTime(1000);
  expect(actions).toEqual([]);

  becomeReady();
  // Becoming ready notifies nobody; the service finds out at its next poll.
  expect(actions).toEqual([]);
  // One polling interval. The polls began at 0 ms and 2000 ms have passed, so the next one, at
  // 2100 ms, falls within this step.
  jest.advanceTimersByTime(300);
  const expected = [opening({ name: 'Activity' }), opening({ name: 'Chat', params: { channelId: 'c' } })];
  expect(actions).toEqual(expected);
  // Ten more intervals, which would open the screens again if the polling had not stopped.
  jest.advanceTimersByTime(3000);
  expect(actions).toEqual(expected);
});

test('opening a screen passes on its key only if that is not empty', () => {
  const { container, actions, becomeReady } = makeContainer();
  becomeReady();
  NavigationService.setTopLevelNavigator(container);
  for (const key of ['AuthContainer', '', null]) NavigationService.navigate({ name: 'AuthContainer', key });
  const plain = opening({ name: 'AuthContainer' });
  // No timer is advanced here, because a ready navigator gets its actions at once.
  expect(actions).toEqual([opening({ name: 'AuthContainer', key: 'AuthContainer' }), plain, plain]);
});

// Unlike `navigate`, these two do not wait for the navigator, so nothing may arrive later either.
test('a push or reset before the navigator is ready is ignored', () => {
  const { container, actions, becomeReady } = makeContainer();
  NavigationService.setTopLevelNavigator(container);
  NavigationService.push('Profile', { username: 'jane' });
  NavigationService.resetToFeed();
  becomeReady();
  jest.advanceTimersByTime(3000);
  expect(actions).toEqual([]);
});

test('without a navigator, there is neither a navigation state nor a route name', () => {
  expect(NavigationService.getNavigationState()).toBeNull();
  expect(NavigationService.getRouteName()).toBeNull();
});
