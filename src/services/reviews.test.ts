/*
 * Runs the review services against a sandbox server and a real store, and checks both what was
 * requested and what the selectors then show. Each test starts with its own server and store and
 * as a visitor; logIn changes that where a member is needed. Several tests slow the server down,
 * refuse a request or cut the connection, so that local changes and answers meet in a chosen
 * order. Some compare lists with toBe, which also demands that the selector returns the very same
 * array.
 */
import { waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { issueToken } from '@sandbox/frame/tokens';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { config } from '@/app/config';
import { getItem, setItem } from '@/app/storage';
import { device } from '@/platform/device';
import { LOGGED_OUT_ACCESS_TOKEN } from '@/platform/sandboxDefaults';
import { blockReview } from '@/state/blockContent/blockContentSlice';
import type { CommentRecord, ReviewRecord } from '@/state/records/review';
import { selectReview, selectReviews, selectUserReviewsByType } from '@/state/reviews/selectors';
import { selectCountryFeedIds } from '@/state/reviews/shownReviewIds';
import { makeStore } from '@/state/store';
import type { AppThunk } from '@/state/types';
import { initializeUserId } from '@/tracking/signals';

import { reviews } from './reviews';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

/**
 * Only the authorization of later requests changes. The store is not told who is logged in, so
 * tests pass the viewer's id themselves where a service needs it.
 */
function logIn(username: string) {
  const member = server.world.people.named(username);
  setDefaultAuthorization(issueToken(server.world, { iss: 'api', sub: member._id }, 3600));
  return member;
}

// The default authorization is shared by all tests in this file, so it is set back here; otherwise
// the member of one test would still be logged in for the next.
beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  setDefaultAuthorization(LOGGED_OUT_ACCESS_TOKEN);
});

/**
 * These are functions because the requests and the state change during a test: each call reads the
 * latest value.
 */
const lastRequest = () => server.requests.at(-1);
const country = () => selectReviews(store.getState()).country;
const review = (id: string) => selectReview(store.getState(), id);

async function fetchCountry(request: object): Promise<string[]> {
  // The request is spread last, so a test can replace the empty country code. A failed page
  // resolves as well, and the ids returned are then those that the store still has.
  await store.dispatch(reviews.fetchFeedTabReviews({ feedType: 'country', countryCode: '', ...request }));
  await waitFor(() => expect(country().isLoading).toBe(false));
  return selectCountryFeedIds(store.getState());
}

test('the country feed loads its next page, and keeps its posts when that fails offline', async () => {
  // Of the 75 stored ids only the newest 60 may be sent. Since 75 - 60 = 15, the expected list
  // runs from seen-15 to seen-74.
  await setItem('reviewsToOmitNextSession', Array.from({ length: 75 }, (_, index) => `seen-${index}`).join());
  const first = await fetchCountry({ isFetchInitial: true });
  expect(first).toHaveLength(10);
  expect(lastRequest()?.query).toMatchObject({ skip: '0', countryCode: '', latitude: '' });
  expect(lastRequest()?.query.nin?.split(',')).toEqual(Array.from({ length: 60 }, (_, index) => `seen-${index + 15}`));

  // The position comes from the store, as on the screen. No nin is passed for this page, so the
  // query must not have one either.
  const both = await fetchCountry({ skip: country().skip });
  expect(both.slice(0, 10)).toEqual(first);
  expect(new Set(both).size).toBe(20);
  expect(lastRequest()?.query).not.toHaveProperty('nin');

  // Neither a like nor a failed request may change the order or the members of the feed, so the
  // selector has to return the same array as before.
  store.dispatch({ type: 'LIKING_REVIEW', reviewID: both[0]! });
  server.goOffline();
  expect(await fetchCountry({ skip: country().skip })).toBe(both);
  // With skip still at 20, another try asks for the page that failed instead of jumping over it.
  expect(country()).toMatchObject({ error: true, skip: 20 });
});

