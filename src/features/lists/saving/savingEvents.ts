import type { SavedEntityType } from '@/state/records/collection';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

const { brand, dish, product, restaurant } = EVENT_NAMES;

const names = {
  save: {
    brand: brand.saveBrand,
    dish: dish.saveDish,
    product: product.saveProduct,
    restaurant: restaurant.saveRestaurant,
  },
  unsave: {
    brand: brand.unsaveBrand,
    dish: dish.unsaveDish,
    product: product.unsaveProduct,
    restaurant: restaurant.unsaveRestaurant,
  },
};

interface Change {
  type: SavedEntityType;
  itemId: string;
  screen: string;
  collectionID?: string;
}

/** Tells analytics that a member has pressed a button that saves or removes an item. The request may still fail. */
export function reportChange(action: keyof typeof names, { type, itemId, screen, collectionID }: Change): void {
  const list = collectionID !== undefined && { collection_id: collectionID };
  void sendEvent({ event: names[action][type], data: { screen_name: screen, ...list, [`${type}_id`]: itemId } });
}
