/*
 * Tests the page of all outlets by rendering it over a home screen with a fresh store. Each test
 * calls open() first, then presses pins or rows and checks the current route and the newest
 * analytics entry.
 */
import FontAwesome from '@expo/vector-icons/FontAwesome';
import { act, fireEvent, screen, within } from '@testing-library/react-native';

import { renderOverHome } from '@test/renderOverHome';

import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { MultipleLocations } from './MultipleLocations';

jest.useFakeTimers();

/**
 * The place is spread last, so an empty object gives an outlet without a position.
 */
const outlet = (_id: string, place: object) => ({
  _id,
  name: `Soup ${_id}`,
  formatted_address: `${_id} Street`,
  ...place,
});
const outlets = [
  outlet('one', { latitude: 1.28, longitude: 103.85 }),
  outlet('two', { latitude: 1.3, longitude: 103.86 }),
  outlet('nowhere', {}),
];

async function open(restaurants?: unknown) {
  const params = { restaurants, header: 'All Outlets', previousScreen: 'restaurant' };
  const screens = { MultipleLocations };
  const navigation = renderOverHome({
    name: 'MultipleLocations',
    params,
    screens,
    others: ['Restaurant'],
    store: makeStore(),
  });
  // Runs the timers of the first 300 ms inside act, so that the resulting state updates are done
  // before a test looks at the screen.
  await act(() => jest.advanceTimersByTimeAsync(300));
  return { where: () => navigation.getCurrentRoute() };
}

const pin = (name: string) => screen.getByLabelText(name);
/**
 * The colour of the icon inside the pin tells whether that pin is selected.
 */
const isBlue = (name: string) => within(pin(name)).UNSAFE_getByType(FontAwesome).props.color === '#2979FF';

test('every outlet is in the list, and those with a position are on the map', async () => {
  const { where } = await open(outlets);
  expect(screen.getByText('Soup nowhere')).toBeOnTheScreen();
  expect(screen.queryByLabelText('Soup nowhere')).toBeNull();

  fireEvent.press(pin('Soup one'));
  fireEvent.press(pin('Soup two'));
  // Pressing the second pin must also deselect the first.
  expect([isBlue('Soup one'), isBlue('Soup two')]).toEqual([false, true]);

  // The name is now in the callout as well as in the row. The event expected below has no
  // list_index, unlike that of a row.
  fireEvent.press(screen.getAllByText('Soup two')[0]!);
  expect(where()).toMatchObject({
    name: 'Restaurant',
    params: { restaurant: outlets[1], previousScreen: 'restaurant_outlets' },
  });
  expect(getLatestHistory()[0]?.data).toEqual({ screen_name: 'restaurant_outlets', restaurant_id: 'two' });
});

test('tapping a row reports its position in the list to analytics', async () => {
  await open(outlets);
  fireEvent.press(screen.getByText('Soup two'));
  // Positions count from 0, so the second outlet has 1.
  expect(getLatestHistory()[0]?.data).toMatchObject({ restaurant_id: 'two', list_index: 1 });
});

test('without outlets, as after a reload, the page says "No restaurant found"', async () => {
  await open();
  expect(screen.getByText('No restaurant found')).toBeOnTheScreen();
});
