/*
 * Turns rows of brands and products into records, resolving the ids in them through the world's
 * tables and counting reviews with `scoresOf`, which skips deleted and general ones. The row is
 * spread first, so that the computed fields replace raw ones of the same name, such as an image
 * path.
 */
import type { BrandRecord } from '@/state/records/brand';
import type { ProductRecord } from '@/state/records/product';

import type { Brand, Product } from '../world/rows/catalogue';
import type { World } from '../world/World';
import { normalized, pictureOf, scoresOf } from './common';

export function brandRecord(world: World, row: Brand): BrandRecord {
  const products = world.products.filter(({ brand }) => brand === row._id).map(({ _id }) => _id);
  return {
    ...row,
    normalizedName: normalized(row.name),
    image: row.image ? { ...pictureOf(row.image), business: row.business } : undefined,
    banner: pictureOf(row.banner),
    category: world.categories.get(row.categories[0])?.title,
    products,
    productsCount: products.length,
    reviewsCount: scoresOf(world, ({ brand }) => brand === row._id).count,
  };
}

export function productRecord(world: World, row: Product): ProductRecord {
  // If the brand isn't found, `brand` stays undefined in the record, while `brandId` still has the
  // id.
  const brand = world.brands.get(row.brand);
  // Without reviews both are 0, so `ratings.average` is a number even then.
  const { count, average } = scoresOf(world, ({ product }) => product === row._id);
  return {
    ...row,
    brand: brand && {
      _id: brand._id,
      name: brand.name,
      normalizedName: normalized(brand.name),
      category: world.categories.get(brand.categories[0])?.title,
    },
    brandId: row.brand,
    categoryID: row.categories[0],
    subcategoryID: row.categories[1],
    normalizedName: normalized(row.name),
    image: pictureOf(row.image),
    price: { average: row.price },
    ratings: { average },
    reviews: count,
    reviewsCount: count,
  };
}
