import type { Account } from './rows/people';
import type { World } from './World';

/** The mail whose link lets somebody choose a new password. */
export function sendResetMail({ newId, mails, clock }: World, { _id, email }: Account): void {
  mails.add({
    _id: newId(),
    to: email,
    subject: 'Choose a new password',
    text: 'Somebody, hopefully you, asked for a new password.',
    link: `sandbox://site/reset-password?code=${_id}`,
    sentAt: clock.iso(),
  });
}
