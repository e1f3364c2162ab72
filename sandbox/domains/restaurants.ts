/*
 * Serves restaurants as lists, by distance or by id, and takes in what members do with them:
 * follow, vote, poke and answer questions. The writing routes look up the member and the
 * restaurant, then replace lists on one or both of them in the shared world. Counted answers go
 * through `countAnswers`, whichever route they come from.
 */
import { type Answers, answersIn, providedInfoIn } from '../frame/answers';
import { bodyOf, platformIn } from '../frame/body';
import { changedList } from '../frame/changedList';
import { distanceInMetres } from '../frame/distance';
import { listOf, numberOf, pageOf } from '../frame/parameters';
import { found, Refusal } from '../frame/Refusal';
import { memberOf, type SandboxApp, type SandboxContext } from '../frame/viewer';
import { restaurantRecord, wholeRestaurantRecord } from '../records/places';
import type { Restaurant } from '../world/rows/catalogue';
import type { World } from '../world/World';

const friendlinessLevels = ['not', 'quite', 'very'] as const;

/** Adds a member's answers to the counts. Makes new arrays and objects, since the old ones may belong to the seed. */
function countAnswers(restaurant: Restaurant, { price, tags, friendliness }: Answers): void {
  // The levels go from "$" to "$$$$".
  const chosenLevel = (price?.length ?? 0) - 1;
  // "$$" has length 2 and so raises the count at index 1. Without a price the level is -1, which
  // matches no index, and the counts stay as they are.
  restaurant.price = restaurant.price.map((votes, level) =>
    level === chosenLevel ? votes + 1 : votes,
  ) as Restaurant['price'];
  // The comparison is with undefined because 0 is a real answer, "not". A number outside the
  // levels finds no name and is not counted.
  const answer = friendliness !== undefined && friendlinessLevels[friendliness];
  if (answer) {
    restaurant.friendliness = { ...restaurant.friendliness, [answer]: restaurant.friendliness[answer] + 1 };
  }
  const titles = tags.map((tag) => (typeof tag === 'string' ? tag : tag.title));
  // Repeated titles are kept, so a tag that two members choose stands in the list twice.
  restaurant.categories = [...restaurant.categories, ...titles];
}

export function register(app: SandboxApp, world: World): void {
  const restaurantAt = (c: SandboxContext) => found(world.restaurants.at(c.req.param('id') ?? ''), 'restaurant');

  app.get('/api/v1/restaurants', (c) => {
    if (c.req.query('query') !== 'nearMePost') throw new Refusal(400, 'Unknown query');
    const here = { latitude: numberOf(c, 'latitude', NaN), longitude: numberOf(c, 'longitude', NaN) };
    // A sum with NaN is NaN, so one test catches a missing latitude, a missing longitude or both.
    if (Number.isNaN(here.latitude + here.longitude)) throw new Refusal(400, 'A position is missing');
    // The parameter is in kilometres and the distances are in metres: the default of 250 becomes
    // 250,000.
    const radius = numberOf(c, 'radius', 250) * 1000;
    const near = [...world.restaurants]
      .flatMap((restaurant) => {
        const { latitude, longitude } = restaurant;
        // An empty array makes `flatMap` drop the restaurant. The test is for undefined, since 0
        // is a valid coordinate.
        if (latitude === undefined || longitude === undefined) return [];
        return { restaurant, distance: distanceInMetres(here, { latitude, longitude }) };
      })
      .filter(({ distance }) => distance <= radius)
      .sort((a, b) => a.distance - b.distance);
    // The page is cut after sorting, so later pages continue with places farther away, and only
    // the rows of this page are turned into records.
    return c.json(pageOf(c, near).map(({ restaurant }) => restaurantRecord(world, restaurant)));
  });

  // This route and the next must be registered before "/:id". Hono tries routes in order and would
  // otherwise take "follow" and "query" for ids.
  app.get('/api/v1/restaurants/follow', (c) =>
    c.json(world.restaurants.pick(listOf(c, 'restaurants')).map((row) => restaurantRecord(world, row))),
  );

  app.get('/api/v1/restaurants/query', (c) =>
    c.json(world.restaurants.pick(listOf(c, 'in')).map((row) => restaurantRecord(world, row))),
  );

  app.get('/api/v1/restaurants/:id', (c) => c.json(wholeRestaurantRecord(world, restaurantAt(c))));

  app.put('/api/v1/users/update/followRestaurant', async (c) => {
    const viewer = memberOf(c);
    const { restaurant, type } = await c.req.json();
    const { _id } = found(world.restaurants.get(restaurant), 'restaurant');
    viewer.followedRestaurants = changedList(viewer.followedRestaurants, _id, type);
    return c.json({ success: true });
  });

  /** A vote asks the place for vegan dishes. The app adds it to the member's own votes with another request. */
  app.put('/api/v1/restaurants/:id/votes', async (c) => {
    const { _id } = memberOf(c);
    const restaurant = restaurantAt(c);
    const { type } = await c.req.json();
    restaurant.votes = changedList(restaurant.votes, _id, type);
    return c.json({ success: true });
  });

  app.put('/api/v1/users/update/voted', async (c) => {
    const viewer = memberOf(c);
    const { voted, type } = await c.req.json();
    const { _id } = found(world.restaurants.get(voted), 'restaurant');
    viewer.voted = changedList(viewer.voted, _id, type);
    return c.json({ success: true });
  });

  app.post('/api/v1/restaurants/:id/provided-info', async (c) => {
    const viewer = memberOf(c);
    const restaurant = restaurantAt(c);
    const answers = await providedInfoIn(c);
    countAnswers(restaurant, answers);
    // A poke is noted on both sides: the member's id among the restaurant's votes, and the
    // restaurant's id in the member's own list.
    if (answers.isPoked) {
      restaurant.votes = changedList(restaurant.votes, viewer._id, 'add');
      viewer.reviewPoked = changedList(viewer.reviewPoked, restaurant._id, 'add');
    }
    return c.json({ success: true });
  });

  app.put('/api/v1/restaurants/:id/optionals', async (c) => {
    memberOf(c);
    const body = await bodyOf(c);
    platformIn(body);
    // Here the answers are read from the field `type`. Only the counts change, and nothing is
    // noted on the member.
    countAnswers(restaurantAt(c), answersIn(body, 'type'));
    return c.json({ success: true });
  });

  // Only notes on the member that they gave information. The counts belong to the routes that call
  // `countAnswers`.
  app.put('/api/v1/users/update/infoProvided', async (c) => {
    const viewer = memberOf(c);
    const { restaurant } = await c.req.json();
    const { _id } = found(world.restaurants.get(restaurant), 'restaurant');
    viewer.infoProvided = changedList(viewer.infoProvided, _id, 'add');
    return c.json({ success: true });
  });
}
