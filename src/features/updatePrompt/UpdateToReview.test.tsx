/*
 * Renders the request once with a mocked navigation, presses its update button under each
 * operating system and closes it last.
 */
import { fireEvent, render, screen } from '@testing-library/react-native';

import { config } from '@/app/config';
import type { AppNavigation } from '@/navigation/routes';
import { setOs } from '@/platform/device.web';
import { openedLinks } from '@/platform/links.web';

import { UpdateToReview } from './UpdateToReview';

afterEach(() => setOs('android'));

test('the request to update opens the phone’s app store, and stays until somebody closes it', () => {
  const navigation = { isFocused: () => true, canGoBack: () => true, goBack: jest.fn() };
  render(<UpdateToReview navigation={navigation as unknown as AppNavigation<'UpdateToReview'>} />);
  const { androidLink, iOSLink } = config.app;
  for (const [os, link] of [
    ['android', androidLink],
    ['ios', iOSLink],
  ] as const) {
    // The system changes after the render and still counts, because openAppStore reads device.os
    // at the press. A value kept from the render would give the same link twice.
    setOs(os);
    fireEvent.press(screen.getByText('UPDATE TO REVIEW'));
    expect(openedLinks.at(-1)).toBe(link);
  }
  expect(navigation.goBack).not.toHaveBeenCalled();
  fireEvent.press(screen.getByRole('button', { name: 'Close' }));
  expect(navigation.goBack).toHaveBeenCalledTimes(1);
});
