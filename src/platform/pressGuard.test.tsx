import { fireEvent, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { holdPresses, pictureChanged, purposeChanged } from './latePress';
import { Modal } from './modal.tsx';
import { PressGuard } from './pressGuard.tsx';

beforeAll(() => jest.useFakeTimers());
afterAll(() => jest.useRealTimers());

/** A touched view, with what phones tell about it. */
const view = (x = 0, y = 0, height = 44, parentElement?: object) => ({
  isConnected: true,
  parentElement,
  getBoundingClientRect: () => ({ x, y, height }),
});
type TouchedView = ReturnType<typeof view>;

/** Whether the guard drops a touch. A busy phone may report it later than its `timestamp`. */
const isDropped = (pageX: number, pageY: number, target: TouchedView, timestamp = Date.now()) =>
  fireEvent(screen.getByTestId('press-guard'), 'startShouldSetResponderCapture', {
    target,
    nativeEvent: { pageX, pageY, timestamp },
  });
const wait = (time: number) => jest.advanceTimersByTime(time);

test('a press that was meant for the former screen does nothing on the next one', () => {
  render(
    <PressGuard>
      <Text>Done</Text>
    </PressGuard>,
  );
  const [tick, nextTick, chip, row] = [view(), view(), view(), view()];
  const steps = [
    isDropped(360, 70, tick),
    (wait(100), pictureChanged(), wait(150), isDropped(355, 78, nextTick)),
    // A quick press on something else, and one on the same spot after people have seen what is there now.
    isDropped(40, 70, chip),
    (wait(150), isDropped(360, 70, nextTick)),
    // The same control as before, although a message has appeared.
    (pictureChanged(), wait(100), isDropped(360, 70, nextTick)),
    // The same control, which does something else now.
    (purposeChanged(), wait(100), isDropped(360, 70, nextTick)),
    // More than 300 ms after the first press, however late that has changed the picture.
    (wait(150), pictureChanged(), wait(60), isDropped(360, 70, row)),
    // Back from another app, whose presses the guard has not seen.
    (holdPresses(), wait(100), isDropped(200, 700, row)),
    (wait(200), isDropped(200, 700, row)),
  ];
  expect(steps).toEqual([false, true, false, false, false, true, false, true, false]);
});

test('a press on a neighbour is dropped only when the control pressed before has moved away or disappeared', () => {
  render(<PressGuard>{null}</PressGuard>);
  const pressThen = (change: (chip: TouchedView, icon: TouchedView) => void) => {
    wait(1000);
    const chip = view(20, 100);
    const icon = view(25, 105, 20, chip);
    isDropped(30, 110, icon);
    change(chip, icon);
    wait(150);
    return isDropped(50, 110, view(60, 100));
  };
  const changes: ((chip: TouchedView, icon: TouchedView) => void)[] = [
    // The chip has got another icon.
    (_, icon) => (icon.isConnected = false),
    (chip) => Object.assign(chip, view(22, 100)),
    (chip) => Object.assign(chip, view(20, 60)),
    (chip) => (chip.isConnected = false),
  ];
  expect(changes.map(pressThen)).toEqual([false, false, true, true]);
});

test('a press is dropped right after its control has changed its purpose, however long ago the last press was', () => {
  render(<PressGuard>{null}</PressGuard>);
  const pay = view();
  const pressAfter = (time: number) => {
    wait(1000);
    isDropped(200, 800, pay);
    wait(900);
    purposeChanged();
    purposeChanged();
    wait(time);
    return isDropped(200, 800, pay);
  };
  expect([pressAfter(100), pressAfter(350)]).toEqual([true, false]);
});

test('a press that was meant for the former screen is dropped even when a busy phone reports it late', () => {
  render(<PressGuard>{null}</PressGuard>);
  wait(5000);
  const start = Date.now();
  isDropped(360, 70, view());
  pictureChanged();
  wait(900);
  expect(isDropped(360, 70, view(), start + 200)).toBe(true);
  expect(isDropped(360, 70, view(), start + 600)).toBe(false);
});

test('a press is dropped right after a modal has opened or closed', () => {
  const page = (isOpen: boolean) => (
    <PressGuard>
      <Modal visible={isOpen} />
    </PressGuard>
  );
  render(page(false));
  const pressThen = (isOpen: boolean) => {
    wait(1000);
    isDropped(200, 800, view());
    screen.rerender(page(isOpen));
    return isDropped(200, 800, view());
  };
  expect([pressThen(true), pressThen(true), pressThen(false)]).toEqual([true, false, true]);
});

test('after the page has moved by itself, presses are dropped only in the part that moved', () => {
  render(<PressGuard>{null}</PressGuard>);
  const [arrow, follow, tab] = [view(), view(), view()];
  const press = () => [isDropped(20, 70, arrow), isDropped(200, 400, follow), isDropped(300, 820, tab)];
  wait(1000);
  holdPresses(300, 740);
  expect([press(), (wait(350), press())]).toEqual([
    [false, true, false],
    [false, false, false],
  ]);
});

test('setting the clock back does not block presses', () => {
  render(<PressGuard>{null}</PressGuard>);
  wait(5000);
  // The timestamps of touches come from a monotonic clock.
  const start = Date.now();
  isDropped(200, 300, view(), start);
  holdPresses();
  wait(1000);
  jest.setSystemTime(start - 7_200_000);
  expect(isDropped(200, 300, view(), start + 1000)).toBe(false);
});
