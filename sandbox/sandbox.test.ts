/*
 * Checks the sandbox from outside, by sending requests as a client would and comparing the answers
 * with its world. Each test starts with a new sandbox, so changed records, a moved clock or
 * trouble left switched on can't reach the next one. Time passes by moving the world's clock, not
 * by waiting.
 */
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';

import { createSandbox, type Sandbox } from './sandbox';
import { demoMember } from './seed/people';

let sandbox: Sandbox;
beforeEach(() => {
  sandbox = createSandbox();
});

interface Question {
  method?: string;
  token?: string;
  body?: unknown;
  origin?: string;
}

/**
 * Sends one request to the current sandbox, by default with the token of a visitor who isn't
 * logged in. The answer is always parsed as JSON, so a path that answers with a page or an empty
 * body would make this reject.
 */
async function ask(
  path: string,
  { method = 'GET', token = LOGGED_OUT_ACCESS_TOKEN, body, origin = 'http://sandbox.test' }: Question = {},
) {
  const headers = { Authorization: `bearer ${token}`, 'Content-Type': 'application/json' };
  const answer = await sandbox.fetch(
    new Request(origin + path, { method, headers, body: body ? JSON.stringify(body) : undefined }),
  );
  return { status: answer.status, body: await answer.json() };
}

test('answers depend on the token: an unknown one, the visitor’s, a member’s, an expired one', async () => {
  expect((await ask('/api/v1/categories/', { token: 'made-up' })).status).toBe(401);
  expect((await ask('/api/v1/categories/')).status).toBe(200);
  // The visitor's token is known, so this is 403 and not 401: the token is accepted, but there is
  // no member behind it.
  expect((await ask('/api/v1/users/login-info')).status).toBe(403);

  const { token } = (await ask('/api/v1/auth/login', { method: 'POST', body: demoMember })).body;
  const { body } = await ask('/api/v1/users/login-info', { token });
  expect(body).toEqual({
    _id: sandbox.world.people.named(demoMember.username)._id,
    username: demoMember.username,
  });

  // The token comes from a real log-in, and 31 days on the world's clock are enough for it to
  // expire. The same path answered the visitor with 200 above, so the 401 is due to the token.
  sandbox.world.clock.pass(31 * 24 * 3600 * 1000);
  expect((await ask('/api/v1/categories/', { token })).status).toBe(401);
});

test('private fields are sent to the member alone, and left out on request', async () => {
  const path = `/api/v1/users/minimal/${demoMember.username}?platform=ios`;
  expect((await ask(path)).body).not.toHaveProperty('email');
  // The member's own token would bring the email, too, so its absence here comes from
  // `excludeFields`. The interests show that the other private fields are still sent.
  const own = await ask(`${path}&excludeFields=reviews,email`, { token: sandbox.tokenOf('robin') });
  expect(own.body.interests).toHaveLength(3);
  expect(own.body).not.toHaveProperty('email');
  expect((await ask('/api/v1/users/minimal/nobody')).status).toBe(404);
});

test('parameters after "query/" and after "?" are read alike, and select the page', async () => {
  const parameters = 'types=dish%2Cproduct&sort=createdAt&limit=5&images=true&countryCode=SG';
  const direct = await ask(`/api/v1/reviews/query/${parameters}&skip=5`);
  const afterQuestionMark = await ask(`/api/v1/reviews/query/?${parameters}&skip=5`);
  const first = await ask(`/api/v1/reviews/query?${parameters}`);
  expect(direct.body).toHaveLength(5);
  expect(afterQuestionMark.body).toEqual(direct.body);
  // The oldest request comes first, so this is the direct one. Its parameters were part of the
  // path, but they are recorded apart from it, with "%2C" decoded to a comma.
  expect(sandbox.requests[0]).toMatchObject({
    path: '/api/v1/reviews/query',
    query: { types: 'dish,product', skip: '5' },
    status: 200,
  });

  // The first page has no `skip` and the direct one skips 5, so ten different ids prove that the
  // two pages don't overlap.
  const ids = [...first.body, ...direct.body].map(({ _id }) => _id);
  expect(new Set(ids).size).toBe(10);
});

test('a profile change shows in the next answer and inside other records, and only its own member can make it', async () => {
  const token = sandbox.tokenOf('robin');
  const { _id } = sandbox.world.people.named(demoMember.username);
  const avatar = 'http://sandbox.test/media/delivery/portrait/new/public';
  // The key with a dot changes one field inside `store`. `impactCredits` is sent along to show
  // that members can't set it themselves.
  await ask(`/api/v2/users/${_id}`, {
    method: 'PATCH',
    token,
    body: { avatar, 'store.name': 'Leaves', impactCredits: 1000 },
  });

  const [review] = (await ask(`/api/v1/reviews/query/user=${_id}&limit=1`)).body;
  expect(review.user.avatar).toBe(avatar);
  // Another client knows the sandbox under another host, and has to find the picture, too.
  const { body: user } = await ask(`/api/v1/users/minimal/${_id}`, {
    token,
    origin: 'http://192.0.2.1:4400',
  });
  expect(user).toMatchObject({
    avatar: 'http://192.0.2.1:4400/media/delivery/portrait/new/public',
    store: { name: 'Leaves' },
  });
  // Looks at the stored record, because an answer might merely leave the field out.
  expect(sandbox.world.people.get(_id)?.impactCredits).not.toBe(1000);

  const somebodyElse = sandbox.world.people.named('mayalim')._id;
  expect((await ask(`/api/v2/users/${somebodyElse}`, { method: 'PATCH', token, body: { name: 'Mine' } })).status).toBe(
    403,
  );
});