test('a page requested before a comment, an edit, a like or a deletion does not undo them', async () => {
  const [commented, edited, deleted, untouched] = (await fetchCountry({ isFetchInitial: true })) as [
    string,
    string,
    string,
    string,
  ];
  const others = review(commented)?.comments ?? [];
  // The delay opens a gap between request and answer, in which the changes below are made.
  server.beSlow(200);
  const late = fetchCountry({ isFetchInitial: true });
  // The changes must come after the start of the request; made earlier, they would not test a late
  // page.
  await waitFor(() => expect(country().isLoading).toBe(true));

  const own = { _id: 'own', text: 'Mine' } as CommentRecord;
  store.dispatch({ type: 'UPDATED_REVIEWS', _id: commented, value: { comments: [...others, own] } });
  store.dispatch({ type: 'RECEIVED_REVIEW', _id: edited, data: { ...review(edited), text: 'New words' } as never });
  store.dispatch({ type: 'LIKING_REVIEW', reviewID: edited });
  store.dispatch({ type: 'DELETED_REVIEW', reviewID: deleted, viewerID: '', reviewType: 'dish' });
  // Starting to fetch the deleted post again must not make the store forget the deletion, or the
  // late page would bring the post back.
  store.dispatch({ type: 'FETCHING_REVIEW', _id: deleted });
  // The server changes too while the request is under way. The late page must still deliver this
  // text and the new comment, so simply ignoring it would not pass.
  server.world.reviews.get(untouched)!.text = 'Renewed';
  server.world.comments.add({ ...server.world.comments.find(() => true)!, _id: 'news', review: commented });

  const shown = await late;
  // The comments are merged: those known before come first, then the viewer's own, which the
  // server does not have, then the one that only the server had.
  expect(review(commented)?.comments?.map(({ _id }) => _id)).toEqual([...others.map(({ _id }) => _id), 'own', 'news']);
  expect(review(edited)).toMatchObject({ text: 'New words', isLiked: true });
  expect(review(untouched)?.text).toBe('Renewed');
  expect(shown).toContain(edited);
  expect(shown).not.toContain(deleted);
});

test('a late page keeps likes and deletions of posts that another list has loaded meanwhile', async () => {
  const [liked, deleted] = (await fetchCountry({ isFetchInitial: true })) as [string, string];
  // The records are kept from the first store, since the new one below starts empty and knows none
  // of these posts when the late page is requested.
  const known = [review(liked), review(deleted)];
  store = makeStore();
  server.beSlow(200);
  const late = fetchCountry({ isFetchInitial: true });
  await waitFor(() => expect(country().isLoading).toBe(true));
  // This plays the other list: the posts enter the store only after the page was requested, and
  // are liked or deleted after that.
  for (const data of known as ReviewRecord[]) store.dispatch({ type: 'RECEIVED_REVIEW', _id: data._id, data });
  store.dispatch({ type: 'LIKING_REVIEW', reviewID: liked });
  store.dispatch({ type: 'DELETED_REVIEW', reviewID: deleted, viewerID: '', reviewType: 'dish' });
  const shown = await late;
  expect(shown).toContain(liked);
  expect(shown).not.toContain(deleted);
  expect(review(liked)).toMatchObject({ isLiked: true, text: known[0]?.text });
});

test('a feed ignores the answer to an older request', async () => {
  server.beSlow(200);
  const overtaken = fetchCountry({ isFetchInitial: true, countryCode: 'DE' });
  // The first request has to reach the server while it is slow. Without this wait, comeBack could
  // come first and the request for DE would not be overtaken.
  await waitFor(() => expect(server.requests).toHaveLength(1));
  server.comeBack();
  const newest = await fetchCountry({ isFetchInitial: true, countryCode: 'GB' });
  await overtaken;
  // The check means something only if the old answer has really been sent. The short pause after
  // it gives the client time to handle that answer, and wrongly show it.
  await waitFor(() => expect(server.requests[0]?.status).toBe(200));
  await new Promise((resolve) => setTimeout(resolve, 20));
  expect(selectCountryFeedIds(store.getState())).toBe(newest);
});

