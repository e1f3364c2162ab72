/*
 * Plays the part of Firebase's sign-in service, closely enough for its client library. Signing up
 * and logging in, by password or provider, end in `signedIn`, which notes the log-in and issues
 * tokens through `tokensOf`. The ID token and the refresh token both carry the account's count of
 * revocations and the time of the log-in. Later requests compare the count with the account's to
 * refuse tokens from before a password change, and the update route uses the time to demand a
 * recent log-in.
 */
import { Refusal } from '../frame/Refusal';
import { issueToken, readToken } from '../frame/tokens';
import type { SandboxApp } from '../frame/viewer';
import { accountWithEmail, isEmailAddress, openAccount, setPassword } from '../world/identities';
import type { Account } from '../world/rows/people';
import { sendResetMail } from '../world/sendResetMail';
import type { World } from '../world/World';

/**
 * The host name is part of the path because the client library addresses an emulator in this way.
 */
const accountsPath = '/identitytoolkit.googleapis.com/v1/accounts';
const mostFailures = 5;
/** How recent a log-in has to be to allow a new password, in seconds. */
const recently = 300;

/** An error in the service's format. Its client library turns the name into an "auth/..." code. */
const failure = (name: string) => new Refusal(400, name, { error: { code: 400, message: name } });

/** The account in a provider's token, which is plain JSON or a JSON web token. */
function providedAccount(token: string): { sub: string; email?: string } {
  // A web token has three parts with dots between them, and the middle one holds the account. Text
  // without a dot gives an empty string, which `JSON.parse` rejects. JSON without a `sub` falls
  // through to the same refusal.
  try {
    const account = JSON.parse(
      token.startsWith('{') ? token : Buffer.from(token.split('.')[1] ?? '', 'base64url').toString(),
    );
    if (account.sub) return account;
  } catch {
    // Refused below.
  }
  throw failure('INVALID_IDP_RESPONSE : The credential is malformed or has expired.');
}

