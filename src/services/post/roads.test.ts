/*
 * Sends four kinds of post through the real services against a sandbox server, and breaks the
 * connection at one request after another. Each road knows how to fill its form, send it, find its
 * draft and check what the server holds in the end. The three tests differ in what goes wrong: one
 * request fails, nothing gets through from some request on, or the session ends right after an
 * answer. All of them share `server` and `store`, which `begin` replaces, so nothing may read
 * these before it has run.
 */
import { waitFor } from '@testing-library/react-native';

import { restaurantRecord } from '@sandbox/records/places';
import { reviewRecord } from '@sandbox/records/reviews';
import { failures, refuseInTurn } from '@sandbox/refuseInTurn';
import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';
import { uploadedPhotos } from '@test/uploadedPhotos';

import { endSession } from '@/api/session/session';
import { flashStore, hideFlashMessage } from '@/components/flash/showFlashMessage';
import { FOOD_CATEGORY_ID } from '@/platform/sandboxDefaults';
import { makeStore } from '@/state/store';

import { generalPost } from '../generalPost';
import { post } from '../post';
import type { OutgoingPost } from './outgoingPost';
import { resumePosts } from './unsentPosts';

// Whoever waits between two tries need not do so here.
const { setTimeout } = globalThis;
// Waits are fifty times shorter: 300 ms take 6. The real function is kept in a constant of its
// own, or this one would call itself.
globalThis.setTimeout = ((action: () => void, delay = 0) => setTimeout(action, delay / 50)) as typeof setTimeout;
afterAll(() => (globalThis.setTimeout = setTimeout));

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

/**
 * Reads the store anew at each call, since `open` puts another one in its place.
 */
const drafts = () => store.getState().reviews;
const set = (category: string, value: unknown) => store.dispatch({ type: 'UPDATE_POST_FIELD', category, value });

/** The app as robin opens it, with the screens that ask for everything left out. */
function open(): void {
  // A new store with the same server is what a restart looks like: what was posted is still there,
  // but the state is empty.
  store = makeStore();
  logIn(server, store);
  store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf('robin') });
}

/**
 * The server comes first, because the log-in and the token are taken from it. A message left from
 * the round before must go, since the tests read the current one and press it.
 */
function begin(): Sandbox {
  server = startSandbox();
  hideFlashMessage();
  open();
  return server;
}

const text = 'Crisp outside, soft inside, and the sauce has a kick that I did not expect at all.';
const stars = { taste: 5, presentation: 4, nutrition: 3, value: 4, originality: 5 };
const member = () => store.dispatch(post.memberToPost())!;

function writeReview(about: object): void {
  // Fills the form field by field, as its screens would. The text is not among the fields:
  // `sendReview` hands it over with the post.
  for (const [field, value] of Object.entries({ ...about, rating: stars, ...uploadedPhotos(server, 2, 1) })) set(field, value);
}

const sendReview = async () => {
  await store.dispatch(post.post({ review: { ...drafts().post, text, annotatedText: text, taggedEntities: [] }, ...member() }));
};

const robins = () => server.world.reviews.filter(({ user, status }) => user === member().viewer._id && status !== 'deleted');
const withText = (wanted: string) => robins().filter((review) => review.text === wanted);

/** Each photo is with the post, in its order, and knows what it shows. */
function expectPhotos(review: ReturnType<typeof robins>[number], count: number): void {
  // Looks the pictures up by the ids in the review, so an id without a picture changes the count.
  // `dish` and `product` are compared only where the review has one; a general post has neither.
  const pictures = server.world.pictures.pick(review.images);
  expect(pictures).toHaveLength(count);
  const { _id, dish, product } = review;
  for (const picture of pictures) expect(picture).toMatchObject({ review: _id, ...(dish && { dish }), ...(product && { product }) });
}

interface Road {
  write: () => void;
  send: () => Promise<void>;
  /** What the member wrote and chose, where the form finds it. */
  draft: () => OutgoingPost;
  /** There is one of everything. */
  check: () => void;
}

