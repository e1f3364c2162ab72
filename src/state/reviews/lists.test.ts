/*
 * Checks the lists of a dish, a hashtag and a member, and the hashtag search, by running actions
 * through their reducers. Much of it concerns `skip`, the place where the next page starts, which
 * the lists count in different ways: by whole pages for a dish, by posts received for a hashtag or
 * a member. A wrong count would make the next page repeat posts or miss some.
 */
import type { ReviewRecord } from '../records/review';
import type { ReviewsAction } from './actions';
import { dish } from './dish';
import { search } from './search';
import { tags } from './tags';
import { user } from './user';

const page = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => ({ _id: String(from + index) })) as ReviewRecord[];
const ids = (from: number, to: number) => page(from, to).map(({ _id }) => _id);

const run = <State>(
  reducer: (state: State | undefined, action: ReviewsAction) => State,
  ...actions: ReviewsAction[]
): State => actions.reduce<State>(reducer, reducer(undefined, { type: 'LOG_OUT' }));

// The second page brings four reviews, of which 11 and 12 are new, yet `skip` goes from 10 to 20.
// Asking for the first page again keeps the twelve or ten items on show and only resets the flags.
test('the next page of a dish’s reviews skips ten reviews for each earlier page, even if that had fewer', () => {
  const first = { type: 'RECEIVED_REVIEWS_DISH_INITIAL', _id: 'd1', data: page(1, 10) } as const;
  const next = { type: 'RECEIVED_REVIEWS_DISH_MORE', _id: 'd1', data: page(9, 12) } as const;
  const asked = { type: 'FETCHING_REVIEWS_DISH_INITIAL', _id: 'd1' } as const;
  expect(run(dish, asked, first).d1).toMatchObject({ skip: 10, hasMore: true, fetched: true });
  expect(run(dish, asked, first, next).d1).toMatchObject({ items: ids(1, 12), skip: 20, hasMore: false });
  expect(run(dish, asked, first, asked).d1).toMatchObject({ items: ids(1, 10), fetched: false, isLoading: true });
});

// Every plain object inherits a property called "constructor", so a simple lookup would find a
// function where no list exists yet.
test('the next page of a hashtag starts after the posts received, even if the tag is called "constructor"', () => {
  const _id = 'constructor';
  const more = (data: ReviewRecord[]) => ({ type: 'RECEIVED_REVIEWS_TAGS_MORE', _id, data }) as const;
  const full = run(tags, more(page(1, 20)), more(page(21, 40)));
  expect(full[_id]).toMatchObject({ tag: _id, skip: 40, hasMore: true });
  expect(tags(full, more([]))[_id]).toMatchObject({ skip: 40, hasMore: false });

  const deleted = { type: 'DELETED_REVIEW', reviewID: '2', viewerID: 'u1', reviewType: 'dish' } as const;
  // `skip` falls from 40 to 39, because the posts after the deleted one move up by one place.
  expect(tags(full, deleted)[_id]).toMatchObject({ items: ['1', ...ids(3, 40)], skip: 39 });
});