/** The outside service that keeps e-mail addresses, passwords and provider log-ins. */
export function register(app: SandboxApp, world: World): void {
  const { accounts, clock, signIn } = world;

  /** What every answer that signs somebody in contains. */
  function signedIn(account: Account) {
    account.lastLoginAt = clock.iso();
    // Only failures in a row count towards the limit, since each log-in starts again from 0.
    account.failures = 0;
    return { localId: account._id, email: account.email, ...tokensOf(account) };
  }

  // In whole seconds, the unit of `auth_time` and `recently`.
  const now = () => Math.floor(clock.now() / 1000);

  // The log-in counts as happening now unless the caller passes an earlier time, as the refresh
  // route does.
  function tokensOf({ _id, email, revocations = 0 }: Account, auth_time = now()) {
    return {
      idToken: issueToken(world, { iss: 'sign-in', sub: _id, email, auth_time, revocations }, signIn.tokenLifetime),
      refreshToken: `refresh-${_id}-${revocations}-${auth_time}`,
      expiresIn: String(signIn.tokenLifetime),
    };
  }

  function checkPassword(password: unknown): asserts password is string {
    if (!password) throw failure('MISSING_PASSWORD');
    if (String(password).length < 6) throw failure('WEAK_PASSWORD : Password should be at least 6 characters');
  }

  /** The account of an ID token, and the time of its log-in. A new password revokes earlier tokens. */
  function accountOf(idToken = ''): { account: Account; signedInAt: number } {
    const claims = readToken(world, idToken);
    // Also catches a token that gives no claims, since undefined is not the expected issuer
    // either.
    if (claims?.iss !== 'sign-in') throw failure('INVALID_ID_TOKEN');
    const account = accounts.get(claims.sub);
    if (!account) throw failure('USER_NOT_FOUND');
    if (account.isDisabled) throw failure('USER_DISABLED');
    // A missing count means 0 on both sides, so accounts without any revocation match their
    // tokens.
    if ((claims.revocations ?? 0) !== (account.revocations ?? 0)) throw failure('TOKEN_EXPIRED');
    return { account, signedInAt: claims.auth_time ?? 0 };
  }

  app.post(`${accountsPath}:signUp`, async (c) => {
    const { email, password } = await c.req.json();
    if (!isEmailAddress(email)) throw failure('INVALID_EMAIL');
    checkPassword(password);
    if (accountWithEmail(world, email)) throw failure('EMAIL_EXISTS');
    return c.json(signedIn(openAccount(world, email, password)));
  });

  app.post(`${accountsPath}:signInWithPassword`, async (c) => {
    const { email, password } = await c.req.json();
    if (!password) throw failure('MISSING_PASSWORD');
    const account = accountWithEmail(world, email);
    // When known addresses are hidden, an unknown address and a wrong password have to fail with
    // the same name, here and below.
    if (!account) throw failure(signIn.hidesKnownAddresses ? 'INVALID_LOGIN_CREDENTIALS' : 'EMAIL_NOT_FOUND');
    if (account.isDisabled) throw failure('USER_DISABLED');
    // Stands before the comparison, so after five failures even the right password is refused. A
    // log-in through a provider still works and resets the count.
    if (account.failures >= mostFailures) throw failure('TOO_MANY_ATTEMPTS_TRY_LATER');
    // An account opened through a provider alone has no password, so each attempt fails here and
    // is counted.
    if (!account.password || account.password !== password) {
      account.failures += 1;
      throw failure(signIn.hidesKnownAddresses ? 'INVALID_LOGIN_CREDENTIALS' : 'INVALID_PASSWORD');
    }
    return c.json({ registered: true, ...signedIn(account) });
  });

  app.post(`${accountsPath}:signInWithIdp`, async (c) => {
    const { postBody } = await c.req.json();
    // The credential arrives as a form-encoded string inside the JSON body.
    const proof = new URLSearchParams(postBody);
    const providerId = proof.get('providerId') ?? '';
    const { sub, email = '' } = providedAccount(proof.get('id_token') ?? '');
    // An account already linked to this provider wins. Otherwise one with the same address is
    // used, and gets linked below. An empty address is not looked up, as it could match an account
    // that has none.
    const known =
      accounts.find(({ providers }) => providers[providerId] === sub) ??
      (email ? accountWithEmail(world, email) : undefined);
    const account = known ?? openAccount(world, email);
    if (account.isDisabled) throw failure('USER_DISABLED');
    account.providers[providerId] = sub;
    return c.json({ providerId, federatedId: sub, isNewUser: !known, ...signedIn(account) });
  });

  app.post(`${accountsPath}:lookup`, async (c) => {
    const { account } = accountOf((await c.req.json()).idToken);
    const { _id: localId, email, password, providers } = account;
    // The password is listed like a provider, with the address as its id. An account with a
    // password and a Google log-in gives two entries.
    const methods = [...(password ? [['password', email] as const] : []), ...Object.entries(providers)];
    return c.json({
      users: [
        {
          localId,
          email: email || undefined,
          emailVerified: !password,
          providerUserInfo: methods.map(([providerId, rawId]) => ({
            providerId,
            rawId,
            federatedId: rawId,
            email: email || undefined,
          })),
          createdAt: String(Date.parse(account.createdAt)),
          lastLoginAt: String(Date.parse(account.lastLoginAt)),
        },
      ],
    });
  });

  app.post(`${accountsPath}:update`, async (c) => {
    const { idToken, password } = await c.req.json();
    const { account, signedInAt } = accountOf(idToken);
    checkPassword(password);
    // A log-in 300 seconds ago is still accepted, one 301 seconds ago is not.
    if (now() - signedInAt > recently) throw failure('CREDENTIAL_TOO_OLD_LOGIN_AGAIN');
    setPassword(account, password);
    // The tokens are made after `setPassword`, so they carry the new count and this session goes
    // on while others end. They also count as a fresh log-in.
    return c.json({ localId: account._id, email: account.email, ...tokensOf(account) });
  });

  /** The sign-in methods of an e-mail address. */
  app.post(`${accountsPath}:createAuthUri`, async (c) => {
    const { identifier } = await c.req.json();
    if (!isEmailAddress(identifier)) throw failure('INVALID_IDENTIFIER');
    if (signIn.hidesKnownAddresses) return c.json({});
    const account = accountWithEmail(world, identifier);
    const signinMethods = account ? [...(account.password ? ['password'] : []), ...Object.keys(account.providers)] : [];
    return c.json({ registered: Boolean(account), signinMethods });
  });

  app.post(`${accountsPath}:sendOobCode`, async (c) => {
    const { email, requestType } = await c.req.json();
    if (requestType !== 'PASSWORD_RESET') throw failure('INVALID_REQ_TYPE');
    const account = accountWithEmail(world, email);
    // With hidden addresses, an unknown one gets the same answer as a known one, but no mail is
    // sent.
    if (account) sendResetMail(world, account);
    else if (!signIn.hidesKnownAddresses) throw failure('EMAIL_NOT_FOUND');
    return c.json({ email });
  });

  app.post('/securetoken.googleapis.com/v1/token', async (c) => {
    const { refresh_token } = await c.req.parseBody();
    // "refresh-abc-2-1700000000" gives the id "abc", the count 2 and the log-in time. Ids must
    // therefore contain no hyphen. A missing token leaves the id empty, which finds no account.
    const [, id = '', revocations, signedInAt] = String(refresh_token).split('-');
    const account = accounts.get(id);
    if (!account) throw failure('USER_NOT_FOUND');
    if (account.isDisabled) throw failure('USER_DISABLED');
    if (Number(revocations) !== (account.revocations ?? 0)) throw failure('TOKEN_EXPIRED');
    // Passes on the original log-in time, or else renewing a token would make an old log-in look
    // recent.
    const { idToken, refreshToken, expiresIn } = tokensOf(account, Number(signedInAt));
    return c.json({
      access_token: idToken,
      id_token: idToken,
      refresh_token: refreshToken,
      expires_in: expiresIn,
      token_type: 'Bearer',
      user_id: account._id,
      project_id: 'sandbox',
    });
  });
}
