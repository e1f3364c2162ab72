/*
 * Tests what members may do with accounts, posts and pictures, by sending requests to a sandbox.
 * `ask` sends one in the name of a member, and `logIn` gives back only the status of a login.
 * Where an answer does not show the effect of a request, the tests look into `sandbox.world`. They
 * rely on seeded members such as "robin" and "mayalim", and on their posts.
 */
import { askSandbox } from '@test/askSandbox';

import { createSandbox, type Sandbox } from '../sandbox';
import { demoMember } from '../seed/people';

let sandbox: Sandbox;
beforeEach(() => {
  // The tests change passwords, follows and posts, so with a shared sandbox one test would spoil
  // the next.
  sandbox = createSandbox();
});

const idOfMember = (username: string) => sandbox.world.people.named(username)._id;

const ask = (username: string, method: string, path: string, body: object = {}) =>
  askSandbox(sandbox, username, method, path, method === 'GET' ? undefined : body);

const logIn = async (email: string, password = demoMember.password) =>
  (await ask('mayalim', 'POST', 'v1/auth/login', { email, password })).status;

test('a member can log in with a new email address, which must not belong to somebody else', async () => {
  expect((await ask('robin', 'PUT', 'v1/users/update/bio', { email: 'Leaf@example.com' })).body.success).toBe(true);
  expect([await logIn('leaf@example.com'), await logIn(demoMember.email)]).toEqual([200, 400]);

  // Both ways to change an address must refuse one that is taken: the first route reports it as
  // `err` in its answer, the second by the status 400.
  const taken = { email: 'MayaLim@sandbox.test' };
  expect((await ask('robin', 'PUT', 'v1/users/update/bio', taken)).body).toHaveProperty('err');
  expect((await ask('robin', 'PATCH', `v2/users/${idOfMember('robin')}`, taken)).status).toBe(400);
});

test('signing up with somebody else’s account of the sign-in service is refused', async () => {
  const firebaseUid = sandbox.world.people.named('robin').accountId;
  const account = { username: 'thief', email: 'thief@example.com', password: 'mine now', firebaseUid };
  expect((await ask('mayalim', 'POST', 'v1/auth/signup', account)).status).toBe(403);
  // The owner's password still works, so the refused sign-up has not taken over the account.
  expect(await logIn(demoMember.email)).toBe(200);
});

test('only members of a business can comment in its name', async () => {
  const restaurant = sandbox.world.restaurants.named('Green Fork')._id;
  const review = sandbox.world.reviews.find((row) => row.restaurant === restaurant);
  const comment = { text: 'Come back soon', receiver: review!.user, restaurant, platform: 'ios' };
  // The two requests differ only in who sends them: "weichen" may speak for the restaurant,
  // "robin" may not.
  const statuses = ['weichen', 'robin'].map((name) => ask(name, 'PUT', `v1/reviews/${review!._id}/comments`, comment));
  expect((await Promise.all(statuses)).map(({ status }) => status)).toEqual([200, 403]);
});

test('only the author of a post can delete its pictures', async () => {
  const post = sandbox.world.reviews.find(({ user, images }) => user === idOfMember('robin') && images.length > 0)!;
  const before = post.images.length;
  const path = `v1/images/${post.images[0]}/delete`;
  // The refusal has to be tried first, because after the deletion the path no longer leads to a
  // picture.
  expect((await ask('mayalim', 'PUT', path)).status).toBe(403);
  expect((await ask('robin', 'PUT', path)).status).toBe(200);
  expect((await ask('robin', 'GET', `v1/reviews/${post._id}`)).body.images).toHaveLength(before - 1);
});

