/*
 * Runs the marketing module against the real library's JavaScript, with the native side simulated.
 * Clicks come in as device events, and calls going out are recorded in `phone.calls`, where the
 * tests read them.
 */
import { DeviceEventEmitter } from 'react-native';

import { phone } from '@test/phone';

import { marketing } from './marketing.ts';

afterEach(() => {
  // Empties the shared array itself, since a new one would not be the one that the simulated phone
  // fills.
  phone.calls.length = 0;
});

/** Simulates a click, as the native side reports it. */
const click = (event: string, data: Record<string, unknown>) =>
  DeviceEventEmitter.emit(event, { payload: JSON.stringify({ accountMeta: { appId: 'KEY' }, data }) });

test('a click on a campaign reports the campaign’s own key-value pairs', () => {
  const inApp = jest.fn();
  const push = jest.fn();
  marketing.onInAppCampaignClicked(inApp);
  marketing.onPushClicked(push);
  const pairs = { type: 'brand', brandID: 'b' };
  const campaign = { platform: 'android', campaignId: 'c', campaignName: 'Green week', campaignContext: { cid: 'c' } };

  // The pairs lie in `navigation.kvPair` here, but directly in `payload` for a push message;
  // listeners get the same object shape for both.
  click('MoEInAppCampaignClicked', { ...campaign, navigation: { navigationType: 'screen', value: '', kvPair: pairs } });
  expect(inApp.mock.calls).toEqual([[pairs]]);
  click('MoEPushClicked', { platform: 'android', isDefaultAction: true, payload: pairs });
  expect(push.mock.calls).toEqual([[pairs]]);
});

test('every call to the marketing platform names the account given at the start, and leaves out undefined values', () => {
  marketing.initialise('KEY');
  marketing.showInAppCampaigns();
  marketing.setUserEmail(undefined);
  marketing.setUserFirstName(undefined);
  marketing.setUserAttribute('identity', undefined);
  // Zero is a value, unlike the undefined ones before it, and must get through.
  marketing.setUserAttribute('credits', 0);
  marketing.trackEvent('submit_review', { rating: 5, brand: undefined }, { at: '2026-01-02T03:04:05Z' });

  // Seven calls were made, but the three with an undefined value must leave no trace.
  expect(phone.calls.map(([, method]) => method)).toEqual([
    'initialize',
    'showInApp',
    'setUserAttribute',
    'trackEvent',
  ]);
  // The third item of a recorded call is the JSON text handed to the native side.
  const told = phone.calls.map(([, , payload]) => JSON.parse(String(payload)));
  // A set with a single entry proves that all calls name the same account.
  expect(new Set(told.map(({ accountMeta }) => accountMeta.appId))).toEqual(new Set(['KEY']));
  expect(told[2].data).toMatchObject({ attributeName: 'credits', attributeValue: 0 });
  expect(told[3].data).toMatchObject({
    eventName: 'submit_review',
    eventAttributes: { generalAttributes: { rating: 5 }, dateTimeAttributes: { at: '2026-01-02T03:04:05Z' } },
  });
});
