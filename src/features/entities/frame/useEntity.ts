import { useEffect, useState } from 'react';

import { recordIdOf } from '@/app/utils/slugs';
import { useMayShow } from '@/components/errors/secondTry';
import { refreshFollows } from '@/services/queries';
import { failureOutcome } from '@/services/read';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { mergedRecord } from '@/state/records/entityTable';

import type { EntityKind, EntityRecord, Known } from './entityKind';

const LONG_ID = 24;

/** The record as the card has handed it on, if there is enough of it to begin with. */
function knownBefore<Entity extends EntityRecord>(id: string | undefined, named: Known<Entity>): Entity | undefined {
  const isTelling = id?.length === LONG_ID && Boolean(named?.name);
  return isTelling ? ({ ...named, _id: id } as unknown as Entity) : undefined;
}

interface Given<Entity extends EntityRecord> {
  kind: EntityKind<Entity>;
  named: Known<Entity>;
  previousScreen?: string;
}

/**
 * The record of a page: at first as the card or an earlier visit knows it, then from the server. After a failure the
 * known one stays. Each page fetches its record once.
 */
export function useEntity<Entity extends EntityRecord>({ kind, named, previousScreen }: Given<Entity>) {
  const dispatch = useAppDispatch();
  const id = recordIdOf(kind.type, named);
  /**
   * The id in the answer, by which the store has the record. The route may have another one: a short id, or that of an
   * old link.
   */
  const [answeredId, setAnsweredId] = useState<string>();
  const storedId = answeredId ?? id;
  const stored = useAppSelector((state) => (storedId === undefined ? undefined : kind.select(state, storedId)));
  const [status, setStatus] = useState<'waiting' | 'received' | 'missing' | 'failed'>('waiting');

  useEffect(() => {
    if (id === undefined || status !== 'waiting') return;
    let isWanted = true;
    if (kind.follow) dispatch(refreshFollows());
    void dispatch(kind.fetch(id, previousScreen)).then(([error, answer]) => {
      if (!isWanted) return;
      setStatus(answer?._id ? 'received' : failureOutcome(error));
      if (answer?._id) setAnsweredId(answer._id);
    });
    return () => {
      isWanted = false;
    };
  }, [dispatch, id, kind, previousScreen, status]);

  const isWhole = answeredId !== undefined;
  const [isDoubtful, setIsDoubtful] = useState(false);
  const mayShow = useMayShow(isWhole) && (isWhole || !isDoubtful);
  const known = knownBefore(id, named);
  const best = stored?._id ? (isWhole ? (stored as Entity) : mergedRecord(known, stored)) : known;

  return {
    id,
    status: id === undefined ? 'missing' : status,
    record: mayShow ? best : undefined,
    isWhole,
    reload: () => setStatus('waiting'),
    /** After a rendering error: ignores what is known of the record until the server has answered. */
    startOver() {
      setIsDoubtful(true);
      setAnsweredId(undefined);
      setStatus('waiting');
    },
  } as const;
}
