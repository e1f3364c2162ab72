import type { StoredCollection } from '@/state/collections/all';

export type ListOrder = 'date' | 'alphabetical';

const timeOf = ({ lastManagedAt }: StoredCollection): number => Date.parse(lastManagedAt ?? '');

const comparisons: Record<ListOrder, (one: StoredCollection, other: StoredCollection) => number> = {
  date: (one, other) => timeOf(other) - timeOf(one),
  alphabetical({ name: one }, { name: other }) {
    if (one === undefined || other === undefined || one.trim() === other.trim()) return 0;
    return one.trim() < other.trim() ? -1 : 1;
  },
};

/** Sorts lists by date, the latest first, or by name. A list without a date or name stays where it is. */
export const sortLists = (lists: readonly StoredCollection[], order: ListOrder): StoredCollection[] =>
  [...lists].sort((one, other) => comparisons[order](one, other) || 0);
