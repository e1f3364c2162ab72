import { GoogleSignin } from '@react-native-google-signin/google-signin';

import { GOOGLE_CANCELED, type GoogleSignIn } from './googleSignIn.types';
import { settings } from './settings';

/** The library does nothing before this call, not even sign out an account that it remembers from an earlier run. */
const configure = () => GoogleSignin.configure({ webClientId: settings.googleWebClientId });

async function signOut(): Promise<void> {
  if (!GoogleSignin.hasPreviousSignIn()) return;
  configure();
  await GoogleSignin.signOut();
}

export const googleSignIn: GoogleSignIn = {
  async signIn() {
    configure();
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
    // Otherwise the library would use the last account again without asking.
    await signOut();
    const answer = await GoogleSignin.signIn();
    if (answer.type === 'cancelled') throw Object.assign(new Error('Canceled'), { code: GOOGLE_CANCELED });
    const { idToken } = answer.data;
    if (!idToken) throw new Error('Google gave no ID token');
    return { idToken };
  },
  signOut,
};
