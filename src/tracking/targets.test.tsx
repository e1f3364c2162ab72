/*
 * Mounts the two target components in a real stack navigator and checks when they record an
 * impression or signal a time in view. The tests set the position of the content with
 * `placeViews`, the state of the app with `setAppState` and the time with fake timers, and then
 * read the results from the store and from the sandbox server. Position and app state live outside
 * the rendered tree, so they are set back around each test. Signals are sent only once
 * `initializeSignals` has read the ids, so the tests that count signals call it before they show
 * anything.
 */
import { createNavigationContainerRef, NavigationContainer } from '@react-navigation/native';
import { createStackNavigator } from '@react-navigation/stack';
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { useState, type ReactNode } from 'react';
import { Dimensions, Text } from 'react-native';
import { Provider } from 'react-redux';

import { setAppState } from '@/platform/appState.web';
import { placeViews } from '@/platform/intersection.web';
import { selectImpressions } from '@/state/impressions/selectors';
import { makeStore } from '@/state/store';
import { startSandbox } from '@test/startSandbox';

import { ImpressionTarget } from './ImpressionTarget';
import { initializeSignals } from './signals';
import { SignalImpressionTarget } from './SignalImpressionTarget';

const { height } = Dimensions.get('window');
const onScreen = { top: 100, left: 0, width: 200, height: 200 };
/**
 * Ten below the lower edge of the window, so that no part of the content is in view.
 */
const below = { ...onScreen, top: height + 10 };

const Stack = createStackNavigator();
const Other = () => null;

/**
 * Time has to move inside `act`, so that React has applied the updates that timers cause before a
 * test goes on.
 */
const pass = (time: number) => act(() => jest.advanceTimersByTimeAsync(time));

/** A screen with the target on it, another screen to go to, and the means to scroll and to leave. */
async function show(target: ReactNode) {
  const store = makeStore();
  const navigation = createNavigationContainerRef<{ Target: undefined; Other: undefined }>();
  // Created once for each `show`, so the navigator gets the same component at every render and has
  // no reason to mount the target anew.
  const Target = () => target;
  const { unmount } = render(
    <Provider store={store}>
      <NavigationContainer ref={navigation}>
        <Stack.Navigator screenOptions={{ animation: 'none', headerShown: false }}>
          <Stack.Screen component={Target} name="Target" />
          <Stack.Screen component={Other} name="Other" />
        </Stack.Navigator>
      </NavigationContainer>
    </Provider>,
  );
  // Moving the view is not enough: the 20 ms give the components time to notice the new position.
  const scrollTo = async (bounds: typeof onScreen) => {
    act(() => placeViews('review', bounds));
    await pass(20);
  };
  return {
    unmount,
    scrollTo,
    // Counts the records in memory. That is the full number only because these tests stay far
    // below the ten at which a flush moves them to the storage.
    count: () => selectImpressions(store.getState()).length,
    // The other screen is pushed on top, so the target stays mounted underneath and `comeBack`
    // shows the same instance.
    leave: () => act(() => navigation.navigate('Other')),
    comeBack: () => act(() => navigation.goBack()),
  };
}

async function signalsOf(server: ReturnType<typeof startSandbox>) {
  await pass(100);
  const bodies = server.requests.filter(({ path }) => path === '/signals').map(({ body }) => body);
  return bodies.map((body) => (body as { data: { entityId: string; duration: number } }).data);
}

beforeEach(() => {
  jest.useFakeTimers();
  // Content starts out of view. A test that wants it visible from the start has to place it before
  // it calls `show`.
  placeViews('review', below);
});

afterEach(() => {
  // A test that stops while the app is in the background would otherwise pass that state on to the
  // next one.
  setAppState('active');
  jest.useRealTimers();
});

describe('an impression is recorded', () => {
  const target = (
    <ImpressionTarget itemId="r1" screen="feed" type="review">
      <Text>A review</Text>
    </ImpressionTarget>
  );

  test('once for each visit to the screen', async () => {
    placeViews('review', onScreen);
    const { count, scrollTo, leave, comeBack } = await show(target);
    await pass(120);
    expect(count()).toBe(1);
    // Scrolling out and in again belongs to the same visit and adds nothing; only leaving the
    // screen and returning starts a new one.
    await scrollTo(below);
    await scrollTo(onScreen);
    expect(count()).toBe(1);
    leave();
    await pass(500);
    comeBack();
    await pass(120);
    expect(count()).toBe(2);
  });

  test('when at least half of the content has scrolled into view', async () => {
    const { count, scrollTo } = await show(target);
    await pass(500);
    // The lowest 48 of the window do not count as view. Of the 200 in height, 90 lie above that
    // line here, which is 45 % and too little; in the next step it is 100, exactly the half that
    // is needed.
    await scrollTo({ ...onScreen, top: height - 48 - 90 });
    expect(count()).toBe(0);
    await scrollTo({ ...onScreen, top: height - 48 - 100 });
    expect(count()).toBe(1);
  });

  test('again when the user comes back to the app, but not for a screen underneath', async () => {
    placeViews('review', onScreen);
    const { count, leave } = await show(target);
    await pass(120);
    const awayAndBack = async () => {
      // Two separate `act` calls, so that the components see the app go away before it returns.
      act(() => setAppState('background'));
      act(() => setAppState('active'));
      await pass(20);
    };
    await awayAndBack();
    expect(count()).toBe(2);
    leave();
    // The target is still mounted and still placed in view, but another screen covers it, so the
    // return to the app adds nothing.
    await awayAndBack();
    expect(count()).toBe(2);
  });
});