test('the sandbox goes offline, refuses requests and delays answers on demand', async () => {
  sandbox.goOffline();
  // A `TypeError` is also what the platform's `fetch` rejects with when there is no connection, so
  // clients can handle both alike.
  await expect(ask('/api/v1/categories/')).rejects.toThrow(TypeError);
  sandbox.comeBack();

  sandbox.refuse({ method: 'get', path: 'v1/categories', status: 500, times: 1 });
  // This path doesn't match the rule, so it doesn't use up the single refusal. The next request
  // does, and the one after it succeeds again.
  expect((await ask('/api/v2/interests')).status).toBe(200);
  expect((await ask('/api/v1/categories/')).status).toBe(500);
  expect((await ask('/api/v1/categories/')).status).toBe(200);

  sandbox.beSlow(60_000);
  const controller = new AbortController();
  // With a delay of a minute, this can only end in time if aborting rejects at once, without
  // waiting for the answer.
  const waiting = sandbox.fetch(new Request('http://sandbox.test/flags', { signal: controller.signal }));
  controller.abort();
  await expect(waiting).rejects.toThrow('aborted');
});

test('while reads are behind, each change shows after its delay, but a new member is known at once', async () => {
  const { clock } = sandbox.world;
  const token = sandbox.tokenOf('robin');
  const read = async () => (await ask('/api/v1/users/minimal/robin', { token })).body.description;
  const write = (description: string) =>
    ask('/api/v1/users/update/bio', { method: 'PUT', token, body: { description } });
  const before = await read();
  // Reads now show the world as it was 3000 ms ago. "One" and the collection are written at 0 and
  // "Two" at 2000, so reads find the old text at 2000, "One" at 3000 and "Two" at 5000.
  sandbox.beBehind(3000);
  await write('One');
  // The answer to the POST already holds the new collection, although a GET for it is still
  // answered with 404 two seconds later.
  const { collection } = (await ask('/api/v1/collections', { method: 'POST', token, body: { name: 'New' } })).body;
  clock.pass(2000);
  await write('Two');
  expect(await read()).toBe(before);
  expect((await ask(`/api/v1/collections/${collection._id}`, { token })).status).toBe(404);
  clock.pass(1000);
  expect(await read()).toBe('One');
  expect((await ask(`/api/v1/collections/${collection._id}`, { token })).status).toBe(200);
  clock.pass(2000);
  expect(await read()).toBe('Two');

  // Signing up, logging in and reading the own profile follow each other without any time passing.
  // If new members were held back like other changes, the last step would not find this one.
  const wren = { username: 'wren', email: 'wren@example.com', password: 'correct horse' };
  await ask('/api/v1/auth/signup', { method: 'POST', body: wren });
  const login = (await ask('/api/v1/auth/login', { method: 'POST', body: wren })).body;
  expect((await ask('/api/v1/users/minimal/wren', { token: login.token })).body.email).toBe(wren.email);

  await write('Three');
  expect(await read()).toBe('Two');
  // Ending the trouble also ends the delay, so "Three" shows without the clock being moved.
  sandbox.comeBack();
  expect(await read()).toBe('Three');
});

test('every record that another one refers to exists', () => {
  const { world } = sandbox;
  // Tables are recognized by being iterable and having `named`, so a table added to the world is
  // checked without a change here.
  const tables = Object.values(world).filter(
    (value) => value && typeof value === 'object' && Symbol.iterator in value && 'named' in value,
  );
  const ids = new Set(tables.flatMap((table) => [...table]).map(({ _id }) => _id));
  // These ids are valid targets without being rows of a table: items live inside their
  // collections, and businesses are known just from the brands and restaurants that name them.
  const items = [...world.collections].flatMap((collection) => collection.items).map(({ _id }) => _id);
  const businesses = [...world.brands, ...world.restaurants].map(({ business }) => business);
  const known = new Set([...ids, ...items, ...businesses]);

  // Searching the JSON text finds ids at any depth and in any field. The matches include their
  // quotes, which `slice(1, -1)` removes before the comparison.
  const named = JSON.stringify(tables.map((table) => [...table])).match(/"[0-9a-f]{24}"/g) ?? [];
  // Without this, a pattern that matches nothing would let the test pass with an empty list.
  expect(named.length).toBeGreaterThan(1000);
  expect(named.filter((id) => !known.has(id.slice(1, -1)))).toEqual([]);
});
