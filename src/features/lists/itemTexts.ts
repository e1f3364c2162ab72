import { capitalizeString } from '@/app/utils/text';
import type { CollectionItemRecord } from '@/state/records/collection';
import { referencedRecord } from '@/state/records/reference';

/** What a thing in a list is called, and who serves or makes it. */
export function itemTexts(entry: CollectionItemRecord): { name: string; source: string } {
  const dish = referencedRecord(entry.dish);
  const product = referencedRecord(entry.product);
  const source = dish ? referencedRecord(dish.restaurants?.[0])?.name : product?.brand?.name;
  return { name: capitalizeString(referencedRecord(entry[entry.type])?.name), source: source ?? '' };
}
