/*
 * Checks the reducers of the following, personalised and country feeds by running short series of
 * actions and comparing the resulting state. `page` and `ids` make matching posts and ids from a
 * range of numbers, and `run` starts every series from a fresh state. The expectations mostly use
 * `toMatchObject`, so a field that a case does not name is not checked.
 */
import type { ReviewRecord } from '../records/review';
import type { FeedList } from '../shapes';
import type { ReviewsAction } from './actions';
import { country } from './country';
import { feed } from './feed';
import { personalisedFeed } from './personalisedFeed';

/** Posts "3" to "5" for `page(3, 5)`. */
const page = (from: number, to: number) =>
  Array.from({ length: to - from + 1 }, (_, index) => ({ _id: String(from + index) })) as ReviewRecord[];
const ids = (from: number, to: number) => page(from, to).map(({ _id }) => _id);

/**
 * The undefined state makes the reducer use its default, and the log-out then gives the starting
 * state. So no case depends on the one before it.
 */
const run = <State>(
  reducer: (state: State | undefined, action: ReviewsAction) => State,
  ...actions: ReviewsAction[]
): State => actions.reduce<State>(reducer, reducer(undefined, { type: 'LOG_OUT' }));

const first = (data: ReviewRecord[]) => ({ type: 'RECEIVED_REVIEWS_FEED_INITIAL', data }) as const;
const next = (data: ReviewRecord[]) => ({ type: 'RECEIVED_REVIEWS_FEED_OLDER', data }) as const;
/**
 * `more` adds fields such as the country, which the country feed compares with its own.
 */
const posted = (_id: string, more: object = {}) => {
  const data = { _id, type: 'general', ...more } as ReviewRecord;
  return { type: 'POST_REVIEW_COMPLETE', data, _id } as const;
};

// In the case with repeats, page 8 to 17 adds 11 to 14, 16 and 17, because 8 to 10 are listed and
// 15 is among the new posts. Page 16 to 25 then adds 18 to 25. `skip` still grows by ten for each
// page, to 30. In the case of a first page below new posts, "2" is expected in both lists: a first
// page is not compared with `itemsNewlyPosted`.
test.each<[string, ReviewsAction[], Partial<FeedList>]>([
  ['a short first page', [first(page(1, 7))], { items: ids(1, 7), hasMore: false, skip: 10 }],
  ['a full first page', [first(page(1, 10))], { hasMore: true, skip: 10, hasFetched: true }],
  [
    'further pages with repeats, also of new posts',
    [first(page(1, 10)), posted('15'), next(page(8, 17)), next(page(16, 25))],
    { items: [...ids(1, 14), ...ids(16, 25)], itemsNewlyPosted: ['15'], hasMore: true, skip: 30 },
  ],
  [
    'a failed next page',
    [first(page(1, 10)), { type: 'FETCHING_REVIEWS_FEED_OLDER' }, { type: 'ERROR_FETCHING_REVIEWS_FEED_OLDER' }],
    { items: ids(1, 10), isLoading: false, error: true, skip: 10 },
  ],
  [
    'the request for a new first page',
    [first(page(1, 10)), posted('11'), { type: 'FETCHING_REVIEWS_FEED_INITIAL' }],
    { items: ids(1, 10), itemsNewlyPosted: ['11'], hasFetched: false, isLoading: true },
  ],
  [
    'pulling down, which puts new posts among the others',
    [first(page(1, 3)), posted('4'), { type: 'CLEAR_FOLLOWING_FEED_NEWLY_POSTED_REVIEWS' }],
    { items: ['4', ...ids(1, 3)], itemsNewlyPosted: [] },
  ],
  [
    'a first page, above which new posts stay',
    [posted('2'), posted('11'), first(page(1, 10))],
    { items: ids(1, 10), itemsNewlyPosted: ['11', '2'] },
  ],
  [
    'a deletion',
    [first(page(1, 3)), { type: 'DELETED_REVIEW', reviewID: '2', viewerID: 'u', reviewType: 'dish' }],
    { items: ['1', '3'] },
  ],
])('the following feed has the right posts and flags after %s', (_, actions, expected) => {
  expect(run(feed, ...actions)).toMatchObject(expected);
});

// Post 3 is already listed, so a refresh with 3 to 5 leaves 4 and 5, and the earlier posts go.
test('a refresh of the personalised feed shows only new posts, or keeps the old ones if there are none', () => {
  const start = { type: 'RECEIVED_REVIEWS_PERSONALISED_FEED_INITIAL', data: page(1, 3) } as const;
  const refresh = (data: ReviewRecord[]) =>
    ({ type: 'RECEIVED_REVIEWS_PERSONALISED_FEED_OLDER', data, isRefresh: true }) as const;

  // Three posts do not end this feed, whereas the following feed takes fewer than ten as its last
  // page.
  expect(run(personalisedFeed, start).hasMore).toBe(true);
  expect(run(personalisedFeed, start, refresh(page(3, 5)))).toMatchObject({ items: ['4', '5'], hasMore: false });
  // Nothing new can mean an empty page or one with known posts only; both must keep the list.
  for (const nothingNew of [[], page(1, 2)]) {
    expect(run(personalisedFeed, start, refresh(nothingNew)).items).toEqual(ids(1, 3));
  }
});

test('the country feed keeps its posts until a new first page arrives, unless the country changes', () => {
  const data = page(1, 10);
  const twice = run(
    country,
    { type: 'RECEIVED_REVIEWS_COUNTRY_INITIAL', data },
    { type: 'FETCHING_REVIEWS_COUNTRY_INITIAL' },
  );
  // The two flags differ here: a new request resets `fetched`, while `hasFetched` stays true.
  expect(twice).toMatchObject({ fetched: false, hasFetched: true, items: ids(1, 10) });
  const elsewhere = country(twice, { type: 'FETCHING_REVIEWS_COUNTRY_INITIAL', isOtherCountry: true });
  expect(elsewhere.items).toEqual([]);
  // `skip` is 10 and not 20, as a first page starts the count again.
  expect(country(twice, { type: 'RECEIVED_REVIEWS_COUNTRY_INITIAL', data })).toMatchObject({ fetched: true, skip: 10 });
});

test.each([
  [
    'a new dish review shows in the feed of its restaurant’s country',
    'DE',
    { restaurant: { country: 'Germany' } },
    true,
  ],
  ['a new post shows even if the maps service has another name for its country', 'CZ', { country: 'Czechia' }, true],
  ['a new post does not show in the feed of another country', 'FR', { country: 'Germany' }, false],
  ['a new post shows in the worldwide feed', '', { country: 'Germany' }, true],
  ['a new post does not show while the feed’s country is unknown', 'XX', {}, false],
])('%s (the feed’s country: "%s")', (_, countryFeedCode, post, isShown) => {
  // The code of the feed's country comes with the action, not from the state, so a fresh state is
  // enough for each row.
  const state = run(country, { ...posted('1', post), countryFeedCode });
  expect(state.itemsNewlyPosted).toEqual(isShown ? ['1'] : []);
});

test('a new listing shows in the feed of its country and the following feed, but not in the worldwide feed', () => {
  const uploaded = (countryFeedCode: string): ReviewsAction => ({
    type: 'UPLOADED_LISTING',
    createdReview: { _id: '1', country: 'Singapore' } as ReviewRecord,
    countryFeedCode,
  });
  // Looks at `items`, since a listing does not go through `itemsNewlyPosted`.
  expect(['SG', 'FR', ''].map((code) => run(country, uploaded(code)).items)).toEqual([['1'], [], []]);
  expect(run(feed, uploaded('')).items).toEqual(['1']);
});
