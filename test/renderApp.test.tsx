/*
 * Starts the whole app against a sandbox and waits for the feed tab and the requests.
 */
import { screen, waitFor } from '@testing-library/react-native';

import { setItem } from '@/app/storage';

import { renderApp } from './renderApp';
import { startSandbox } from './startSandbox';

test('the whole app starts, and all its requests succeed', async () => {
  const server = startSandbox();
  await setItem('isSignUpSeen', 'true');
  renderApp();
  await screen.findByTestId('feed-tab', undefined, { timeout: 4000 });
  await waitFor(() => expect(server.requests.map(({ path }) => path)).toContain('/api/v1/categories'));
  // `every` is also true for an empty list, so the check above must come first.
  await waitFor(() => expect(server.requests.every(({ status }) => status === 200)).toBe(true));
});
