import type { Account } from './rows/people';
import type { World } from './World';

/** The mail whose link lets somebody choose a new password. */
export function sendResetMail({ newId, mails, clock, signIn }: World, { _id, email }: Account): void {
  const code = newId();
  signIn.resets.set(code, _id);
  mails.add({
    _id: newId(),
    to: email,
    subject: 'Choose a new password',
    text: 'Somebody, hopefully you, asked for a new password.',
    link: `sandbox://site/reset-password?code=${code}`,
    sentAt: clock.iso(),
  });
}
