import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import { selectProductCategories } from '@/state/categories/selectors';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';
import type { ProductRecord } from '@/state/records/product';
import { referencedRecord } from '@/state/records/reference';

/** The category of a product in the reader's language. Older records have it in other fields. */
export function useProductCategory({
  categories = [],
  subcategoryID,
  subcategoryLabel,
}: ProductRecord): string | undefined {
  const language = useAppSelector(selectDeviceLanguage);
  // The ids run from the top level down. The third level is the most specific one.
  const category = getEntry(useAppSelector(selectProductCategories), categories[2] ?? '');
  if (category) return getCategoryLabel(category, language);
  const olderCategory = referencedRecord(subcategoryID);
  return olderCategory ? olderCategory.label?.[language] : subcategoryLabel?.[language];
}
