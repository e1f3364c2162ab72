/*
 * Runs sign-in against the sandbox, with a password and with the credentials that the Google and
 * Apple dialogs yield. Signing in returns a user without making it the current one, so the first
 * test looks at both. Dialogs are answered by pressing a button of the latest entry in
 * `shownDialogs`.
 */
import { startSandbox } from '@test/startSandbox';

import { appleSignIn } from './appleSignIn';
import { shownDialogs } from './dialogs.web';
import { googleSignIn } from './googleSignIn';
import { signIn } from './signIn';

test('an account signs in with its password, gets new tokens on demand and signs out', async () => {
  startSandbox();
  const email = 'new.person@example.com';
  expect(await signIn.fetchSignInMethodsForEmail(email)).toEqual([]);
  const { uid } = await signIn.createUserWithEmailAndPassword(email, 'plant-based');
  await signIn.signOut();
  expect(signIn.currentUser()).toBeNull();

  expect(await signIn.fetchSignInMethodsForEmail(email)).toEqual(['password']);
  await expect(signIn.signInWithEmailAndPassword(email, 'wrong')).rejects.toMatchObject({
    code: 'auth/wrong-password',
  });
  const user = await signIn.signInWithEmailAndPassword(email, 'plant-based');
  // The equal `uid` shows that the same account was found, and null that `setCurrentUser` is still
  // needed.
  expect([user.uid, signIn.currentUser()]).toEqual([uid, null]);
  await signIn.setCurrentUser(user);
  expect(signIn.currentUser()).toMatchObject({ email, providerData: [{ providerId: 'password' }] });
  // Without `true`, a token that is still valid is reused.
  expect(await user.getIdToken()).toBe(await user.getIdToken());
  expect(await user.getIdToken(true)).toBeTruthy();
});

test('people can sign in with Google and Apple, and a cancelled dialog is reported', async () => {
  startSandbox();
  // Not awaited yet, since the promise settles only after a button of the dialog is pressed.
  const choice = googleSignIn.signIn();
  shownDialogs.at(-1)?.press('Juno Park');
  const { idToken } = await choice;
  const user = await signIn.signInWithCredential(signIn.googleCredential(idToken));
  expect(user).toMatchObject({ email: 'juno.park@example.com', providerData: [{ providerId: 'google.com' }] });

  const closed = appleSignIn.request();
  shownDialogs.at(-1)?.press('Cancel');
  await expect(closed).rejects.toMatchObject({ code: '1001' });

  const nameless = appleSignIn.request();
  shownDialogs.at(-1)?.press('Someone without an e-mail address');
  const { identityToken, nonce } = await nameless;
  const other = await signIn.signInWithCredential(signIn.appleCredential(identityToken, nonce));
  expect(other.email).toBeNull();
  // An account without an address must get its own `uid` and not be merged with the Google user's.
  expect(other.uid).not.toBe(user.uid);
});
