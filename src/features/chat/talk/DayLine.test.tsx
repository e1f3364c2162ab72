import { act, render, screen } from '@testing-library/react-native';

import { DayLine } from './DayLine';

test('"Today" becomes "Yesterday" at midnight', () => {
  jest.useFakeTimers({ now: new Date(2024, 2, 4, 23, 59) });
  render(<DayLine time={Date.now()} />);
  expect(screen.getByText('Today')).toBeOnTheScreen();
  act(() => jest.advanceTimersByTime(2 * 60_000));
  expect(screen.getByText('Yesterday')).toBeOnTheScreen();
  jest.useRealTimers();
});
