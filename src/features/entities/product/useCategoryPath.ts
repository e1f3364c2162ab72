import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import { selectProductCategories } from '@/state/categories/selectors';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';
import type { ProductRecord } from '@/state/records/product';
import { referencedRecord } from '@/state/records/reference';

/** The second and third level of the product's category, as far as they are known. */
export function useCategoryPath(product: ProductRecord): string[] {
  const { categories = [], categoryID, subcategoryID, category, subcategory } = product;
  const language = useAppSelector(selectDeviceLanguage);
  const known = useAppSelector(selectProductCategories);

  // Older records carry the categories themselves, or only their titles.
  const levels = [
    [getEntry(known, categories[1] ?? '') ?? referencedRecord(categoryID), category],
    [getEntry(known, categories[2] ?? '') ?? referencedRecord(subcategoryID), subcategory],
  ] as const;
  return levels.map(([record, title]) => (record && getCategoryLabel(record, language)) || title || '').filter(Boolean);
}
