/*
 * Generates restaurants and their dishes once and adds copies of them to the `World` of each
 * sandbox. `addMorePlaces` is the way in; it calls `makePlaces`, which works in a fixed order: the
 * places of the quarters, then the special ones, then the dishes, which need the ids of the
 * places. Each row takes its random values from a `Chance` made from its own name, so rows don't
 * depend on one another's draws. Later changes to rows, such as the dishes added to the food hall,
 * happen inside `makePlaces`, before a sandbox gets hold of them.
 */
import { Chance } from '../../media/chance';
import { pictureAddress } from '../../media/drawPicture';
import { idOf } from '../../world/ids';
import type { Dish, Restaurant } from '../../world/rows/catalogue';
import type { World } from '../../world/World';
import { type City, cities, postalCode, type Quarter } from './cities';
import { idsFrom, listOf, once, upperFirst } from './made';
import { menus } from './menus';

/** Opening hours of a week. The empty week is for places whose hours nobody knows. */
const weeks: Restaurant['hours'][] = [
  Array.from({ length: 7 }, () => [1100, 2200]),
  [[900, 1700], [null], [900, 1700], [900, 1700], [900, 1700], [900, 2100], [900, 2100]],
  [[null], [1130, 1430, 1800, 2200], [1130, 1430, 1800, 2200], [1130, 1430, 1800, 2200], [1130, 1430, 1800, 2200], [1130, 1430, 1800, 2300], [1800, 2300]],
  Array.from({ length: 7 }, () => [1700, 200]),
  [[800, 1400], [700, 1400], [700, 1400], [700, 1400], [null], [700, 1400], [800, 1400]],
  [],
];

/** Home pages as members type them. */
function websiteOf(name: string, chance: Chance): string {
  // NFD splits an accented letter into the letter and its mark, so that only the mark is removed:
  // 'Crème 8' becomes 'creme8'. A name without Latin letters or digits would leave nothing, hence
  // 'kitchen'.
  const host = `${name.normalize('NFD').replace(/[^A-Za-z\d]/g, '').toLowerCase() || 'kitchen'}.example`;
  const page = `sandbox://site/places/${encodeURIComponent(name)}`;
  return chance.pick([page, page, page, page, `www.${host}`, `${host}/menu`, `https://${host}/`, '']);
}

function makePlace(city: City, quarter: Quarter, name: string, cuisine: string): Restaurant {
  const chance = new Chance(`restaurant/${name}`);
  // Drawn first, so that a draw added or removed further down leaves the ids as they are. The
  // other values come from the same sequence, in the order in which the code asks for them.
  const ids = idsFrom(chance);
  const { countryCode, name: locality, state } = city;
  // From 1 to 180. Times 37, it also varies the postal code: house 12 passes 444.
  const number = 1 + Math.floor(chance.next() * 180);
  const isLoved = chance.next() < 0.7;
  // From 0 to `most` - 1, so `votes(2)` is 0 or 1. A loved place gets 3 to 22 votes for `very` and
  // at most 1 for `not`; another gets at most 2 for `very`.
  const votes = (most: number) => Math.floor(chance.next() * most);
  return {
    ...ids, name, countryCode, locality,
    formatted_address: city.address({ number, street: chance.pick(quarter.streets), post: postalCode(countryCode, quarter.post, number * 37) }),
    neighborhood: quarter.name, sublocality_level_1: quarter.borough, administrative_area_level_1: state,
    latitude: quarter.at[0] + chance.between(-0.005, 0.005), longitude: quarter.at[1] + chance.between(-0.005, 0.005),
    image: chance.next() < 0.9 ? pictureAddress('storefront', name) : undefined,
    banner: chance.next() < 0.3 ? pictureAddress('market', name) : undefined,
    website: websiteOf(name, chance), hours: chance.pick(weeks), isClosed: chance.next() < 0.04,
    categories: [cuisine, cuisine, ...(chance.next() < 0.4 ? ['Cafe'] : [])],
    price: [votes(12), votes(16), votes(5), votes(2)], friendliness: isLoved ? { not: votes(2), quite: votes(6), very: 3 + votes(20) } : { not: votes(9), quite: votes(9), very: votes(3) },
    votes: [],
  };
}

/**
 * The row holds the very array given as `restaurants`, not a copy, so callers decide whether
 * dishes share it.
 */
function makeDish(name: string, details: Pick<Dish, 'restaurants' | 'cuisine' | 'description' | 'allergens'>, image?: string): Dish {
  const chance = new Chance(`dish/${name}`);
  return {
    ...idsFrom(chance), name, ...details, ingredients: [], vegType: chance.next() < 0.93 ? 'vegan' : 'vegetarian',
    isVerified: chance.next() < 0.35, isActive: chance.next() < 0.96, image: chance.next() < 0.92 ? image : undefined,
  };
}

