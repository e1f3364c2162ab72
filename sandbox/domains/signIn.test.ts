/*
 * Runs Firebase's client library against the sandbox to show that the answers of the sign-in
 * routes lead to the right users, tokens and "auth/..." codes. One client serves all tests, while
 * the server is started anew for each. Tests reach into `server.world` to move the clock, change
 * settings or read mail, and `askApi` shows whether the rest of the API accepts a token.
 */
import { initializeApp } from 'firebase/app';
import {
  connectAuthEmulator,
  createUserWithEmailAndPassword,
  fetchSignInMethodsForEmail,
  GoogleAuthProvider,
  initializeAuth,
  inMemoryPersistence,
  sendPasswordResetEmail,
  signInWithCredential,
  signInWithEmailAndPassword,
  updatePassword,
} from 'firebase/auth';

import { TEST_ORIGIN } from '@test/network';
import { startSandbox } from '@test/startSandbox';

import type { Sandbox } from '../sandbox';
import { demoMember } from '../seed/people';

const { email, password } = demoMember;

/** The service's real client library, as the app uses it. */
const auth = initializeAuth(initializeApp({ apiKey: 'any', projectId: 'sandbox' }, 'sign-in test'), {
  persistence: inMemoryPersistence,
});
// Has to come before the client's first request. From here on it sends its calls to the test
// origin, with the real service's host name as the first part of the path.
connectAuthEmulator(auth, TEST_ORIGIN, { disableWarnings: true });

let server: Sandbox;
// The tests change passwords, failure counts and settings, so none may inherit the server of
// another.
beforeEach(() => {
  server = startSandbox();
});

const askApi = async (token: string) =>
  (await fetch(`${TEST_ORIGIN}/api/v1/users/login-info`, { headers: { Authorization: `bearer ${token}` } })).status;

test('an ID token opens the API, runs out, and is renewed by the client', async () => {
  // Set before the log-in, because the lifetime is written into a token when it is issued.
  server.world.signIn.tokenLifetime = 60;
  const { user } = await signInWithEmailAndPassword(auth, email, password);
  expect(user.providerData).toMatchObject([{ providerId: 'password' }]);
  const first = await user.getIdToken();
  expect(await askApi(first)).toBe(200);

  // One second past the lifetime of 60. The same token is now refused, and `getIdToken(true)`
  // makes the client fetch a new one, whatever it believes about the one it has cached.
  server.world.clock.pass(61_000);
  expect(await askApi(first)).toBe(401);
  expect(await askApi(await user.getIdToken(true))).toBe(200);
});

test('signing up opens an account that the API does not know yet', async () => {
  const { user } = await createUserWithEmailAndPassword(auth, 'new@example.com', 'long enough');
  // A 403 rather than a 401: the token is good, but no member belongs to it.
  expect(await askApi(await user.getIdToken())).toBe(403);
  // The capital letter shows that addresses are compared without regard to case.
  expect(await fetchSignInMethodsForEmail(auth, 'New@example.com')).toEqual(['password']);
});

test('signing in again with the same Google account gives the same user', async () => {
  // The sandbox accepts plain JSON in place of a signed web token, so the test can make up any
  // Google account.
  const credential = GoogleAuthProvider.credential(JSON.stringify({ sub: 'juno', email: 'juno@example.com' }));
  const { user } = await signInWithCredential(auth, credential);
  expect(user.providerData).toMatchObject([{ providerId: 'google.com', uid: 'juno' }]);
  expect((await signInWithCredential(auth, credential)).user.uid).toBe(user.uid);
  expect(await fetchSignInMethodsForEmail(auth, 'juno@example.com')).toEqual(['google.com']);
});

// The attempts are functions so that they start inside the test, when `beforeEach` has started the
// server, and not while the table is built.
test.each([
  ['auth/email-already-in-use', () => createUserWithEmailAndPassword(auth, email, password)],
  ['auth/weak-password', () => createUserWithEmailAndPassword(auth, 'new@example.com', 'short')],
  ['auth/invalid-email', () => createUserWithEmailAndPassword(auth, 'no address', password)],
  ['auth/wrong-password', () => signInWithEmailAndPassword(auth, email, 'a guess')],
  ['auth/user-not-found', () => signInWithEmailAndPassword(auth, 'nobody@example.com', password)],
  ['auth/user-not-found', () => sendPasswordResetEmail(auth, 'nobody@example.com')],
  ['auth/invalid-credential', () => signInWithCredential(auth, GoogleAuthProvider.credential('no proof'))],
])('a request is refused with %s', async (code, attempt) => {
  await expect(attempt()).rejects.toMatchObject({ code });
});

test('guessing a password locks the account', async () => {
  const guess = () => signInWithEmailAndPassword(auth, email, 'a guess');
  // Five failures reach the limit. The sixth attempt is turned away before its password is
  // compared.
  for (let count = 0; count < 5; count += 1)
    await expect(guess()).rejects.toMatchObject({ code: 'auth/wrong-password' });
  await expect(guess()).rejects.toMatchObject({ code: 'auth/too-many-requests' });
});

test('changing the password needs a recent log-in and ends all other sessions', async () => {
  // Two sessions of the same account, each with its own tokens. Only the one that changes the
  // password receives new ones.
  const { user: other } = await signInWithEmailAndPassword(auth, email, password);
  const { user } = await signInWithEmailAndPassword(auth, email, password);
  await updatePassword(user, 'fruit-based');
  expect(await askApi(await user.getIdToken(true))).toBe(200);
  await expect(other.getIdToken(true)).rejects.toMatchObject({ code: 'auth/user-token-expired' });
  await expect(updatePassword(other, 'stolen')).rejects.toMatchObject({ code: 'auth/user-token-expired' });

  // One second more than the 300 in which a log-in counts as recent. Renewing the token does not
  // help, since it keeps the time of the original log-in.
  server.world.clock.pass(301_000);
  await user.getIdToken(true);
  await expect(updatePassword(user, 'too late')).rejects.toMatchObject({ code: 'auth/requires-recent-login' });
  // The first new password still works, so neither of the refused changes took effect.
  await expect(signInWithEmailAndPassword(auth, email, 'fruit-based')).resolves.toBeDefined();
});

test('a service that hides known addresses gives the same answers for unknown ones', async () => {
  server.world.signIn.hidesKnownAddresses = true;
  expect(await fetchSignInMethodsForEmail(auth, email)).toEqual([]);
  await expect(signInWithEmailAndPassword(auth, email, 'a guess')).rejects.toMatchObject({
    code: 'auth/invalid-credential',
  });
  await expect(signInWithEmailAndPassword(auth, 'nobody@example.com', password)).rejects.toMatchObject({
    code: 'auth/invalid-credential',
  });
});

test('a password reset sends an email with a link', async () => {
  await sendPasswordResetEmail(auth, email);
  expect(server.world.mails.named(email).link).toContain('reset-password');
});

test('signing in offline fails with a network error', async () => {
  server.goOffline();
  await expect(signInWithEmailAndPassword(auth, email, password)).rejects.toMatchObject({
    code: 'auth/network-request-failed',
  });
});
