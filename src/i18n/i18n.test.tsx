/*
 * Checks looking up texts by key, telling valid keys from others, and rendering texts in
 * components. The tests share one `i18n` object, whose language outlasts a test and is therefore
 * reset after each.
 */
import { act, render, screen } from '@testing-library/react-native';
import { Text } from 'react-native';

import { COPY } from './copy';
import { i18n, Trans, useTranslation } from './i18n';
import { isTextKey, type TextKey } from './textKeys';

// `act` is needed because changing the language notifies mounted components, which then render
// again.
afterEach(() => act(() => i18n.changeLanguage('en')));

// Values are filled in by a single pass with a replacer function, so neither `{{a}}` nor `$&`
// inside a value is expanded.
test.each([
  ['a placeholder gets its value', 'product.kmAway', { km: 2.5 }, '2.5 km away'],
  ['markup in a value stays as typed', 'blockMember.blockMember', { username: '<b>&"</b>' }, 'Block <b>&"</b>'],
  [
    'placeholders inside a value are not filled in',
    'blockMember.blockMember',
    { username: '{{a}}$t(app.yes)$&' },
    'Block {{a}}$t(app.yes)$&',
  ],
  [
    'a missing value becomes empty text',
    'sharing.dish',
    { dishName: 'Soup', restaurantName: undefined },
    'Want a bite of this: Soup by ?',
  ],
  ['without any values, placeholders become empty text', 'product.kmAway', undefined, ' km away'],
  [
    'a number does not select a plural form',
    'collections.manageScreen.deletingItems',
    { numOfItems: 3 },
    'Please wait while we delete 3 item',
  ],
  [
    'an unused value changes nothing',
    'salesPost.formErrors.titleMaxLength',
    { length: 60 },
    'Title cannot be longer than 60 characters',
  ],
] as const)('%s', (_, key, values, text) => {
  expect(i18n.t(key, values)).toBe(text);
});

test('a key without a text is returned as it is, and isTextKey returns false for it', () => {
  for (const key of ['sharing.store', 'salesPost.delivery', 'salesPost.10:30, by bike.']) {
    expect(isTextKey(key)).toBe(false);
    expect(i18n.t(key as TextKey)).toBe(key);
  }
  expect(isTextKey('salesPost.delivery.pickup')).toBe(true);
  // Every object inherits `toString`, so a plain property lookup would take this for a key.
  expect(isTextKey('salesPost.toString')).toBe(false);
});

/**
 * The prefix applies only to this `t`, so 'writeOne' means 'tags.writeOne'. `Trans` looks texts up
 * without a prefix and needs full keys.
 */
function Reward() {
  const { t, i18n: current } = useTranslation('tags');
  return (
    <Text>
      {current.language} {t('writeOne')} {Object.keys(t('sections', { returnObjects: true })).join()}{' '}
      <Trans
        i18nKey="reviewReward.title"
        values={{ rewardAmount: '1.50' }}
        components={{ reward: <Text testID="reward" /> }}
      />{' '}
      <Trans i18nKey="checkoutModal.summaryPage.whyToDonate" components={{ emoji: <Text>✨</Text> }} />
    </Text>
  );
}

test('components show tagged texts, and follow a change of the language', async () => {
  render(<Reward />);
  // The sparkles are the element's own child, which `Trans` replaces only if there are words
  // between the tags.
  expect(screen.getByText(/^en Write one now! recent,popular Amazing, you got US\$1\.50 Your/)).toHaveTextContent(
    /means a lot ✨ Our/,
  );
  expect(screen.getByTestId('reward')).toHaveTextContent('US$1.50');

  await act(() => i18n.changeLanguage('ja'));
  // Read this after the change of language, since `COPY.ja` gives English until it is loaded.
  // Taking the expected words from the table lets translators reword them without breaking the
  // test.
  const [beforeReward = ''] = COPY.ja.reviewReward.title.split('<reward>');
  const text = screen.getByText(/^ja /);
  expect(text).toHaveTextContent(COPY.ja.tags.writeOne, { exact: false });
  expect(text).toHaveTextContent(beforeReward.trim(), { exact: false });
});
