import { findTop } from '@/app/utils/lists';
import { getCategoryLabel } from '@/state/categories/getCategoryLabel';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { getEntry } from '@/state/getEntry';

/** The three cuisines that members name most for a restaurant, in the reader's language. */
export function useCuisines(categories: string[] = []): string[] {
  const language = useAppSelector(selectDeviceLanguage);
  const titles = useAppSelector((state) => state.categories.titles);
  return findTop(categories, 3).map((title) => {
    const category = getEntry(titles, title.toLowerCase());
    return category ? getCategoryLabel(category, language) : title;
  });
}
