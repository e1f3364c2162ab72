import { setItem } from '@/app/storage';
import { setPreferredLocales } from '@/platform/locales.web';

import { getLanguageFromLocalStorageOrDevice } from './language';

afterEach(() => setPreferredLocales('en'));

test.each([
  ['ja', 'fr', 'ja'],
  ['de', 'fr', 'fr'],
  ['de', 'de', 'en'],
])('chosen %s on a phone in %s starts in %s', async (chosen, phone, language) => {
  await setItem('language', chosen);
  setPreferredLocales(phone);
  expect(await getLanguageFromLocalStorageOrDevice()).toBe(language);
});
