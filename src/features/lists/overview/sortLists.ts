import type { CollectionEntry } from '@/state/collections/all';

export type ListOrder = 'date' | 'alphabetical';

const timeOf = ({ lastManagedAt }: CollectionEntry): number => Date.parse(lastManagedAt ?? '');

const comparisons: Record<ListOrder, (one: CollectionEntry, other: CollectionEntry) => number> = {
  date: (one, other) => timeOf(other) - timeOf(one),
  alphabetical({ name: one }, { name: other }) {
    if (one === undefined || other === undefined || one.trim() === other.trim()) return 0;
    return one.trim() < other.trim() ? -1 : 1;
  },
};

/** Sorts lists by date, the latest first, or by name. A list that lacks either stays where it is. */
export const sortLists = (lists: readonly CollectionEntry[], order: ListOrder): CollectionEntry[] =>
  [...lists].sort((one, other) => comparisons[order](one, other) || 0);
