/*
 * Tests both versions of the pin map and the calculation that chooses the shown section. The
 * phone's version is imported with its file ending, the browser's without. Both get the same three
 * pins, one of which has no real position and must not appear.
 */
import { fireEvent, render, screen, userEvent } from '@testing-library/react-native';

import '@test/phone';

import MapView, { Marker } from 'react-native-maps';

import { PinMap as PhoneMap } from './map.tsx';
import { PinMap } from './map';
import { positionIn, sectionAround } from './mercator';

const bugis = { latitude: 1.3, longitude: 103.85 };
/**
 * The last pin stands at 0, 0, which means that no position is known.
 */
const pins = [
  { id: 'a', title: 'Green Fork', latitude: 1.28, longitude: 103.84 },
  { id: 'b', title: 'Green Fork Bugis', ...bugis },
  { id: 'online', title: 'Green Fork Online', latitude: 0, longitude: 0 },
];

afterEach(() => jest.restoreAllMocks());

test.each([
  ['layout', 'mapReady'],
  ['mapReady', 'layout'],
])('on phones the map fits all places once both its %s and its %s event have come', (first, second) => {
  const fit = jest.spyOn(MapView.prototype, 'fitToCoordinates').mockReturnValue();
  const onPinPress = jest.fn();
  render(<PhoneMap onPinPress={onPinPress} pins={pins} />);
  // After one event alone the map must not be fitted yet, whichever of the two it is.
  fireEvent(screen.root, first, { nativeEvent: {} });
  expect(fit).not.toHaveBeenCalled();
  fireEvent(screen.root, second, { nativeEvent: {} });
  expect(fit).toHaveBeenCalledTimes(1);
  // The pin at latitude 0 would break this, and would stretch the map as far as the equator.
  expect(fit.mock.calls[0]?.[0]?.every(({ latitude }) => latitude > 1)).toBe(true);

  const markers = screen.UNSAFE_getAllByType(Marker);
  expect(markers.map(({ props }) => props.title)).toEqual(['Green Fork', 'Green Fork Bugis']);
  const stopPropagation = jest.fn();
  // The handler is called directly, so that the test can hand in its own event and count the calls
  // of `stopPropagation`.
  markers[1]?.props.onPress({ stopPropagation });
  expect([stopPropagation.mock.calls.length, onPinPress.mock.calls]).toEqual([1, [['b']]]);
});

test('in the browser a pressed pin shows its title, and a press on the title is reported with the pin’s id', async () => {
  const onCalloutPress = jest.fn();
  render(<PinMap onCalloutPress={onCalloutPress} pins={pins} />);
  expect(screen.queryByLabelText('Green Fork Online')).toBeNull();
  await userEvent.press(screen.getByLabelText('Green Fork Bugis'));
  await userEvent.press(screen.getByText('Green Fork Bugis'));
  expect(onCalloutPress.mock.calls).toEqual([['b']]);
});

test('the map zooms in as far as it can while all places fit inside its margins', () => {
  const size = { width: 390, height: 300 };
  const places = [{ latitude: 1.28, longitude: 103.84 }, bugis, { latitude: 1.31, longitude: 103.79 }];
  // The margins leave 370 by 220 of the 390 by 300 map. The places spread over 0.06 degrees of
  // longitude but only 0.03 of latitude, so the width limits the zoom.
  const section = sectionAround(places, size, { top: 70, right: 10, bottom: 10, left: 10 });
  const points = places.map((place) => positionIn(section, size, place));
  for (const { left, top } of points) {
    expect([left >= 10, left <= 380, top >= 70, top <= 290]).toEqual([true, true, true, true]);
  }
  const width = Math.max(...points.map(({ left }) => left)) - Math.min(...points.map(({ left }) => left));
  expect(width).toBeGreaterThan(370 / 4);
  // The centre of the section always lies in the middle of the map: 390 / 2 = 195 and 300 / 2 =
  // 150.
  expect(positionIn({ centre: bugis, zoom: 15 }, size, bugis)).toEqual({ left: 195, top: 150 });
});