const generalText = 'Lunch with @mayalim, read https://greenpantry.example.com/soup #soup';

const roads: Record<string, Road> = {
  'a new dish at a known place': {
    write() {
      const { world } = server;
      // The spaces around the name are deliberate: `check` looks for the dish without them.
      writeReview({ type: 'dish', restaurant: restaurantRecord(world, world.restaurants.named('Green Fork')), dish: { name: ' Smoked carrot ' } });
    },
    send: sendReview,
    draft: () => drafts().post,
    check() {
      // A try that fails after the dish was made must not make a second one when it is repeated.
      expect(server.world.dishes.filter(({ name }) => name === 'Smoked carrot')).toHaveLength(1);
      const [review, ...others] = withText(text);
      expect(others).toEqual([]);
      expectPhotos(review!, 2);
    },
  },
  'a new product of a new brand': {
    write() {
      const { categories } = server.world.products.named('Classic tempeh');
      // `isFood` decides by the first category alone, and the five stars of `writeReview` are
      // meant for food.
      expect(categories[0]).toBe(FOOD_CATEGORY_ID);
      writeReview({ type: 'product', brand: { name: 'Bean There', categories: [categories[0]] }, product: { name: 'Smoked beans', categories } });
    },
    send: sendReview,
    draft: () => drafts().post,
    check() {
      expect(server.world.brands.filter(({ name }) => name === 'Bean There')).toHaveLength(1);
      expect(server.world.products.filter(({ name }) => name === 'Smoked beans')).toHaveLength(1);
      const [review, ...others] = withText(text);
      expect(others).toEqual([]);
      expectPhotos(review!, 2);
    },
  },
  'a general post': {
    write() {
      const linkPreview = { url: 'https://greenpantry.example.com/soup', title: 'Soup', imageUrl: '' };
      const fields = { text: generalText, linkPreview, ...uploadedPhotos(server, 1) };
      for (const [category, value] of Object.entries(fields)) store.dispatch({ type: 'UPDATE_GENERAL_POST_FIELD', category, value });
    },
    async send() {
      const { _id } = server.world.people.named('mayalim');
      // The mention carries the member's id here, and `check` expects it back as a tagged user.
      const annotatedText = generalText.replace('@mayalim', `@[mayalim](user-${_id})`);
      await store.dispatch(generalPost.post({ generalPost: { ...drafts().generalPost, annotatedText }, ...member() }));
    },
    draft: () => drafts().generalPost,
    check() {
      const [review, ...others] = withText(generalText);
      expect(others).toEqual([]);
      expect(review).toMatchObject({ linkPreview: { title: 'Soup' }, taggedEntities: [{ type: 'user', name: 'mayalim' }] });
      expectPhotos(review!, 1);
    },
  },
  'an edit with photos added and removed': {
    write() {
      const { world } = server;
      const mine = world.reviews.find(({ user, type, images }) => user === member().viewer._id && type === 'dish' && images.length > 0)!;
      const review = reviewRecord(world, mine);
      store.dispatch({ type: 'EDIT_REVIEW', review });
      const { images, uploadedImages } = uploadedPhotos(server, 1, 2);
      // Drops the first photo and adds a new one: a review with three photos keeps two and ends
      // with three again.
      const kept = review.images!.slice(1);
      store.dispatch({ type: 'UPDATE_EDIT_IMAGES', images: [...kept, ...images] });
      store.dispatch({ type: 'UPDATE_EDIT_FIELD', category: 'uploadedImages', value: uploadedImages });
    },
    async send() {
      await store.dispatch(post.updateReview({ review: { ...drafts().edit, text, annotatedText: text, taggedEntities: [] } }));
    },
    draft: () => drafts().edit,
    check() {
      const [review, ...others] = withText(text);
      expect(others).toEqual([]);
      // Counts from both sides: a removed photo that still points to the review, or an added one
      // that does not, makes the numbers differ.
      expect(review?.images).toHaveLength(server.world.pictures.filter((picture) => picture.review === review?._id).length);
    },
  },
};

/** Whether the member is done: the form is empty again. */
const isDone = ({ draft }: Road) => !draft().images?.length;

