import { idsOf } from '../records/pagedIds';
import type { ReviewRecord } from '../records/review';

/** The set of ids in each list, kept only for its longest version. */
const indexes = new WeakMap<readonly string[], Set<string>>();

/**
 * Adds the ids that a list does not hold yet; returns the same list if there are none. This is for feeds, which may
 * grow very long: the set of their ids is built once, and passed on to each longer list.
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

/** Moves the viewer's new posts into the list itself, at the top, where they are already shown. */
export const withNewPostsOnTop = ({ items, itemsNewlyPosted }: { items: string[]; itemsNewlyPosted: string[] }) => ({
  items: itemsNewlyPosted.length > 0 ? [...new Set([...itemsNewlyPosted, ...items])] : items,
  itemsNewlyPosted: [],
});

/** Returns the same list if the id is not in it. */
export const withoutId = (items: string[], id: string): string[] =>
  items.includes(id) ? items.filter((item) => item !== id) : items;
