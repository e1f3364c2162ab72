import { idsOf } from '../records/pagedIds';
import type { ReviewRecord } from '../records/review';

/** The ids of a list as a set, kept with the longest form of the list. */
const indexes = new WeakMap<readonly string[], Set<string>>();

/**
 * Adds the ids that a list does not hold yet; the same list when there are none.
 * The list's index passes on to the longer list, so that a page costs what it brings, not what is there.
 */
export function withNewIds(items: string[], page: ReviewRecord[], alsoListed: readonly string[] = []): string[] {
  const index = indexes.get(items) ?? new Set(items);
  const newIds = idsOf(page).filter((id) => !index.has(id) && !alsoListed.includes(id));
  if (newIds.length === 0) return items;

  const longer = items.concat(newIds);
  for (const id of newIds) index.add(id);
  indexes.delete(items);
  indexes.set(longer, index);
  return longer;
}

/** What the viewer has posted meanwhile becomes a part of the list, which looks the same. */
export const joined = ({ items, itemsNewlyPosted }: { items: string[]; itemsNewlyPosted: string[] }) => ({
  items: itemsNewlyPosted.length > 0 ? [...new Set([...itemsNewlyPosted, ...items])] : items,
  itemsNewlyPosted: [],
});

/** The same list when the id is not in it. */
export const withoutId = (items: string[], id: string): string[] =>
  items.includes(id) ? items.filter((item) => item !== id) : items;
