/*
 * Signs in with a chosen test account, and rejects with `APPLE_CANCELED` if the person cancels, as
 * the native version does.
 */
import { APPLE_CANCELED, type AppleSignIn } from './appleSignIn.types';
import { chooseTestAccount } from './browser/chooseTestAccount';
import { random } from './random';

export const appleSignIn: AppleSignIn = {
  async request() {
    const { sub, token } = await chooseTestAccount('Apple', APPLE_CANCELED);
    return { user: sub, identityToken: token, nonce: random.uuid() };
  },
  isAuthorized: async () => true,
};
