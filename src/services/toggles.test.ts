/*
 * Puts likes, follows and a save through the same tests: the last of several quick presses wins,
 * an older answer does not undo a press, and the screen agrees with the server after a failure. A
 * table builds the thing for each case and says how to press it and how to read its state on the
 * server and on the screen, so the tests need not know what they press. Each test starts with a
 * new sandbox, a new store and a logged-in member.
 */
import { waitFor } from '@testing-library/react-native';

import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';

import { http } from '@/api/http';
import { selectCollection } from '@/state/collections/selectors';
import { selectIsFollowing, selectIsFollowingHashtag } from '@/state/follows/selectors';
import { selectReview } from '@/state/reviews/selectors';
import { makeStore } from '@/state/store';
import type { AppThunk } from '@/state/types';
import { selectViewer } from '@/state/users/selectors';

import { services } from './services';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;
let viewerID: string;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  viewerID = logIn(server, store)._id;
});

/**
 * Looked up by name at each call, so it gives the record as it is now. The member from `logIn`
 * must be robin, or the server and the screen would be compared for different people.
 */
const me = () => server.world.people.named('robin');
const viewer = () => selectViewer(store.getState());

/** A thing that robin neither likes nor follows yet. */
interface Thing {
  /** `isOn` is the state before the press. */
  press: (isOn: boolean) => AppThunk<unknown>;
  /** Whether robin likes or follows it. */
  atServer: () => boolean;
  onScreen: () => boolean;
  /** Reads it again, where the viewer's record does not tell it. */
  read?: () => AppThunk<unknown>;
}

/**
 * These are functions because `server` and `store` exist only once `beforeEach` has run, while the
 * names are needed earlier, to define the tests. The names matter: the last test leaves out those
 * that start with "a like".
 */
const things: Record<string, () => Thing | Promise<Thing>> = {
  async 'a like of a review'() {
    const row = server.world.reviews.find(({ likes, status }) => status === 'approved' && !likes.includes(viewerID))!;
    const reviewID = row._id;
    // The store must have the review before the press, as `onScreen` looks for it there.
    await store.dispatch(services.reviews.fetchOne(reviewID));
    return {
      // `toLike` is the state that is wanted, so the state before the press is turned round. The
      // follows below take the state before the press as it is.
      press: (isOn) => services.reviews.likeReview({ reviewID, toLike: !isOn }),
      atServer: () => server.world.reviews.get(reviewID)!.likes.includes(viewerID),
      onScreen: () => Boolean(selectReview(store.getState(), reviewID)?.isLiked),
      read: () => services.reviews.fetchOne(reviewID),
    };
  },
  async 'a like of a comment'() {
    // Only a comment on a review will do, because the review is what gets read into the store.
    const { _id: commentID, review: reviewID = '' } = server.world.comments.find(
      ({ review, likes }) => Boolean(review) && !likes.includes(viewerID),
    )!;
    await store.dispatch(services.reviews.fetchOne(reviewID));
    const comment = () => selectReview(store.getState(), reviewID)?.comments?.find(({ _id }) => _id === commentID);
    return {
      press: (isOn) => services.reviews.likeComment({ type: isOn ? 'unlike' : 'like', commentID, reviewID, viewerID }),
      atServer: () => server.world.comments.get(commentID)!.likes.includes(viewerID),
      onScreen: () => Boolean(comment()?.likes?.includes(viewerID)),
      read: () => services.reviews.fetchOne(reviewID),
    };
  },
  'a follow of a member'() {
    const { _id: userID } = server.world.people.find(
      ({ _id }) => _id !== viewerID && !me().followedUsers.includes(_id),
    )!;
    return {
      press: (isFollowing) => services.users.follow({ userID, viewerID, isFollowing }),
      atServer: () => me().followedUsers.includes(userID),
      onScreen: () => selectIsFollowing(store.getState(), { _id: userID }),
      read: () => services.users.checkFollowing({ users: [userID] }),
    };
  },
  'a follow of a hashtag'() {
    const hashtag = 'vegan';
    // The hashtag is fixed, not searched for like the other things, so the list is emptied to make
    // sure that it is not followed yet.
    me().followedHashtags = [];
    return {
      press: (isFollowing) => services.hashtags.follow({ hashtag, isFollowing }),
      atServer: () => me().followedHashtags.includes(hashtag),
      onScreen: () => selectIsFollowingHashtag(store.getState(), hashtag),
      read: () => services.hashtags.readFollow(hashtag),
    };
  },
  'a follow of a brand'() {
    const { _id: brandID } = server.world.brands.find(({ _id }) => !me().followedBrands.includes(_id))!;
    return {
      press: (isFollowing) => services.brands.follow({ brandID, viewerID, isFollowing }),
      atServer: () => me().followedBrands.includes(brandID),
      // There is no `read` here: the viewer's own record holds the list, and the test then reads
      // that record.
      onScreen: () => viewer().followedBrands!.includes(brandID),
    };
  },
  'a follow of a restaurant'() {
    const { _id: restaurantID } = server.world.restaurants.find(({ _id }) => !me().followedRestaurants.includes(_id))!;
    return {
      press: (isFollowing) => services.restaurants.follow({ restaurantID, viewerID, isFollowing }),
      atServer: () => me().followedRestaurants.includes(restaurantID),
      onScreen: () => viewer().followedRestaurants!.includes(restaurantID),
    };
  },
  async 'a follow of a collection'() {
    const { _id: collectionID } = server.world.collections.find(
      ({ _id, user }) => user !== viewerID && !me().followedCollections.includes(_id),
    )!;
    await store.dispatch(services.collections.fetchOne({ _id: collectionID }));
    return {
      press: (isFollowed) => services.collections.follow({ collectionID, viewerID, isFollowed }),
      atServer: () => me().followedCollections.includes(collectionID),
      // The screen's state comes from the followers of the collection, not from the viewer's
      // record, so `read` has to fetch the collection again.
      onScreen: () => selectCollection(store.getState(), collectionID).followers!.includes(viewerID),
      read: () => services.collections.fetchOne({ _id: collectionID }),
    };
  },
  'a saved article'() {
    const { _id: articleID } = server.world.articles.find(({ _id }) => !me().savedArticles.includes(_id))!;
    return {
      press: (isSaved) => services.articles.save({ articleID, viewerID, isSaved }),
      atServer: () => me().savedArticles.includes(articleID),
      onScreen: () => viewer().savedArticles!.includes(articleID),
    };
  },
};

