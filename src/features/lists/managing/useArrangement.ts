import { useState } from 'react';

import { useUnsaved } from '@/components/forms/useUnsaved';
import type { CollectionItemRecord } from '@/state/records/collection';

/** The entries in the order of `ids`. Entries that were added since, and are not in `ids`, come last. */
export function arrange(entries: CollectionItemRecord[], ids: readonly string[] | undefined): CollectionItemRecord[] {
  if (!ids) return entries;
  const positions = new Map(ids.map((id, position) => [id, position]));
  const positionOf = ({ _id }: CollectionItemRecord) => positions.get(_id) ?? ids.length;
  return [...entries].sort((one, other) => positionOf(one) - positionOf(other));
}

/** The order of a list while its owner changes it. Moves are kept until they are saved, even if entries come or go. */
export function useArrangement(collectionID: string, entries: CollectionItemRecord[]) {
  /** The ids of all entries in the order after the last move. Undefined if there are no unsaved moves. */
  const [movedIds, setMovedIds, endSave] = useUnsaved<string[] | undefined>(`order of ${collectionID}`, undefined);
  /** The ids that are being saved. */
  const [sentIds, setSentIds] = useState<string[]>();
  const arrangedEntries = arrange(entries, movedIds);

  return {
    arrangedEntries,
    /** Whether there are moves that are neither saved nor being saved. */
    hasMoves: movedIds !== sentIds,
    isSaving: sentIds !== undefined,
    move(id: string, to: number) {
      const others = arrangedEntries.map(({ _id }) => _id).filter((other) => other !== id);
      setMovedIds([...others.slice(0, to), id, ...others.slice(to)]);
    },
    /** Returns whether `send` was successful. After that, only moves made during the save are still unsaved. */
    async save(send: (ids: string[] | undefined) => Promise<boolean>): Promise<boolean> {
      setSentIds(movedIds);
      const isSaved = await send(movedIds);
      endSave(isSaved);
      if (isSaved) setMovedIds((now) => (now === movedIds ? undefined : now));
      setSentIds(undefined);
      return isSaved;
    },
  };
}
