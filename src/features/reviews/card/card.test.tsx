/*
 * Tests the whole card from the outside: it draws cards in a small feed over a sandbox server and
 * a real store, presses what a user would press, and checks the screen, the store, the server's
 * rows and the tracked events. A test usually receives a review into the store, opens the feed
 * with its id, acts, and lets time pass with `settle`. Server, store and draw counts are new for
 * each test, while dialogs, flash messages and the authorization live in modules and are reset by
 * hand.
 */
import { CommonActions } from '@react-navigation/native';
import { act, fireEvent, screen, within } from '@testing-library/react-native';
import { Profiler } from 'react';
import { View } from 'react-native';

import { reviewRecord } from '@sandbox/records/reviews';
import type { Review } from '@sandbox/world/rows/posts';
import { logIn } from '@test/logIn';
import { renderOverHome } from '@test/renderOverHome';
import { startSandbox } from '@test/startSandbox';

import { setDefaultAuthorization } from '@/api/http';
import { getItem, setItem } from '@/app/storage';
import { flashStore, hideFlashMessage } from '@/components/flash/showFlashMessage';
import { shownDialogs } from '@/platform/dialogs.web';
import { settings } from '@/platform/settings';
import { sharedContents } from '@/platform/share.web';
import { selectBlockedReviews } from '@/state/blockContent/selectors';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectReview } from '@/state/reviews/selectors';
import { makeStore } from '@/state/store';
import { getLatestHistory } from '@/tracking/analytics';

import { ReviewCard } from '../public/ReviewCard';

// Time moves only when a test advances it, so delays and animations end at known points.
jest.useFakeTimers();

let server: ReturnType<typeof startSandbox>;
let store: ReturnType<typeof makeStore>;
/** How often each card was drawn, by the id of its review. */
let drawn: Record<string, number>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  drawn = {};
  // Emptied in place, because the array belongs to the module that fills it.
  shownDialogs.length = 0;
  hideFlashMessage();
  setDefaultAuthorization(settings.loggedOutAccessToken);
});

/**
 * The async variant also lets promises run between the timers, which the sandbox's answers depend
 * on. Wrapped in `act` so that React has applied the updates before the next check.
 */
const settle = (milliseconds = 400) => act(() => jest.advanceTimersByTimeAsync(milliseconds));
const idOf = (username: string) => server.world.people.named(username)._id;
/**
 * Returns the server's own row, not a copy: changing it changes what the server knows, and tests
 * later read the server's state from it.
 */
const row = (isWanted: (review: Review) => boolean): Review => server.world.reviews.find(isWanted)!;
const dishReviewOf = (username: string) => row(({ type, user }) => type === 'dish' && user === idOf(username));
const stored = (id: string) => selectReview(store.getState(), id);

/** Puts a review into the store, as the server has it and with these changes. */
function receive(review: Review, changes: Partial<ReviewEntry> = {}): string {
  // The record depends on who is looking, so a test that needs a member's view logs in before it
  // calls this. `?? undefined` turns a null id into what the lookup accepts.
  const viewer = server.world.people.get(store.getState().users.viewer._id ?? undefined);
  const { _id } = review;
  // The changes come last and so override the record, in the store alone; the server's row stays
  // as it was.
  store.dispatch({ type: 'RECEIVED_REVIEW', _id, data: { ...reviewRecord(server.world, review, viewer), ...changes } });
  return _id;
}

/**
 * The profiler passes the id as first argument. `drawn` is looked up at each call, so a test may
 * replace the object to start counting afresh.
 */
const count = (id: string) => {
  drawn[id] = (drawn[id] ?? 0) + 1;
};

/**
 * The key is the index, not the id, so that new ids reuse the mounted cards as a recycling list
 * does. With ids as keys, the tests about closing menus would pass merely through remounting.
 */
const Feed = ({ route }: { route: { params: { ids: string[] } } }) =>
  route.params.ids.map((id, index) => (
    <Profiler id={id} key={index} onRender={count}>
      <View testID={`card ${index}`}>
        <ReviewCard feedType="country" index={index} reviewId={id} screen="feed" />
      </View>
    </Profiler>
  ));

/**
 * The names in `others` are the screens a card may lead to. They must be registered, or navigating
 * there would not change the current route.
 */
