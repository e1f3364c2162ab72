import { capitalizeString } from '@/app/utils/text';
import type { CollectionItemRecord } from '@/state/records/collection';
import { referencedRecord } from '@/state/records/reference';

/**
 * The name of something in a list, and of the restaurant that serves it or the brand that makes it. For restaurants and
 * brands `source` is empty.
 */
export function itemTexts(entry: CollectionItemRecord): { name: string; source: string } {
  const dish = referencedRecord(entry.dish);
  const product = referencedRecord(entry.product);
  const maker = dish ? referencedRecord(dish.restaurants?.[0]) : product?.brand;
  const name = referencedRecord(entry[entry.type])?.name || `${entry.type} name`;
  return { name: capitalizeString(name), source: dish || product ? maker?.name || 'source name' : '' };
}
