/*
 * Checks the reducer all, which stores reviews by id, by applying lists of actions to a table and
 * looking at the entries that result. The helper after returns the new table, so one test can
 * continue from the outcome of an earlier step. Where toBe is used, the very same object must come
 * back, and equal content is not enough.
 */
import type { CommentRecord, ReviewRecord } from '../records/review';
import type { ReviewsAction } from './actions';
import { all, type ReviewTable } from './all';

/**
 * Several reviews and comments share this object, so a reducer that wrote into it instead of
 * copying would change them all.
 */
const author = { _id: 'u1', username: 'ana', avatar: 'old.png' };
const comment = (_id: string, more: Partial<CommentRecord> = {}) =>
  ({ _id, text: 'Yum', user: { _id: 'u2', username: 'bo' }, status: 'active', ...more }) as CommentRecord;
const review = (_id: string, more: Partial<ReviewRecord> = {}) =>
  ({ _id, type: 'dish', text: '', user: author, comments: [], ...more }) as ReviewRecord;

/**
 * Without a state, this starts from a plain empty table and not from the reducer's default.
 */
const after = (state: ReviewTable | undefined, ...actions: ReviewsAction[]) =>
  actions.reduce<ReviewTable>((table, action) => all(table, action), state ?? {});

test('a page replaces the reviews that it contains, except for their deletion status, and leaves all others', () => {
  const begun = { deleting: { isLoading: true, error: false } };
  const before = after(
    undefined,
    { type: 'RECEIVED_REVIEWS_FEED_INITIAL', data: [review('r1'), review('r2')] },
    { type: 'UPDATED_REVIEWS', _id: 'r1', value: { ...begun, overall: 3 } },
  );
  const page = after(before, { type: 'RECEIVED_REVIEWS_DISH_MORE', _id: 'd1', data: [review('r1', { text: 'New' })] });

  // The rating of 3 is gone, because the page's record has none and replaces the entry as a whole.
  // Only the deletion status is carried over.
  expect(page.r1).toEqual({ ...review('r1', { text: 'New' }), ...begun });
  expect(page.r2).toBe(before.r2);
  expect(after(page, { type: 'RECEIVED_REVIEWS_DISH_MORE', _id: 'd1', data: [] })).toBe(page);
});

// The comparison covers the whole entry, so an extra field would fail it. An unlike of an unknown
// review counts 0 + 0 - 0 = 0, and a deletion leaves null under the id instead of removing the
// key.
test.each<[string, ReviewsAction, object | null]>([
  ['a like', { type: 'LIKING_REVIEW', reviewID: 'r1' }, { isLiked: true, likesCount: 1 }],
  ['an unlike', { type: 'UNLIKING_REVIEW', reviewID: 'r1' }, { isLiked: false, likesCount: 0 }],
  ['a fetch', { type: 'FETCHING_REVIEW', _id: 'r1' }, { isLoading: true, error: false }],
  ['a failed fetch', { type: 'ERROR_FETCHING_REVIEW', _id: 'r1' }, { isLoading: false, error: true }],
  [
    'a failed deletion',
    { type: 'ERROR_DELETING_REVIEW', reviewID: 'r1' },
    { deleting: { isLoading: false, error: true } },
  ],
  ['an update without a value', { type: 'UPDATED_REVIEWS', _id: 'r1' }, null],
  ['a deletion', { type: 'DELETED_REVIEW', reviewID: 'r1', viewerID: 'u1', reviewType: 'dish' }, null],
])('%s of an unknown review stores nothing but what it changes', (_, action, entry) => {
  expect(after(undefined, action)).toEqual({ r1: entry });
});

test('liking or deleting a comment changes only that comment, and nothing if it does not exist', () => {
  const commented = review('r1', { comments: [comment('c1', { likes: ['u3', 'u4'] }), comment('c2')] });
  const state: ReviewTable = { r1: commented };
  const ids = { reviewID: 'r1', commentID: 'c1', viewerID: 'u3' };

  const liked = after(state, { type: 'LIKING_REVIEW_COMMENT', ...ids });
  // The viewer u3 had liked the comment before, so the id is not doubled but ends up last in the
  // list.
  expect(liked.r1?.comments?.map(({ likes }) => likes)).toEqual([['u4', 'u3'], undefined]);
  expect(liked.r1?.comments?.[1]).toBe(state.r1?.comments?.[1]);
  expect(after(liked, { type: 'UNLIKING_REVIEW_COMMENT', ...ids }).r1?.comments?.[0]?.likes).toEqual(['u4']);
  expect(after(state, { type: 'DELETING_COMMENT', ...ids }).r1?.comments?.[0]?.status).toBe('deleted');

  // For an unknown comment or review the table itself comes back, not a copy with equal content.
  expect(after(state, { type: 'DELETING_COMMENT', ...ids, commentID: 'c9' })).toBe(state);
  expect(after(state, { type: 'LIKING_REVIEW_COMMENT', ...ids, reviewID: 'r9' })).toBe(state);
});

test('a new username replaces the old one in authors and mentions, but not in longer names', () => {
  const state: ReviewTable = {
    r1: review('r1', {
      text: '@ana, @anabel, @ana-b, @Ana and @ana',
      comments: [comment('c1', { text: 'Thanks @ana!' }), comment('c2', { user: author })],
    }),
    r2: review('r2', { user: { ...author, _id: 'u5', username: 'cy' } }),
    r3: null,
  };
  // The new name contains "$&", which String.replace would expand to the matched text if it were
  // passed as a plain replacement string. It has to arrive literally.
  const renamed = after(state, { type: 'UPDATED_USERNAME', _id: 'u1', oldUsername: 'ana', newUsername: 'a$&' });

  expect(renamed.r1).toMatchObject({
    text: '@a$&, @anabel, @ana-b, @Ana and @a$&',
    user: { username: 'a$&', avatar: 'old.png' },
    comments: [{ text: 'Thanks @a$&!', user: { username: 'bo' } }, { user: { username: 'a$&' } }],
  });
  expect(renamed.r2).toBe(state.r2);
  // A deleted review has no author or text to rename, so its null must be skipped.
  expect(renamed.r3).toBeNull();

  // The author is found by id, so the changed username does not matter, and the review by u5 keeps
  // its picture.
  const pictured = after(renamed, { type: 'UPLOADED_AVATAR', viewerID: 'u1', avatar: 'new.png' });
  expect([pictured.r1, pictured.r2].map((one) => one?.user?.avatar)).toEqual(['new.png', 'old.png']);
});
