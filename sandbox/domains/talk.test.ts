/*
 * Sends requests to a sandbox and compares the answers, and often the rows in its world, with what
 * is expected. Before each test a new sandbox is made, and three related rows are picked from it:
 * a review, a comment below it and an answer to that comment. Requests go through `ask`, which
 * acts for one member, while the chat test calls the chat functions directly. As the world is new
 * each time, no test sees what another has changed.
 */
import { askSandbox } from '@test/askSandbox';

import { replyAutomatically } from '../chat/replyAutomatically';
import { openConversation, say } from '../chat/talk';
import { createSandbox, type Sandbox } from '../sandbox';
import type { Comment, Review } from '../world/rows/posts';

let sandbox: Sandbox;
let review: Review;
let first: Comment;
let reply: Comment;

/**
 * Reads `sandbox` at the time of the call, so it only works once `beforeEach` has run.
 */
const idOf = (username: string) => sandbox.world.people.named(username)._id;

beforeEach(() => {
  sandbox = createSandbox();
  const { comments, dishes, reviews } = sandbox.world;
  const dish = dishes.named('Tempeh rendang')._id;
  review = reviews.find((row) => row.dish === dish && row.user === idOf('robin'))!;
  // The answer is looked up first, because its `responseTo` then leads to the comment above it.
  // Starting from a comment could pick one that nobody has answered.
  reply = comments.find((row) => row.review === review._id && row.responseTo !== undefined)!;
  first = comments.get(reply.responseTo)!;
});

/**
 * To act for somebody else in a request without a body, pass `undefined` as the body, since the
 * user name comes last.
 */
const ask = (method: string, path: string, body?: object, username = 'mayalim') =>
  askSandbox(sandbox, username, method, path, body);

/**
 * A body that is accepted as it stands. `more` is spread last, so each case can replace exactly
 * the field that it is about.
 */
const comment = (more: object = {}) => ({
  review: review._id,
  text: 'Save me a seat',
  receiver: review.user,
  platform: 'ios',
  likes: [],
  ...more,
});

// The bodies are functions because the table is built before `beforeEach` runs, when `review`,
// `first` and `reply` are still undefined.
test.each<[what: string, more: () => object, status: number]>([
  ['accepts a comment', () => ({}), 200],
  ['refuses a comment of spaces', () => ({ text: '  ' }), 400],
  ['refuses a comment whose receiver is not the author of the post', () => ({ receiver: idOf('kenji') }), 400],
  ['accepts an answer to a comment', () => ({ responseTo: first._id, receiver: first.user }), 200],
  [
    'accepts an answer to an answer, filed under the first comment',
    () => ({ responseTo: first._id, receiver: reply.user }),
    200,
  ],
  ['refuses an answer filed under an answer', () => ({ responseTo: reply._id, receiver: reply.user }), 400],
  [
    'refuses an answer to a comment elsewhere',
    () => ({ responseTo: sandbox.world.comments.find((row) => row.article !== undefined)!._id }),
    400,
  ],
  ['refuses a comment in the name of somebody else’s business', () => ({ restaurant: review.restaurant }), 403],
])('a post %s', async (_, more, status) => {
  const before = [...sandbox.world.comments].length;
  expect((await ask('PUT', `v1/reviews/${review._id}/comments`, comment(more()))).status).toBe(status);
  // Counts the rows as well, so that a refusal which still stores the comment fails, and so does a
  // success that stores nothing.
  expect([...sandbox.world.comments].length - before).toBe(status === 200 ? 1 : 0);
});

test('an article without an author accepts a comment without a receiver', async () => {
  const { _id } = sandbox.world.articles.named('three-words');
  const { status } = await ask('PUT', `v1/articles/${_id}/comments`, {
    article: _id,
    text: 'Which ones?',
    platform: 'ios',
  });
  expect(status).toBe(200);
});