// Each row has a name, a function that makes the thunk, and the expected address, in which {app}
// stands for platform and version. Some rows pass values that must be overruled: with newSearch,
// the hashtag request turns skip 20 into 0, and the dish request drops skip 5 and raises limit 5
// to 10.
test.each<[string, () => AppThunk<unknown>, string]>([
  [
    'the following feed',
    () => reviews.fetchFeedTabReviews({ feedType: 'following', skip: 20, nin: 'a,b' }),
    'v1/users/feed/types=dish%2Cproduct%2Cgeneral%2Csales&skip=20&limit=10&sort=score&ascending=false' +
      '&lean=true&{app}&nin=a%2Cb',
  ],
  [
    'the first reviews of a dish',
    () => reviews.fetchDishReviews({ _id: 'd1', skip: 5, limit: 5, newSearch: true }),
    'v1/reviews/query/types=dish&dish=d1&sort=createdAt&ascending=false&limit=10&{app}',
  ],
  [
    'more reviews of a product',
    () => reviews.fetchProductReviews({ _id: 'p1', skip: 10, limit: 10 }),
    'v1/reviews/query/types=dish%2Cproduct&product=p1&sort=createdAt&ascending=false&limit=10&skip=10&lean=true&{app}',
  ],
  [
    'popular posts with a hashtag',
    () => reviews.fetchTags({ tags: 'c#', newSearch: true, skip: 20, sort: 'likesCount' }),
    'v1/reviews/hashtag/c%23?sortKey=likesCount&skip=0&limit=20&{app}',
  ],
  [
    'older posts of a member',
    () => reviews.fetchProfileFeedReviews({ _id: 'u1', reviewTypes: 'general,sales', skip: 9 }),
    'v1/reviews/query/types=general%2Csales&user=u1&sort=createdAt&ascending=false&skip=9&limit=9&lean=true&{app}',
  ],
])('the request for %s has the right path and parameters', async (_, fetch, address) => {
  logIn('robin');
  await store.dispatch(fetch());
  await waitFor(() => expect(lastRequest()?.status).toBe(200));
  const app = `platform=${device.os}&version=${config.app.version}`;
  // The expected address is the configured GraphQL address with its last part exchanged, so the
  // test does not depend on the host.
  expect(lastRequest()?.url).toBe(config.api.graphql.replace('graphql', address.replace('{app}', app)));
});

test('the personalised feed sends the installation’s id for visitors, but not for members', async () => {
  const feed = () => selectReviews(store.getState()).personalisedFeed;
  await store.dispatch(reviews.fetchPersonalisedFeedItems());
  // toEqual allows no further parameters. The id itself differs, so it only has to have at least
  // one character.
  expect(lastRequest()?.query).toEqual({ page: '1', uniqueId: expect.stringMatching(/./) });
  const first = feed().items;

  // The order counts: the id is stored first, then initializeUserId runs, and only then is the
  // feed requested as a member.
  await setItem('viewerId', logIn('robin')._id);
  await initializeUserId();
  await store.dispatch(reviews.fetchPersonalisedFeedItems({ page: 2, isRefresh: true }));
  expect(lastRequest()?.query).toEqual({ page: '2' });
  // With isRefresh, page 2 replaces the list: ten items, none of them from page 1. Appending would
  // have left the first ones in it.
  expect(feed().items.filter((id) => first.includes(id))).toEqual([]);
  expect(feed().items).toHaveLength(10);
});

test('a log-out resets the feed on the screen, but the phone remembers the chosen one', async () => {
  store.dispatch({ type: 'CHANGE_FEED_CATEGORY', category: 'following' });
  // Only the state goes back to the country feed; the stored feedView has to survive the log-out.
  store.dispatch({ type: 'LOG_OUT' });
  expect(selectReviews(store.getState()).feedStatus.category).toBe('country');
  expect(await getItem('feedView')).toBe('following');
});

test('an id from a link cannot change the path of the request', async () => {
  await store.dispatch(reviews.fetchOne('a/../../users?b=c'));
  expect(lastRequest()?.url).toContain('/v1/reviews/a%2F..%2F..%2Fusers%3Fb%3Dc?platform=');
  // Encoding leaves dots as they are, so ".." has to fail before anything is sent: the server
  // still counts one request, and the record shows an error.
  await store.dispatch(reviews.fetchOne('..'));
  expect(server.requests).toHaveLength(1);
  expect(review('..')).toEqual({ isLoading: false, error: true });
});

