import { waitFor } from '@testing-library/react-native';

import type { RefusalRule } from '@sandbox/frame/Trouble';
import { restaurantRecord } from '@sandbox/records/places';
import { reviewRecord } from '@sandbox/records/reviews';
import { refuseInTurn } from '@sandbox/refuseInTurn';
import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';
import { uploadedPhotos } from '@test/uploadedPhotos';

import { flashStore, hideFlashMessage } from '@/components/flash/showFlashMessage';
import { FOOD_CATEGORY_ID } from '@/platform/sandboxDefaults';
import { makeStore } from '@/state/store';

import { generalPost } from '../generalPost';
import { post } from '../post';
import { leaveSession } from '../session/memberSession';
import type { OutgoingPost } from './outgoingPost';
import { resumePosts } from './offerUnsent';
import { unsent } from './unsent';

// Skips the pauses between tries, and the time that a form takes to slide away.
const { setTimeout } = globalThis;
globalThis.setTimeout = ((action: () => void, delay = 0) =>
  setTimeout(action, delay < 10_000 ? 0 : delay)) as typeof setTimeout;
afterAll(() => (globalThis.setTimeout = setTimeout));

let server: Sandbox;
let store: ReturnType<typeof makeStore>;
/** Numbers the posts, so that each has words and names of its own: they share one server, which is slow to set up. */
let count = 0;

const drafts = () => store.getState().reviews;
const set = (category: string, value: unknown) => store.dispatch({ type: 'UPDATE_POST_FIELD', category, value });
const soon = (check: () => void) => waitFor(check, { interval: 1 });

/** Opens the app for robin, without what its screens would request. */
function open(): void {
  hideFlashMessage();
  store = makeStore();
  logIn(server, store);
  store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf('robin') });
}

function begin(): Sandbox {
  count += 1;
  open();
  return server;
}

beforeEach(() => {
  server = startSandbox();
});

const text = () => `Crisp outside, soft inside, and the sauce has a kick that I did not expect at all: ${count}`;
const stars = { taste: 5, presentation: 4, nutrition: 3, value: 4, originality: 5 };
const member = () => store.dispatch(post.requireMember())!;

function writeReview(about: object): void {
  for (const [field, value] of Object.entries({ ...about, rating: stars, ...uploadedPhotos(server, 2, 1) }))
    set(field, value);
}

const sendReview = async () => {
  const words = { text: text(), annotatedText: text(), taggedEntities: [] };
  await store.dispatch(post.post({ review: { ...drafts().post, ...words }, ...member() }));
};

/** Returns the post with these words, and expects that there is only one. */
function onlyPostWith(words: string) {
  const [review, ...others] = server.world.reviews.filter((one) => one.text === words && one.status !== 'deleted');
  expect(others).toEqual([]);
  expect(review).toBeDefined();
  return review!;
}

/** Expects a post to have this number of photos, each linked to the post and to its dish or product. */
function expectPhotos({ _id, images, dish, product }: ReturnType<typeof onlyPostWith>, number: number): void {
  const pictures = server.world.pictures.pick(images);
  expect(pictures).toHaveLength(number);
  for (const picture of pictures)
    expect(picture).toMatchObject({ review: _id, ...(dish && { dish }), ...(product && { product }) });
}

/** One way to post something. */
interface Scenario {
  write: () => void;
  send: () => Promise<void>;
  /** The draft with what the member has typed and chosen. */
  draft: () => OutgoingPost & { errors?: object };
  /** Expects exactly one of everything at the server. */
  check: () => void;
}

const generalText = () => `Lunch with @mayalim, read https://greenpantry.example.com/soup #soup${count}`;

const scenarios: Record<string, Scenario> = {
  'a review of a new dish at a known restaurant': {
    write() {
      const { world } = server;
      const restaurant = restaurantRecord(world, world.restaurants.named('Green Fork'));
      writeReview({ type: 'dish', restaurant, dish: { name: ` Smoked carrot ${count} ` } });
    },
    send: sendReview,
    draft: () => drafts().post,
    check() {
      expect(server.world.dishes.filter(({ name }) => name === `Smoked carrot ${count}`)).toHaveLength(1);
      expectPhotos(onlyPostWith(text()), 2);
    },
  },
  'a review of a new product of a new brand': {
    write() {
      const { categories } = server.world.products.named('Classic tempeh');
      expect(categories[0]).toBe(FOOD_CATEGORY_ID);
      const brand = { name: `Bean There ${count}`, categories: [categories[0]] };
      writeReview({ type: 'product', brand, product: { name: `Smoked beans ${count}`, categories } });
    },
    send: sendReview,
    draft: () => drafts().post,
    check() {
      expect(server.world.brands.filter(({ name }) => name === `Bean There ${count}`)).toHaveLength(1);
      expect(server.world.products.filter(({ name }) => name === `Smoked beans ${count}`)).toHaveLength(1);
      expectPhotos(onlyPostWith(text()), 2);
    },
  },
  'a general post': {
    write() {
      const linkPreview = { url: 'https://greenpantry.example.com/soup', title: 'Soup', imageUrl: '' };
      const fields = { text: generalText(), linkPreview, ...uploadedPhotos(server, 1) };
      for (const [category, value] of Object.entries(fields))
        store.dispatch({ type: 'UPDATE_GENERAL_POST_FIELD', category, value });
    },
    async send() {
      const { _id } = server.world.people.named('mayalim');
      const annotatedText = generalText().replace('@mayalim', `@[mayalim](user-${_id})`);
      await store.dispatch(generalPost.post({ generalPost: { ...drafts().generalPost, annotatedText }, ...member() }));
    },
    draft: () => drafts().generalPost,
    check() {
      const review = onlyPostWith(generalText());
      expect(review).toMatchObject({
        linkPreview: { title: 'Soup' },
        taggedEntities: [{ type: 'user', name: 'mayalim' }],
      });
      expectPhotos(review, 1);
    },
  },
  'an edit with photos added and removed': {
    write() {
      const { world } = server;
      const mine = world.reviews.find(
        ({ user, type, images }) => user === member().viewer._id && type === 'dish' && images.length > 1,
      )!;
      const review = reviewRecord(world, mine);
      store.dispatch({ type: 'EDIT_REVIEW', review });
      const { images, uploadedImages } = uploadedPhotos(server, 1, 2);
      store.dispatch({ type: 'UPDATE_EDIT_IMAGES', images: [review.images![1]!, ...images] });
      store.dispatch({ type: 'UPDATE_EDIT_FIELD', category: 'uploadedImages', value: uploadedImages });
    },
    async send() {
      const words = { text: text(), annotatedText: text(), taggedEntities: [] };
      await store.dispatch(post.updateReview({ review: { ...drafts().edit, ...words } }));
    },
    draft: () => drafts().edit,
    check() {
      const { _id, images } = onlyPostWith(text());
      expect(images).toHaveLength(3);
      expect(server.world.pictures.filter(({ review }) => review === _id)).toHaveLength(3);
    },
  },
};