function open(...ids: string[]) {
  const others = ['SimpleSignUp', 'Profile', 'Report', 'LikedBy', 'GeneralPostStack', 'EditReviewStack', 'Review'];
  const navigation = renderOverHome({ name: 'Feed', params: { ids }, screens: { Feed }, others, store });
  return {
    where: () => navigation.getCurrentRoute(),
    goBack: () => act(() => navigation.goBack()),
    // Swaps the ids in the route's parameters, which keeps the feed and its cards mounted.
    showInstead: (...next: string[]) => act(() => navigation.dispatch(CommonActions.setParams({ ids: next }))),
  };
}

const card = (index = 0) => within(screen.getByTestId(`card ${index}`));
const pressLike = (index = 0) => fireEvent.press(card(index).getByLabelText('like button'));
/**
 * Waits twice: for the sheet to open before its action can be found, then for the chosen action to
 * take effect.
 */
async function choose(icon: 'share' | 'more options', action: string) {
  fireEvent.press(card().getByLabelText(icon));
  await settle();
  fireEvent.press(screen.getByText(action));
  await settle(700);
}
const answer = async (text: string) => {
  // Presses a button of the newest dialog; without a dialog this throws, so a missing question
  // fails the test.
  act(() => shownDialogs.at(-1)!.press(text));
  await settle();
};
/**
 * Newest first, so the last thing a user did stands at index 0.
 */
const events = () => getLatestHistory().map(({ event }) => event);

test('a like redraws only its own card', async () => {
  logIn(server, store);
  const notLiked = { isLiked: false, likesCount: 4 };
  const ids = ['weichen', 'mayalim', 'priya'].map((name) => receive(dishReviewOf(name), notLiked));
  open(...ids);
  // Lets the redraws of mounting finish, so that the counts from here on come from the like alone.
  await settle(1000);
  drawn = {};
  pressLike(1);
  // Checked before any time passes: the count goes from 4 to 5 without waiting for the server.
  expect(card(1).getByLabelText('like count')).toHaveTextContent('5');
  await settle(2000);
  // The cards at index 0 and 2 must not appear, even after the server has answered.
  expect(Object.keys(drawn)).toEqual([ids[1]]);
});

test('two quick claps cancel each other out, and a visitor is led to the sign-up', async () => {
  const review = dishReviewOf('weichen');
  // Clears the likes on the server's row before it is received, so that the store starts at 0 as
  // well.
  review.likes = [];
  const id = receive(review);
  const { where, goBack } = open(id);
  pressLike();
  await settle();
  // Without a login, the press leads away and leaves the stored post unliked.
  expect(where()?.name).toBe('SimpleSignUp');
  expect(stored(id)?.isLiked).toBe(false);
  goBack();

  logIn(server, store);
  // Both presses come before any timer runs, so the second takes back the first: the count goes 0,
  // 1, 0 and the server ends without a like.
  pressLike();
  pressLike();
  await settle();
  expect(stored(id)).toMatchObject({ isLiked: false, likesCount: 0 });
  expect(review.likes).toEqual([]);
  // Read backwards in time: the like came first, then the unlike.
  expect(events().slice(0, 2)).toEqual(['unlike review', 'like review']);
});

test('hiding a post is stored, even if the stored list was damaged', async () => {
  const id = receive(dishReviewOf('weichen'));
  // Cut-off JSON, which cannot be parsed. Hiding must still work and replace it with a valid list.
  await setItem('blockedReviews', '{"no":');
  open(id);
  await choose('more options', 'Hide');
  // Hiding asks first. Declining must leave the list empty, which shows that nothing is stored
  // before the answer.
  await answer('Cancel');
  expect(selectBlockedReviews(store.getState())).toEqual([]);
  await choose('more options', 'Hide');
  await answer('Yes');
  expect(selectBlockedReviews(store.getState())).toEqual([id]);
  expect(await getItem('blockedReviews')).toBe(JSON.stringify([id]));
});

test('an open menu closes when the row shows another post', async () => {
  const { showInstead } = open(receive(dishReviewOf('weichen')));
  fireEvent.press(card().getByLabelText('more options'));
  await settle();
  expect(screen.getByText('Hide')).toBeOnTheScreen();
  // Nothing is awaited here: the menu has to be gone in the very draw that shows the other post.
  showInstead(receive(dishReviewOf('priya')));
  expect(screen.queryByText('Hide')).toBeNull();
});

