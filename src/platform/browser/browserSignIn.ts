/*
 * Creates the browser's Firebase sign-in, which persists in local storage, or only in memory
 * without a document.
 */
import { browserLocalPersistence, initializeAuth, inMemoryPersistence } from 'firebase/auth';

import { firebaseSignIn } from '../firebaseSignIn';

const persistence = typeof document === 'undefined' ? inMemoryPersistence : browserLocalPersistence;

export const browserSignIn = firebaseSignIn((app) => initializeAuth(app, { persistence }));
