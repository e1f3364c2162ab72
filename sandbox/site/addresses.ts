/*
 * Makes the addresses under which the site's cards link to catalogue rows and collections.
 * `addressOf` joins a folder for the kind with the slug that the app's own `generateSlugFromModel`
 * builds from the id, the slug id, the normalized name and what `furtherFields` adds. Both tables
 * are keyed by `Linked`, so a new kind does not compile until it has a folder and its further
 * fields.
 */
import { generateSlugFromModel } from '@/app/utils/slugs';

import { normalized } from '../records/common';
import type { Brand, Dish, Product, Restaurant } from '../world/rows/catalogue';
import type { Collection } from '../world/rows/posts';
import type { World } from '../world/World';

interface Linked {
  brand: Brand;
  collection: Collection;
  dish: Dish;
  product: Product;
  restaurant: Restaurant;
}

const folders: Record<keyof Linked, string> = {
  brand: 'brands',
  collection: 'collections',
  dish: 'dishes',
  product: 'products',
  restaurant: 'restaurants',
};

/** The fields from which an address is made, besides the record's own id and name. */
const furtherFields: { [Kind in keyof Linked]: (world: World, row: Linked[Kind]) => object } = {
  brand: () => ({}),
  collection: () => ({}),
  // Only the first restaurant of a dish counts, however many serve it.
  dish: ({ restaurants }, row) => ({
    restaurantNames: restaurants.pick(row.restaurants.slice(0, 1)).map(({ name }) => name),
  }),
  // A product whose brand is not found still gets an address instead of throwing.
  product: ({ brands }, row) => ({ brand: { normalizedName: normalized(brands.get(row.brand)?.name ?? '') } }),
  restaurant: (_, row) => ({ hexLocation: { city: row.locality.toLowerCase() } }),
};

/** A record's address on the web site, below its root. */
export function addressOf<Kind extends keyof Linked>(world: World, kind: Kind, row: Linked[Kind]): string {
  const { _id, slugId, name } = row;
  const record = { _id, slugId, normalizedName: normalized(name), ...furtherFields[kind](world, row) };
  return `${folders[kind]}/${generateSlugFromModel(record, kind)}`;
}
