import { useEffect, useEffectEvent, useState } from 'react';

import { useMayShowStored } from '@/components/errors/afterCrash';
import type { ListedRow, Pages } from '@/components/longList/pages';
import { useRecordState } from '@/components/longList/useRecordState';
import type { ReadOutcome } from '@/services/collections/reading';

/** "waiting" also means that the server cannot be asked yet, for example because nobody knows who is logged in. */
type Status = ReadOutcome | 'waiting';

/** Calls `read` when a screen opens, when `key` changes, and whenever `readAgain` is called. */
export function useReadOnOpen(key: string, read: () => Promise<Status>) {
  const [status, setStatus] = useRecordState<Status>(key, 'waiting');
  /** Whether the server has answered since the screen was opened. It stays true when a later read fails. */
  const [isAnswered, setIsAnswered] = useRecordState(key, false);
  if (status === 'received' && !isAnswered) setIsAnswered(true);
  const mayShowStored = useMayShowStored(isAnswered);
  const ask = useEffectEvent(read);
  const updateStatus = useEffectEvent(setStatus);

  useEffect(() => {
    if (status !== 'waiting') return;
    let isWanted = true;
    const finish = (outcome: Status) => {
      if (isWanted) updateStatus(outcome);
    };
    ask().then(finish, () => finish('failed'));
    return () => {
      isWanted = false;
    };
  }, [key, status]);

  return { status, isAnswered, mayShowStored, readAgain: () => setStatus('waiting') };
}

/** A list for `PagedList` whose rows come all at once. The known rows stay while they are read again. */
export function useWholeList<Row extends ListedRow>(
  rows: readonly Row[],
  { status, readAgain }: ReturnType<typeof useReadOnOpen>,
): Pages<Row> {
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && status !== 'waiting') setIsPulled(false);

  const hasNoAnswer = status === 'waiting' || status === 'failed';
  return {
    rows,
    status: hasNoAnswer && rows.length === 0 ? status : 'complete',
    fetchNext: readAgain,
    refresh() {
      setIsPulled(true);
      readAgain();
    },
    isRefreshing: isPulled && status === 'waiting',
    hasRefreshFailed: status === 'failed' && rows.length > 0,
  };
}
