import { capitalizeString } from '@/app/utils/text';
import type { CollectionItemRecord } from '@/state/records/collection';
import { referencedRecord } from '@/state/records/reference';

/**
 * The name of an entry of a list, and its `source`: the restaurant that serves a dish, or the brand that makes a product.
 * Restaurants and brands have no source.
 */
export function itemTexts(entry: CollectionItemRecord): { name: string; source: string } {
  const dish = referencedRecord(entry.dish);
  const product = referencedRecord(entry.product);
  const maker = dish ? referencedRecord(dish.restaurants?.[0]) : product?.brand;
  const name = referencedRecord(entry[entry.type])?.name || `${entry.type} name`;
  return { name: capitalizeString(name), source: dish || product ? maker?.name || 'source name' : '' };
}
