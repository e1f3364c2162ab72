/*
 * Opens a page twice, once with a working in-app browser and once with a failing one, and tells
 * the two ways apart by `openedLinks`.
 */
import ExpoWebBrowser from 'expo-web-browser/build/ExpoWebBrowser';

import { openedLinks } from './links.web';
import { webBrowser } from './webBrowser.ts';

const url = 'https://payments.example/onboarding';

test('a page opens in a browser inside the app, or in the phone’s own browser when that fails', async () => {
  const open = jest.spyOn(ExpoWebBrowser, 'openBrowserAsync').mockResolvedValue({ type: 'cancel' });
  await webBrowser.open(url, '#FF6633');
  expect(open).toHaveBeenCalledWith(url, expect.objectContaining({ dismissButtonStyle: 'done', showTitle: true }));
  // Has to be checked before the failure below, which adds to the same list.
  expect(openedLinks).toEqual([]);

  open.mockRejectedValue(new Error('No matching browser activity found'));
  await webBrowser.open(url);
  expect(openedLinks).toEqual([url]);
});
