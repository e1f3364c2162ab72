/*
 * Runs the real reporter against a fake native side, logs and captures texts that contain
 * "secret", and then searches everything passed to `RNSentry` for that word.
 */
import { phone } from '@test/phone';

import { crashReports } from './crashReports.ts';

/**
 * Going through JSON reaches strings at any depth, so nested fields are cleaned too.
 */
const clean = <Report>(report: Report): Report => JSON.parse(JSON.stringify(report).replaceAll('secret', '…'));

const settled = () => new Promise((resolve) => setTimeout(resolve, 300));

/** What the reporter passes to its native side, with the reports decoded. */
const handedOver = () =>
  phone.calls
    .filter(([module]) => module === 'RNSentry')
    .map(([, method, ...given]) =>
      method === 'captureEnvelope' ? Buffer.from(String(given[0]), 'base64').toString() : JSON.stringify(given),
    );

test('crash reports and their breadcrumbs are cleaned of secrets before they leave the phone', async () => {
  const empty = async () => ({});
  // `start` calls these native methods, so they need answers before it runs.
  phone.answers = { initNativeSdk: async () => true, fetchNativeSdkInfo: empty, fetchNativeDeviceContexts: empty };
  jest.spyOn(console, 'info').mockReturnValue();
  crashReports.start({ dsn: 'https://key@reports.example/1', release: 'app@1', dist: '1', clean });
  await settled();
  // eslint-disable-next-line no-console -- the reporter records console output as breadcrumbs
  console.info('opened ?token=secret');
  crashReports.capture(new Error('Refused: secret'), { token: 'secret' });
  await settled();

  // The first two checks prove that the breadcrumb and the error did arrive; without them, the
  // last would also pass if nothing had been sent.
  const texts = handedOver();
  expect(texts).toContainEqual(expect.stringContaining('opened ?token=…'));
  expect(texts).toContainEqual(expect.stringContaining('Refused: …'));
  expect(texts.filter((text) => text.includes('secret'))).toEqual([]);
});