describe('a member’s posts', () => {
  const list = { _id: 'u1', reviewTypes: 'dish,product' };
  const first = (data: ReviewRecord[], pageLength?: number) =>
    ({ type: 'RECEIVED_REVIEWS_USER_INITIAL', ...list, data, pageLength }) as const;
  const posted = (_id: string, type: string) => {
    const data = { _id, type, user: { _id: 'u1' } } as ReviewRecord;
    return { type: 'POST_REVIEW_COMPLETE', _id, data } as const;
  };
  // A member's lists are kept under the joined review types, so this reads just the list under
  // test.
  const listAfter = (...actions: ReviewsAction[]) => run(user, ...actions).u1?.[list.reviewTypes];

  // A full page has nine posts. Eight end the list, unless `pageLength` says that the page had
  // nine before hidden ones were left out.
  test('hidden posts count when the list decides whether there is another page', () => {
    expect(listAfter(first(page(1, 9)))).toMatchObject({ skip: 9, hasMore: true });
    expect(listAfter(first(page(1, 8)))?.hasMore).toBe(false);
    expect(listAfter(first(page(1, 8), 9))?.hasMore).toBe(true);
  });

  // The older page also has nine posts: 18 is a repeat and 9 is already among the new posts, so
  // neither is added. Both count for `skip`, which becomes 9 + 9 = 18; the new post itself does
  // not.
  test('new posts are in front, and later pages do not repeat them', () => {
    const before = [first(page(10, 18)), posted('9', 'dish')];
    const older = { type: 'RECEIVED_REVIEWS_USER_OLDER', ...list, data: page(18, 25).concat(page(9, 9)) } as const;
    expect(listAfter(...before, older)).toMatchObject({ items: ids(10, 25), itemsNewlyPosted: ['9'], skip: 18 });
  });

  // Before the newer page, the list holds 10 to 27 and `skip` is 18. In the first case, the page
  // adds 8 and 9 and lacks 11, which must have been deleted, so `skip` becomes 18 + 2 - 1 = 19. In
  // the last case `skip` is 9 although only three posts came.
  test.each([
    ['adds new posts, and removes a deleted one', [page(8, 10), page(12, 17)], [ids(8, 10), ids(12, 27)], 19],
    ['replaces the list if they have no post in common', [page(1, 9)], [ids(1, 9)], 9],
    ['replaces the list if the page is not full', [page(10, 12)], [ids(10, 12)], 9],
  ])('a newer first page %s', (_, data, items, skip) => {
    const older = { type: 'RECEIVED_REVIEWS_USER_OLDER', ...list, data: page(19, 27) } as const;
    const newer = { type: 'RECEIVED_REVIEWS_USER_NEWER', ...list, data: data.flat() } as const;
    const hasMore = newer.data.length === 9;
    expect(listAfter(first(page(10, 18)), older, newer)).toMatchObject({ items: items.flat(), skip, hasMore });
  });

  test('after a deletion, the next page skips no post', () => {
    const deleted = { type: 'DELETED_REVIEW', reviewID: '3', viewerID: 'u1', reviewType: 'dish' } as const;
    expect(listAfter(first(page(1, 9)), deleted)?.skip).toBe(8);
    // The deleted post was a new one that `skip` had not counted, so it stays at 9.
    expect(listAfter(first(page(4, 12)), posted('3', 'dish'), deleted)?.skip).toBe(9);
  });

  // Both posts have the id "1", so only the review type in the deletion tells which list loses its
  // post.
  test('posts and reviews have separate lists', () => {
    const deleted = { type: 'DELETED_REVIEW', reviewID: '1', viewerID: 'u1', reviewType: 'sales' } as const;
    const groups = run(user, posted('1', 'dish'), posted('1', 'general'), deleted).u1;
    expect(groups).toMatchObject({
      'dish,product': { itemsNewlyPosted: ['1'] },
      'general,sales': { itemsNewlyPosted: [], hasMore: true },
    });
  });
});

// The second request names no tag and must keep "tofu". Gaining the focus returns the very same
// state; losing it clears the tag and the total.
test('a hashtag search keeps its tag until the field loses the focus', () => {
  const found = run(
    search,
    { type: 'FETCHING_REVIEWS_TAGS_SEARCH', tag: 'tofu' },
    { type: 'FETCHING_REVIEWS_TAGS_SEARCH' },
    { type: 'RECEIVED_REVIEWS_TAGS_SEARCH', data: { total: 4 } },
  );
  expect(found).toMatchObject({ tag: 'tofu', total: 4 });
  expect(search(found, { type: 'SEARCH_FOCUS', value: true })).toBe(found);
  expect(search(found, { type: 'SEARCH_FOCUS', value: false })).toMatchObject({ tag: '', total: 0 });
});