test.each(Object.keys(things))(
  '%s: after quick presses, the last one counts on the screen and on the server',
  async (name) => {
    const { press, atServer, onScreen } = await things[name]!();
    // Counted after the thing was built, so that the requests for building it are left out.
    const count = server.requests.length;
    // Later requests would be answered first.
    server.beSlow(30);
    // The four presses ask for on, off, on and off, so the thing must end as it began. Only the
    // first two are made while the server is slow.
    const presses = [store.dispatch(press(false)), store.dispatch(press(true))];
    server.comeBack();
    presses.push(store.dispatch(press(false)), store.dispatch(press(true)));
    // Checked before anything is awaited: the screen follows the last press without waiting for an
    // answer.
    expect(onScreen()).toBe(false);
    await Promise.all(presses);
    expect([atServer(), onScreen()]).toEqual([false, false]);
    // Four presses may cost two requests at most, not one each. Requests to paths with `signals`
    // do not count.
    expect(server.requests.filter(({ path }) => !path.includes('signals')).length - count).toBeLessThanOrEqual(2);

    // One more press must still work. This also shows that the thing can be turned on at all,
    // which the "off" above would not prove.
    await store.dispatch(press(false));
    expect([atServer(), onScreen()]).toEqual([true, true]);
  },
);

test.each(Object.keys(things))('%s: an answer that was read before the press does not undo the press', async (name) => {
  const { press, onScreen, read = () => services.users.fetchUser('robin') } = await things[name]!();
  server.beSlow(50);
  const count = server.requests.length;
  const pressed = store.dispatch(press(false));
  // The read may start only once the request of the press has reached the slow server. From then
  // on answers are quick, so the read is answered while the press is still waiting.
  await waitFor(() => expect(server.requests.length).toBeGreaterThan(count), { interval: 5 });
  server.beSlow(0);
  // Holds back the answer of the read until the press is done, so that the older state reaches the
  // store last. Only `get` is held: if the write of the press waited too, it would wait for itself
  // and never end.
  const held = http.interceptors.response.use(async (answer) => {
    if (answer.config.method === 'get') await pressed;
    return answer;
  });
  await store.dispatch(read());
  http.interceptors.response.eject(held);
  expect(onScreen()).toBe(true);
});

test.each(Object.keys(things).filter((name) => !name.startsWith('a like')))(
  '%s: the screen matches the server after a lost response and after a failed request',
  async (name) => {
    const { press, atServer, onScreen } = await things[name]!();
    // Matches the writes by path: `update/followBrand` by its beginning, others by ending in
    // `follow` or `following`. With `times: 1` just one request is refused, so a later look at the
    // server gets through.
    const writes = { path: /update|follow(ing)?$/, times: 1 };
    // With `isDone` the server does the write and only the response is lost; without it nothing is
    // written. The second round starts where the first ended: off becomes on at the server and on
    // the screen, then the failed press to turn it off leaves both on.
    for (const isDone of [true, false]) {
      const before = onScreen();
      server.refuse({ ...writes, status: 0, isDone });
      await store.dispatch(press(before));
      expect([atServer(), onScreen()]).toEqual(isDone ? [!before, !before] : [before, before]);
    }
  },
);
