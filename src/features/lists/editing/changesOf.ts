import { isSame } from '@/app/utils/changedFields';
import type { CollectionDraft } from '@/state/collections/actions';
import type { StoredCollection } from '@/state/collections/all';
import type { CollectionItemRecord } from '@/state/records/collection';

/**
 * Whether a field needs no saving, since it was never touched, or holds the same as the record. Once somebody has tried
 * to save the draft (`loading` is no longer undefined), every touched field needs saving: the server may have accepted
 * the earlier input, even if the record does not show it.
 */
export const isUnchanged = ({ loading }: CollectionDraft, input: unknown, before: unknown): boolean =>
  input === undefined || (loading === undefined && isSame(input, before));

/** The fields of a list and the notes on its entries that still have to be saved. */
export function changesOf(
  { name = '', description = '', tags = [] }: StoredCollection,
  entries: readonly CollectionItemRecord[],
  draft: CollectionDraft,
) {
  const before = { name, description, tags };
  const input = { name: draft.name?.trim(), description: draft.description?.trim(), tags: draft.tags };
  const fields = Object.entries(input).filter(
    ([field, value]) => !isUnchanged(draft, value, before[field as keyof typeof before]),
  );
  const notes = entries.flatMap(({ _id, note: noteBefore = '' }) => {
    const note = draft.notes?.[_id];
    return isUnchanged(draft, note, noteBefore) ? [] : { _id, note };
  });
  return { fields: Object.fromEntries(fields) as Partial<typeof before>, notes };
}
