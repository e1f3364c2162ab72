import { leaveForLater } from '../../world/leaveForLater';
import type { World } from '../../world/World';
import { addMoreGoods } from './goods';
import { addMoreLists } from './lists';
import { addMorePlaces } from './places';
import { addMoreShops } from './shops';

/** Most of the catalogue: made by a rule, the same in every sandbox, and left out until somebody looks for it. */
export function leaveCatalogueForLater(world: World): void {
  const { brands, collections, dishes, outlets, products, restaurants, retailers } = world;
  leaveForLater([restaurants, dishes], () => addMorePlaces(world));
  leaveForLater([brands, products, retailers, outlets], () => {
    addMoreGoods(world);
    addMoreShops(world);
  });
  leaveForLater([collections], () => addMoreLists(world));
}