test('a member reports a dish review with the type "review"', async () => {
  const id = receive(dishReviewOf('weichen'));
  const { where } = open(id);
  // The login comes after the card is drawn, so the menu has to work with the viewer of the
  // moment.
  logIn(server, store);
  await choose('more options', 'Report');
  expect(where()).toMatchObject({
    name: 'Report',
    params: { type: 'review', item: { _id: id }, previousScreen: 'feed' },
  });
});

describe('reposting', () => {
  const repostText = 'Repost on zorvela';
  const repostsOf = (id: string) => server.world.reviews.filter(({ review }) => review === id);

  beforeEach(() => {
    logIn(server, store);
    // Gives the store the member's token for the requests that create posts.
    store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf('robin') });
  });

  test('a repost is created once, without the text of an unfinished post', async () => {
    // An unfinished post lies in the store. A repost must neither take over its text nor clear it,
    // as the last check confirms.
    store.dispatch({ type: 'UPDATE_GENERAL_POST_FIELD', category: 'text', value: 'Half a thought' });
    const id = receive(dishReviewOf('weichen'));
    // The sandbox may already hold reposts of this review, so only those after this count are
    // compared.
    const before = repostsOf(id).length;
    open(id);
    server.beSlow(1000);
    await choose('share', repostText);
    await choose('share', repostText);
    expect(flashStore.get()?.message).toBe('Creating your post...');
    await settle(10_000);
    // Matching against an array also compares its length, so a second repost would fail here.
    expect(repostsOf(id).slice(before)).toMatchObject([{ text: '', images: [], user: idOf('robin') }]);
    expect(store.getState().reviews.generalPost.text).toBe('Half a thought');
  });

  test('a repost that fails shows a message, and a repost cannot be reposted itself', async () => {
    server.refuse({ path: '/api/v1/reviews', status: 500 });
    const { showInstead } = open(receive(dishReviewOf('priya')));
    await choose('share', repostText);
    expect(flashStore.get()?.message).toBe('The post could not be reposted. Please try again.');

    // Shows a post that is itself a repost. Its sheet must still open and share, only without the
    // repost entry.
    showInstead(receive(row(({ review }) => Boolean(review))));
    await choose('share', 'Share it to other channels');
    expect(screen.queryByText(repostText)).toBeNull();
    expect(sharedContents.at(-1)?.content.message).toContain('/posts/');
  });
});

test('a repost shows its original, or says that it is deleted or unavailable', () => {
  // The repost needs words of its own, to prove that they stay visible when its original cannot be
  // shown.
  const repost = row(({ review, text }) => Boolean(review && text));
  const listing = reviewRecord(
    server.world,
    row(({ type }) => type === 'sales'),
  );
  // An empty object is no usable post, so it leads to the first notice.
  const { showInstead, where } = open(receive(repost, { review: {} as typeof listing }));
  expect(card().getByText('The original post is no longer available')).toBeOnTheScreen();
  expect(card().getByText(repost.text)).toBeOnTheScreen();

  // A complete record marked as deleted takes the second notice and loses the button to the
  // listing.
  showInstead(receive(repost, { review: { ...listing, status: 'deleted' } }));
  expect(card().getByText('The original post has been deleted')).toBeOnTheScreen();
  expect(card().queryByText('See listing')).toBeNull();

  showInstead(receive(repost, { review: listing }));
  fireEvent.press(card().getByText('See listing'));
  expect(where()).toMatchObject({ name: 'Review', params: { review: { _id: listing._id }, previousScreen: 'feed' } });
  // A listing shares the event of reviews and is told apart by its entity type.
  expect(getLatestHistory()[0]).toMatchObject({
    event: 'tap review',
    data: { review_id: listing._id, entity_type: 'listing' },
  });
});

