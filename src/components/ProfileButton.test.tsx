/*
 * Checks where the profile button leads for a viewer with an identity, for one whose identity is
 * empty, and without a viewer. Each case fills a new store, mounts the button in a real stack
 * navigator and presses it. The target screens print their route, so one text proves both the
 * screen and its params.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { fireEvent, screen } from '@testing-library/react-native';

import type { ViewerRecord } from '@/state/records/user';
import { makeStore } from '@/state/store';
import { RECEIVED_VIEWER } from '@/state/users/actionTypes';
import { renderWithStore } from '@test/renderApp';

import { CustomText } from './CustomText';
import { ProfileButton } from './ProfileButton';

// So that animations run inside `act`.
jest.useFakeTimers();

const { Navigator, Screen } = createStackNavigator();

/**
 * `JSON.stringify` leaves out keys whose value is undefined, so a username of undefined is printed
 * as `{}`.
 */
const Opened = ({ route: { name, params } }: { route: { name: string; params?: object } }) => (
  <CustomText>{`${name} ${JSON.stringify(params)}`}</CustomText>
);

test.each<[ViewerRecord | undefined, string]>([
  [{ _id: 'j', username: 'jane', identity: 'vegetarian' }, 'Profile {"username":"jane"}'],
  [
    { _id: 'j', username: 'jane', identity: '' },
    'ChooseIdentity {"username":"jane","params":{"screen":"ChooseIdentity"}}',
  ],
  [undefined, 'Profile {}'],
])('the profile button of %j opens %s', async (viewer, expected) => {
  const store = makeStore();
  // Without a viewer nothing is dispatched, so that case runs on the store's initial state.
  if (viewer) store.dispatch({ type: RECEIVED_VIEWER, data: viewer });
  renderWithStore(
    <NavigationContainer>
      <Navigator screenOptions={{ animation: 'none' }}>
        <Screen component={ProfileButton} name="Feed" />
        <Screen component={Opened} name="Profile" />
        <Screen component={Opened} name="ChooseIdentity" />
      </Navigator>
    </NavigationContainer>,
    store,
  );
  fireEvent.press(screen.getByRole('button', { name: 'profile-icon' }));
  // The text is matched as a whole, so an additional param would fail the test as well.
  expect(await screen.findByText(expected)).toBeOnTheScreen();
});
