import type { RestaurantRecord } from '@/state/records/restaurant';

import { isOn, listOf, pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import type { SandboxApp, SandboxContext } from '../frame/viewer';
import { normalized, pick, ratingsBreakdown, scoresOf } from '../records/common';
import { dishRecord } from '../records/places';
import type { Dish } from '../world/rows/catalogue';
import type { World } from '../world/World';

/** A dish as menus list it: with ids in place of records, and its picture as a path. */
function menuRow(world: World, dish: Dish) {
  const { latitude: lat, longitude: lon, ...record } = dishRecord(world, dish);
  return {
    ...pick(record, ['name', 'price', 'rating', 'isActive', 'isVerified', 'vegType', 'reviewsCount']),
    ...pick(record, ['categories', 'normalizedName', 'restaurantNames', 'slugId']),
    id: dish._id,
    image: dish.image,
    restaurantId: dish.restaurants[0],
    geo: { location: { lat, lon } },
  };
}

/** What menus can be sorted by. */
interface Ranked {
  dish: Dish;
  id: string;
  name: string;
  rating: number;
  reviewsCount: number;
}

/** Sorts by keys such as "reviewsCount_desc" and "id_desc". The first key that differs decides. */
function sortedBy(order: string[], dishes: Ranked[]): Ranked[] {
  const keys = order.map((part) => {
    const [key = '', direction] = part.split('_');
    if (key !== 'id' && key !== 'name' && key !== 'rating' && key !== 'reviewsCount') {
      throw new Refusal(400, `Nobody sorts by "${key}"`);
    }
    return { key, isDescending: direction === 'desc' } as const;
  });
  return dishes.sort((a, b) => {
    const decisive = keys.find(({ key }) => a[key] !== b[key]);
    if (!decisive) return 0;
    const { key, isDescending } = decisive;
    const isSmaller = a[key] < b[key];
    return isSmaller === isDescending ? 1 : -1;
  });
}

export function register(app: SandboxApp, world: World): void {
  const { dishes, restaurants } = world;
  const dishAt = (c: SandboxContext) => found(dishes.at(c.req.param('id') ?? ''), 'dish');

  /** The dishes of one restaurant, by name. */
  app.get('/api/v1/dishes/query', (c) => {
    const { type, restaurant = '', dishNames = '' } = c.req.query();
    if (type !== 'redux') throw new Refusal(400, 'Unknown query');
    // A restaurant that is only being added has no dishes yet.
    if (!restaurant) return c.json([]);
    const { _id } = found(restaurants.at(restaurant), 'restaurant');
    const text = normalized(dishNames.trim());
    const direction = isOn(c, 'ascending') ? 1 : -1;
    const fitting = dishes
      .filter(({ name, restaurants: places }) => places.includes(_id) && normalized(name).includes(text))
      .sort((a, b) => direction * a.name.localeCompare(b.name));
    return c.json(pageOf(c, fitting).map((dish) => dishRecord(world, dish)));
  });

  /** The page of a dish gets its restaurants without their country, which only cards show. */
  app.get('/api/v1/dishes/:id', (c) => {
    const dish = dishRecord(world, dishAt(c));
    const restaurants = dish.restaurants?.map((place) => ({ ...(place as RestaurantRecord), country: undefined }));
    return c.json({ ...dish, restaurants });
  });

  app.get('/api/v1/dishes/:id/ratings', (c) => {
    const { _id } = dishAt(c);
    return c.json(ratingsBreakdown(world, ({ dish }) => dish === _id));
  });

  /** The menu of a place, or single dishes by their ids. */
  app.get('/api/v2/restaurants/dishes', (c) => {
    const { id, restaurantId } = c.req.query();
    if (!id && !restaurantId) throw new Refusal(400, 'A restaurant is missing');
    const place = restaurantId ? found(restaurants.at(restaurantId), 'restaurant') : undefined;
    const served = place ? dishes.filter((dish) => dish.restaurants.includes(place._id)) : dishes.pick(listOf(c, 'id'));
    const ranked = served.map((dish): Ranked => {
      const { count, average } = scoresOf(world, (review) => review.dish === dish._id);
      return { dish, id: dish._id, name: dish.name, rating: average, reviewsCount: count };
    });
    const fitting = ranked.filter(
      ({ dish, reviewsCount }) =>
        (!isOn(c, 'isActive') || dish.isActive) && (!isOn(c, 'hasReviews') || reviewsCount > 0),
    );

    // A field may be a path, such as "geo.location": its first part is enough here.
    const fields = new Set(listOf(c, 'fields').map((field) => field.split('.')[0]));
    const isWanted = ([key]: [string, unknown]) => fields.size === 0 || fields.has(key);
    const data = pageOf(c, sortedBy(listOf(c, 'sort'), fitting)).map(({ dish }) =>
      Object.fromEntries(Object.entries(menuRow(world, dish)).filter(isWanted)),
    );
    return c.json({ data });
  });
}
