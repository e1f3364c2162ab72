import type { BrandRecord } from '@/state/records/brand';
import type { CategoryRecord } from '@/state/records/category';

/**
 * The top categories in which a brand's products can be: its own one, which older brands know only by its title, or all
 * of them if it has none.
 */
export function topCategoriesOf(
  { categories = [], category }: Partial<BrandRecord>,
  tops: readonly CategoryRecord[],
): readonly CategoryRecord[] {
  const own = tops.find(({ _id }) => _id === categories[0]) ?? tops.find(({ title }) => title === category);
  return own ? [own] : tops;
}
