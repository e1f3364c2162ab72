/*
 * Checks which language the app starts in and what a failed switch does later. The first test
 * feeds a stored choice and a phone language to the lookup. The second runs `switchLanguage` on
 * fake timers, with a Portuguese table that throws while `mockOffline` is true.
 */
import { setItem } from '@/app/storage';
import { setPreferredLocales } from '@/platform/locales.web';

import { i18n } from '@/i18n/i18n';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { makeStore } from '@/state/store';

import { getLanguageFromLocalStorageOrDevice, switchLanguage } from './language';

/**
 * The `mock` prefix matters: Jest hoists `jest.mock` and rejects factories that use other outer
 * variables.
 */
let mockOffline = false;
jest.mock('@/i18n/tables/pt.json', () => {
  if (mockOffline) throw new Error('The file did not come');
  return jest.requireActual('@/i18n/tables/pt.json');
});

afterEach(async () => {
  setPreferredLocales('en');
  await i18n.changeLanguage('en');
});

test.each([
  ['ja', 'fr', 'ja'],
  ['de', 'fr', 'fr'],
  ['de', 'de', 'en'],
])('with %s chosen on a phone in %s, the app starts in %s', async (chosen, phone, language) => {
  await setItem('language', chosen);
  setPreferredLocales(phone);
  expect(await getLanguageFromLocalStorageOrDevice()).toBe(language);
});

test('a language whose texts failed to load is used once they arrive, unless another one is chosen meanwhile', async () => {
  jest.useFakeTimers();
  const { dispatch, getState } = makeStore();
  const spoken = () => [selectDeviceLanguage(getState()), i18n.language, i18n.t('app.cancel')];
  mockOffline = true;
  expect(await dispatch(switchLanguage('pt'))).toBe(false);
  expect(spoken()).toEqual(['en', 'en', 'Cancel']);

  await dispatch(switchLanguage('it'));
  mockOffline = false;
  // The retry for Portuguese fell due after 5000 ms, but found a newer choice and dropped out.
  await jest.advanceTimersByTimeAsync(60_000);
  expect(spoken()).toEqual(['it', 'it', 'Annulla']);

  mockOffline = true;
  await dispatch(switchLanguage('pt'));
  mockOffline = false;
  await jest.advanceTimersByTimeAsync(5000);
  expect(spoken()).toEqual(['pt', 'pt', 'Cancelar']);
});
