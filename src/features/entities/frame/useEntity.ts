import { useEffect, useState } from 'react';

import { recordIdOf } from '@/app/utils/slugs';
import { useMayShow } from '@/components/errors/secondTry';
import { failureOutcome } from '@/services/read';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { mergedRecord } from '@/state/records/entityTable';

import type { EntityKind, EntityRecord, RouteRecord } from './entityKind';

/** The ids in links may be shorter. */
const RECORD_ID_LENGTH = 24;

/** The record as the pressed card has passed it on, if it has an id and a name: enough to show the page. */
function recordFromRoute<Entity extends EntityRecord>(
  id: string | undefined,
  routeRecord: RouteRecord<Entity>,
): Entity | undefined {
  const isEnough = id?.length === RECORD_ID_LENGTH && Boolean(routeRecord?.name);
  return isEnough ? ({ ...routeRecord, _id: id } as unknown as Entity) : undefined;
}

interface Options<Entity extends EntityRecord> {
  kind: EntityKind<Entity>;
  routeRecord: RouteRecord<Entity>;
  previousScreen?: string;
}

/**
 * The record of a page: first what the card or an earlier visit knows of it, then the whole record from the server. If
 * the request fails, the page keeps what it has.
 */
export function useEntity<Entity extends EntityRecord>({ kind, routeRecord, previousScreen }: Options<Entity>) {
  const dispatch = useAppDispatch();
  const id = recordIdOf(kind.type, routeRecord);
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
  const [hasCrashed, setHasCrashed] = useState(false);
  const mayShow = useMayShow(isWhole) && (isWhole || !hasCrashed);
  const known = recordFromRoute(id, routeRecord);
  const best = stored?._id ? (isWhole ? (stored as Entity) : mergedRecord(known, stored)) : known;

  return {
    id,
    status: id === undefined ? 'missing' : status,
    record: mayShow ? best : undefined,
    isWhole,
    reload: () => setStatus('waiting'),
    /** After a rendering error: ignores what is known of the record until the server has answered. */
    startOver() {
      setHasCrashed(true);
      setAnsweredId(undefined);
      setStatus('waiting');
    },
  } as const;
}