test('a comment can only be deleted by its author, stays in the list, and can still be liked', async () => {
  const { _id } = (await ask('PUT', `v1/reviews/${review._id}/comments`, comment())).body;
  expect((await ask('PUT', `v1/reviews/comments/${_id}/like`, { type: 'like' }, 'kenji')).status).toBe(200);
  expect((await ask('DELETE', `v1/comments/${_id}`, undefined, 'robin')).status).toBe(403);
  // Deletes twice on purpose: a client that repeats its request gets 200 again, not an error.
  for (let time = 0; time < 2; time += 1) expect((await ask('DELETE', `v1/comments/${_id}`)).status).toBe(200);
  expect((await ask('PUT', `v1/reviews/comments/${_id}/like`, { type: 'like' }, 'robin')).status).toBe(200);
  const { comments } = (await ask('GET', `v1/reviews/${review._id}`)).body;
  // The new comment is expected at the end of the list. The likes have to match in full and in
  // order: kenji from before the deletion, robin from after it.
  expect(comments.at(-1)).toMatchObject({ _id, status: 'deleted', likes: [idOf('kenji'), idOf('robin')] });
});

test('the members who like a post are listed twenty at a time, and can be read by their ids', async () => {
  // More than 25 likes need at least two pages of twenty, so that the border between pages is
  // tested too.
  const liked = sandbox.world.reviews.find(({ likes, status }) => likes.length > 25 && status === 'approved')!;
  const page = async (skip: number) =>
    (await ask('GET', `v1/reviews/${liked._id}/likes/users?skip=${skip}&limit=20`)).body;
  // Four pages reach up to 80 likes. Pages beyond the end have to be empty lists, which add
  // nothing here.
  const rows = [...(await page(0)), ...(await page(20)), ...(await page(40)), ...(await page(60))];
  expect(rows.map(({ _id }) => _id)).toEqual(liked.likes);
  expect(rows[0]).toMatchObject({ username: expect.any(String), isFollowed: expect.any(Boolean) });

  // The id in the middle belongs to nobody. It has to be left out without an error, and the other
  // two keep the order in which they were asked for.
  const ids = [idOf('kenji'), 'f'.repeat(24), idOf('robin')];
  const { body } = await ask('GET', `v1/users/likedReview?users=${ids.join()}`);
  expect(body).toMatchObject([
    { username: 'kenji', isFollowed: true },
    { username: 'robin', isFollowed: true },
  ]);
  expect((await ask('GET', 'v1/users/likedReview?users=')).status).toBe(400);
});

test('a blocked member disappears from posts, comments, likes, followers and searches', async () => {
  const robin = idOf('robin');
  // A post by kenji that points to robin's review, so that robin also appears inside the post of a
  // member who is not blocked.
  const repost = sandbox.world.reviews.add({
    ...review,
    _id: sandbox.world.newId(),
    type: 'general',
    user: idOf('kenji'),
    review: review._id,
    images: [],
  });
  // The post above the comment must not be robin's own, or robin would be found there as its
  // author as well.
  const below = sandbox.world.comments.find(
    ({ user, review: id }) => user === robin && sandbox.world.reviews.get(id)?.user !== robin,
  )!;
  const seen = async () => {
    const bodies = await Promise.all([
      ask('GET', `v1/reviews/${below.review}`),
      ask('GET', 'v1/users/?query=text&text=robin'),
      ask('GET', `v2/users/${idOf('weichen')}/followers?limit=100`),
      ask('GET', `v1/users/likedReview?users=${robin}`),
      ask('GET', `v1/reviews/query/user=${robin}`),
      ask('GET', `v1/reviews/${repost._id}`),
    ]);
    // Searching the JSON text finds a member's record at any depth. A bare id, as in a list of
    // likes, does not count as being seen.
    return bodies.map(({ body }) => JSON.stringify(body).includes(`"_id":"${robin}"`));
  };
  // Without this first look, the second could pass merely because robin never appeared in an
  // answer.
  expect(await seen()).toEqual([true, true, true, true, true, true]);
  expect((await ask('PATCH', `v2/users/${idOf('mayalim')}/block`, { id: robin })).status).toBe(200);
  expect(await seen()).toEqual([false, false, false, false, false, false]);
});