/** All dishes of a cuisine, distributed over its restaurants. Some are served by two of them. */
function cook(cuisine: string, places: Restaurant[]): Dish[] {
  const { forms = [], ingredients = [] } = menus[cuisine] ?? {};
  return forms.flatMap(([form, motif, description, inForm], course) =>
    ingredients.map(([ingredient, inIngredient], index) => {
      const name = upperFirst(form.replace('{x}', ingredient));
      // Each kind of dish begins with another restaurant. Otherwise, one would get the same ingredient every time.
      const turn = course * (ingredients.length + 1) + index;
      // With three restaurants and six ingredients, the first three forms start at turns 0, 7 and
      // 14, which are restaurants 0, 1 and 2. Turn 5 goes to restaurant 2 and also to the next
      // one, 0. If there is only one restaurant, both are the same, and the `Set` below drops the
      // repeat.
      const served = [places[turn % places.length], turn % 8 === 5 ? places[(turn + 1) % places.length] : undefined];
      const details = {
        restaurants: [...new Set(served.flatMap((place) => place?._id ?? []))], cuisine: [cuisine], description: description.replace('{x}', ingredient),
        allergens: [...new Set([...listOf(inForm), ...listOf(inIngredient)])],
      };
      return makeDish(name, details, pictureAddress(motif, name));
    }),
  );
}

const soups = [
  ['Monday minestrone', 'Everything that was left on Sunday, and better for it.'],
  ['Roast pumpkin and ginger soup', 'Smooth, orange, and hotter than it looks.'],
  ['Green pea and mint soup', 'Four minutes of cooking, so that it stays this green.'],
  ['Black bean chilli soup', 'With lime, coriander and a spoon that stands up by itself.'],
  ['Coconut and galangal soup', 'Mushrooms in white broth, sour at the first sip and round at the last.'],
  ['Tomato soup with a grilled sandwich', 'The sandwich is for the soup. The soup is for you.'],
] as const;

/** One business with many outlets: one of them closed, one on the other side of the border. */
const soupOutlets: [quarter: string, address: string, latitude: number, longitude: number][] = [
  ['Raffles Place', '5 Raffles Place #B1-12, Singapore 048618', 1.284, 103.8515],
  ['Novena', '238 Thomson Road #01-40, Singapore 307683', 1.3203, 103.8437],
  ['Paya Lebar', '60 Paya Lebar Road #01-08, Singapore 409051', 1.3181, 103.8929],
  ['HarbourFront', '1 Maritime Square #02-77, Singapore 099253', 1.2653, 103.8219],
  ['Changi Airport Terminal 3', '65 Airport Boulevard #B2-31, Singapore 819663', 1.3568, 103.9869],
  ['Clementi', '3155 Commonwealth Avenue West #01-02, Singapore 129588', 1.3149, 103.7643],
  ['Bugis', '80 Middle Road #01-05, Singapore 188966', 1.2997, 103.8556],
  ['Mid Valley', 'Lingkaran Syed Putra, 59200 Kuala Lumpur', 3.1176, 101.6776],
];

/** Unusual places: with a very long name, without a position, or not open yet. */
const singlePlaces: Record<string, Partial<Restaurant>> = {
  'The Extremely Patient Vegetable Kitchen and Fermentation Society of Upper Changi Road North, formerly Uncle Boon’s': {
    formatted_address: 'Block 4011, Upper Changi Road North, Hangar 3, behind the bicycle workshop, second door on the left, Singapore 507621',
    neighborhood: 'Upper Changi', latitude: 1.3671, longitude: 103.9712, image: undefined, banner: undefined,
  },
  'Supper Club Without a Sign': { formatted_address: 'The address comes with your booking, Singapore', neighborhood: undefined, latitude: undefined, longitude: undefined, banner: undefined, website: '' },
  'Opening Soon on Sago Street': {
    formatted_address: '18 Sago Street, Singapore 059017', neighborhood: 'Chinatown', latitude: 1.2824, longitude: 103.8434, image: undefined, banner: undefined,
    website: '', hours: [], categories: [], price: [0, 0, 0, 0], friendliness: { not: 0, quite: 0, very: 0 }, isClosed: false,
  },
};

const longestDish = 'Hand-pressed bean curd that has seen twelve rainy seasons, with pickled everything, seven small surprises and whatever the garden had to say this morning';

const foodHall = 'Telok Ayer Green Food Hall';