test('two taps on a photo inside a repost clap for the repost, not for its original', async () => {
  logIn(server, store);
  const original = dishReviewOf('priya');
  const repost = row(({ review }) => Boolean(review));
  // Both rows start without likes, so that the final comparison shows exactly where the clap went.
  for (const post of [original, repost]) post.likes = [];
  open(receive(repost, { review: reviewRecord(server.world, original) }));
  const photo = within(card().getByTestId('review-media-section')).getAllByLabelText('optimized image')[0]!;
  // The taps are 100 ms apart by their own timestamps, which is what makes them a double tap; no
  // timer runs between them.
  for (const timestamp of [1000, 1100]) fireEvent.press(photo, { nativeEvent: { timestamp } });
  expect(card().getByTestId('clap-overlay')).toBeOnTheScreen();
  // Long enough for the overlay to leave and for the like to reach the server.
  await settle(1100);
  expect(card().queryByTestId('clap-overlay')).toBeNull();
  expect([repost.likes, original.likes]).toEqual([[idOf('robin')], []]);
});

test.each([
  ['a dish', { type: 'dish' }, 5],
  ['food', { type: 'product', brand: { category: 'food' } }, 5],
  ['other products', { type: 'product', brand: { category: 'beauty' } }, 1],
])('the stars of %s open the detailed ratings, and a tap on these closes them', (_, changes, count) => {
  // An overall of 4 gives the label "4 / 5", which the next line presses.
  open(receive(dishReviewOf('weichen'), { overall: 4, ...changes } as Partial<ReviewEntry>));
  fireEvent.press(card().getByLabelText('4 / 5'));
  // Searched inside the modal, as the card behind it has stars with the same kind of label. The
  // pattern counts rows whatever their score: five for a dish or food, one for other products.
  const ratings = within(screen.getByTestId('modal-body')).getAllByLabelText(/ \/ 5$/);
  expect(ratings).toHaveLength(count);
  fireEvent.press(ratings[0]!);
  expect(screen.queryByTestId('modal-body')).toBeNull();
});

describe('the menu of the viewer’s own post', () => {
  const openMenu = async () => {
    fireEvent.press(card().getByLabelText('edit icon'));
    await settle();
  };

  test('"Delete" deletes the post, which stays with a message when the server refuses', async () => {
    logIn(server, store);
    const review = dishReviewOf('robin');
    const id = receive(review);
    open(id);
    // Refuses one deletion only, so the same steps can fail first and succeed on the second try.
    server.refuse({ path: '/delete', status: 500, times: 1 });
    const deleteIt = async () => {
      await openMenu();
      fireEvent.press(screen.getByText('Delete'));
      await answer('Yes');
    };
    await deleteIt();
    expect(flashStore.get()?.message).toBe('Your post could not be deleted. Please try again.');
    // After the refusal the card is back with its author. Only the accepted deletion empties it
    // and marks the server's row.
    expect(card().getByText('robin')).toBeOnTheScreen();
    await deleteIt();
    expect(review.status).toBe('deleted');
    expect(card().queryByText('robin')).toBeNull();
  });

  test('the menu offers "Edit" only where it is possible, and closes when the row shows another post', async () => {
    logIn(server, store);
    // A repost by the viewer: its menu can be opened but has no "Edit", while the dish review
    // shown afterwards does.
    const repost = row(({ review, user }) => Boolean(review) && user === idOf('robin'));
    const { showInstead } = open(receive(repost));
    await openMenu();
    expect(screen.getByText('Post')).toBeOnTheScreen();
    expect(screen.queryByText('Edit')).toBeNull();
    showInstead(receive(dishReviewOf('robin')));
    // The menu of the former post must be gone at once, or "Delete" would sit above a different
    // post.
    expect(screen.queryByText('Delete')).toBeNull();

    await openMenu();
    expect(screen.getByText('Edit')).toBeOnTheScreen();
  });
});

test.each([
  ['no author', { user: undefined }, 'User not found'],
  ['no dish', { dish: undefined, restaurant: undefined }, 'weichen'],
  [
    'hardly anything',
    { user: undefined, type: undefined, images: undefined, comments: undefined, createdAt: undefined },
    'User not found',
  ],
])('a post with %s still gets a card', async (_, changes, text) => {
  // The cast is needed because the changes deliberately break the type, as incomplete records from
  // a server would.
  open(receive(dishReviewOf('weichen'), changes as Partial<ReviewEntry>));
  await settle();
  expect(card().getByText(text)).toBeOnTheScreen();
  // A post without an author must not count as the visitor's own.
  expect(card().getByLabelText('more options')).toBeOnTheScreen();
});
