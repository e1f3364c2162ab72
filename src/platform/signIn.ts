/*
 * Builds the sign-in service on Firebase with a persistence that keeps the user in the app's
 * `storage`. `firebaseSignIn` receives a function that sets up authentication for the app it is
 * given.
 */
import * as firebaseAuth from 'firebase/auth';

import { firebaseSignIn } from './firebaseSignIn';
import type { SignInService } from './signIn.types';
import { storage } from './storage';

interface AsyncStore {
  getItem(key: string): Promise<string | null>;
  setItem(key: string, value: string): Promise<void>;
  removeItem(key: string): Promise<void>;
}

/** Exists only in the library's build for React Native; its types describe the build for browsers. */
const { getReactNativePersistence } = firebaseAuth as unknown as {
  getReactNativePersistence(store: AsyncStore): firebaseAuth.Persistence;
};

const persistence = getReactNativePersistence({
  // `storage` works synchronously, so `async` supplies the promises, and a missing key becomes the
  // null that `AsyncStore` requires.
  getItem: async (key) => storage.get(key) ?? null,
  setItem: async (key, value) => storage.set(key, value),
  removeItem: async (key) => storage.delete(key),
});

export const signIn: SignInService = firebaseSignIn((app) => firebaseAuth.initializeAuth(app, { persistence }));
