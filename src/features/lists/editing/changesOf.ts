import { changedFields } from '@/app/utils/changedFields';
import type { CollectionDraft } from '@/state/collections/actions';
import type { CollectionEntry } from '@/state/collections/all';
import type { CollectionItemRecord } from '@/state/records/collection';

/** What is still to be saved of a list, and of its entries. Words that stand there already changed nothing. */
export function changesOf(
  { name = '', description = '', tags = [] }: CollectionEntry,
  entries: readonly CollectionItemRecord[],
  draft: CollectionDraft,
) {
  const written = {
    name: draft.name?.trim() ?? name,
    description: draft.description?.trim() ?? description,
    tags: draft.tags ?? tags,
  };
  const notes = entries.flatMap(({ _id, note: before = '' }) => {
    const note = draft.notes?.[_id] ?? before;
    return note === before ? [] : { _id, note };
  });
  return { fields: changedFields({ name, description, tags }, written), notes };
}
