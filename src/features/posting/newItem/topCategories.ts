import type { BrandRecord } from '@/state/records/brand';
import type { CategoryRecord } from '@/state/records/category';

/**
 * Where in the product tree the products of a brand stand: below its own top category, which older brands know only by
 * its title. Below all of them when it is not known.
 */
export function topCategoriesOf(
  { categories = [], category }: Partial<BrandRecord>,
  tops: readonly CategoryRecord[],
): readonly CategoryRecord[] {
  const own = tops.find(({ _id }) => _id === categories[0]) ?? tops.find(({ title }) => title === category);
  return own ? [own] : tops;
}
