/*
 * Turns the brand ranges into brand and product records and puts copies of them into a world. Each
 * record draws its random values from a `Chance` seeded with its own name, so adding a brand does
 * not disturb the others. Products are made together with their brand, which supplies their brand
 * id, their shops and the countries they ship to.
 */
import { Chance } from '../../media/chance';
import { pictureAddress } from '../../media/drawPicture';
import { idOf } from '../../world/ids';
import type { Brand, Product } from '../../world/rows/catalogue';
import type { World } from '../../world/World';
import { categoryPath } from '../categories';
import { shopPage } from '../shopPage';
import { idsFrom, listOf, once, upperFirst } from './made';
import { type BrandRanges, brandRanges } from './ranges';

function makeBrand({ name, text, website, ranges }: BrandRanges): Brand {
  const chance = new Chance(`brand/${name}`);
  // A brand without products has no pictures yet. The app shows a logo only if there is a `business`.
  const isNew = ranges.length === 0;
  // `idsFrom` has to draw first. `rememberHistory` works out the same id from a fresh `Chance`,
  // before any brand exists.
  return {
    ...idsFrom(chance), name, description: text, website: website ?? shopPage(name), categories: [],
    image: isNew ? undefined : pictureAddress('logo', name), banner: !isNew && chance.next() < 0.6 ? pictureAddress('garden', name) : undefined,
    business: chance.next() < 0.7 ? idOf(`business/${name}`) : undefined,
  };
}

const makeGoods = once((world: World) =>
  brandRanges.map((seed) => {
    const brand = makeBrand(seed);
    const products: Product[] = [];
    const shipsTo = listOf(seed.shipsTo);
    for (const { name: form, motif, category, text, kinds, price = 2, allergens, carbon } of seed.ranges) {
      const categories = categoryPath(world, category);
      const isFood = world.categories.get(categories[0])?.title === 'food';
      // A brand collects the top two category levels of its products; the set drops repeats.
      brand.categories = [...new Set([...brand.categories, ...categories.slice(0, 2)])];
      for (const kind of listOf(kinds)) {
        const name = upperFirst(form.replace('{x}', kind));
        // The finished name is the seed, so two products with one name would share their ids.
        const chance = new Chance(`product/${name}`);
        products.push({
          ...idsFrom(chance), name, brand: brand._id, categories, price, description: text.replace('{x}', kind), allergens: listOf(allergens), ingredients: [],
          vegType: isFood ? (chance.next() < 0.95 ? 'vegan' : 'vegetarian') : undefined, isVerified: chance.next() < 0.6,
          image: chance.next() < 0.93 ? pictureAddress(motif, name) : undefined, impact: carbon && { carbonDelta: carbon[0], carbonBaseline: carbon[1] },
          isPremium: shipsTo.length > 0 && chance.next() < 0.8,
          purchasability: Object.fromEntries(shipsTo.map((countryCode) => [countryCode, shopPage(seed.name, name)])),
        });
      }
    }
    return { brand, products };
  }),
);

/** More brands, some with more than two pages of products. */
export function addMoreGoods(world: World): void {
  for (const { brand, products } of makeGoods(world)) {
    // Shallow copies: setting a field on one leaves the made record alone, but nested arrays are
    // shared.
    world.brands.add({ ...brand });
    for (const row of products) world.products.add({ ...row });
  }
}