const makePlaces = once(() => {
  // The cast checks nothing at run time: `cities` must have an entry, and the first has to be the
  // city to which the special places below belong.
  const [singapore] = cities as [City];
  const [anyQuarter] = singapore.quarters as [Quarter];
  // Collects only the places of the quarters, so `cook` gives no dishes to the special ones.
  // Cuisines keep the order of their first appearance, on which the choice of dishes for the food
  // hall depends.
  const byCuisine = new Map<string, Restaurant[]>();
  const ofQuarters = cities.flatMap((city) =>
    city.quarters.flatMap((quarter) =>
      quarter.places.map(([name, cuisine]) => {
        const place = makePlace(city, quarter, name, cuisine);
        byCuisine.set(cuisine, [...(byCuisine.get(cuisine) ?? []), place]);
        return place;
      }),
    ),
  );
  const oddHours = ofQuarters.find(({ name }) => name === 'Midnight Porridge');
  // A new array instead of a change to the old one, which may be an entry of `weeks` that other
  // places hold too.
  if (oddHours) oddHours.hours = Array.from({ length: 7 }, () => [0, 1200]);
  // `odd` comes last, and a key set to `undefined` counts: it removes the generated position or
  // picture, while a key left out keeps the generated value.
  const singles = Object.entries(singlePlaces).map(([name, odd]) => ({ ...makePlace(singapore, anyQuarter, name, 'Cafe'), ...odd }));
  const hall = {
    ...makePlace(singapore, anyQuarter, foodHall, 'Chinese'), formatted_address: '18 Raffles Quay, Singapore 048582', neighborhood: 'Telok Ayer',
    latitude: 1.2807, longitude: 103.8504, categories: ['Chinese', 'Malaysian', 'Indian', 'Chinese'], isClosed: false, banner: pictureAddress('market', foodHall),
  };
  // Each outlet has its own name and thus its own draws for the ids; `business` and the picture
  // are the same for all eight.
  const outlets = soupOutlets.map(([quarter, formatted_address, latitude, longitude]): Restaurant => {
    const name = `Soup Exchange ${quarter}`;
    const isAbroad = formatted_address.endsWith('Kuala Lumpur');
    return {
      ...makePlace(singapore, anyQuarter, name, 'Cafe'), formatted_address, latitude, longitude, neighborhood: quarter, business: idOf('business/Soup Exchange'),
      isClosed: quarter === 'Bugis', image: pictureAddress('storefront', 'Soup Exchange'), banner: undefined, ...(isAbroad && { locality: 'Kuala Lumpur', countryCode: 'MY' }),
    };
  });
  for (const name of ['Madras Tiffin Room', 'The Brass Tiffin']) {
    const place = ofQuarters.find((row) => row.name === name);
    if (place) place.business = idOf('business/Tiffin Sisters');
  }

  const cooked = [...byCuisine].flatMap(([cuisine, places]) => cook(cuisine, places));
  const isLocal = new Set(ofQuarters.filter(({ countryCode }) => countryCode === 'SG').map(({ _id }) => _id));
  // The index counts local dishes only, since the first filter has already run: of five, the
  // first, third and fifth are taken.
  const stalls = cooked.filter(({ restaurants: [first = ''] }) => isLocal.has(first)).filter((_, index) => index % 2 === 0);
  // Changes the dishes in `cooked` themselves. `cook` gives each dish a list of its own, so no
  // other dish gains the hall by this.
  for (const dish of stalls) dish.restaurants.push(hall._id);
  // One array for all six soups, so adding to the list of one would add to all of them.
  const served = outlets.filter(({ isClosed }) => !isClosed).map(({ _id }) => _id);
  const fromPots = soups.map(([name, description]) =>
    makeDish(name, { restaurants: served, cuisine: ['Cafe'], description, allergens: ['celery'] }, pictureAddress('curry', name)),
  );
  // The first entry of `singlePlaces`, as `Object.entries` keeps the order of such keys. Another
  // entry put before it would get the longest dish instead.
  const [patientKitchen] = singles;
  const longNamed = makeDish(longestDish, {
    restaurants: patientKitchen ? [patientKitchen._id] : [], cuisine: ['Chinese', 'Japanese', 'Malaysian'], allergens: ['soy', 'sesame', 'mustard', 'celery', 'nuts', 'wheat'],
    description: 'There is a printed guide beside the plate. Start on the left, skip the flower, and come back for it at the end.',
  });
  return { restaurants: [...ofQuarters, hall, ...outlets, ...singles], dishes: [...cooked, ...fromPots, longNamed] };
});

/** Adds the generated places. Sandboxes share the lists inside these rows, which are replaced but never changed. */
export function addMorePlaces({ restaurants, dishes }: World): void {
  const made = makePlaces();
  // The copy gives each sandbox a row of its own, so a field replaced there leaves `made` and the
  // other sandboxes alone.
  for (const row of made.restaurants) restaurants.add({ ...row });
  for (const row of made.dishes) dishes.add({ ...row });
}
