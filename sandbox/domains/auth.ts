import { html } from 'hono/html';

import { Refusal } from '../frame/Refusal';
import { apiToken } from '../frame/tokens';
import { memberOf, type SandboxApp } from '../frame/viewer';
import { readingPage } from '../site/sitePage';
import { newPerson } from '../world/newPerson';
import type { Account } from '../world/rows/people';
import { sendResetMail } from '../world/sendResetMail';
import type { World } from '../world/World';

export function register(app: SandboxApp, world: World): void {
  const { accounts, people, clock } = world;
  const accountOf = (email: unknown) =>
    accounts.find((row) => row.email === String(email).trim().toLowerCase());

  const isTaken = {
    email: (email: string) => Boolean(people.find((person) => person.email === email.toLowerCase())),
    username: (name: string) =>
      Boolean(people.find(({ username }) => username.toLowerCase() === name.toLowerCase())),
  };

  app.post('/api/v1/auth/login', async (c) => {
    const { email, password } = await c.req.json();
    if (!email || !password) throw new Refusal(400, 'MissingCredentialsError');
    const account = accountOf(email);
    const person = account && people.find(({ accountId }) => accountId === account._id);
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
    return c.json(isTaken[type](value) ? 1 : 0);
  });

  /** Somebody who comes from the sign-in service brings their account; anybody else gets one here. */
  function accountFor({ email, firebaseUid }: Record<string, string | undefined>): Account {
    const known = firebaseUid ? accounts.get(firebaseUid) : accountOf(email);
    if (known) return known;
    if (firebaseUid) throw new Refusal(400, 'UnknownAccountError');
    const now = clock.iso();
    const account = { email: String(email).toLowerCase(), providers: {}, failures: 0, createdAt: now, lastLoginAt: now };
    return accounts.add({ _id: world.newId(), ...account });
  }

  app.post('/api/v1/auth/signup', async (c) => {
    const { username = '', email = '', password, firebaseUid, referralCode } = await c.req.json();
    if (!/^[a-z\d-]{1,20}$/i.test(username)) throw new Refusal(400, 'InvalidUsernameError');
    if (!email || !password) throw new Refusal(400, 'MissingCredentialsError');
    if (isTaken.username(username) || isTaken.email(email)) throw new Refusal(409, 'DuplicateUserError');
    if (referralCode && !people.find((person) => person.referralCode === referralCode))
      throw new Refusal(400, 'InvalidReferralCodeError');

    const account = accountFor({ email, firebaseUid });
    account.password = password;
    people.add(
      newPerson(world, { _id: world.newId(), username, email: email.toLowerCase(), accountId: account._id }),
    );
    return c.json({ success: true });
  });

  app.post('/api/v1/auth/sendPasswordReset', async (c) => {
    const account = accountOf((await c.req.json()).email);
    if (!account) return c.json({ success: false, message: 'Nobody has signed up with this address.' });
    sendResetMail(world, account);
    return c.json({ success: true });
  });

  /** Where the mail leads. */
  app.get('/site/reset-password', (c) =>
    readingPage(
      c,
      'Choose a new password',
      html`<form method="post">
        <input name="password" type="password" minlength="8" required autocomplete="new-password" />
        <button>Save</button>
      </form>`,
    ),
  );
  app.post('/site/reset-password', async (c) => {
    const account = accounts.get(c.req.query('code'));
    const { password } = await c.req.parseBody();
    if (!account || !password) throw new Refusal(400, 'This link is no longer valid');
    Object.assign(account, { password: String(password), failures: 0 });
    return readingPage(c, 'Your new password is saved', html`<p>You can log in with it now.</p>`);
  });
}
