/*
 * Adds dishes, brands and products that the catalogue lacks. Each route needs a member, checks the
 * body against the stored records and then joins the fields of `fresh` with its own. The answer
 * carries the new `_id`, by which a review can name its subject. A dish needs a stored restaurant,
 * and a product a stored brand, so a new brand has to be added before its first product.
 */
import { FOOD_CATEGORY_ID } from '@/platform/sandboxDefaults';
import { getCountryCode } from '@/state/countries';

import { bodyOf, neededText, oneOf, platformIn, textIn, textsIn } from '../frame/body';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

/** New dishes, brands and products, which members add while they write a review. */
export function register(app: SandboxApp, world: World): void {
  const { brands, categories, dishes, newId, products, restaurants } = world;

  /** Eight digits that are no other record's id yet. */
  function newSlugId(): string {
    // The remainder lies between 0 and 89,999,999, so the sum has eight digits and no leading
    // zero. An id that begins with "05f5e100" stands for 100,000,000, which leaves 10,000,000 and
    // gives "20000000".
    const slugId = String(10_000_000 + (parseInt(newId().slice(0, 8), 16) % 90_000_000));
    const isTaken = [dishes, brands, products].some((table) => table.at(slugId));
    // A number that is taken is dropped, and the next try starts from another new id.
    return isTaken ? newSlugId() : slugId;
  }

  /** What all new records have in common: nobody has verified them yet. */
  const fresh = () => ({
    _id: newId(),
    slugId: newSlugId(),
    isVerified: false,
    description: '',
    allergens: [],
    ingredients: [],
  });

  app.post('/api/v1/dishes', async (c) => {
    memberOf(c);
    const body = await bodyOf(c);
    platformIn(body);
    const [restaurantId, ...others] = textsIn(body, 'restaurants') ?? [];
    const restaurant = found(restaurants.get(restaurantId), 'restaurant');
    const [country = ''] = textsIn(body, 'countries') ?? [];
    // The country may be left out. If it is sent, its code has to be that of the restaurant, and
    // any second restaurant is refused.
    if (others.length > 0 || (country && getCountryCode(country) !== restaurant.countryCode)) {
      throw new Refusal(400, 'A dish begins at one restaurant, in its country');
    }
    const { _id } = dishes.add({
      ...fresh(),
      name: neededText(body, 'name').trim(),
      restaurants: [restaurant._id],
      vegType: oneOf(body, 'vegType', ['vegan', 'vegetarian']),
      isActive: true,
      cuisine: [...new Set(restaurant.categories)],
    });
    return c.json({ success: true, _id });
  });

  app.post('/api/v1/brands', async (c) => {
    memberOf(c);
    const body = await bodyOf(c);
    platformIn(body);
    // `others` holds whatever follows the first category, so a list of two is refused even if both
    // are brand categories.
    const [category, ...others] = textsIn(body, 'categories') ?? [];
    if (others.length > 0 || categories.get(category)?.type !== 'brandCategory')
      throw new Refusal(400, 'A brand begins with one brand category');
    const { _id } = brands.add({
      ...fresh(),
      name: neededText(body, 'name').trim(),
      website: '',
      categories: [found(category)],
    });
    return c.json({ success: true, _id });
  });

  /** The categories have to be a path down the category tree. */
  app.post('/api/v1/products', async (c) => {
    memberOf(c);
    const body = await bodyOf(c);
    platformIn(body);
    const path = textsIn(body, 'categories') ?? [];
    // The first id has to be a brand category, and each later one a child of the id before it: in
    // [A, B, C], B has to be listed under A, and C under B. `above` means nothing for the first
    // id, as there is no entry before it.
    const isConnected =
      path.length === 3 &&
      path.every((id, index) => {
        const above = categories.get(path[index - 1]);
        return index === 0 ? categories.get(id)?.type === 'brandCategory' : above?.children.includes(id);
      });
    if (!isConnected) throw new Refusal(400, 'The three categories do not follow from each other');
    const isFood = path[0] === FOOD_CATEGORY_ID;
    if (textIn(body, 'vegType') !== (isFood ? 'vegan' : undefined))
      throw new Refusal(400, 'Food is vegan here, and nothing else has such a type');
    // The name and the brand are checked while the argument is put together, so if either is
    // refused, `add` is not called and no half-filled product is left behind.
    const { _id } = products.add({
      ...fresh(),
      name: neededText(body, 'name').trim(),
      brand: found(brands.get(textIn(body, 'brand')), 'brand')._id,
      categories: path,
      vegType: isFood ? 'vegan' : undefined,
      price: 0,
      purchasability: {},
      isPremium: false,
    });
    return c.json({ success: true, _id });
  });
}
