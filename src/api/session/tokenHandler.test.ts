/*
 * Runs the token handler on the app's `http` client against the sandbox server and its sign-in
 * service, and reads the outcome from the requests that the server recorded. A test usually calls
 * `signInAs`, makes the server refuse something, sends a request and then looks at the bearers,
 * the statuses or the calls of `keeper`. The client and the keeper are shared by the tests, while
 * the server is started anew for each.
 */
import { waitFor } from '@testing-library/react-native';

import { issueToken } from '@sandbox/frame/tokens';
import type { Sandbox } from '@sandbox/sandbox';
import type { Account } from '@sandbox/world/rows/people';
import { startSandbox } from '@test/startSandbox';

import { config } from '@/app/config';
import { setItem } from '@/app/storage';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';
import { settings } from '@/platform/settings';
import { signIn } from '@/platform/signIn';

import { http } from '../http';
import { endSession } from './session';
import { installTokenHandler } from './tokenHandler';

/**
 * `onRefused` must return a promise, since `considerLogOut` waits for it. It does not end the
 * session, so a refused member stays logged in here.
 */
const keeper = { onRenewed: jest.fn(), onRefused: jest.fn(async () => {}) };
installTokenHandler(http, keeper);

const categories = config.api.categories;
let server: Sandbox;

beforeEach(() => {
  server = startSandbox();
  jest.clearAllMocks();
});

const bearers = () => server.requests.map(({ headers }) => headers.authorization?.replace('bearer ', ''));
const statuses = () => server.requests.map(({ status }) => status);

/** Signs a member in at the sign-in service. The token that is stored on the phone lasts for the given seconds. */
async function signInAs(username = 'robin', lifetime = 3600) {
  const { accountId = '', email } = server.world.people.named(username);
  const user = await signIn.signInWithEmailAndPassword(email, 'plant-based');
  await signIn.setCurrentUser(user);
  // With a lifetime of 0 the token counts as expired at once, so `chooseMemberToken` has to wait
  // for the sign-in service.
  const stored = issueToken(server.world, { iss: 'sign-in', sub: accountId, email }, lifetime);
  await setItem('token', stored);
  server.requests.length = 0;
  return { user, stored, account: server.world.accounts.get(accountId)! };
}

const renewals = 'securetoken.googleapis.com';

test('requests use the token of the sign-in service, else the stored one, else the visitor’s', async () => {
  await http.get(categories);
  expect(bearers()).toEqual([LOGGED_OUT_ACCESS_TOKEN]);
  const { user, stored } = await signInAs();
  await http.get(categories);
  await signIn.signOut();
  // Nobody is signed in at the service now, so `fetchFirebaseToken` gives null and the stored
  // token steps in.
  await http.get(categories);
  await http.get(categories, { bearer: LOGGED_OUT_ACCESS_TOKEN });
  expect(bearers()).toEqual([await user.getIdToken(), stored, LOGGED_OUT_ACCESS_TOKEN]);
});

test('signing in changes the token of requests only after setCurrentUser', async () => {
  const { user } = await signInAs();
  await signIn.signInWithEmailAndPassword('mayalim@sandbox.test', 'plant-based');
  server.requests.length = 0;
  await http.get(categories);
  expect(bearers()).toEqual([await user.getIdToken()]);
});

test('another host gets neither the token nor the app’s headers', async () => {
  await setItem('token', server.tokenOf('robin'));
  http.defaults.headers.common['App-Version'] = '1.0.0';
  await http.get(settings.ipInfoUrl, { params: { token: settings.ipInfoToken } });
  const { headers } = server.requests.at(-1)!;
  expect(headers.authorization).toBeUndefined();
  expect(headers['app-version']).toBeUndefined();
});

test('two requests refused with 401 share one token renewal, and each is sent again', async () => {
  await signInAs();
  // Just the first two tries are refused, so the repeated ones get a 200.
  server.refuse({ path: '/categories', status: 401, times: 2 });
  const answers = await Promise.all([http.get(categories), http.get(categories)]);

  expect(answers.map(({ status }) => status)).toEqual([200, 200]);
  expect(server.requests.filter(({ path }) => path.includes(renewals))).toHaveLength(1);
  expect(keeper.onRenewed).toHaveBeenCalledWith(await signIn.currentUser()?.getIdToken());
  expect(keeper.onRefused).not.toHaveBeenCalled();
});

