/*
 * Checks the badge and the press with a real store and a real stack navigator, so that selectors,
 * counting and navigation run together. `open` fills the store before it renders, then returns the
 * navigation, from which a test can read the current route.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, screen } from '@testing-library/react-native';

import { makeStore } from '@/state/store';
import { RECEIVED_NOTIFICATIONS_INDEX } from '@/state/notifications/actionTypes';
import { RECEIVED_VIEWER } from '@/state/users/actionTypes';
import { getLatestHistory } from '@/tracking/analytics';
import { renderWithStore } from '@test/renderApp';

import { NotificationsButton } from './NotificationsButton';

// So that animations run inside `act`.
jest.useFakeTimers();

const { Navigator, Screen } = createStackNavigator();
/**
 * An empty target: only the name of its route matters.
 */
const Activity = () => null;

function open({ count, checkedNotification }: { count: number; checkedNotification?: string }) {
  const store = makeStore();
  // Every notification gets this same time, so `checkedNotification` alone decides whether all of
  // them are new or none.
  const createdAt = '2024-05-01T10:00:00.000Z';
  const type = 'followSuccess' as const;
  const data = Array.from({ length: count }, (_, index) => ({ _id: `n${index}`, type, createdAt }));
  store.dispatch({ type: RECEIVED_VIEWER, data: { _id: 'j', username: 'jane', checkedNotification } });
  store.dispatch({ type: RECEIVED_NOTIFICATIONS_INDEX, data });
  const navigation = createNavigationContainerRef<{ Feed: undefined; Activity: undefined }>();
  renderWithStore(
    <NavigationContainer ref={navigation}>
      <Navigator screenOptions={{ animation: 'none' }}>
        <Screen component={NotificationsButton} name="Feed" />
        <Screen component={Activity} name="Activity" />
      </Navigator>
    </NavigationContainer>,
    store,
  );
  return navigation;
}

/**
 * One second earlier than `createdAt` in `open`, so each notification counts as new.
 */
const before = '2024-05-01T09:59:59.000Z';

// The boundary of the badge: 99 is still written out, and 100 is the first number that becomes
// "99+".
test.each([
  [1, before, '1'],
  [99, before, '99'],
  [100, before, '99+'],
])('%d new activities since %s make the badge say %s', (count, checkedNotification, text) => {
  open({ count, checkedNotification });
  expect(screen.getByLabelText('view-notifications')).toHaveTextContent(text);
});

// Three reasons for no badge: there are no notifications, the last visit was at the very moment
// they were created, which does not count as new, or no visit is recorded.
test.each([
  [0, before],
  [3, '2024-05-01T10:00:00.000Z'],
  [3, undefined],
])('there is no badge for %d activities when the last visit was at %s', (count, checkedNotification) => {
  open({ count, checkedNotification });
  expect(screen.queryByLabelText('view-notifications')).toBeNull();
});

test('a press opens the activity list and reports the number of unread activities', () => {
  const navigation = open({ count: 3, checkedNotification: before });
  fireEvent.press(screen.getByTestId('activity-button'));
  expect(navigation.getCurrentRoute()?.name).toBe('Activity');
  // Entry 0 is the latest event. All 3 notifications are later than `before`, hence the count.
  expect(getLatestHistory()[0]).toMatchObject({ event: 'tap activity', data: { unread_count: 3 } });
});