test('a row that appears below another screen counts as seen only when the user comes back', async () => {
  const server = startSandbox();
  await initializeSignals();
  const { scrollTo, count, leave, comeBack } = await show(
    <ImpressionTarget itemId="r1" type="review">
      <SignalImpressionTarget entityId="r1" entityType="review" screen="feed">
        <Text>A review</Text>
      </SignalImpressionTarget>
    </ImpressionTarget>,
  );
  leave();
  // The position says that the row is in view, while the other screen is on top of it.
  await scrollTo(onScreen);
  await pass(5000);
  expect(count()).toBe(0);
  comeBack();
  await pass(1000);
  expect(count()).toBe(1);
  leave();
  const [signal, ...more] = await signalsOf(server);
  // About 1000 ms passed after the return. The limit of 1100 shows that the 5000 ms under the
  // other screen are not included.
  expect(signal?.duration).toBeLessThan(1100);
  expect(more).toEqual([]);
});

test('a recycled row records an impression and a signal for each review that it shows', async () => {
  const server = startSandbox();
  await initializeSignals();
  function Row() {
    const [id, setId] = useState('r1');
    // With `isMultiTarget`, the record takes its ids from `nestedEntitiesInfo`, so the review's id
    // is given there and not as `itemId`.
    return (
      <ImpressionTarget isMultiTarget nestedEntitiesInfo={{ reviewId: id }} type="review">
        <SignalImpressionTarget entityId={id} entityType="review" screen="feed">
          <Text onPress={() => setId('r2')}>{id}</Text>
        </SignalImpressionTarget>
      </ImpressionTarget>
    );
  }
  const { scrollTo, count } = await show(<Row />);
  await scrollTo(onScreen);
  // The row is recycled before anybody has checked whether it is still in view.
  fireEvent.press(screen.getByText('r1'));
  // From here on the same mounted row shows r2. What it records must follow the new id, although
  // no component was mounted again.
  await scrollTo(below);
  await scrollTo(onScreen);
  await scrollTo(below);
  expect(count()).toBe(2);
  expect((await signalsOf(server)).map(({ entityId }) => entityId)).toEqual(['r1', 'r2']);
});

describe('the time in view is signalled', () => {
  const target = (
    <SignalImpressionTarget entityId="r1" entityType="review" payload={{ index: 3 }} screen="feed">
      <Text>A review</Text>
    </SignalImpressionTarget>
  );

  test('when the content scrolls out, and when the user leaves the screen', async () => {
    // Like real clocks, this one has fractions of milliseconds.
    const fakeNow = performance.now.bind(performance);
    // `fakeNow` was bound before the spy replaced the function, so the mock does not call itself.
    // A clock at 1200 ms now reads 1200.12, and the check for a remainder of 0 below proves that
    // durations are sent as whole numbers.
    jest.spyOn(performance, 'now').mockImplementation(() => fakeNow() * 1.0001);
    const server = startSandbox();
    await initializeSignals();
    placeViews('review', onScreen);
    const { scrollTo, leave } = await show(target);
    // The extra 200 ms leave room for the time before the content counts as in view, so that at
    // least 1000 ms are measured.
    await pass(200 + 1000);
    await scrollTo(below);
    await scrollTo(onScreen);
    await pass(500);
    leave();
    // The fields of `payload` stand beside the others in the signal's data, not in an object of
    // their own.
    const data = { screen: 'feed', entityType: 'review', entityId: 'r1', index: 3 };
    const signals = await signalsOf(server);
    expect(signals).toEqual([
      { ...data, duration: expect.any(Number) },
      { ...data, duration: expect.any(Number) },
    ]);
    const [first, second] = signals;
    expect(first!.duration % 1).toBe(0);
    expect(first!.duration).toBeGreaterThanOrEqual(1000);
    expect(first!.duration).toBeLessThan(1100);
    // The second stay lasted about 500 ms. A result below 600 shows that it is measured from zero
    // and not added to the first.
    expect(second!.duration).toBeLessThan(600);
  });

  test('only since the last return to the app, and not at all when the content is unmounted', async () => {
    const server = startSandbox();
    await initializeSignals();
    placeViews('review', onScreen);
    const { leave, comeBack, unmount } = await show(target);
    await pass(5000);
    act(() => setAppState('background'));
    await pass(60_000);
    act(() => setAppState('active'));
    await pass(1000);
    leave();
    const signals = await signalsOf(server);
    // Going to the background sends nothing: the 5000 ms before it are dropped, and the one signal
    // covers only the last 1000 ms.
    expect(signals).toHaveLength(1);
    expect(signals[0]?.duration).toBeLessThanOrEqual(1000);
    comeBack();
    await pass(1000);
    // The content was in view again for 1000 ms, but unmounting it sends no signal, so the number
    // stays at one.
    unmount();
    expect(await signalsOf(server)).toHaveLength(1);
  });
});
