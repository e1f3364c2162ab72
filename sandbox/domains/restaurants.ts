import { distanceInMetres } from '../frame/distance';
import { numberOf, pageOf } from '../frame/parameters';
import { Refusal } from '../frame/Refusal';
import type { SandboxApp } from '../frame/viewer';
import { restaurantRecord } from '../records/places';
import type { World } from '../world/World';

export function register(app: SandboxApp, world: World): void {
  app.get('/api/v1/restaurants', (c) => {
    if (c.req.query('query') !== 'nearMePost') throw new Refusal(400, 'Unknown query');
    const here = { latitude: numberOf(c, 'latitude', NaN), longitude: numberOf(c, 'longitude', NaN) };
    if (Number.isNaN(here.latitude + here.longitude)) throw new Refusal(400, 'A position is missing');
    const radius = numberOf(c, 'radius', 250) * 1000;
    const near = [...world.restaurants]
      .map((restaurant) => ({ restaurant, distance: distanceInMetres(here, restaurant) }))
      .filter(({ distance }) => distance <= radius)
      .sort((a, b) => a.distance - b.distance);
    return c.json(pageOf(c, near).map(({ restaurant }) => restaurantRecord(world, restaurant)));
  });
}
