/*
 * Checks the pager and the pinch gesture by feeding them made-up scroll offsets and finger
 * positions. Nothing is laid out here, so sizes are given by hand: as a width, as a centre, or
 * through a mocked `measure`.
 */
import { act, fireEvent, render, screen } from '@testing-library/react-native';
import { Animated, StyleSheet, Text, View } from 'react-native';

import { Pager } from './pager.tsx';
import { pinchTransform } from './pinch';
import { PinchableView } from './pinchableView.tsx';

const finger = (pageX: number, pageY: number) => ({ pageX, pageY });

test('the pager reports each page once, as soon as more than half of it shows, and none beyond the last', () => {
  const onPage = jest.fn();
  render(
    <Pager label="1 / 3" onPage={onPage} width={100}>
      {[1, 2, 3].map((page) => (
        <View key={page} style={{ width: 100 }} />
      ))}
    </Pager>,
  );
  // Pages are 100 wide, so the page changes at 50 and 150: 49 is still page 0, which is not
  // reported, 51 to 149 are page 1, and 151 to 260 are page 2. The 260 would round to a page 3
  // that does not exist.
  for (const x of [0, 49, 51, 80, 120, 149, 151, 230, 260, 40]) {
    fireEvent.scroll(screen.getByLabelText('1 / 3'), { nativeEvent: { contentOffset: { x, y: 0 } } });
  }
  expect(onPage.mock.calls.flat()).toEqual([1, 2, 0]);
});

test('a pinched picture stays under the two fingers, and never shrinks below its own size', () => {
  const centre = { x: 100, y: 100 };
  const from = [finger(110, 100), finger(130, 100)] as const;
  // The gap grows from 20 to 40, so the scale is 2. The point 20 right of the centre would then
  // lie 40 right of it, at 140, so x moves by -20 to keep it at 120.
  const { x, y, scale } = pinchTransform(from, [finger(100, 150), finger(140, 150)], centre);
  expect({ x, y, scale }).toEqual({ x: -20, y: 50, scale: 2 });
  // The point between the fingers, 20 to the right of the centre, is between them again.
  expect(centre.x + x + 20 * scale).toBe(120);
  // The gap shrinks from 20 to 2, which would give 0.1 without the lower limit.
  expect(pinchTransform(from, [finger(119, 100), finger(121, 100)], centre).scale).toBe(1);
});

test('two fingers enlarge a picture, and lifting one of them restores its size', () => {
  jest.useFakeTimers();
  render(
    <PinchableView>
      <Text>A photo</Text>
    </PinchableView>,
  );
  const { props, instance } = screen.UNSAFE_getByType(View);
  const touch = (...touches: object[]) => ({ nativeEvent: { touches } });
  // A picture of 200 by 200 in the window's corner, so its centre is at 100, 100.
  instance.measure.mockImplementation((report: (...rectangle: number[]) => void) => report(0, 0, 200, 200, 0, 0));
  const styleNow = () => StyleSheet.flatten(screen.UNSAFE_getByType(Animated.View).props.style);
  // Relies on the scale being the third entry of the transform.
  const sizeNow = () => styleNow().transform[2].scale.__getValue();

  expect(props.onMoveShouldSetResponderCapture(touch(finger(90, 100)))).toBe(false);
  expect(props.onMoveShouldSetResponderCapture(touch(finger(90, 100), finger(110, 100)))).toBe(true);
  expect(props.onResponderGrant(touch(finger(90, 100), finger(110, 100)))).toBe(true);
  // The gap goes from 20 to 60, hence 3.
  act(() => props.onResponderMove(touch(finger(70, 100), finger(130, 100))));
  expect(sizeNow()).toBe(3);
  // One finger is left, which ends the pinch; the size returns in an animation that needs the
  // clock to move.
  act(() => props.onResponderMove(touch(finger(70, 100))));
  act(() => jest.advanceTimersByTime(500));
  expect(sizeNow()).toBe(1);
});
