/*
 * Checks that a member's own changes stay visible, and are not undone, while the server's reads
 * lag behind its writes. The tests save through the app's services to a sandbox server and compare
 * two sides: the server's row, and the post in the store. The store matters because the next edit
 * starts from it and sends the post's whole content, so an outdated field there would overwrite a
 * newer one on the server. Each test gets a new server and store, with reads eight seconds behind
 * until it calls `comeBack`.
 */
import { waitFor } from '@testing-library/react-native';

import { restaurantRecord } from '@sandbox/records/places';
import type { Sandbox } from '@sandbox/sandbox';
import { logIn } from '@test/logIn';
import { startSandbox } from '@test/startSandbox';
import { uploadedPhotos } from '@test/uploadedPhotos';

import { patience } from '@/api/doubt';
import { markAsSold } from '@/features/reviews/menu/markAsSold';
import { hideFlashMessage } from '@/components/flash/showFlashMessage';
import type { CardReview } from '@/features/reviews/card/cardReview';
import { selectReview } from '@/state/reviews/selectors';
import { makeStore } from '@/state/store';

import { acceptedChanges } from '../acceptedChanges';
import { services } from '../services';
import { resumePosts } from './offerUnsent';
import type { OutgoingPost } from './outgoingPost';

let server: Sandbox;
let store: ReturnType<typeof makeStore>;

beforeEach(() => {
  server = startSandbox();
  store = makeStore();
  logIn(server, store);
  store.dispatch({ type: 'HANDLE_TOKEN', token: server.tokenOf('robin') });
  hideFlashMessage();
  // Also puts back what `jest.replaceProperty` has changed, so a shortened `patience` does not
  // reach the next test.
  jest.restoreAllMocks();
  // Reads lack the changes of the last eight seconds.
  server.beBehind(8000);
});

const member = () => store.dispatch(services.post.requireMember())!;
/**
 * The server's row itself, not a copy: saved changes appear in it without a read, and a test can
 * change it directly.
 */
const own = (type: string) =>
  server.world.reviews.find((row) => row.type === type && row.user === member().viewer._id)!;
const shown = (id: string) => selectReview(store.getState(), id);
const readAgain = (id: string) => store.dispatch(services.reviews.fetchOne(id));

/** Opens the edit of a post as its card shows it, and saves these changes. */
async function edit(id: string, changes: Partial<OutgoingPost>): Promise<void> {
  // The post must be in the store already, so call `readAgain` before the first edit.
  const review = shown(id)!;
  const { type } = review;
  store.dispatch({
    type: type === 'sales' ? 'EDIT_LISTING' : type === 'general' ? 'EDIT_GENERAL_POST' : 'EDIT_REVIEW',
    review,
  } as never);
  const { reviews } = store.getState();
  // Listings and general posts have their own drafts; other types, such as `dish`, use `edit`.
  // Fields that are not in `changes` are sent as the draft holds them.
  const draft = { sales: reviews.salesPost, general: reviews.generalPost }[type as string] ?? reviews.edit;
  await store.dispatch(services.post.updateReview({ review: { ...draft, ...changes } as OutgoingPost }));
}

test('a listing keeps its new price, status and title when they are changed one after the other', async () => {
  const listing = own('sales');
  const { _id } = listing;
  await readAgain(_id);
  const { text } = listing;
  const price = { amount: '33', currency: 'SGD' };
  await edit(_id, { sales: { ...shown(_id)!.sales, price } });
  await store.dispatch(markAsSold({ salesPost: shown(_id) as CardReview, status: 'sold' }));
  // `sales` is sent as a whole, so this change of title also sends the price and status shown at
  // this moment. If the store had gone back to older values, 33 and `sold` would be lost here.
  await edit(_id, { sales: { ...shown(_id)!.sales, title: 'A lamp' } });
  const expected = { text, sales: { price, status: 'sold', title: 'A lamp' } };
  expect(listing).toMatchObject(expected);
  await readAgain(_id);
  expect(shown(_id)).toMatchObject(expected);
});

