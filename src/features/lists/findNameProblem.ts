import type { TextKey } from '@/i18n/textKeys';
import type { StoredCollection } from '@/state/collections/all';

export const NAME_LIMIT = 80;

const comparable = (name = ''): string => name.trim().toLowerCase();

/** The message for a list's name that is missing or taken. */
export function findNameProblem(name: string, otherLists: readonly StoredCollection[]): TextKey | undefined {
  if (!name.trim()) return 'collections.createScreen.errorName';
  const isTaken = otherLists.some((other) => comparable(other.name) === comparable(name));
  return isTaken ? 'collections.createScreen.errorDuplicate' : undefined;
}
