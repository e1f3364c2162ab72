/*
 * Runs actions through the reducers of the drafts (post, generalPost, edit, salesPost and
 * storePhotos) and checks the draft that results. The helper run starts from a reducer's own
 * initial state, while a direct call of a reducer continues with a draft built before. Some action
 * types reach several drafts, so many tests check that a draft reacts only to what concerns it,
 * which it tells by the review's id, a photo's temporary id or the mark of the store editor.
 */
import { dinero, type Dinero, toSnapshot } from 'dinero.js';
import { SGD } from 'dinero.js/currencies';

import type { ReviewRecord } from '../records/review';
import type { ReviewsAction } from './actions';
import { edit } from './edit';
import { generalPost } from './generalPost';
import type { MediaRemoval, UploadedImage } from './media';
import { post } from './post';
import { salesPost, storePhotos } from './salesPost';

/**
 * Calling the reducer with undefined makes it build its initial state, which then is the start for
 * the given actions.
 */
const run = <State>(
  reducer: (state: State | undefined, action: ReviewsAction) => State,
  ...actions: ReviewsAction[]
): State => actions.reduce<State>(reducer, reducer(undefined, { type: 'CANCEL_EDIT_REVIEW' }));

const uploaded = (_id: string) => ({ _id }) as UploadedImage;
const record = (fields: object) => fields as ReviewRecord;

test('changing a field of a draft clears the error messages, unless the change sets them', () => {
  // The const assertion keeps type as a literal, without which the object would not fit the union
  // of actions.
  const failed = { type: 'UPDATE_POST_FIELD', category: 'errors', value: { text: 'Say more' } } as const;
  const typed = { type: 'UPDATE_POST_FIELD', category: 'text', value: 'Much more' } as const;
  expect(run(post, failed).errors).toEqual({ text: 'Say more' });
  const draft = run(post, failed, typed);
  expect(draft.text).toBe('Much more');
  expect(draft.errors).toEqual({});
});

test('a finished upload moves to uploadedImages, and progress reported after its end or removal is ignored', () => {
  const start = { type: 'UPLOADING_SINGLE_PHOTO', tempID: 1 } as const;
  const progress = { type: 'UPDATE_UPLOAD_PROGRESS_SINGLE_PHOTO', tempID: 1, progressRatio: 0.5 } as const;
  const end = { type: 'UPLOADED_SINGLE_PHOTO', tempID: 1, data: uploaded('i1') } as const;
  const removal = { type: 'REMOVE_SINGLE_MEDIA', tempID: 1 } as const;

  expect(run(post, start, progress).uploadingImages).toMatchObject({ 1: { progressRatio: 0.5 } });
  for (const late of [run(post, start, end), run(post, start, removal)]) {
    expect(late.uploadingImages).toEqual({});
    // Progress must not bring back an entry that has left uploadingImages, or the draft would seem
    // to have an upload that never ends.
    expect(post(late, progress)).toBe(late);
  }
  expect(run(post, start, end).uploadedImages).toEqual({ 1: { _id: 'i1' } });
});

test('a photo is removed by the server’s id if that is given, or else by the temporary one', () => {
  // The first two photos share the temporary id 1, but only the first has an id from the server.
  const images = [{ _id: 'i1', tempID: 1 }, { tempID: 1 }, { _id: 'i2' }, { tempID: 2 }];
  const leftAfter = (removed: MediaRemoval) =>
    run(post, { type: 'UPDATE_POST_IMAGES', images }, { type: 'REMOVE_SINGLE_MEDIA', ...removed }).images;
  // The temporary id removes only the photo without a server id, so the first one stays although
  // its tempID is 1 as well.
  expect(leftAfter({ tempID: 1 })).toEqual([images[0], images[2], images[3]]);
  expect(leftAfter({ _id: 'i2' })).toEqual([images[0], images[1], images[3]]);
});

test('an edit that has ended still accepts late uploads and removals', () => {
  const review = record({ _id: 'r1', images: [] });
  const ended = run(edit, { type: 'EDIT_REVIEW', review }, { type: 'EDIT_REVIEW_COMPLETE' });
  expect(ended).toEqual({});
  // An ended edit is an empty object without images, and a removal must cope with that and not add
  // the field.
  expect(edit(ended, { type: 'REMOVE_SINGLE_MEDIA', tempID: 1 })).not.toHaveProperty('images');
  const late = edit(ended, { type: 'UPLOADED_SINGLE_PHOTO', tempID: 1, data: uploaded('i1') });
  expect(late.uploadedImages).toEqual({ 1: { _id: 'i1' } });
  expect(edit(late, { type: 'LOG_OUT' })).toEqual({ images: [] });
});

test('a created review is merged into its draft, which keeps the answers from its form', () => {
  const draft = run(
    post,
    { type: 'UPDATE_RESTAURANT_PROVIDED_INFO_FIELD', category: 'price', value: 2 },
    { type: 'UPLOADED_SINGLE_PHOTO', tempID: 1, data: uploaded('i1') },
  );
  // This record has an empty providedInfo and an upload of its own, to show that neither gets into
  // the draft: the price 2 from the form stays, and uploadedImages ends up empty.
  const createdReview = record({ _id: 'r1', providedInfo: {}, uploadedImages: { 2: uploaded('i2') } });
  const created = post(draft, { type: 'UPLOADED_REVIEW', createdReview });
  expect(created).toMatchObject({ _id: 'r1', providedInfo: { feedback: '', price: 2 } });
  expect(created.uploadedImages).toEqual({});
});

