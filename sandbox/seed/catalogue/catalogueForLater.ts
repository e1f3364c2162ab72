import { leaveForLater } from '../../world/leaveForLater';
import type { World } from '../../world/World';
import { addMoreGoods } from './goods';
import { addMoreLists } from './lists';
import { addMorePlaces } from './places';
import { addMoreShops } from './shops';

/** Most of the catalogue is generated, but only when somebody looks for it. It is the same in every sandbox. */
export function leaveCatalogueForLater(world: World): void {
  const { brands, collections, dishes, outlets, products, restaurants, retailers } = world;
  leaveForLater([restaurants, dishes], () => addMorePlaces(world));
  leaveForLater([brands, products, retailers, outlets], () => {
    addMoreGoods(world);
    addMoreShops(world);
  });
  leaveForLater([collections], () => addMoreLists(world));
}
