import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { getItem } from '@/app/storage';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';
import { updateExchangeRate } from '@/state/exchangeRate/exchangeRateSlice';
import { selectExchangeRate } from '@/state/exchangeRate/selectors';
import { makeStore } from '@/state/store';

import { fetchExchangeRate, setCurrencyFromLocation } from './exchangeRate';

test('a fetched exchange rate is stored, and a failed request does not change it', async () => {
  const server = startSandbox();
  setDefaultAuthorization(LOGGED_OUT_ACCESS_TOKEN);
  const { dispatch, getState } = makeStore();
  const fetchRate = async () =>
    dispatch(updateExchangeRate({ from: 'SGD', to: 'EUR', val: await fetchExchangeRate('SGD', 'EUR') }));

  await fetchRate();
  const rate = selectExchangeRate(getState(), 'SGD', 'EUR');
  expect(rate).toBeGreaterThan(0);
  expect(rate).not.toBe(1);

  server.goOffline();
  await expect(fetchRate()).rejects.toThrow();
  expect(selectExchangeRate(getState(), 'SGD', 'EUR')).toBe(rate);
});

test.each([
  ['FR', 'EUR'],
  ['', 'USD'],
  ['XX', 'USD'],
  [undefined, 'USD'],
])('the currency of a new member in the country %p is %s', async (countryCode, currency) => {
  const { dispatch, getState } = makeStore();
  const { country } = getState().location;
  const location = countryCode === undefined ? undefined : { country: { ...country, countryCode } };
  await dispatch(setCurrencyFromLocation(location));
  expect(await getItem('currencyCode')).toBe(currency);
  expect(getState().currencyCode.fetched).toBe(false);
});