test('a token renewal that ends after a log-out is ignored', async () => {
  const { user } = await signInAs();
  let finish = (_: string) => {};
  const renewal = new Promise<string>((resolve) => (finish = resolve));
  const slow = jest.spyOn(signIn, 'currentUser').mockReturnValue({
    ...user,
    // The first call chooses the token of the request and is answered. The forced one after the
    // 401 hangs until `finish`.
    getIdToken: (isNew) => (isNew ? renewal : user.getIdToken()),
  });
  server.refuse({ path: '/categories', status: 401, times: 1 });
  void http.get(categories);
  // The second call of `currentUser` comes from the renewal, so the session must not end before
  // it.
  await waitFor(() => expect(slow).toHaveBeenCalledTimes(2));
  endSession();
  finish(await user.getIdToken());
  // A macrotask lets the waiting promise callbacks run first. Otherwise the check below could pass
  // too early.
  await new Promise((resolve) => setTimeout(resolve));
  expect(keeper.onRenewed).not.toHaveBeenCalled();
  slow.mockRestore();
});

test('a request is not repeated after a second 401, nor after another error', async () => {
  server.refuse({ path: '/categories', status: 401 });
  await expect(http.get(categories)).rejects.toMatchObject({ response: { status: 401 } });
  server.comeBack();
  server.refuse({ path: '/categories', status: 403 });
  await expect(http.get(categories)).rejects.toMatchObject({ response: { status: 403 } });
  // Without a stored token `refreshAuth` returns false, yet the request is still sent a second
  // time. The 403 is passed on at once, which makes three statuses.
  expect(statuses()).toEqual([401, 401, 403]);
  // Nobody was logged in.
  expect(keeper.onRefused).not.toHaveBeenCalled();
});

describe('with an expired token', () => {
  // The library renews a token half a minute before its end.
  beforeEach(() => void (server.world.signIn.tokenLifetime = 20));

  // In the first case only the second 401, after a successful renewal, shows that the token is
  // useless. In the other two the service fails with a code that `isAccountGone` knows, and
  // `askForToken` hands that error to the keeper.
  test.each<[string, (account: Account) => unknown, string | undefined]>([
    ['the renewed token is refused as well', () => server.refuse({ path: '/categories', status: 401 }), undefined],
    ['the account is disabled', (account) => (account.isDisabled = true), 'auth/user-disabled'],
    ['the tokens of the account were revoked', (account) => (account.revocations = 1), 'auth/user-token-expired'],
  ])('the member must be logged out when %s', async (_, happen, code) => {
    const { account } = await signInAs('robin', 0);
    happen(account);
    await expect(http.get(categories)).rejects.toBeDefined();
    expect(keeper.onRefused.mock.calls[0]).toEqual(code ? [expect.objectContaining({ code })] : []);
  });

  test('the member stays logged in when the sign-in service is unreachable', async () => {
    await signInAs('robin', 0);
    server.refuse({ path: renewals, status: 0 });
    server.refuse({ path: '/categories', status: 401 });
    // The stored token has expired, so the request waits for the service and fails with its error.
    // That error is none of `finalCodes`, so the keeper is not asked.
    await expect(http.get(categories)).rejects.toBeDefined();
    expect(keeper.onRefused).not.toHaveBeenCalled();
  });
});

test('a stored token that is still valid is used without waiting for a slow renewal', async () => {
  const { stored } = await signInAs();
  const slow = jest.spyOn(signIn, 'currentUser').mockReturnValue({
    ...signIn.currentUser()!,
    // This promise never settles. The race in `chooseMemberToken` ends after 20 ms through
    // `delay`, and the stored token, good for an hour, is sent.
    getIdToken: () => new Promise(() => {}),
  });
  await http.get(categories);
  slow.mockRestore();
  expect(bearers()).toEqual([stored]);
});
