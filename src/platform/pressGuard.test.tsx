import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { pictureChanged, purposeChanged } from './latePress';
import { Modal } from './modal.tsx';
import { PressGuard } from './pressGuard.tsx';

beforeEach(() => jest.useFakeTimers());
afterEach(() => jest.useRealTimers());

/** Whether the guard takes a touch before the button below it. The phone may tell of one later than it was. */
const isTaken = (pageX: number, pageY: number, target: number, timestamp = Date.now()) =>
  fireEvent(screen.getByTestId('press-guard'), 'startShouldSetResponderCapture', {
    nativeEvent: { pageX, pageY, target, timestamp },
  });

test('a press that was meant for the former screen does nothing on the next one', () => {
  render(
    <PressGuard>
      <Text>Done</Text>
    </PressGuard>,
  );
  const wait = (time: number) => jest.advanceTimersByTime(time);
  const [tick, nextTick, chip, row] = [1, 2, 3, 4];
  const steps = [
    isTaken(360, 70, tick),
    (pictureChanged(), wait(150), isTaken(355, 78, nextTick)),
    // Somebody quick who presses something else, or the same spot once they have seen what is there.
    isTaken(40, 70, chip),
    (wait(150), isTaken(360, 70, nextTick)),
    // What has stayed under the finger, although a message has appeared.
    (pictureChanged(), wait(100), isTaken(360, 70, nextTick)),
    // What has stayed and means something else now.
    (purposeChanged(), wait(100), isTaken(360, 70, nextTick)),
    (wait(200), isTaken(360, 70, nextTick)),
    // Back from another app's window, where nobody saw the press.
    (pictureChanged(Infinity), wait(100), isTaken(200, 700, row)),
    (wait(200), isTaken(200, 700, row)),
  ];
  expect(steps).toEqual([false, true, false, false, false, true, false, true, false]);
});

test('a phone that is busy with the next screen tells of the second press late, and still drops it', () => {
  render(<PressGuard>{null}</PressGuard>);
  jest.advanceTimersByTime(5000);
  const start = Date.now();
  isTaken(360, 70, 1);
  pictureChanged();
  jest.advanceTimersByTime(900);
  expect(isTaken(360, 70, 2, start + 200)).toBe(true);
  expect(isTaken(360, 70, 2, start + 600)).toBe(false);
});

test('a modal that appears or goes is such a change', () => {
  const page = (isOpen: boolean) => (
    <PressGuard>
      <Modal visible={isOpen} />
    </PressGuard>
  );
  render(page(false));
  const pressThen = (isOpen: boolean) => {
    jest.advanceTimersByTime(1000);
    isTaken(200, 800, 1);
    screen.rerender(page(isOpen));
    return isTaken(200, 800, 2);
  };
  expect([pressThen(true), pressThen(true), pressThen(false)]).toEqual([true, false, true]);
});

test('a clock that was set back holds up no press', () => {
  render(<PressGuard>{null}</PressGuard>);
  jest.advanceTimersByTime(5000);
  // Phones date touches by a clock that nobody sets.
  const start = Date.now();
  isTaken(200, 300, 1, start);
  pictureChanged(Infinity);
  jest.advanceTimersByTime(1000);
  jest.setSystemTime(start - 7_200_000);
  expect(isTaken(200, 300, 2, start + 1000)).toBe(false);
});
