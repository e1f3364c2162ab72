import { screen, waitFor } from '@testing-library/react-native';
import { renderWithStore } from '@test/renderApp';
import { startSandbox } from '@test/startSandbox';
import { AxiosError, AxiosHeaders } from 'axios';
import { Text } from 'react-native';

import { device } from '@/platform/device';
import { shownDialogs } from '@/platform/dialogs.web';
import { restarts } from '@/platform/restart.web';
import { sendEvent } from '@/tracking/analytics';

import { ErrorBoundary } from './ErrorBoundary';
import { handleError } from './handleError';

interface Report {
  info: { type: string; error: string; isFatal: boolean };
  deviceInfo: Record<string, unknown>;
  eventHistory: { event: string }[];
}

async function reportTo(server: ReturnType<typeof startSandbox>): Promise<Report> {
  await waitFor(() => expect(server.requests).toHaveLength(1));
  expect(server.requests[0]).toMatchObject({ path: '/api/v1/app/exceptions', headers: { skip: 'true' } });
  return server.requests[0]!.body as Report;
}

function Broken({ thrown }: { thrown: unknown }): never {
  throw thrown;
}

const loop: Record<string, unknown> = {};
loop.self = loop;

const headers = new AxiosHeaders({ Authorization: 'bearer secret' });

// React writes every error that it hands to a boundary to the console.
beforeEach(() => jest.spyOn(console, 'error').mockImplementation(() => {}));
afterEach(() => jest.restoreAllMocks());

test.each([
  [
    'an error with fields',
    Object.assign(new TypeError('No stars'), { code: 7 }),
    { code: 7, message: '[ReviewCard] No stars' },
  ],
  [
    'an error that cannot be written as JSON',
    Object.assign(new Error('Round'), { loop }),
    { name: 'Error', message: '[ReviewCard] Round' },
  ],
  ['a text', 'boom', { message: '[ReviewCard] boom' }],
  ['an object without a text', Object.create(null), { message: '[ReviewCard] undefined' }],
])('%s thrown by a card removes that card alone and is reported without a dialog', async (_, thrown, reported) => {
  const server = startSandbox();
  renderWithStore(
    <>
      <ErrorBoundary reviewID="r1" source="ReviewCard">
        <Broken thrown={thrown} />
      </ErrorBoundary>
      <Text>The next card</Text>
    </>,
  );
  expect(screen.getByText('The next card')).toBeOnTheScreen();

  const { info } = await reportTo(server);
  expect(info).toMatchObject({ type: '', isFatal: false, platform: 'android', version: '1.0.0', build: '1' });
  expect(JSON.parse(info.error)).toEqual({ ...reported, reviewID: 'r1' });
  expect(shownDialogs).toEqual([]);
});

test('the error report about a failed request contains no token', async () => {
  const server = startSandbox();
  const thrown = new AxiosError('No answer', 'ERR_NETWORK', { url: 'http://sandbox.test/api/', headers });
  renderWithStore(
    <ErrorBoundary source="ReviewCard">
      <Broken thrown={thrown} />
    </ErrorBoundary>,
  );
  expect((await reportTo(server)).info.error).not.toContain('secret');
});

test('a fatal error offers a restart, and is reported even when the phone’s IP address cannot be read', async () => {
  const server = startSandbox();
  jest.spyOn(device, 'ipAddress').mockRejectedValue(new Error('No network'));
  for (let number = 1; number <= 11; number += 1) void sendEvent({ event: `event ${number}` });
  await handleError({ type: 'js', error: new RangeError('Too far'), isFatal: true });

  const dialog = shownDialogs.at(-1)!;
  expect(dialog).toMatchObject({ title: 'An unexpected error occurred', cancelable: false });
  expect(dialog.message).toMatch(/debugging\.\nRangeError - Too far$/);
  dialog.press('Restart the app');
  expect(restarts.count).toBe(1);

  const { deviceInfo, eventHistory } = await reportTo(server);
  expect(deviceInfo).toMatchObject({ brand: 'Browser', supportedABIs: ['arm64-v8a'] });
  expect(deviceInfo).not.toHaveProperty('ipAddress');
  expect(eventHistory.map(({ event }) => event)).toEqual([11, 10, 9, 8, 7, 6, 5, 4, 3, 2].map((n) => `event ${n}`));
});
