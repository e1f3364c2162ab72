import { isSame } from '@/app/utils/changedFields';
import type { CollectionDraft } from '@/state/collections/actions';
import type { CollectionEntry } from '@/state/collections/all';
import type { CollectionItemRecord } from '@/state/records/collection';

/**
 * Whether a field of the draft is the same as in the record, or was never touched. Once the draft has been sent
 * (`loading` is set), touched fields always count as changed: the server may have something else than the record.
 */
export const isUnchanged = ({ loading }: CollectionDraft, written: unknown, before: unknown): boolean =>
  written === undefined || (loading === undefined && isSame(written, before));

/** What is still to be saved of a list, and of its entries. */
export function changesOf(
  { name = '', description = '', tags = [] }: CollectionEntry,
  entries: readonly CollectionItemRecord[],
  draft: CollectionDraft,
) {
  const before = { name, description, tags };
  const written = { name: draft.name?.trim(), description: draft.description?.trim(), tags: draft.tags };
  const fields = Object.entries(written).filter(
    ([field, value]) => !isUnchanged(draft, value, before[field as keyof typeof before]),
  );
  const notes = entries.flatMap(({ _id, note: noteBefore = '' }) => {
    const note = draft.notes?.[_id];
    return isUnchanged(draft, note, noteBefore) ? [] : { _id, note };
  });
  return { fields: Object.fromEntries(fields) as Partial<typeof before>, notes };
}
