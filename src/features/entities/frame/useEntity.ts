import { useEffect, useState } from 'react';

import { isMissing } from '@/api/errors';
import { recordIdOf } from '@/app/utils/slugs';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

import type { EntityKind, EntityRecord, Known } from './entityKind';

const LONG_ID = 24;

/** What a card has handed on beside the id, which is enough to begin with. */
function knownBefore<Entity extends EntityRecord>(id: string | undefined, named: Known<Entity>): Entity | undefined {
  const isTelling = id?.length === LONG_ID && Boolean(named?.name);
  return isTelling ? ({ ...named, _id: id } as unknown as Entity) : undefined;
}

/**
 * What the store has of a record, and beside it what is known from elsewhere: a list that came since, such as
 * one of another page, may have left less of it there, with ids in place of records.
 */
function completed<Entity extends EntityRecord>(stored: Partial<Entity>, known: Entity | undefined): Entity {
  const newest = Object.entries(stored).filter(([field, value]) => {
    const before: unknown = known?.[field as keyof Entity];
    const isLess = typeof value === 'string' && typeof before === 'object' && before !== null;
    return !isLess;
  });
  return { ...known, ...Object.fromEntries(newest) } as Entity;
}

interface Given<Entity extends EntityRecord> {
  kind: EntityKind<Entity>;
  named: Known<Entity>;
  previousScreen?: string;
}

/**
 * The record of a page: at first as the card or an earlier visit knows it, then as the server has it, and
 * after a failure as it was last. Each page asks once for itself.
 */
export function useEntity<Entity extends EntityRecord>({ kind, named, previousScreen }: Given<Entity>) {
  const dispatch = useAppDispatch();
  const id = recordIdOf(kind.type, named);
  const stored = useAppSelector((state) => (id === undefined ? undefined : kind.select(state, id)));
  const [status, setStatus] = useState<'waiting' | 'received' | 'missing' | 'failed'>('waiting');
  /** All that the server has told of it. */
  const [whole, setWhole] = useState<Entity>();

  useEffect(() => {
    if (id === undefined || status !== 'waiting') return;
    let isWanted = true;
    void dispatch(kind.fetch(id, previousScreen)).then(([error, answer]) => {
      if (!isWanted) return;
      setStatus(answer ? 'received' : isMissing(error) ? 'missing' : 'failed');
      if (answer) setWhole(answer);
    });
    return () => {
      isWanted = false;
    };
  }, [dispatch, id, kind, previousScreen, status]);

  const known = knownBefore(id, named);
  const record = stored?._id ? completed(stored, whole ?? known) : known;

  return {
    id,
    status: id === undefined ? 'missing' : status,
    record,
    isWhole: whole !== undefined,
    reload: () => setStatus('waiting'),
  } as const;
}