test('a sold listing that is put on sale again stays on sale when its title changes', async () => {
  const listing = own('sales');
  const { _id } = listing;
  Object.assign(listing.sales!, { status: 'sold' });
  await readAgain(_id);
  // The third status equals the first, so the value alone cannot tell an old read from a new one.
  for (const status of ['on sale', 'sold', 'on sale'] as const) {
    await store.dispatch(markAsSold({ salesPost: shown(_id) as CardReview, status }));
    await readAgain(_id);
    expect(shown(_id)?.sales?.status).toBe(status);
  }
  await edit(_id, { sales: { ...shown(_id)!.sales, title: 'A lamp' } });
  expect(listing.sales).toMatchObject({ title: 'A lamp', status: 'on sale' });
});

test('a review keeps its latest text, rating and photos, and shows changes from another phone', async () => {
  const review = own('dish');
  const { _id } = review;
  await readAgain(_id);
  const text = 'Crisp outside, soft inside, and the sauce has a kick that I did not expect at all.';
  const { images, uploadedImages } = uploadedPhotos(server, 1);
  await edit(_id, { text, annotatedText: text, images: [...shown(_id)!.images!, ...images], uploadedImages });
  // Counted after the save, so the number includes the added photo, which the read below still
  // lacks.
  const photos = review.images.length;
  await readAgain(_id);
  expect(shown(_id)).toMatchObject({ text, images: { length: photos } });

  const rating = { ...review.rating, taste: 1 };
  // Only the rating is passed. Text and photos come from what the store shows, so this would undo
  // them if the last read had replaced them.
  await edit(_id, { rating });
  expect(review).toMatchObject({ text, rating: { taste: 1 }, images: { length: photos } });
  // From here reads are current. The label is set on the row directly, as if by another phone, and
  // must not be hidden by the changes remembered from this one.
  server.comeBack();
  review.sustainabilityLabels = ['zerowaste'];
  await readAgain(_id);
  expect(shown(_id)).toMatchObject({ text, rating: { taste: 1 }, sustainabilityLabels: ['zerowaste'] });
});

test('a review shows its new text even if saving its photos takes long', async () => {
  server.comeBack();
  const review = own('dish');
  const { _id } = review;
  await readAgain(_id);
  jest.replaceProperty(patience, 'behind', 300);
  // Only requests for photos are slowed down, to 600 against the 300 of `patience.behind`, so the
  // change of the text is older than that limit once the photo is saved.
  server.refuse({ method: 'PUT', path: /reviews\/.*images/, late: 600 });
  const text = 'Crisp outside, soft inside, and the sauce has a kick that I did not expect at all.';
  const { images, uploadedImages } = uploadedPhotos(server, 1);
  await edit(_id, { text, annotatedText: text, images: [...shown(_id)!.images!, ...images], uploadedImages });
  expect(shown(_id)).toMatchObject({ text, images: { length: review.images.length } });
});

test('a post that is deleted while its edit is being saved does not come back', async () => {
  const { _id } = own('dish');
  await readAgain(_id);
  server.refuse({ method: 'PUT', path: _id, late: 300, times: 1 });
  const saving = edit(_id, { text: 'Crisp outside, soft inside, and the sauce has a kick that I did not expect.' });
  // Waits until the save is on its way; otherwise the deletion could reach the server first, and
  // nothing would overlap.
  await waitFor(() => expect(server.requests.at(-1)?.method).toBe('PUT'));
  await store.dispatch(
    services.reviews.deleteReview({ reviewID: _id, viewerID: member().viewer._id, reviewType: 'dish' }),
  );
  // The late answer to the save has to arrive before the check, as it is what could bring the post
  // back.
  await saving;
  expect(shown(_id)).toBeNull();
  // A push message or a link may still lead there, and reads what has become of it.
  await readAgain(_id);
  expect(shown(_id)?.status).toBe('deleted');
});

test('adding photos without a response does not undo the rating changed before', async () => {
  const review = own('dish');
  const { _id } = review;
  await readAgain(_id);
  await edit(_id, { rating: { ...review.rating, taste: 1 } });
  // The server makes this change, but the phone gets no response and cannot know that.
  server.refuse({ method: 'PUT', path: _id, status: 0, isDone: true, times: 1 });
  const { images, uploadedImages } = uploadedPhotos(server, 1);
  await edit(_id, { images: [...shown(_id)!.images!, ...images], uploadedImages });
  await readAgain(_id);
  expect(shown(_id)).toMatchObject({ rating: { taste: 1 }, images: { length: review.images.length } });
});

