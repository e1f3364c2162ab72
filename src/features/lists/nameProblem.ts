import type { TextKey } from '@/i18n/textKeys';
import type { CollectionEntry } from '@/state/collections/all';

export const NAME_LIMIT = 80;

const comparable = (name = ''): string => name.trim().toLowerCase();

/** What is wrong with the name that a member gives to a list, by the key of what to say about it. */
export function nameProblem(name: string, otherLists: readonly CollectionEntry[]): TextKey | undefined {
  if (!name.trim()) return 'collections.createScreen.errorName';
  const isTaken = otherLists.some((other) => comparable(other.name) === comparable(name));
  return isTaken ? 'collections.createScreen.errorDuplicate' : undefined;
}
