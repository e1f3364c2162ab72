/*
 * Generates saved lists out of the records in the catalogue, and lets people follow and like them.
 * The two halves run separately: `makeLists` needs the tables of the world to choose entries from,
 * while `admireLists` needs only the people. They agree on the id of a list because both take it
 * from a `Chance` seeded with the name of the list.
 */
import type { SavedEntityType } from '@/state/records/collection';

import { Chance } from '../../media/chance';
import type { Collection } from '../../world/rows/posts';
import type { World } from '../../world/World';
import { personId } from '../people';
import { idsFrom, listOf, once } from './made';

/**
 * A type that is left out adds no entries, so `{}` makes an empty list.
 */
type Counts = Partial<Record<SavedEntityType, number>>;

/** Lists, with the number of entries of each type. */
const lists: [by: string, name: string, description: string, tags: string, holds: Counts, followers?: string][] = [
  ['robin', 'For a rainy day', 'One thing. It has not rained yet.', '', { product: 1 }],
  ['robin', 'A month of lunches', 'One for each day. On the 31st we fast, or eat cake.', 'lunch,singapore', { dish: 30 }, 'weichen'],
  ['robin', 'Everything, more or less', 'I save first and think later. There is a system. It is called scrolling.', 'everything', { dish: 90, restaurant: 60, product: 40, brand: 10 }],
  ['weichen', 'Kitchens I would work in', 'Judged by the staff meal, the knives, and how loudly people laugh behind the pass.', 'kitchens', { restaurant: 30 }, 'robin'],
  ['jonas_b', 'Supermarkt, aber schön', 'Was davon im Regal steht, steht morgen in meiner Küche.', 'einkaufen', { product: 30 }],
  ['amelie', 'Petites maisons, grandes idées', '', 'marques', { brand: 20 }],
  ['kenji', '二百の器', '一日一食、まだ半分も終わっていません。', '', { dish: 200 }],
  ['zorvela', 'The very big list', 'Two hundred favourites of the whole community: places, plates, things for your shelf and the people who make them.', 'community,favourites,everything', { restaurant: 70, dish: 70, product: 40, brand: 20 }, 'robin,mayalim,tomgreens'],
  ['lucia', 'Una sola cosa', 'Ma quella giusta.', 'pasta', { dish: 1 }],
  ['priya', 'Next trip', 'Ideas welcome!', '', {}],
  ['tomgreens', 'A list whose name does not know when to stop, much like the beans behind my shed', '', '', { product: 3, brand: 1 }],
  ['meiling', 'Noodles by weather', 'Hot, wet, hot and wet.', 'noodles', { dish: 6 }, 'robin'],
  ['weichen', 'After my shift', 'Open past eleven, quiet, good tea.', '', { restaurant: 5 }, 'robin'],
  ['priya', 'Pickles of other people', 'Research.', 'pickles', { product: 4 }, 'robin'],
  ['danacohen', 'Twenty-five minutes', 'With two children at my knees.', 'quick', { dish: 7 }, 'robin'],
  ['junhao', 'Breakfast at the wrong time', '', 'breakfast', { dish: 5, restaurant: 2 }, 'robin'],
  ['kavitha-r', 'Lunch, sorted', 'One for every working day of a month.', 'lunch', { dish: 20 }, 'robin'],
  ['lottie', 'Worth the train', 'Bring a book.', '', { restaurant: 4 }, 'robin'],
  ['nurul', 'Snacks that survive a school bag', 'Tested by thirty-one children.', 'snacks', { product: 5 }, 'robin'],
  ['kenji', '静かな店', '一人で行く店。', '', { restaurant: 4 }, 'robin'],
];

const notes = [
  'Twice already.', 'Ask for more lime.', 'Closed when I came. Came back.', 'Better on the second day.', 'Sit by the window.', 'Not cheap, worth it.',
  'My mother liked it. My mother!', 'Take the stairs, skip the queue.', 'Half a portion is plenty.', 'Good cold, too.',
  'I walked past this for three years, which I regret for about three reasons: the bread, the people, and the bread again. They write down what is on today at https://noodlesandmoss.example/today, usually before ten. #hawkerfinds',
];

/**
 * The name is the whole seed and the owner is not part of it, so two people could not both have a
 * list of the same name without sharing its id.
 */
const chanceOf = (name: string) => new Chance(`collection/${name}`);

const makeLists = once((world: World): Collection[] => {
  const tables = { dish: world.dishes, restaurant: world.restaurants, brand: world.brands, product: world.products };
  return lists.map(([by, name, description, tags, holds], index) => {
    const chance = chanceOf(name);
    // Must be the first draw from `chance`. `admireLists` repeats just this step, and any draw
    // before it would leave followers with the id of a list that does not exist.
    const ids = idsFrom(chance);
    const chosen = Object.entries(holds).flatMap(([key, count]) => {
      // Chooses from a window twice as large as the count: 30 dishes come from the last 60. A
      // count of 0 would not give an empty window, since `slice(-0)` returns the whole table;
      // leave the type out instead.
      const type = key as SavedEntityType;
      // Takes the last records. These are generated, so the hand-written ones can still be saved for the first time.
      return chance.some([...tables[type]].slice(-count * 2), count).map(({ _id: entity, image }) => ({ type, entity, image }));
    });
    // `chosen` is grouped by type. Drawing all of it once more is what mixes dishes with
    // restaurants.
    const mixed = chance.some(chosen, chosen.length);
    // The cover is the picture of the first entry, and undefined for an empty list.
    // `lastManagedAt` goes back 25 hours per list: the first is 9 * 25 = 225 hours old, the next
    // 250.
    return {
      ...ids, name, description, tags: listOf(tags), user: personId(by), image: mixed[0]?.image,
      items: mixed.map(({ type, entity }) => ({ _id: idsFrom(chance)._id, type, entity, note: chance.next() < 0.25 ? chance.pick(notes) : '' })),
      lastManagedAt: new Date(world.clock.now() - (index + 9) * 90_000_000).toISOString(),
    };
  });
});

/** Lists of no, one, thirty and two hundred entries. */
export function addMoreLists(world: World): void {
  // The copy is shallow, so its `items` array is still the one in the made list.
  for (const row of makeLists(world)) world.collections.add({ ...row });
}

/** Adds followers and likes. The ids of the lists are known before the lists are generated. */
export function admireLists({ people }: World): void {
  for (const [, name, , , , followers] of lists) {
    const { _id } = idsFrom(chanceOf(name));
    for (const username of listOf(followers)) {
      const follower = people.named(username);
      // Only the person is changed here; the list itself is neither read nor needed. Whoever
      // follows a list also likes it.
      follower.followedCollections.push(_id);
      follower.likedCollections.push(_id);
    }
  }
}
