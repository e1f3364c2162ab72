/*
 * Turns a table of hand-written lists into collections and ties them to the people who like them.
 * Names in the table are resolved to ids through the world, so people, dishes, restaurants, brands
 * and products have to be there first. The link to admirers is kept on the side of the person,
 * which is why each collection is added before its id is handed out.
 */
import type { SavedEntityType } from '@/state/records/collection';

import { idOf, slugIdOf } from '../world/ids';
import type { CollectionItem } from '../world/rows/posts';
import type { World } from '../world/World';
import { admireLists } from './catalogue/lists';

/**
 * Ids are made from the list name without its owner, so two people cannot both have a list of the
 * same name. Within one list, the names of the entries must differ too, even between types.
 */
const lists: [by: string, name: string, description: string, tags: string, items: [type: SavedEntityType, name: string, note?: string][], admirers: string][] = [
  ['robin', 'Tempeh, ranked', 'A serious scientific project. Updated whenever I am hungry.', 'tempeh,singapore', [['dish', 'Tempeh rendang', 'Number one until further notice.'], ['dish', 'Green nasi lemak'], ['product', 'Classic tempeh', 'Buy it warm.'], ['product', 'Smoky tempeh strips']], 'mayalim,weichen,priya'],
  ['robin', 'Take visitors here', 'When friends land at Changi and are hungry at once.', 'singapore,visitors', [['restaurant', 'Green Fork'], ['restaurant', 'Bean Sprout Hawker', 'Before eleven!'], ['restaurant', 'Nasi Hijau']], 'jonas_b'],
  ['robin', 'To try', '', '', [], ''],
  ['mayalim', 'Soups that fix everything', 'For colds, Mondays and heartbreak.', 'soup,ramen,laksa', [['dish', 'Midnight shiitake ramen', 'Colds.'], ['dish', 'Laksa without the sea', 'Mondays.'], ['restaurant', 'Mushroom & Moon', 'Heartbreak. They have corner seats.']], 'robin,kenji,weichen,biasouza'],
  ['mayalim', 'My bathroom shelf, all of it', 'Five things. That is all. I counted twice.', 'zerowaste,beauty', [['product', 'Seaweed shampoo bar'], ['product', 'Citrus toothpaste'], ['product', 'Gardener’s hand balm']], 'robin'],
  ['jonas_b', 'Berlin with a fork', 'Bring a bicycle and an appetite.', 'berlin', [['restaurant', 'Krautliebe'], ['dish', 'Currywurst, plant edition'], ['dish', 'Käsespätzle without cow']], 'robin,tomgreens,amelie'],
  ['amelie', 'Plateau de fromages végétaux', 'Sortez-les du frigo une heure avant.', 'cheese', [['product', 'Cashew brie'], ['product', 'Smoked almond feta'], ['brand', 'Nutcraft']], 'lucia,jonas_b'],
  ['tomgreens', 'Shed essentials', 'What you need between the bean poles.', 'garden', [['product', 'Gardener’s hand balm'], ['product', 'Night owl coffee'], ['product', 'Dark orange 70', 'For emergencies.']], 'danacohen'],
];

export function addCollections(world: World): void {
  // The type of an entry is the key of the table in which its name is looked up.
  const tables = { dish: world.dishes, restaurant: world.restaurants, brand: world.brands, product: world.products };
  lists.forEach(([by, name, description, tags, entries, admirers], index) => {
    const items = entries.map(([type, entity, note = '']): CollectionItem => ({
      _id: idOf(`collection item/${name}/${entity}`), type, entity: tables[type].named(entity)._id, note,
    }));
    // The first entry lends the collection its image, so the order in the table matters: `Tempeh,
    // ranked` shows the picture of `Tempeh rendang`. A list without entries, such as `To try`,
    // gets no image.
    const first = items[0];
    // Each list was last managed 90,000,000 ms, or 25 hours, before the one above it. The first
    // has the time of the world's clock, and the eighth is 175 hours older.
    const { _id } = world.collections.add({
      _id: idOf(`collection/${name}`), slugId: slugIdOf(`collection/${name}`), name, description, tags: tags.split(',').filter(Boolean),
      user: world.people.named(by)._id, image: first && tables[first.type].get(first.entity)?.image, items,
      lastManagedAt: new Date(world.clock.now() - index * 90_000_000).toISOString(),
    });
    // Splitting an empty text gives one empty name, not none. The filter drops it before it is
    // looked up as a person.
    for (const username of admirers.split(',').filter(Boolean)) {
      const admirer = world.people.named(username);
      admirer.followedCollections.push(_id);
      admirer.likedCollections.push(_id);
    }
  });
  admireLists(world);
}
