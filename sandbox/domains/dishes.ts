import { isOn, pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import type { SandboxApp } from '../frame/viewer';
import { normalized } from '../records/common';
import { dishRecord } from '../records/places';
import type { World } from '../world/World';

export function register(app: SandboxApp, world: World): void {
  const { dishes, restaurants } = world;

  /** The dishes of one restaurant, by name. */
  app.get('/api/v1/dishes/query', (c) => {
    const { type, restaurant = '', dishNames = '' } = c.req.query();
    if (type !== 'redux' || !restaurant) throw new Refusal(400, 'A restaurant is missing');
    const { _id } = found(restaurants.at(restaurant), 'restaurant');
    const text = normalized(dishNames.trim());
    const direction = isOn(c, 'ascending') ? 1 : -1;
    const fitting = dishes
      .filter(({ name, restaurants: places }) => places.includes(_id) && normalized(name).includes(text))
      .sort((a, b) => direction * a.name.localeCompare(b.name));
    return c.json(pageOf(c, fitting).map((dish) => dishRecord(world, dish)));
  });

  app.get('/api/v1/dishes/:id', (c) =>
    c.json(dishRecord(world, found(dishes.at(c.req.param('id')), 'dish'))),
  );
}
