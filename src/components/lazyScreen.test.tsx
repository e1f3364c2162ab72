/*
 * Takes a lazy screen through a failed load, a retry and a second mount.
 */
import { render, screen, userEvent } from '@testing-library/react-native';
import type { ComponentType } from 'react';

import { CustomText } from './CustomText';
import { lazyScreen } from './lazyScreen';

const Page = ({ name }: { name: string }) => <CustomText>{`Page of ${name}`}</CustomText>;

test('a screen whose code fails to load can be retried, and appears at once the next time', async () => {
  const load = jest.fn<Promise<ComponentType<{ name: string }>>, []>(async () => Page);
  // Only the first call rejects; the retry gets the default implementation, which resolves to
  // `Page`.
  load.mockRejectedValueOnce(new Error('offline'));
  const Screen = lazyScreen(load);

  render(<Screen name="Jane" />);
  expect(screen.getByTestId('loader')).toBeOnTheScreen();
  await userEvent.press(await screen.findByText('Try again'));
  expect(await screen.findByText('Page of Jane')).toBeOnTheScreen();

  // A new instance starts from the component kept by the first one, so a query that does not wait
  // finds the page.
  render(<Screen name="Ann" />);
  expect(screen.getByText('Page of Ann')).toBeOnTheScreen();
  expect(load).toHaveBeenCalledTimes(2);
});
