import { act } from '@testing-library/react-native';
import { renderWithStore } from '@test/renderApp';
import { AccessibilityInfo, Platform } from 'react-native';

import { DropdownBanner } from './DropdownBanner';
import { SafeAreaFlashMessage } from './flash/SafeAreaFlashMessage';
import { hideFlashMessage, showFlashMessage } from './flash/showFlashMessage';
import { ErrorLine } from './forms/ErrorLine';

const announce = jest.mocked(AccessibilityInfo.announceForAccessibilityWithOptions);

/** The texts that the app announces when two required fields are found to be empty, and then a banner appears. */
async function announcementsOn(os: typeof Platform.OS): Promise<string[]> {
  jest.replaceProperty(Platform, 'OS', os);
  announce.mockClear();
  const form = (problem: string) => (
    <>
      <SafeAreaFlashMessage />
      <ErrorLine>{problem}</ErrorLine>
      <ErrorLine>{problem}</ErrorLine>
    </>
  );
  const { rerender } = renderWithStore(form(''));
  await act(async () => rerender(form('Required')));
  await act(async () =>
    showFlashMessage({ renderCustomContent: () => <DropdownBanner boldText="Soups" message="Saved to" /> }),
  );
  act(hideFlashMessage);
  return announce.mock.calls.map(([text]) => text);
}

test('messages are announced to the screen reader on iPhones only, and the same message only once', async () => {
  expect(await announcementsOn('ios')).toEqual(['Required', 'Saved to Soups']);
  expect(await announcementsOn('android')).toEqual([]);
});
