/*
 * Tries `refuseInTurn` on a client that posts a review, posts again if that seems to have failed,
 * and then reads its impact. The client checks the world itself at the end, so a review stored
 * twice makes the flow throw.
 */
import { failures, refuseInTurn } from './refuseInTurn';
import { createSandbox, type Sandbox } from './sandbox';

/** A careless client: it simply sends a post again when that seems to have failed. */
async function postTwiceIfNeeded(sandbox: Sandbox): Promise<void> {
  const headers = { Authorization: `bearer ${sandbox.tokenOf('robin')}`, 'Content-Type': 'application/json' };
  const post = { appVersion: '1', platform: 'ios', type: 'general', text: 'Only once, please', hasImages: false };
  const send = (path: string, body?: object) =>
    sandbox.fetch(
      new Request(`http://sandbox.test/api/${path}`, {
        method: body ? 'POST' : 'GET',
        headers,
        body: body && JSON.stringify(body),
      }),
    );
  // A lost connection rejects instead of answering, so it is turned into `undefined` and counts as
  // not sent, just like a status of 500.
  const isSent = async () => (await send('v1/reviews/', post).catch(() => undefined))?.ok;
  if (!(await isSent())) await isSent();
  await send('v2/impact').catch(() => undefined);
  expect(sandbox.world.reviews.filter(({ text }) => text === post.text)).toHaveLength(1);
}

test('refuseInTurn makes each request of a flow fail once', async () => {
  for (const how of ['is refused', 'does not arrive']) {
    // This takes three runs: the first fails the POST, the second spares one request and fails the
    // GET, and the third spares two, finds nothing left to fail and ends the loop.
    const failed = await refuseInTurn({ begin: createSandbox, flow: postTwiceIfNeeded, how: failures[how]! });
    expect(failed).toEqual(['POST /api/v1/reviews', 'GET /api/v2/impact']);
  }
});

test('refuseInTurn throws when the flow sends no matching request', async () => {
  const run = refuseInTurn({
    begin: createSandbox,
    flow: postTwiceIfNeeded,
    how: failures['is refused']!,
    path: '/v3/',
  });
  await expect(run).rejects.toThrow('nothing was tried');
});

test('refuseInTurn throws when a flow repeats a request that was done but not answered', async () => {
  // The first POST is stored although its answer is lost, so the second one adds a copy. The count
  // is then 2 instead of 1, and the error names the request that failed.
  const run = refuseInTurn({ begin: createSandbox, flow: postTwiceIfNeeded, how: failures['is done but unanswered']! });
  await expect(run).rejects.toThrow('When POST /api/v1/reviews failed');
});
