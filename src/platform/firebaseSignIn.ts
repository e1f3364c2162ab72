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

const { firebaseApiKey, firebaseAuthDomain, firebaseProjectId, isSignInSimulated } = settings;

/** How long to wait for a token before asking again. Even a slow connection needs less. */
const RETRY_MS = 5000;
const MAX_TRIES = 12;

/**
 * Every request of a member waits for a valid token, and the library waits up to a minute for a new one, even if the
 * connection is good again. So hanging requests for a token are sent again. The global `fetch` does this from now on,
 * since the library uses it.
 */
function retryTokenRequests(): void {
  const { fetch } = globalThis;
  globalThis.fetch = (...request) => {
    if (!String(request[0]).includes('securetoken.googleapis.com')) return fetch(...request);
    return new Promise((resolve, reject) => {
      let tries = 0;
      const send = () => {
        tries += 1;
        if (tries === MAX_TRIES) clearInterval(timer);
        fetch(...request)
          .then(resolve, reject)
          .finally(() => clearInterval(timer));
      };
      const timer = setInterval(send, RETRY_MS);
      send();
    });
  };
}

/**
 * Uses the client library of the sign-in service, which works in the same way on phones and in browsers. They only
 * store the user in different places, which `createAuth` chooses.
 */
export function firebaseSignIn(createAuth: (app: FirebaseApp) => Auth): SignInService {
  retryTokenRequests();
  const options = { apiKey: firebaseApiKey, authDomain: firebaseAuthDomain, projectId: firebaseProjectId };
  const userAuth = createAuth(initializeApp(options));
  // The library keeps one current user for each `FirebaseApp`, whom every sign-in replaces at once. So people sign in
  // through a second `FirebaseApp`, "door", and the user of the first one changes only with `setCurrentUser`.
  const signInAuth = initializeAuth(initializeApp(options, 'door'), { persistence: inMemoryPersistence });
  if (isSignInSimulated) {
    for (const auth of [userAuth, signInAuth]) connectAuthEmulator(auth, sandboxOrigin, { disableWarnings: true });
  }
  return createService(userAuth, signInAuth);
}

const createService = (userAuth: Auth, signInAuth: Auth): SignInService => ({
  ready: () => userAuth.authStateReady(),
  currentUser: () => userAuth.currentUser,
  setCurrentUser: (user) => updateCurrentUser(userAuth, user as User),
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
