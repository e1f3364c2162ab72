/*
 * Puts a screen that throws while rendering into a small stack with `screenLayout`, and follows
 * what the member can do from there. The test decides through the list `prices` whether the screen
 * fails, and so can repair it between two attempts.
 */
import { NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, screen } from '@testing-library/react-native';

import { CustomText } from '@/components/CustomText';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';

import { screenLayout } from './screenLayout';

const { Navigator, Screen } = createStackNavigator();

beforeEach(() => {
  jest.useFakeTimers();
  // React writes every error that it hands to a boundary to the console.
  jest.spyOn(console, 'error').mockImplementation(() => {});
});
afterEach(() => {
  jest.restoreAllMocks();
  jest.useRealTimers();
});

test('a screen that fails to render is reported, can be left or retried, and does not affect others', async () => {
  const server = startSandbox();
  // While the list is empty, `prices[0]` is undefined and reading its `value` throws during the
  // render.
  const prices: { value: number }[] = [];
  const Home = () => <CustomText>Home</CustomText>;
  const Dish = () => <CustomText>{`Costs ${prices[0]!.value}`}</CustomText>;
  // Two broken screens lie above Home, and the last route is in front. Going back from one must
  // lead to the other, with an error screen of its own.
  renderWithStore(
    <NavigationContainer initialState={{ routes: [{ name: 'Home' }, { name: 'Dish' }, { name: 'Dish' }] }}>
      <Navigator screenLayout={screenLayout} screenOptions={{ animation: 'none', headerShown: false }}>
        <Screen component={Home} name="Home" />
        <Screen component={Dish} name="Dish" />
      </Navigator>
    </NavigationContainer>,
  );
  const expectTrouble = () => expect(screen.getByText('An unexpected error occurred')).toBeOnTheScreen();
  expectTrouble();
  // The report is sent asynchronously: the fake clock has to move, and promises have to settle,
  // before the request can be checked.
  await act(() => jest.advanceTimersByTimeAsync(100));
  expect(server.requests[0]?.body).toMatchObject({ info: { error: expect.stringContaining('[Dish]') } });

  fireEvent.press(screen.getByTestId('header-back-button'));
  expectTrouble();
  // The price must be there before the press, because the retry renders the same screen again:
  // with 7 in the list it shows "Costs 7".
  prices.push({ value: 7 });
  fireEvent.press(screen.getByText('Try again'));
  expect(screen.getByText('Costs 7')).toBeOnTheScreen();
});
