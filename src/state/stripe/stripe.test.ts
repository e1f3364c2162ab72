/*
 * Runs the `stripe` and `stripeOnboarding` slices together in a fresh store and reads them back
 * through their selectors, to show that changing one country leaves the others alone.
 */
import { makeStore } from '../store';
import { selectIsCheckingStripeStatus, selectIsOnboardedOnStripe } from '../stripeOnboarding/selectors';
import {
  batchSetIsOnboarded,
  setIsCheckingStripeStatus,
  setIsOnboardedOnStripe,
} from '../stripeOnboarding/stripeOnboardingSlice';
import { selectAccountCountryCodes, selectStripeSellerId } from './selectors';
import { batchSetStripeSellerId, setAccountCountryCodes, setStripeSellerId } from './stripeSlice';

test('a seller has a separate account and onboarding status for each country', () => {
  const { dispatch, getState } = makeStore();
  // Calls `getState` anew each time, so every reading reflects the dispatches before it.
  const account = (countryCode: string) => [
    selectStripeSellerId(getState(), countryCode),
    selectIsOnboardedOnStripe(getState(), countryCode),
    selectIsCheckingStripeStatus(getState(), countryCode),
  ];
  expect(account('SG')).toEqual([undefined, undefined, true]);

  // One payload serves both batch actions: each slice picks its own field from the accounts.
  const accounts = { SG: { sellerId: 's1', isOnboarded: true }, US: { sellerId: 's2', isOnboarded: false } };
  dispatch(setIsCheckingStripeStatus({ countryCode: 'SG', val: false }));
  dispatch(batchSetIsOnboarded(accounts));
  dispatch(batchSetStripeSellerId(accounts));
  // US still counts as being checked, because only SG was marked as done and a missing mark reads
  // as true.
  expect([account('SG'), account('US')]).toEqual([
    ['s1', true, false],
    ['s2', false, true],
  ]);

  // The second SG is dropped, as a set holds a value once and keeps the order of first insertion.
  dispatch(setAccountCountryCodes(['SG', 'FR', 'SG']));
  dispatch(setStripeSellerId({ countryCode: 'FR', val: 's3' }));
  dispatch(setIsOnboardedOnStripe({ countryCode: 'FR', val: true }));
  expect([account('SG'), account('FR')]).toEqual([
    ['s1', true, false],
    ['s3', true, true],
  ]);
  expect([...selectAccountCountryCodes(getState())]).toEqual(['SG', 'FR']);
});
