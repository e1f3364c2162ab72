import { browserLocalPersistence, initializeAuth, inMemoryPersistence } from 'firebase/auth';

import { firebaseSignIn } from './firebaseSignIn';
import type { SignInService } from './signIn.types';

const persistence = typeof document === 'undefined' ? inMemoryPersistence : browserLocalPersistence;

export const signIn: SignInService = firebaseSignIn((app) => initializeAuth(app, { persistence }));
