import { useState } from 'react';

import { useUnsaved } from '@/components/forms/useUnsaved';
import type { CollectionItemRecord } from '@/state/records/collection';

import { moved } from './moved';

/** The entries in the order of `ids`; those that were added since come last. */
export function arrange(entries: CollectionItemRecord[], ids: readonly string[] | undefined): CollectionItemRecord[] {
  if (!ids) return entries;
  const positions = new Map(ids.map((id, position) => [id, position]));
  const positionOf = ({ _id }: CollectionItemRecord) => positions.get(_id) ?? ids.length;
  return [...entries].sort((one, other) => positionOf(one) - positionOf(other));
}

/** The order of a list while it is being changed. Moves are kept until they are saved, even when entries come or go. */
export function useArrangement(collectionID: string, entries: CollectionItemRecord[]) {
  const [arrangement, setArrangement, endSave] = useUnsaved<string[] | undefined>(
    `order of ${collectionID}`,
    undefined,
  );
  /** The order that is being saved. */
  const [sent, setSent] = useState<string[]>();
  const items = arrange(entries, arrangement);

  return {
    items,
    hasMoves: arrangement !== sent,
    isSaving: sent !== undefined,
    move: (id: string, to: number) =>
      setArrangement(
        moved(
          items.map(({ _id }) => _id),
          id,
          to,
        ),
      ),
    /** Answers whether `send` was successful; then only what was moved since has still to be saved. */
    async save(send: (ids: string[] | undefined) => Promise<boolean>): Promise<boolean> {
      setSent(arrangement);
      const isSaved = await send(arrangement);
      endSave(isSaved);
      if (isSaved) setArrangement((now) => (now === arrangement ? undefined : now));
      setSent(undefined);
      return isSaved;
    },
  };
}
