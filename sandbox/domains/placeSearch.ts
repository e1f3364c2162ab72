/*
 * Finds places by name and turns a chosen one into a restaurant of the product. The search and the
 * check both read `allPlaces`, which joins the stored restaurants with the fixed places of the
 * map. The `place_id` of a search result leads the check to the same place, which is stored if it
 * is new; from then on the stored record stands for it.
 */
import { getCountryCode } from '@/state/countries';

import { found } from '../frame/Refusal';
import { memberOf, type SandboxApp } from '../frame/viewer';
import { normalized } from '../records/common';
import { placeIdOf, restaurantRecord } from '../records/places';
import { mapPlaces } from '../seed/mapPlaces';
import { idOf, slugIdOf } from '../world/ids';
import type { Restaurant } from '../world/rows/catalogue';
import type { World } from '../world/World';

/** Places that only the maps service knows, as the restaurants that they may become. */
const onMap = mapPlaces.map(([name, formatted_address, locality, countryCode, latitude, longitude]): Restaurant => ({
  _id: idOf(`restaurant/${name}`),
  slugId: slugIdOf(`restaurant/${name}`),
  name,
  formatted_address,
  locality,
  countryCode,
  latitude,
  longitude,
  website: '',
  hours: [],
  isClosed: false,
  categories: [],
  price: [0, 0, 0, 0],
  friendliness: { not: 0, quite: 0, very: 0 },
  votes: [],
}));

const mostResults = 20;

/** The search of the maps service, which knows more places than the product does. */
export function register(app: SandboxApp, world: World): void {
  const { restaurants } = world;
  // A place keeps its `_id` when it is added to the restaurants, so it is then left out of the
  // second part and shows up once. The list is built anew on each call because restaurants can be
  // added in between.
  const allPlaces = () => [...restaurants, ...onMap.filter(({ _id }) => !restaurants.get(_id))];

  app.get('/api/v1/google/search', (c) => {
    memberOf(c);
    const { country = '', query = '' } = c.req.query();
    const countryCode = getCountryCode(country);
    const typed = normalized(query).split(/\s+/).filter(Boolean);
    const results = allPlaces().filter((place) => {
      const words = normalized(place.name).split(/[^\p{Letter}\p{Number}]+/u);
      const isInCountry = !country || place.countryCode === countryCode;
      // Every typed part has to begin some word of the name, in any order: "Gre Fo" and "Fo Gre"
      // both find "Green Fork". Without the test of the length, an empty query would match every
      // place, since `every` is true for an empty list.
      return isInCountry && typed.length > 0 && typed.every((start) => words.some((word) => word.startsWith(start)));
    });
    return c.json({
      results: results.slice(0, mostResults).map((place) => ({ place_id: placeIdOf(place), name: place.name })),
    });
  });

  /** Returns the restaurant at a place. If the product has none yet, it is added. */
  app.get('/api/v1/google/check/:place', (c) => {
    memberOf(c);
    const place = found(
      allPlaces().find((one) => placeIdOf(one) === c.req.param('place')),
      'place',
    );
    // `onMap` is made once and serves every world, so the new restaurant gets a `votes` array of
    // its own. Otherwise a vote pushed in one world would show up in the others.
    const restaurant = restaurants.get(place._id) ?? restaurants.add({ ...place, votes: [] });
    return c.json(restaurantRecord(world, restaurant));
  });
}