test('a profile can load more posts even if a hidden review is missing from its page', async () => {
  const { _id } = logIn('robin');
  const template = server.world.reviews.find(({ user, type }) => user === _id && type === 'dish')!;
  // Together with the template, these nine copies make at least ten posts, one more than the nine
  // of a page.
  for (let count = 0; count < 9; count += 1) server.world.reviews.add({ ...template, _id: server.world.newId() });
  const list = () => selectUserReviewsByType(store.getState(), _id, 'dish,product');

  await store.dispatch(reviews.fetchProfileFeedReviews({ _id, isFetchInitial: true }));
  const [hidden = ''] = list().items ?? [];
  store.dispatch(blockReview(hidden));
  // The server sends nine posts again and the hidden one is dropped, which leaves eight. Still,
  // skip must be 9 and hasMore true, because both depend on the length of the page as sent, not on
  // what is shown.
  await store.dispatch(reviews.fetchProfileFeedReviews({ _id, isFetchInitial: true }));
  expect(lastRequest()?.query.skip).toBe('0');
  expect(list()).toMatchObject({ hasMore: true, skip: 9, items: expect.not.arrayContaining([hidden]) });
  expect(list().items).toHaveLength(8);
});

describe('with a member logged in', () => {
  let reviewID: string;
  let viewerID: string;

  // The review is found through one of its comments, so it surely has one. It must be in the store
  // before the tests start, as they read it from there.
  beforeEach(async () => {
    viewerID = logIn('robin')._id;
    reviewID = server.world.comments.named('Does it like east-facing windows?').review!;
    await store.dispatch(reviews.fetchOne(reviewID));
  });

  const comments = (): CommentRecord[] => review(reviewID)?.comments ?? [];
  const question = () => comments()[0]!;

  test('a like of a comment is reverted when the server refuses', async () => {
    // The likes are emptied on the server and the review is fetched again, so that both sides
    // start without a like.
    server.world.comments.get(question()._id)!.likes = [];
    await store.dispatch(reviews.fetchOne(reviewID));
    const like = { type: 'like', commentID: question()._id, reviewID, viewerID } as const;
    server.refuse({ path: '/like', status: 500, times: 1 });
    const sent = store.dispatch(reviews.likeComment(like));
    // This is checked before the request is awaited: the like has to show at once.
    expect(question().likes).toContain(viewerID);
    await sent;
    expect(question().likes).toEqual([]);

    await store.dispatch(reviews.likeComment(like));
    // Fetching again proves that the server has the like, and that it is not just shown on the
    // screen.
    await store.dispatch(reviews.fetchOne(reviewID));
    expect(question().likes).toContain(viewerID);
  });

  test('a review disappears only after the server has deleted it', async () => {
    const deletion = { reviewID, viewerID, reviewType: 'sales' };
    // The status is 200, but the body has no success, so deleteReview must take it for a refusal
    // and keep the review.
    server.refuse({ path: '/delete', status: 200, body: { err: 'Not now' }, times: 1 });
    await store.dispatch(reviews.deleteReview(deletion));
    expect(review(reviewID)).toMatchObject({ _id: reviewID, deleting: { isLoading: false, error: true } });
    await store.dispatch(reviews.deleteReview(deletion));
    expect(review(reviewID)).toBeNull();
    expect(await fetchCountry({ isFetchInitial: true })).not.toContain(reviewID);
  });

  test.each([{ isDone: true }, { takes: 100 }])(
    'a review disappears even if its deletion got no response (%j)',
    async (how) => {
      // Status 0 plays a request without a response. As times is 1, later requests get through,
      // and deleteReview can find out what became of the post.
      server.refuse({ path: '/delete', status: 0, times: 1, ...how });
      await store.dispatch(reviews.deleteReview({ reviewID, viewerID, reviewType: 'sales' }));
      expect(review(reviewID)).toBeNull();
    },
  );

  test('a like stays on the screen when its request fails', async () => {
    // Without an id the thunk returns false at once, not a promise.
    expect(store.dispatch(reviews.likeReview({ toLike: true }))).toBe(false);
    server.goOffline();
    const { likesCount = 0 } = review(reviewID) ?? {};
    await store.dispatch(reviews.likeReview({ reviewID, toLike: true }));
    expect(review(reviewID)).toMatchObject({ isLiked: true, likesCount: likesCount + 1 });
  });
});
