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

/** How long to wait for a token, in ms, before asking again. Even a slow connection needs less. */
const USUAL = 5000;
const MOST_TRIES = 12;

/**
 * Every request of a member waits for a valid token, and the library waits up to a minute for a new one, even if the
 * connection is good again. So hanging requests for a token are sent again. The library uses the global `fetch`.
 */
function retryTokenRequests(): void {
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
  retryTokenRequests();
  const options = { apiKey: firebaseApiKey, authDomain: firebaseAuthDomain, projectId: firebaseProjectId };
  const userAuth = open(initializeApp(options));
  // Each app of the library has one user, whom a sign-in replaces at once. So people sign in at a second app, "door".
  const signInAuth = initializeAuth(initializeApp(options, 'door'), { persistence: inMemoryPersistence });
  if (isSignInPlayed) {
    for (const auth of [userAuth, signInAuth]) connectAuthEmulator(auth, sandboxOrigin, { disableWarnings: true });
  }
  return serviceOf(userAuth, signInAuth);
}

const serviceOf = (userAuth: Auth, signInAuth: Auth): SignInService => ({
  ready: () => userAuth.authStateReady(),
  currentUser: () => userAuth.currentUser,
  keep: (user) => updateCurrentUser(userAuth, user as User),
  signOut: () => userAuth.signOut(),

  fetchSignInMethodsForEmail: (email) => fetchSignInMethodsForEmail(signInAuth, email),
  createUserWithEmailAndPassword: async (email, password) =>
    (await createUserWithEmailAndPassword(signInAuth, email, password)).user,
  signInWithEmailAndPassword: async (email, password) =>
    (await signInWithEmailAndPassword(signInAuth, email, password)).user,
  updatePassword: (user, password) => updatePassword(user as User, password),
  appleCredential: (idToken, rawNonce) => new OAuthProvider('apple.com').credential({ idToken, rawNonce }),
  googleCredential: (idToken) => GoogleAuthProvider.credential(idToken),
  signInWithCredential: async (credential) =>
    (await signInWithCredential(signInAuth, credential as AuthCredential)).user,
  sendPasswordResetEmail: (email) => sendPasswordResetEmail(signInAuth, email),
  setLanguageCode(code) {
    signInAuth.languageCode = code;
  },
});