test('a published post clears its own draft, but not one that was begun meanwhile', () => {
  const createdReview = record({ _id: 'r1' });
  const finished = { type: 'POST_REVIEW_COMPLETE', _id: 'r1', data: createdReview } as const;
  const typed = { category: 'text', value: 'Tasty' };
  // The three reducers have different types of state, so the list is cast to let one loop call
  // them all.
  const cases = [
    [post, { type: 'UPDATE_POST_FIELD', ...typed }, { type: 'UPLOADED_REVIEW', createdReview }],
    [
      generalPost,
      { type: 'UPDATE_GENERAL_POST_FIELD', ...typed },
      { type: 'UPLOADED_REVIEW_GENERAL_POST', createdReview },
    ],
    [salesPost, { type: 'UPDATE_LISTING_FIELD', ...typed }, { type: 'UPLOADED_LISTING', createdReview }],
  ] as [typeof post, ReviewsAction, ReviewsAction][];
  for (const [reducer, type, create] of cases) {
    const begun = run(reducer, type);
    // The draft has no id yet, so the finished post r1 must be another one, and the draft comes
    // back untouched.
    expect(reducer(begun, finished)).toBe(begun);
    // After the creation the draft has the id r1, so the same action now clears it and gives it a
    // higher number.
    const ended = reducer(reducer(begun, create), finished);
    expect(ended.text).toBe('');
    expect(ended.draftId).toBeGreaterThan(begun.draftId);
  }
});

test('each draft has its own number, even if the app restarts at once', () => {
  // With the clock standing still, the time alone cannot make the numbers differ. The second run
  // of post plays the part of a restart in the same millisecond.
  const clock = jest.spyOn(Date, 'now').mockReturnValue(5);
  const begun = run(post);
  const numbers = [begun, post(begun, { type: 'LOG_OUT' }), run(post)].map(({ draftId }) => draftId);
  // The clock is restored before the check, so that a failure here does not leave later tests with
  // a fixed time.
  clock.mockRestore();
  expect(new Set(numbers).size).toBe(3);
});

test('the end of an edit removes only its own photos from the draft of a new review', () => {
  // Uploads for a new review and for an edit have the same action type, so upload 2 lands in this
  // draft although none of its images has that tempID. When the edit ends, that is how it is told
  // apart from upload 1, which stays.
  const begun = run(
    post,
    { type: 'UPDATE_POST_IMAGES', images: [{ tempID: 1 }] },
    { type: 'UPLOADED_SINGLE_PHOTO', tempID: 1, data: uploaded('i1') },
    { type: 'UPLOADED_SINGLE_PHOTO', tempID: 2, data: uploaded('i2') },
    { type: 'EDIT_REVIEW_COMPLETE' },
  );
  expect(begun).toMatchObject({ images: [{ tempID: 1 }], uploadedImages: { 1: { _id: 'i1' } } });
  expect(begun.uploadedImages).not.toHaveProperty('2');
});

test('the draft of an edit keeps the original text and photos, to tell whether anything has changed', () => {
  const images = [{ _id: 'i1' }];
  const draft = run(
    generalPost,
    { type: 'EDIT_GENERAL_POST', review: record({ _id: 'r1', text: 'Before', images }) },
    { type: 'UPDATE_GENERAL_POST_IMAGES', images: [] },
  );
  expect(draft).toMatchObject({ _id: 'r1', images: [], originalImages: images, originalText: 'Before' });
});

test('a new listing has the price 0, and an edited one without details has no price', () => {
  // Snapshots are plain data that toEqual can compare, whereas Dinero objects consist of
  // functions.
  const price = ({ sales }: ReturnType<typeof salesPost>) => toSnapshot(sales.price as Dinero<number>);
  const nothing = toSnapshot(dinero({ amount: 0, currency: SGD }));
  const edited = run(salesPost, { type: 'EDIT_LISTING', review: { _id: 'r1', text: 'Soap' } });
  expect(edited.originalText).toBe('Soap');
  // The review came without sales, so the field must be absent and not filled with the 0 of a new
  // listing.
  expect(edited.sales).not.toHaveProperty('price');
  expect(price(salesPost(edited, { type: 'CLEAR_LISTING' }))).toEqual(nothing);
});

test('a log-out removes photos from a listing’s draft if their upload was not finished', () => {
  // When the log-out comes, photo 1 is still uploading, photo 2 has finished, and the third
  // already has an id from the server.
  const images = [{ tempID: 1 }, { tempID: 2 }, { _id: 'i3' }];
  const draft = run(
    salesPost,
    { type: 'UPDATE_LISTING_IMAGES', images },
    { type: 'UPLOADING_SINGLE_PHOTO_LISTING', tempID: 1 },
    { type: 'UPLOADED_SINGLE_PHOTO_LISTING', tempID: 2, data: uploaded('i2') },
    { type: 'LOG_OUT' },
  );
  expect(draft.images).toEqual(images.slice(1));
  expect(draft.uploadingImages).toEqual({});
  expect(Object.keys(draft.uploadedImages)).toEqual(['2']);
});

test('choosing photos in the store editor does not change the draft of a listing', () => {
  const typed = { type: 'UPDATE_LISTING_FIELD', category: 'text', value: 'Soap' } as const;
  const images = [{ _id: 'i1', path: 'window.jpg' }];
  const opened = { type: 'EDIT_LISTING', review: { images }, draft: 'storePhotos' } as const;
  // The listing's draft ignores the marked action and keeps its text, while the store editor's
  // draft ignores the unmarked one, so its text stays empty.
  expect(run(salesPost, typed, opened)).toMatchObject({ text: 'Soap', images: [] });
  expect(run(storePhotos, typed, opened)).toMatchObject({ text: '', images });
});
