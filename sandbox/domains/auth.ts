/*
 * Handles login, signup, the check for taken addresses and names, and password resets. Accounts
 * hold the passwords and people hold the profiles, joined by `accountId`, so a login finds the
 * account by its address first and then the person who belongs to it. Signup makes all its
 * refusals before it opens an account or adds a person, so a refused request leaves neither
 * behind. An inviter is rewarded last, once the new member exists.
 */
import { Refusal } from '../frame/Refusal';
import { apiToken } from '../frame/tokens';
import { memberOf, type SandboxApp } from '../frame/viewer';
import {
  accountWithEmail,
  isUsername,
  memberNamed,
  memberWithEmail,
  openAccount,
  setPassword,
} from '../world/identities';
import { addShare } from '../world/money';
import { newPerson } from '../world/newPerson';
import { sendResetMail } from '../world/sendResetMail';
import type { Person } from '../world/rows/people';
import { tell } from '../world/tell';
import type { World } from '../world/World';

/** The credits with which invited members start, in US dollars. */
const INVITATION_CREDITS = 1;

export function register(app: SandboxApp, world: World): void {
  const { people } = world;

  function rewardInviter(inviter: Person, invitedId: string): void {
    addShare(world, inviter._id);
    tell(world, { type: 'userReferralSuccess', sender: invitedId, receiver: inviter._id });
  }

  app.post('/api/v1/auth/login', async (c) => {
    const { email, password } = await c.req.json();
    if (!email || !password) throw new Refusal(400, 'MissingCredentialsError');
    const account = accountWithEmail(world, email);
    // An account can exist without a person, as signup below reckons with accounts that were there
    // before the member.
    const person = account && people.find(({ accountId }) => accountId === account._id);
    // An unknown address, an account without a member and a wrong password all get the same
    // answer.
    if (!person || account.password !== password) throw new Refusal(400, 'IncorrectCredentialsError');
    return c.json({ success: true, token: apiToken(world, person) });
  });

  app.get('/api/v1/users/login-info', (c) => {
    const { _id, username } = memberOf(c);
    return c.json({ _id, username });
  });

  app.get('/api/v1/auth/check/:type/:value', (c) => {
    const { type, value } = c.req.param();
    if (type !== 'email' && type !== 'username') throw new Refusal(400, 'Only addresses and names can be checked');
    const owner = type === 'email' ? memberWithEmail(world, value) : memberNamed(world, value);
    // The answer is a bare number: 1 if somebody has the address or name, 0 if it is free.
    return c.json(owner ? 1 : 0);
  });

  app.post('/api/v1/auth/signup', async (c) => {
    const { username = '', email = '', password, firebaseUid, referralCode } = await c.req.json();
    if (!isUsername(username)) throw new Refusal(400, 'InvalidUsernameError');
    if (!email || !password) throw new Refusal(400, 'MissingCredentialsError');
    if (memberNamed(world, username) || memberWithEmail(world, email)) throw new Refusal(409, 'DuplicateUserError');
    // Every user name is a referral code.
    const inviter = referralCode ? memberNamed(world, referralCode) : undefined;
    // An unknown code stops the signup, while a missing one only means that nobody is rewarded.
    if (referralCode && !inviter) throw new Refusal(400, 'InvalidReferralCodeError');

    // Members who have signed up at the sign-in service have an account there already. Everybody else gets one now.
    const known = accountWithEmail(world, email);
    // The id must be that of the account with this address. If there is no such account,
    // `known?._id` is undefined and every id that is sent gets refused.
    if (firebaseUid && firebaseUid !== known?._id) throw new Refusal(403, 'The account is not the one of this address');
    const account = known ?? openAccount(world, email, password);
    if (firebaseUid) account.password ??= password;
    else if (known) setPassword(known, password);
    const { _id } = people.add(
      newPerson(world, {
        _id: world.newId(),
        username,
        email: email.toLowerCase(),
        accountId: account._id,
        invitedBy: inviter?._id,
        impactCredits: inviter ? INVITATION_CREDITS : 0,
      }),
    );
    // Needs the id of the added person, who is the sender of the message to the inviter.
    if (inviter) rewardInviter(inviter, _id);
    return c.json({ success: true });
  });

  app.post('/api/v1/auth/sendPasswordReset', async (c) => {
    const account = accountWithEmail(world, (await c.req.json()).email);
    if (!account) return c.json({ success: false, message: 'Nobody has signed up with this address.' });
    sendResetMail(world, account);
    return c.json({ success: true });
  });
}