test('the link in a reset email sets a new password only once', async () => {
  await ask('robin', 'POST', 'v1/auth/sendPasswordReset', { email: demoMember.email });
  const address = sandbox.world.mails.named(demoMember.email).link!.replace('sandbox://', 'http://sandbox.test/');
  const code = new URL(address).searchParams.get('code')!;
  const choose = async (password: string) => {
    const body = String(new URLSearchParams({ code, password }));
    const headers = { 'Content-Type': 'application/x-www-form-urlencoded' };
    return (await sandbox.fetch(new Request(address, { method: 'POST', headers, body }))).status;
  };
  // The order matters. A password that is too short is refused without using up the code, the
  // second try succeeds and uses it up, and so the third fails although its password is long
  // enough.
  expect([await choose('short'), await choose('fresh basil'), await choose('another one')]).toEqual([400, 200, 400]);
  expect(await logIn(demoMember.email, 'fresh basil')).toBe(200);
});

test('a member who has left is no longer found or followed, and their listings are closed', async () => {
  const { _id } = sandbox.world.people.named('mayalim');
  expect((await ask('mayalim', 'DELETE', `v2/users/${_id}`, { username: 'mayalim' })).status).toBe(200);
  const listings = sandbox.world.reviews.filter(({ user, type }) => user === _id && type === 'sales');
  // Comparing sets shows that every listing is sold. If the member had no listings, the first set
  // would be empty and the test would fail instead of proving nothing.
  expect(new Set(listings.map(({ sales }) => sales?.status))).toEqual(new Set(['sold']));
  expect((await ask('robin', 'GET', `v1/users/minimal/${_id}`)).status).toBe(404);
  expect((await ask('robin', 'GET', 'v1/users/?query=text&text=former')).body).toEqual([]);
  expect(sandbox.world.people.named('robin').followedUsers).not.toContain(_id);
});

test('signing up with a username as referral code rewards both members, and the new one’s actions send notifications', async () => {
  // The code is in capitals while the username is "robin", so the referral must ignore the case.
  const account = { username: 'nora', email: 'nora@example.com', password: 'green apples', referralCode: 'ROBIN' };
  expect((await ask('mayalim', 'POST', 'v1/auth/signup', account)).status).toBe(200);
  expect((await ask('nora', 'GET', 'v2/impact')).body.impactCredits).toBe(1);

  const robin = idOfMember('robin');
  expect(sandbox.world.redemptions.find(({ user, amount }) => user === robin && amount === 1)).toBeDefined();
  const post = sandbox.world.reviews.find(({ user }) => user === robin)!;
  const maya = idOfMember('mayalim');
  const mention = { id: maya, type: 'user', name: 'mayalim' };
  const annotatedText = `Look, @[mayalim](user-${maya})`;
  // The new member follows, stops and follows again, yet only one "followSuccess" is expected
  // below: a repeated follow must not notify twice. The requests run one after the other, because
  // each builds on the state that the last one left.
  for (const [method, path, body] of [
    ['POST', `v1/users/${robin}/follow`],
    ['DELETE', `v1/users/${robin}/follow`],
    ['POST', `v1/users/${robin}/follow`],
    [
      'PUT',
      `v1/reviews/${post._id}/comments`,
      { text: 'Look, @mayalim', annotatedText, taggedEntities: [mention], receiver: robin, platform: 'ios' },
    ],
  ] as const)
    expect((await ask('nora', method, path, body)).status).toBe(200);

  const notificationsOf = async (username: string) => {
    // "%2B" is an encoded plus sign, which separates the types. A bare plus in a query would be
    // read as a space.
    const query = 'type=followSuccess%2BuserReferralSuccess%2BcommentReviewTag&limit=100';
    const { body } = await ask(username, 'GET', `v1/actions/query?${query}`);
    return body
      .filter((row: { sender: { username: string } }) => row.sender.username === 'nora')
      .map((row: { type: string }) => row.type)
      .sort();
  };
  expect(await notificationsOf('robin')).toEqual(['followSuccess', 'userReferralSuccess']);
  expect(await notificationsOf('mayalim')).toEqual(['commentReviewTag']);
});
