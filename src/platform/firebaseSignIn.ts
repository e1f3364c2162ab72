import { initializeApp, type FirebaseApp } from 'firebase/app';
import {
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  fetchSignInMethodsForEmail,
  GoogleAuthProvider,
  OAuthProvider,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithEmailAndPassword,
  type Auth,
  type AuthCredential,
} from 'firebase/auth';

import { settings } from './settings';

import { sandboxOrigin } from './sandboxAddress';
import type { SignInService } from './signIn.types';

const { firebaseApiKey, firebaseAuthDomain, firebaseProjectId, isSignInPlayed } = settings;

/**
 * The sign-in service through its own client library, which works alike on phones and in browsers;
 * they differ only in where the library keeps the user.
 */
export function firebaseSignIn(open: (app: FirebaseApp) => Auth): SignInService {
  const auth = open(
    initializeApp({ apiKey: firebaseApiKey, authDomain: firebaseAuthDomain, projectId: firebaseProjectId }),
  );
  if (isSignInPlayed) connectAuthEmulator(auth, sandboxOrigin, { disableWarnings: true });
  return serviceOf(auth);
}

const serviceOf = (auth: Auth): SignInService => ({
  ready: () => auth.authStateReady(),
  currentUser: () => auth.currentUser,

  fetchSignInMethodsForEmail: (email) => fetchSignInMethodsForEmail(auth, email),
  createUserWithEmailAndPassword: async (email, password) =>
    (await createUserWithEmailAndPassword(auth, email, password)).user,
  signInWithEmailAndPassword: async (email, password) =>
    (await signInWithEmailAndPassword(auth, email, password)).user,
  appleCredential: (idToken, rawNonce) => new OAuthProvider('apple.com').credential({ idToken, rawNonce }),
  googleCredential: (idToken) => GoogleAuthProvider.credential(idToken),
  signInWithCredential: async (credential) => (await signInWithCredential(auth, credential as AuthCredential)).user,
  sendPasswordResetEmail: (email) => sendPasswordResetEmail(auth, email),
  setLanguageCode(code) {
    auth.languageCode = code;
  },
  signOut: () => auth.signOut(),
});
