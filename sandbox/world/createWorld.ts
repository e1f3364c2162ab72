import { addArticles } from '../seed/articles';
import { addCategories } from '../seed/categories';
import { addCollections } from '../seed/collections';
import { addGiving } from '../seed/giving';
import { addGoods } from '../seed/goods';
import { addNotifications } from '../seed/notifications';
import { addPeople } from '../seed/people';
import { addPlaces } from '../seed/places';
import { addReviews } from '../seed/reviews';
import { addTags } from '../seed/tags';
import { addTastes } from '../seed/tastes';
import { World } from './World';

/** A world on its first morning. Later seeds name records of earlier ones. */
export function createWorld(): World {
  const world = new World();
  for (const add of [
    addCategories,
    addTags,
    addPeople,
    addPlaces,
    addGoods,
    addReviews,
    addCollections,
    addArticles,
    addGiving,
    addNotifications,
    addTastes,
  ]) {
    add(world);
  }
  return world;
}
