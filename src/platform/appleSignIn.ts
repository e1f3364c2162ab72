/*
 * Signs a person in through Apple's dialog with a new nonce for each request, and turns a
 * cancellation into the app's own error code. It can also look up later whether Apple still lists
 * that user as authorized.
 */
import {
  AppleAuthenticationCredentialState,
  AppleAuthenticationScope,
  getCredentialStateAsync,
  signInAsync,
} from 'expo-apple-authentication';
import { CryptoDigestAlgorithm, digestStringAsync } from 'expo-crypto';

import { APPLE_CANCELED, type AppleSignIn } from './appleSignIn.types';
import { random } from './random';

const isCancellation = (error: unknown) => (error as { code?: string }).code === 'ERR_REQUEST_CANCELED';

export const appleSignIn: AppleSignIn = {
  async request() {
    // Apple's token contains the digest. The sign-in service gets the nonce, and checks that it matches.
    const nonce = random.uuid();
    const digest = await digestStringAsync(CryptoDigestAlgorithm.SHA256, nonce);
    try {
      const { user, identityToken } = await signInAsync({
        requestedScopes: [AppleAuthenticationScope.FULL_NAME, AppleAuthenticationScope.EMAIL],
        nonce: digest,
      });
      if (!identityToken) throw new Error('Apple gave no identity token');
      return { user, identityToken, nonce };
    } catch (error) {
      // Only a cancellation gets the new code. Other errors, such as the missing token above,
      // reach the caller unchanged.
      throw isCancellation(error) ? Object.assign(new Error('Canceled'), { code: APPLE_CANCELED }) : error;
    }
  },
  isAuthorized: async (user) => (await getCredentialStateAsync(user)) === AppleAuthenticationCredentialState.AUTHORIZED,
};
