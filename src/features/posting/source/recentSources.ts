import { ReviewType } from '@/app/constants/reviewType';
import type { BrandRecord } from '@/state/records/brand';
import type { RestaurantRecord } from '@/state/records/restaurant';
import type { ReviewEntry } from '@/state/reviews/all';
import { selectUserReviewsByType } from '@/state/reviews/selectors';
import type { UserReviews } from '@/state/reviews/user';
import type { RootState } from '@/state/types';

const MAX_SOURCES = 3;
const MAX_REVIEWS_READ = 24;

type ReviewTable = RootState['reviews']['all'];

/** The restaurants or brands of the latest reviews, each once, newest first. */
function latestSources<Source extends { _id: string }>(
  all: ReviewTable,
  ids: readonly string[],
  type: ReviewType,
  sourceOf: (review: ReviewEntry) => Source | null | undefined,
): Source[] {
  const reviews = ids.slice(0, MAX_REVIEWS_READ).flatMap((id) => all[id] ?? []);
  const sources = new Map<string, Source>();
  for (const review of reviews.sort((a, b) => Date.parse(b.createdAt ?? '') - Date.parse(a.createdAt ?? ''))) {
    const source = review.type === type ? sourceOf(review) : undefined;
    if (source?._id && !sources.has(source._id)) sources.set(source._id, source);
  }
  return [...sources.values()].slice(0, MAX_SOURCES);
}

/** The member's dish and product reviews, as far as their profile has fetched them. */
export const selectOwnReviews = (state: RootState): Partial<UserReviews> =>
  selectUserReviewsByType(state, state.users.viewer._id ?? '', 'dish,product');

/** The restaurants of the member's latest reviews. If the fetched list is empty, newly posted reviews do not count. */
export const recentRestaurants = (
  all: ReviewTable,
  { items = [], itemsNewlyPosted = [] }: Partial<UserReviews>,
): RestaurantRecord[] =>
  items.length > 0
    ? latestSources(all, [...itemsNewlyPosted, ...items], ReviewType.Dish, ({ restaurant }) => restaurant)
    : [];

/** The brands of the member's latest reviews. Unlike for restaurants, newly posted reviews never count. */
export const recentBrands = (all: ReviewTable, { items = [] }: Partial<UserReviews>): BrandRecord[] =>
  latestSources(all, items, ReviewType.Product, ({ brand }) => brand);
