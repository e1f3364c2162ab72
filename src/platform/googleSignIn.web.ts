/*
 * Signs in through a dialog of test accounts, whose token serves as the ID token.
 */
import { chooseTestAccount } from './browser/chooseTestAccount';
import { GOOGLE_CANCELED, type GoogleSignIn } from './googleSignIn.types';

export const googleSignIn: GoogleSignIn = {
  async signIn() {
    const { token } = await chooseTestAccount('Google', GOOGLE_CANCELED);
    return { idToken: token };
  },
  // The dialog asks every time.
  signOut: async () => {},
};
