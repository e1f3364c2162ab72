import { initializeApp, type FirebaseApp } from 'firebase/app';
import {
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  fetchSignInMethodsForEmail,
  GoogleAuthProvider,
  initializeAuth,
  inMemoryPersistence,
  OAuthProvider,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithEmailAndPassword,
  updateCurrentUser,
  updatePassword,
  type Auth,
  type AuthCredential,
  type User,
} from 'firebase/auth';

import { settings } from './settings';

import { sandboxOrigin } from './sandboxAddress';
import type { SignInService } from './signIn.types';

const { firebaseApiKey, firebaseAuthDomain, firebaseProjectId, isSignInPlayed } = settings;

/** Also a slow line needs less for a token, in ms. */
const USUAL = 5000;
const MOST_TRIES = 12;

/**
 * Whatever a member asks for waits for a token that still lasts, and the library waits up to a minute for that, also when the
 * line has long been good again. So what hangs is asked for once more. The library takes whatever `fetch` there is.
 */
function insistOnTokens(): void {
  const { fetch } = globalThis;
  globalThis.fetch = (...request) => {
    if (!String(request[0]).includes('securetoken.googleapis.com')) return fetch(...request);
    return new Promise((resolve, reject) => {
      let tries = 0;
      const ask = () => {
        tries += 1;
        if (tries === MOST_TRIES) clearInterval(timer);
        fetch(...request)
          .then(resolve, reject)
          .finally(() => clearInterval(timer));
      };
      const timer = setInterval(ask, USUAL);
      ask();
    });
  };
}

/**
 * The sign-in service through its own client library, which works alike on phones and in browsers;
 * they differ only in where the library keeps the user.
 */
export function firebaseSignIn(open: (app: FirebaseApp) => Auth): SignInService {
  insistOnTokens();
  const options = { apiKey: firebaseApiKey, authDomain: firebaseAuthDomain, projectId: firebaseProjectId };
  const phone = open(initializeApp(options));
  // The library has one user for each of its apps, and replaces them as soon as somebody signs in.
  const door = initializeAuth(initializeApp(options, 'door'), { persistence: inMemoryPersistence });
  if (isSignInPlayed) {
    for (const auth of [phone, door]) connectAuthEmulator(auth, sandboxOrigin, { disableWarnings: true });
  }
  return serviceOf(phone, door);
}

const serviceOf = (phone: Auth, door: Auth): SignInService => ({
  ready: () => phone.authStateReady(),
  currentUser: () => phone.currentUser,
  keep: (user) => updateCurrentUser(phone, user as User),
  signOut: () => phone.signOut(),

  fetchSignInMethodsForEmail: (email) => fetchSignInMethodsForEmail(door, email),
  createUserWithEmailAndPassword: async (email, password) =>
    (await createUserWithEmailAndPassword(door, email, password)).user,
  signInWithEmailAndPassword: async (email, password) => (await signInWithEmailAndPassword(door, email, password)).user,
  updatePassword: (user, password) => updatePassword(user as User, password),
  appleCredential: (idToken, rawNonce) => new OAuthProvider('apple.com').credential({ idToken, rawNonce }),
  googleCredential: (idToken) => GoogleAuthProvider.credential(idToken),
  signInWithCredential: async (credential) => (await signInWithCredential(door, credential as AuthCredential)).user,
  sendPasswordResetEmail: (email) => sendPasswordResetEmail(door, email),
  setLanguageCode(code) {
    door.languageCode = code;
  },
});
