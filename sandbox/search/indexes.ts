/*
 * Builds the searchable entries of each index from the current rows of the world. An entry keeps
 * the text to search and the merit to sort by apart from the hit, which is the part that a client
 * can receive. The merit of restaurants, brands and members is their number of posts, counted once
 * per index and then looked up for each row.
 */
import { placeIdOf } from '../records/places';
import type { World } from '../world/World';

export interface Hit {
  objectID: string;
  name: string;
  [field: string]: unknown;
}

export interface Entry {
  hit: Hit;
  /** The text that is searched. */
  text: string;
  /** Hits are sorted by this, the highest first. */
  merit: number;
}

/** Counts posts, but no reviews of whole restaurants. */
function countPosts({ reviews }: World, about: 'restaurant' | 'brand' | 'user'): (id: string) => number {
  // Posts without such a reference are counted under `undefined`, which does no harm because
  // lookups use the id of a row.
  const counts = new Map<string | undefined, number>();
  for (const review of reviews) {
    if (review.status !== 'deleted' && review.type !== 'restaurant')
      counts.set(review[about], (counts.get(review[about]) ?? 0) + 1);
  }
  return (id) => counts.get(id) ?? 0;
}

/** The indexes of the search service. Each search builds them anew, so they are never stale. */
export const indexes: Record<string, (world: World) => Entry[]> = {
  prod_RESTAURANTS(world) {
    const countOf = countPosts(world, 'restaurant');
    return world.restaurants
      .filter(({ isClosed }) => !isClosed)
      .map((row) => {
        const { _id, name, formatted_address: address, neighborhood = '', locality, countryCode, image = '' } = row;
        const dishReviews = countOf(_id);
        return {
          text: `${name} ${neighborhood} ${locality}`,
          merit: dishReviews,
          hit: {
            objectID: _id,
            name,
            address,
            imagePath: image,
            dishReviews,
            google_place_id: placeIdOf(row),
            location: { countryCode },
          },
        };
      });
  },

  prod_BRANDS(world) {
    const countOf = countPosts(world, 'brand');
    return [...world.brands].map(({ _id, name, image = '', categories }) => {
      const reviewsCount = countOf(_id);
      // Only the first category gives its title, while `categories` keeps all the ids for
      // filtering.
      const category = world.categories.get(categories[0])?.title;
      return {
        text: name,
        merit: reviewsCount,
        hit: { objectID: _id, name, imagePath: image, categories, category, reviewsCount },
      };
    });
  },

  prod_TAGGABLES(world) {
    const countOf = countPosts(world, 'user');
    const members = world.people
      .filter(({ isGone }) => !isGone)
      .map(({ _id, username, name, avatar }) => ({
        text: `${username} ${name}`,
        merit: countOf(_id),
        hit: { objectID: _id, name: username, type: 'user', image: avatar },
      }));
    // With a merit of 0, brands come after all members who have posts. Sorting keeps the order of
    // equals, so members without posts stay ahead of them, too, as they are listed first.
    const brands = [...world.brands].map(({ _id, name, image }) => ({
      text: name,
      merit: 0,
      hit: { objectID: _id, name, type: 'brand', image },
    }));
    return [...members, ...brands];
  },
};
