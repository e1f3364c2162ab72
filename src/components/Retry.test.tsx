/*
 * Checks that the retry view takes its message from the latest failure when it is mounted, and
 * then keeps it. One request fails offline and the next gets an error from the server, with
 * renders in between whose `key` decides whether the mounted view is kept or replaced.
 */
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';
import { fireEvent, screen } from '@testing-library/react-native';

import { http } from '@/api/http';
import { settings } from '@/platform/settings';

import { Retry } from './Retry';

/**
 * The rejection is swallowed, since the tests need only its effect on the message; otherwise
 * `await ask()` would throw.
 */
const ask = () => http.get(`${settings.apiRoot}/v1/interests`).catch(() => {});

test('after a request without an answer, the retry view blames the connection, and does not change its message', async () => {
  const server = startSandbox();
  const retry = jest.fn();
  server.goOffline();
  await ask();
  const { rerender } = renderWithStore(<Retry key="offline" retry={retry} />);
  expect(screen.getByText('Check your internet connection and try again')).toBeOnTheScreen();

  // An error of the server is an answer, so the connection works.
  server.comeBack();
  server.refuse({ path: '/', status: 500 });
  await ask();
  rerender(<Retry key="offline" retry={retry} />);
  expect(screen.getByText('Check your internet connection and try again')).toBeOnTheScreen();
  // A new key mounts a new view, which reads the failure afresh. The same key above kept the old
  // state.
  rerender(<Retry key="refused" retry={retry} />);
  expect(screen.getByText('An unexpected error has occurred.')).toBeOnTheScreen();

  fireEvent.press(screen.getByRole('button', { name: 'Retry' }));
  expect(retry).toHaveBeenCalledTimes(1);
});
