import { GoogleSignin } from '@react-native-google-signin/google-signin';

import { GOOGLE_CANCELED, type GoogleSignIn } from './googleSignIn.types';

export const googleSignIn: GoogleSignIn = {
  configure: ({ webClientId }) => GoogleSignin.configure({ webClientId }),
  async hasPlayServices() {
    await GoogleSignin.hasPlayServices({ showPlayServicesUpdateDialog: true });
  },
  async signIn() {
    const answer = await GoogleSignin.signIn();
    if (answer.type === 'cancelled') throw Object.assign(new Error('Canceled'), { code: GOOGLE_CANCELED });
    const { idToken } = answer.data;
    if (!idToken) throw new Error('Google gave no ID token');
    return { idToken };
  },
};
