/*
 * Turns rows of restaurants and dishes into records with the averages and counts that come from
 * votes and reviews. `dishRecord` and `wholeRestaurantRecord` build on `restaurantRecord`, which
 * scans the reviews on each call, so long lists of places repeat that work. Nothing is stored: the
 * figures follow the tables at the time of the call.
 */
import type { DishRecord } from '@/state/records/dish';
import type { DishRatingRow, RestaurantRecord } from '@/state/records/restaurant';
import type { ReviewRating } from '@/state/records/review';

import type { Dish, Restaurant } from '../world/rows/catalogue';
import type { Review } from '../world/rows/posts';
import type { World } from '../world/World';
import { countryName, normalized, pictureOf, scoresOf } from './common';

/** The stars of a dish, added up over its reviews. */
function ratingRow(reviews: Review[]): DishRatingRow {
  // A review without this mark adds 0 but still counts in `reviews`.
  const total = (key: keyof ReviewRating) => reviews.reduce((sum, { rating }) => sum + (rating?.[key] ?? 0), 0);
  return {
    totalTaste: total('taste'),
    totalPresentation: total('presentation'),
    totalValue: total('value'),
    totalNutrition: total('nutrition'),
    totalOriginality: total('originality'),
    reviews: reviews.length,
  };
}

const hexLocationOf = (row: Restaurant): RestaurantRecord['hexLocation'] => ({
  city: row.locality.toLowerCase(),
  admin1: row.administrative_area_level_1?.toLowerCase(),
  country: row.countryCode,
});

/** The id of a restaurant at the maps service. */
export const placeIdOf = ({ slugId }: Restaurant): string => `place-${slugId}`;

export function restaurantRecord({ reviews }: World, row: Restaurant): RestaurantRecord {
  const { countryCode, price, friendliness, image, banner, ...rest } = row;
  const count = price.reduce((sum, votes) => sum + votes, 0);
  // The index plus one is the price level: votes of 2, 0, 1, 1 give a `count` of 4, a `total` of 2
  // + 3 + 4 = 9 and an average of 2.25.
  const total = price.reduce((sum, votes, level) => sum + votes * (level + 1), 0);
  const { not, quite, very } = friendliness;
  // The average below weighs the answers 0, 1 and 2: 1 not, 2 quite and 3 very give (2 + 6) / 6,
  // about 1.33.
  const answers = not + quite + very;
  const dishReviews = reviews.filter(
    ({ type, restaurant, status }) => type === 'dish' && restaurant === row._id && status !== 'deleted',
  );
  // Each reviewed dish once, in the order of its first review; dishes without reviews are absent
  // from `dishes`.
  const reviewed = [...new Set(dishReviews.map(({ dish }) => dish))];
  return {
    ...rest,
    country: countryName(countryCode),
    hexLocation: hexLocationOf(row),
    normalizedName: normalized(row.name),
    image: pictureOf(image),
    banner: pictureOf(banner),
    price: {
      1: price[0],
      2: price[1],
      3: price[2],
      4: price[3],
      count,
      total,
      average: count ? total / count : 0,
    },
    friendliness: { ...friendliness, total: answers, average: answers ? (quite + 2 * very) / answers : 0 },
    dishes: reviewed.map((id) => ratingRow(dishReviews.filter(({ dish }) => dish === id))),
    dishReviews: dishReviews.length,
  };
}

/** A restaurant as its own page needs it: with all outlets of its business. */
export function wholeRestaurantRecord(world: World, row: Restaurant): RestaurantRecord {
  // Without the check for undefined, restaurants without a business would count as outlets of each
  // other.
  const outlets = world.restaurants.filter(({ business }) => business !== undefined && business === row.business);
  // These keep the bare `business` id from their rows, so the nesting ends here.
  const restaurants = outlets.map((outlet) => restaurantRecord(world, outlet));
  return { ...restaurantRecord(world, row), business: row.business ? { _id: row.business, restaurants } : undefined };
}

export function dishRecord(world: World, row: Dish): DishRecord {
  const restaurants = world.restaurants.pick(row.restaurants).map((place) => restaurantRecord(world, place));
  const { count, average } = scoresOf(world, (review) => review.dish === row._id);
  // The first restaurant stands for the dish's position and price, which are undefined if there is
  // none.
  return {
    ...row,
    restaurants,
    restaurantNames: restaurants.map(({ name }) => name),
    normalizedName: normalized(row.name),
    image: pictureOf(row.image),
    tags: row.cuisine,
    categories: row.cuisine,
    countries: restaurants.flatMap(({ country }) => country ?? []),
    latitude: restaurants[0]?.latitude,
    longitude: restaurants[0]?.longitude,
    price: restaurants[0]?.price?.average,
    rating: average,
    ratings: { average },
    reviews: count,
    reviewsCount: count,
  };
}
