/*
 * Runs the sign-in against a simulated library that keeps its state between calls, so that the
 * order of the calls matters.
 */
import { phone } from '@test/phone';

import { googleSignIn } from './googleSignIn.ts';

/** Simulates the library's native side, which remembers the last account and uses it again without asking. */
function simulateLibrary() {
  // The state after a restart of the app: an account is remembered, but nothing is configured yet.
  let [isConfigured, isKnown, choices] = [false, true, 0];
  phone.answers = {
    configure: async () => {
      isConfigured = true;
    },
    playServicesAvailable: async () => true,
    hasPreviousSignIn: () => isKnown,
    signOut: async () => {
      // Makes a test fail if the code signs out before it has configured the library.
      if (!isConfigured) throw new Error('apiClient is null - call configure() first');
      isKnown = false;
    },
    signIn: async () => {
      if (!isKnown) choices += 1;
      isKnown = true;
      return { idToken: 'token' };
    },
  };
  return { isKnown: () => isKnown, choices: () => choices };
}

test('every sign-in with Google asks for the account again', async () => {
  const library = simulateLibrary();
  expect(await googleSignIn.signIn()).toEqual({ idToken: 'token' });
  await googleSignIn.signIn();
  // One choice for each sign-in: the first forgets the remembered account, the second the one just
  // chosen.
  expect(library.choices()).toBe(2);
});

test('signing out of Google forgets an account from an earlier run of the app', async () => {
  const library = simulateLibrary();
  await googleSignIn.signOut();
  expect(library.isKnown()).toBe(false);
  phone.calls.length = 0;
  await googleSignIn.signOut();
  // Without a remembered account, signing out stops after this question.
  expect(phone.calls.map(([, method]) => method)).toEqual(['hasPreviousSignIn']);
});
