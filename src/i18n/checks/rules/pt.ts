/*
 * Sets the Portuguese exceptions for the translation check. A path under `sameAsEnglish` is an
 * obligation: translating its text is a fault until the path is removed here.
 */
import { hashtags, listingLabels, type TranslationRules } from '../translationRules';

export const rules: TranslationRules = {
  sameAsEnglish: [
    ...hashtags,
    'app.tags',
    'editProfile.profileFields.email',
    'simpleSignUp.textInput.email.label',
    'profile.vouchers',
    'settings.vouchers',
    'vouchers.header',
    'vouchers.vouchers',
    'voucherTerms.header',
    'settings.feedback',
    'salesPost.delivery.pickup',
    'checkoutModal.title',
    'simpleSignUp.button.login',
    ...listingLabels,
  ],
  sharedWords: [],
  hasSpacesBetweenWords: true,
};
