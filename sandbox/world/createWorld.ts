import { addArticles } from '../seed/articles';
import { leaveCatalogueForLater } from '../seed/catalogue/catalogueForLater';
import { rememberHistory } from '../seed/catalogue/history';
import { addCategories } from '../seed/categories';
import { addCollections } from '../seed/collections';
import { type Community, joinCommunity, makeCommunity } from '../seed/community/makeCommunity';
import { addConversations } from '../seed/conversations';
import { addGiving } from '../seed/giving';
import { addGoods } from '../seed/goods';
import { addNotifications } from '../seed/notifications';
import { addPeople } from '../seed/people';
import { addPlaces } from '../seed/places';
import { addReviews } from '../seed/reviews';
import { addTags } from '../seed/tags';
import { addTastes } from '../seed/tastes';
import { leaveForLater } from './leaveForLater';
import { World } from './World';

/** The order matters: later seeds refer to records of earlier ones. */
function seededWorld(): World {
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
    rememberHistory,
    addConversations,
  ]) {
    add(world);
  }
  leaveCatalogueForLater(world);
  return world;
}

/** Generated once for all sandboxes, from a world that nobody has changed. */
let community: Community | undefined;

/** A new world. The generated posts are left out until somebody looks for them. */
export function createWorld(): World {
  const world = seededWorld();
  leaveForLater([world.reviews, world.comments, world.pictures], () => {
    community ??= makeCommunity(seededWorld());
    joinCommunity(world, community);
  });
  return world;
}
