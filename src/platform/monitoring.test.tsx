/*
 * Renders the real provider and compares the calls that reach the phone's native modules, as the
 * `phone` helper has collected them.
 */
import { render } from '@testing-library/react-native';

import { phone } from '@test/phone';

import { monitoring } from './monitoring.tsx';

test('monitoring cleans addresses of secrets before it sends them, and forgets the user after a log-out', async () => {
  render(
    <monitoring.Provider
      configuration={{
        clientToken: 'token',
        applicationId: 'application',
        environment: 'production',
        site: 'US1',
        trackInteractions: true,
        trackResources: false,
        trackErrors: true,
        nativeCrashReports: true,
        initializationMode: 'synchronous',
        // A visible replacement, so that the expected address shows both that the text was cleaned
        // and where.
        clean: (text) => text.replaceAll('secret', '…'),
      }}
    >
      {null}
    </monitoring.Provider>,
  );
  // Real time has to pass here and below, since neither the provider nor the methods return
  // anything to wait for.
  await new Promise((resolve) => setTimeout(resolve, 300));
  monitoring.startResource('photo', 'GET', 'https://a.example/?token=secret', {}, 1);
  monitoring.setUser({ id: 'robin', extraInfo: {} });
  monitoring.setUser(null);
  await new Promise((resolve) => setTimeout(resolve, 300));
  // The library's own start and telemetry are left out, so the exact comparison covers only the
  // three calls and their order.
  const told = phone.calls.filter(([, method]) => method !== 'sendTelemetryLog' && method !== 'initialize');
  expect(told).toEqual([
    ['DdRum', 'startResource', 'photo', 'GET', 'https://a.example/?token=…', {}, 1],
    ['DdSdk', 'setUserInfo', { id: 'robin', extraInfo: {} }],
    ['DdSdk', 'clearUserInfo'],
  ]);
});