/** Expects that nothing waits on the phone any more. */
function expectDone({ check }: Scenario): void {
  expect(unsent.all(member().viewer._id)).toEqual([]);
  check();
}

/** Tries again as the app's messages suggest. Until then, the app must keep everything that was written. */
async function tryAgain({ draft, send }: Scenario): Promise<void> {
  const { images = [], errors = {} } = draft();
  const message = flashStore.get();
  if (images.length > 0) {
    expect(Object.values(errors).join() || message?.message).toMatch(/\w/);
    await send();
  } else if (message) message.onPress();
  // Without a message, the app finishes by itself.
  else await store.dispatch(resumePosts());
}

describe.each(Object.entries(scenarios))('%s', (_, scenario) => {
  test.each<[string, Omit<RefusalRule, 'path'> & { path?: RegExp }]>([
    // Except for the links between photos and what they show, which are not sent again after a refusal.
    ['one request is refused', { status: 422, path: /v1\/(?!images)/ }],
    ['one request is carried out without a response', { status: 0, isDone: true }],
    ['the connection fails from one request on', { status: 0, times: Infinity }],
    ['all requests from one on are carried out without a response', { status: 0, isDone: true, times: Infinity }],
  ])('%s: one retry completes the post without duplicates', async (_what, { path, ...how }) => {
    const failed = await refuseInTurn({
      begin,
      how,
      path,
      async flow() {
        scenario.write();
        await scenario.send();
        await soon(() => expect(scenario.draft().loading).toBeFalsy());
        server.comeBack();
        await tryAgain(scenario);
        await soon(() => expectDone(scenario));
      },
    });
    expect(failed.length).toBeGreaterThan(1);
  });

  test('after a log-out during any request, the post is finished or offered again, and published once', async () => {
    const { fetch } = server;
    for (let awaited = 1, isOver = false; !isOver; awaited += 1) {
      begin();
      scenario.write();
      let asked = 0;
      const loggedOut = new Promise<void>((resolve) => {
        server.fetch = async (request) => {
          const answer = await fetch(request);
          if (request.url.includes('/api/') && (asked += 1) === awaited) resolve(store.dispatch(leaveSession()));
          return answer;
        };
      });
      isOver = await Promise.race([loggedOut.then(() => false), scenario.send().then(() => true)]);
      server.fetch = fetch;
      open();
      await store.dispatch(resumePosts());
      await tryAgain(scenario);
      if (scenario.draft().images?.length) await scenario.send();
      await soon(() => expectDone(scenario));
    }
  });
});

test('an edit that fails at any request and is reverted leaves the post as it was', async () => {
  const scenario = scenarios['an edit with photos added and removed']!;
  const failed = await refuseInTurn({
    begin,
    how: { status: 0, isDone: true, times: Infinity },
    async flow({ world }) {
      scenario.write();
      const row = world.reviews.get(drafts().edit._id!)!;
      const content = () => ({ text: row.text, images: [...row.images].sort(), rating: row.rating });
      const before = content();
      const former = reviewRecord(world, row);
      await scenario.send();
      if (!drafts().edit.errors?.updating) return;
      server.comeBack();
      store.dispatch({ type: 'UPDATE_EDIT_IMAGES', images: former.images! });
      const { text, annotatedText = text, taggedEntities } = former;
      await store.dispatch(post.updateReview({ review: { ...drafts().edit, text, annotatedText, taggedEntities } }));
      await soon(() => expect(content()).toEqual(before));
    },
  });
  expect(failed.length).toBeGreaterThan(1);
});

test('a general post that is changed after a lost response is published once, with the latest text', async () => {
  begin();
  const scenario = scenarios['a general post']!;
  scenario.write();
  const write = (value: string) => store.dispatch({ type: 'UPDATE_GENERAL_POST_FIELD', category: 'text', value });
  write('Half the truth');
  server.refuse({ path: /v1\/reviews/, status: 0, isDone: true, times: Infinity });
  await scenario.send();
  write(generalText());
  server.goOffline();
  await scenario.send();

  server.comeBack();
  open();
  await store.dispatch(resumePosts());
  await soon(() => expectDone(scenario));
  expect(
    server.world.reviews.filter(({ text: words, status }) => words === 'Half the truth' && status !== 'deleted'),
  ).toEqual([]);
});