// The type and the key of the record have to fit together: "user" with a `review` is refused with
// 400, while a fitting key with an unknown id gets 404.
test.each<[what: string, body: () => object, status: number]>([
  [
    'can report a post',
    () => ({ type: 'generalPost', post: { _id: review._id }, text: 'Remarks: Scam', platform: 'ios' }),
    200,
  ],
  [
    'can report a restaurant',
    () => ({ type: 'editRestaurant', restaurant: { _id: review.restaurant }, text: 'Closed', platform: 'ios' }),
    200,
  ],
  [
    'cannot report a record under the wrong key',
    () => ({ type: 'user', review: { _id: review._id }, text: 'Scam', platform: 'ios' }),
    400,
  ],
  [
    'cannot report an unknown member',
    () => ({ type: 'user', user: { _id: 'nobody' }, text: 'Scam', platform: 'ios' }),
    404,
  ],
  [
    'can report a missing restaurant',
    () => ({
      type: 'addRestaurant',
      text: 'Name: Maya',
      restaurantDetails: { name: 'A', address: 'B', city: 'C', country: 'D' },
    }),
    200,
  ],
  [
    'cannot report a missing restaurant without an address',
    () => ({
      type: 'addRestaurant',
      text: 'Name: Maya',
      restaurantDetails: { name: 'A', address: ' ', city: 'C', country: 'D' },
    }),
    400,
  ],
])('a member %s', async (_, body, status) => {
  expect((await ask('POST', 'v1/reports/', body())).status).toBe(status);
  expect(sandbox.world.complaints).toHaveLength(status === 200 ? 1 : 0);
});

test('the sandbox answers chat messages for a member only while that member has no app open', () => {
  // The reply is awaited with fake timers, so ten seconds pass at once.
  jest.useFakeTimers();
  const { chat, people, phones } = sandbox.world;
  const [author, kenji] = ['mayalim', 'kenji'].map((username) => people.named(username).streamId) as [string, string];
  const channel = openConversation(sandbox.world, [author, kenji]);
  chat.hasAutomaticReplies = true;
  // Each call says something new as the author first, so a reply left from an earlier call cannot
  // be mistaken for an answer.
  const isAnswered = () => {
    replyAutomatically(sandbox.world, channel, say(sandbox.world, channel, { author, text: 'Soup?' }));
    jest.advanceTimersByTime(10_000);
    return [...chat.messages].at(-1)?.author === kenji;
  };
  people.named('kenji').pushTokens = [{ os: 'ios', token: 'phone' }];
  // The token is the one in kenji's `pushTokens`, which is what makes this open connection count
  // as kenji's app.
  const switchOff = phones.connect('phone', () => {});
  expect(isAnswered()).toBe(false);
  switchOff();
  expect(isAnswered()).toBe(true);
  jest.useRealTimers();
});

test('unknown countries and identities are refused, and so is a gift whose amount is a text', async () => {
  // The results keep the order of the requests, whichever is answered first. In the fourth, the
  // empty identity means that none is chosen, so only "Japan" has to be known.
  const statuses = await Promise.all([
    ask('PUT', 'v1/users/update/bio', { identity: 'breatharian' }),
    ask('PUT', 'v1/users/update/bio', { home: 'Atlantis' }),
    ask('PATCH', `v2/users/${idOf('mayalim')}`, { homeCountryCode: 'ZZ' }),
    ask('PUT', 'v1/users/update/bio', { identity: '', home: 'Japan' }),
    ask('POST', 'v1/redemptions', {
      items: [{ partner: sandbox.world.partners.named('Reef Watch')._id, amount: '2' }],
    }),
  ]);
  expect(statuses.map(({ status }) => status)).toEqual([400, 400, 400, 200, 400]);
});
