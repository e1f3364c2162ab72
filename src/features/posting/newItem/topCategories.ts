import type { BrandRecord } from '@/state/records/brand';
import type { CategoryRecord } from '@/state/records/category';

/**
 * The top categories in which a brand's products can be: only the brand's own category, or all if the brand has none.
 * Older brands have the title of their category instead of its id.
 */
export function topCategoriesOf(
  { categories = [], category }: Partial<BrandRecord>,
  tops: readonly CategoryRecord[],
): readonly CategoryRecord[] {
  const own = tops.find(({ _id }) => _id === categories[0]) ?? tops.find(({ title }) => title === category);
  return own ? [own] : tops;
}
