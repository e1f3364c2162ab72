/*
 * Takes a member's report, checks it and appends it to `world.complaints`. The handler settles the
 * sender, the type and the text first. It then follows one of two paths: a missing restaurant
 * needs its details, and the other types need a record that one of the tables holds.
 */
import { type Body, bodyOf, neededText, oneOf, platformIn, recordIn } from '../frame/body';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import type { World } from '../world/World';

const types = [
  'review',
  'generalPost',
  'salesPost',
  'editRestaurant',
  'dish',
  'brand',
  'product',
  'user',
  'addRestaurant',
] as const;

/** What members tell the moderators: about a record, or about a restaurant that is missing. */
export function register(app: SandboxApp, world: World): void {
  const { brands, dishes, people, products, restaurants, reviews } = world;
  const tables = {
    review: reviews,
    post: reviews,
    restaurant: restaurants,
    dish: dishes,
    brand: brands,
    product: products,
    user: people,
  };

  function checkNewRestaurant(body: Body): void {
    const details = recordIn(body, 'restaurantDetails') ?? {};
    for (const field of ['name', 'address', 'city', 'country']) neededText(details, field);
  }

  /** The record is sent under the last word of the type: `post` for "salesPost". */
  function checkRecord(body: Body, type: string): void {
    platformIn(body);
    // "generalPost" matches "Post" and gives `post`, while "dish" gives `dish`. The cast is
    // unchecked, so a new type has to end in a key of `tables`.
    const key = (/[A-Z]?[a-z]+$/.exec(type)?.[0] ?? '').toLowerCase() as keyof typeof tables;
    const record = recordIn(body, key);
    if (!record) throw new Refusal(400, `The reported ${key} is missing`);
    found(tables[key].get(String(record._id)), key);
  }

  app.post('/api/v1/reports', async (c) => {
    const { _id: user } = memberOf(c);
    const body = await bodyOf(c);
    const type = oneOf(body, 'type', types);
    neededText(body, 'text');
    if (type === 'addRestaurant') checkNewRestaurant(body);
    else checkRecord(body, type);
    // `from` follows the spread, so a `from` in the body cannot replace the sender's id.
    world.complaints.push({ ...body, from: user });
    return c.json({ success: true });
  });
}
