/*
 * Checks what reaches the analytics, crash and marketing services, by way of recorders that keep
 * the arguments of each call and can be told to fail. The hook below resets the recorders and the
 * app state, but not the event history, which lives in the module. Tests therefore look at its
 * newest entry, or fill all ten places first.
 */
import { analyticsRecorder } from '@/platform/analytics.web';
import { setAppState } from '@/platform/appState.web';
import { crashRecorder } from '@/platform/crashReports.web';
import { marketingRecorder } from '@/platform/marketing.web';

import { getLatestHistory, sendEvent, trackMoE, trackUserProperties } from './analytics';

beforeEach(() => {
  for (const recorder of [analyticsRecorder, crashRecorder, marketingRecorder]) {
    // Undoes a `fail()` from an earlier test. The list of calls is then emptied in place, since it
    // belongs to the recorder.
    recorder.work();
    recorder.calls.length = 0;
  }
  setAppState('active');
});

const logged = () => analyticsRecorder.calls.map(({ given }) => given);

// Each run of characters other than letters, digits and underscores becomes one underscore, so ` -
// ` gives a single one. The last name is cut after 40 characters, in the middle of `button`. The
// history keeps the original.
test.each([
  ['view activity', 'view_activity'],
  ['already_clean_2', 'already_clean_2'],
  ['tap - twice', 'tap_twice'],
  ['optionals_action_restaurant-submit-button-pressed', 'optionals_action_restaurant_submit_butto'],
])('the event "%s" is logged as %s, and remembered as it was sent', async (event, name) => {
  await sendEvent({ event, data: { screen_name: 'feed' } });
  expect(logged()).toEqual([[name, { screen_name: 'feed' }]]);
  expect(getLatestHistory()[0]).toEqual({ time: expect.any(String), event, data: { screen_name: 'feed' } });
});

test('the history has the latest ten events, newest first, and none from the background', async () => {
  // Twelve events for ten places: the history ends up with 12 down to 3, while all twelve are
  // logged. The background event is missing from both.
  for (let number = 1; number <= 12; number += 1) await sendEvent({ event: `event ${number}` });
  setAppState('background');
  await sendEvent({ event: 'unseen' });
  expect(getLatestHistory().map(({ event }) => event)).toEqual(
    Array.from({ length: 10 }, (_, index) => `event ${12 - index}`),
  );
  expect(logged()).toHaveLength(12);
});

test('an event without a name is remembered, but not logged', async () => {
  // An empty object still counts as data, so the entry keeps it.
  await sendEvent({ data: {} });
  expect(getLatestHistory()[0]?.data).toEqual({});
  expect(logged()).toEqual([]);
});

test('a failed event is reported, and rejects only for callers who wait for it', async () => {
  // Both calls below fail. The first is not awaited, and passes only because `sendEvent` handles
  // the rejection itself while returning the same promise to those who wait.
  analyticsRecorder.fail();
  // An unhandled rejection would fail the test.
  void sendEvent({ event: 'tap back' });
  await expect(sendEvent({ event: 'tap back' })).rejects.toThrow();
  // Lets the pending promise callbacks run, so that both reports have arrived before they are
  // counted.
  await new Promise(setImmediate);
  expect(crashRecorder.calls.map(({ given }) => given)).toEqual(Array(2).fill(['Event tracking failed']));
});

test('the marketing platform gets the viewer’s properties, with defaults for most of what is missing', () => {
  // Without an `_id`, nothing is sent, not even the username.
  trackUserProperties();
  trackUserProperties({ username: 'jane' });
  expect(marketingRecorder.calls).toEqual([]);

  trackUserProperties({ _id: 'u1', email: 'jane@shop.com', createdAt: '2023-05-01T10:00:00Z', followedBrands: ['b'] });
  // Counts of missing lists are 0 and missing countries are empty, but identity, first name and
  // donations are passed on as undefined. The date is rewritten in full ISO form, with
  // milliseconds.
  expect(marketingRecorder.calls.map(({ name, given }) => [name, ...given])).toEqual([
    ['setUserUniqueId', 'u1'],
    ['setUserEmail', 'jane@shop.com'],
    ['setUserAttribute', 'Identity', undefined],
    ['setUserFirstName', undefined],
    ['setUserDateAttribute', 'Sign-up Date', '2023-05-01T10:00:00.000Z'],
    ['setUserAttribute', 'Review Count', 0],
    ['setUserAttribute', 'Brands Followed Count', 1],
    ['setUserAttribute', 'Restaurants Followed Count', 0],
    ['setUserAttribute', 'Collections Followed Count', 0],
    ['setUserAttribute', 'Donations Count', undefined],
    ['setUserAttribute', 'Donated Amount', undefined],
    ['setUserAttribute', 'App Version', '1.0.0'],
    ['setUserAttribute', 'App Build', '1'],
    ['setUserAttribute', 'Home Country', ''],
    ['setUserAttribute', 'Home Country Code', ''],
  ]);
});

test.each([undefined, 'yesterday'])(
  'a viewer with the sign-up date "%s" still gets all other attributes',
  (createdAt) => {
    trackUserProperties({ _id: 'u1', createdAt });
    // One call fewer than the 15 of a complete viewer: only the date is skipped, because a missing
    // or unreadable one cannot be converted.
    expect(marketingRecorder.calls).toHaveLength(14);
  },
);

test('a failure of the marketing platform does not reach its callers', () => {
  marketingRecorder.fail();
  trackUserProperties({ _id: 'u1' });
  trackMoE('tap_map');
  // The recorder notes a call even if it fails, so this also shows that the first failure did not
  // keep the second function from running.
  expect(marketingRecorder.calls.at(-1)).toEqual({ name: 'trackEvent', given: ['tap_map', {}, {}] });
});