/** Tries until it is done, as often as a person would who reads what the app says. */
async function sendUntilDone(road: Road): Promise<void> {
  // Sending may resolve while the form is still locked, so the draft is looked at only once it has
  // stopped loading.
  const send = async () => {
    await road.send();
    await waitFor(() => expect(road.draft().loading).toBeFalsy());
  };
  await send();
  if (!isDone(road)) {
    const { images, errors, loading } = road.draft() as OutgoingPost & { errors: object };
    // After a failure the form must still have its photos, be unlocked and say something, either
    // in its errors or in a flash message. `errors` may be empty only if that message has words.
    expect(images!.length).toBeGreaterThan(0);
    expect({ errors, loading }).toEqual({ errors: expect.objectContaining({}), loading: false });
    expect(Object.values(errors).join() || flashStore.get()?.message).toMatch(/\w/);
    await send();
  }
  expect(isDone(road)).toBe(true);
}

describe.each(Object.entries(roads))('%s', (_, road) => {
  test.each(Object.entries(failures))('each request %s once: one more try ends with one of everything', async (_how, how) => {
    const failed = await refuseInTurn({
      begin,
      how,
      async flow() {
        road.write();
        await sendUntilDone(road);
        // The form of an edit closes before its photos are sent, so the server may reach its final
        // state a little later.
        await waitFor(road.check);
      },
    });
    // Makes sure that requests really were refused; otherwise the test could pass without having
    // tried a failure.
    expect(failed.length).toBeGreaterThan(3);
  }, 60_000);

  test.each<[string, { status: number; isDone?: boolean }]>([
    ['does not get through', { status: 0 }],
    ['is done without an answer', { status: 0, isDone: true }],
  ])('from each request on nothing %s until the next try', async (_how, how) => {
    // Lets one more request through in each round before the refusals start. If a road needs six,
    // the rounds with 0 to 5 are cut, and the one with 6 runs undisturbed and ends the loop.
    for (let spare = 0; ; spare += 1) {
      begin();
      road.write();
      server.refuse({ ...how, path: '/api/', spare });
      await road.send();
      await waitFor(() => expect(road.draft().loading).toBeFalsy());
      const isCut = server.requests.some(({ isRefused }) => isRefused);
      server.comeBack();
      // A form that still holds the post is sent again. If it has closed although something was
      // refused, the rest can only be sent from the flash message.
      if (!isDone(road)) await road.send();
      else if (isCut) flashStore.get()?.onPress();
      await waitFor(road.check);
      if (!isCut) break;
    }
  }, 60_000);

  test.each<[string, () => void]>([
    ['the app restarts', () => {}],
    ['the member logs out', () => store.dispatch({ type: 'LOG_OUT' })],
  ])('after each request %s: what is not out comes back, and is sent once', async (_what, happen) => {
    for (let count = 1; ; count += 1) {
      begin();
      road.write();
      // Resolves with true at the cut, or with false if the post is through before the `count`th
      // answer. Only the first call counts, so a `send` that ends after the cut changes nothing.
      const isCut = await new Promise((resolve) => {
        const { fetch } = server;
        let answered = 0;
        server.fetch = async (request) => {
          const answer = await fetch(request);
          // Only requests to the API are counted, and the count matches once. The server has
          // already done its work by then, but the session ends before the app gets the answer.
          const isNext = request.url.includes('/api/') && (answered += 1) === count;
          if (isNext) {
            endSession();
            happen();
            resolve(true);
          }
          return answer;
        };
        void road.send().then(() => resolve(false));
      });
      // Starts over with an empty state, so whatever returns to the form must come from what was
      // remembered outside the store. The old message is hidden first, so that the one pressed
      // below is from `resumePosts`.
      open();
      hideFlashMessage();
      await store.dispatch(resumePosts());
      flashStore.get()?.onPress();
      if (!isDone(road)) await road.send();
      await waitFor(road.check);
      // Leaves only after the check, so the undisturbed round is checked, too.
      if (!isCut) break;
    }
  }, 60_000);
});