test.each<[string, (id: string) => Promise<void>]>([
  [
    'an edit that only adds photos',
    (id) => {
      const { images, uploadedImages } = uploadedPhotos(server, 1);
      return edit(id, { images: [...shown(id)!.images!, ...images], uploadedImages });
    },
  ],
  [
    'a repeated change to "sold"',
    (id) => store.dispatch(markAsSold({ salesPost: shown(id) as CardReview, status: 'sold' })),
  ],
])('the late arrival of %s does not undo the next edit', async (_, send) => {
  server.comeBack();
  jest.replaceProperty(patience, 'untilOver', 1000);
  const listing = own('sales');
  const { _id } = listing;
  // Already sold, so that the second case repeats a status instead of changing it.
  Object.assign(listing.sales!, { status: 'sold' });
  await readAgain(_id);
  // The phone gets no answer, and the change reaches the row only after 100 ms, when the next edit
  // may be saved already. An edit for photos carries the old text, too.
  server.refuse({ method: 'PUT', path: _id, status: 0, takes: 100, times: 1 });
  await send(_id);
  await edit(_id, { text: 'Hardly used' });
  // 150 ms outlasts the 100 ms above, so the late request has arrived when the texts are compared.
  await new Promise((resolve) => setTimeout(resolve, 150));
  expect([listing.text, shown(_id)?.text]).toEqual(['Hardly used', 'Hardly used']);
});

test('a new post can be edited at once, and does not come back after it is deleted', async () => {
  store.dispatch(services.generalPost.enter('form'));
  // Misspelt on purpose: the text finds the new row below, and the edit then corrects it.
  store.dispatch({ type: 'UPDATE_GENERAL_POST_FIELD', category: 'text', value: 'Lunhc' });
  await store.dispatch(services.generalPost.post({ generalPost: store.getState().reviews.generalPost, ...member() }));
  const post = server.world.reviews.find(({ text }) => text === 'Lunhc')!;
  await readAgain(post._id);
  await edit(post._id, { text: 'Lunch', annotatedText: 'Lunch' });
  expect([post.text, shown(post._id)?.text]).toEqual(['Lunch', 'Lunch']);

  await store.dispatch(
    services.reviews.deleteReview({ reviewID: post._id, viewerID: member().viewer._id, reviewType: 'general' }),
  );
  await readAgain(post._id);
  expect(shown(post._id)?.text).toBeUndefined();
});

test('a new post gets its missing photos after a restart, even if reads do not include it yet', async () => {
  const generalPost = { text: 'Lunch', ...uploadedPhotos(server, 1) };
  // The post itself is created, but its photo is refused once, which leaves the row without photos
  // until the post is resumed.
  server.refuse({ method: 'PUT', path: /reviews\/.*images/, status: 422, times: 1 });
  await store.dispatch(services.generalPost.post({ generalPost, ...member() }));
  const post = server.world.reviews.find(({ text }) => text === 'Lunch')!;
  expect(post.images).toHaveLength(0);
  // Stands for the restart: what the phone remembers of accepted changes is gone, while the store
  // is kept.
  acceptedChanges.clear();
  await store.dispatch(resumePosts());
  expect(post.images).toHaveLength(1);
});

test('a review of a restaurant from the search is posted in the restaurant’s country', async () => {
  server.comeBack();
  const { _id, name } = server.world.restaurants.named('Green Fork');
  const { country } = restaurantRecord(server.world, server.world.restaurants.get(_id)!);
  const text = 'Crisp outside, soft inside, and the sauce has a kick that I did not expect at all.';
  const rating = { taste: 5, presentation: 4, nutrition: 3, value: 4, originality: 5 };
  // The restaurant has only an id and a name, as from a search, so the country has to be found
  // while posting. Without a `draftId`, the review counts as the current draft and is not turned
  // away.
  const review = { type: 'dish', restaurant: { _id, name }, dish: { name: 'Smoked carrot' }, rating, text };
  await store.dispatch(services.post.post({ review: { ...review, ...uploadedPhotos(server, 1) }, ...member() }));
  const bodies = server.requests.filter(({ method }) => method === 'POST').map(({ body }) => body as object);
  expect(bodies).toContainEqual(expect.objectContaining({ countries: [country] }));
  expect(bodies).toContainEqual(expect.objectContaining({ text, country }));
});
