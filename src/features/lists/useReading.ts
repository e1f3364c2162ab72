import { useEffect, useEffectEvent, useState } from 'react';

import { useMayShow } from '@/components/errors/secondTry';
import type { ListedRow, Pages } from '@/components/longList/pages';
import { useRecordState } from '@/components/longList/useRecordState';
import type { ReadOutcome } from '@/services/collections/reading';

/** `read` may also answer "waiting": something is still missing before the server can be asked. */
type Status = ReadOutcome | 'waiting';

/** Calls `read` when a screen opens, when `about` changes, and again for `readAgain`. */
export function useReading(about: string, read: () => Promise<Status>) {
  const [status, setStatus] = useRecordState<Status>(about, 'waiting');
  const [isAnswered, setIsAnswered] = useRecordState(about, false);
  if (status === 'received' && !isAnswered) setIsAnswered(true);
  const mayShow = useMayShow(isAnswered);
  const ask = useEffectEvent(read);
  const settle = useEffectEvent(setStatus);

  useEffect(() => {
    if (status !== 'waiting') return;
    let isWanted = true;
    const hear = (outcome: Status) => {
      if (isWanted) settle(outcome);
    };
    ask().then(hear, () => hear('failed'));
    return () => {
      isWanted = false;
    };
  }, [about, status]);

  return { status, isAnswered, mayShow, readAgain: () => setStatus('waiting') };
}

/** A list for `PagedList` whose rows come all at once. The known rows stay while they are read again. */
export function useWholeList<Row extends ListedRow>(
  rows: readonly Row[],
  { status, readAgain }: ReturnType<typeof useReading>,
): Pages<Row> {
  const [isPulled, setIsPulled] = useState(false);
  if (isPulled && status !== 'waiting') setIsPulled(false);

  const isOpen = status === 'waiting' || status === 'failed';
  return {
    rows,
    status: isOpen && rows.length === 0 ? status : 'complete',
    fetchNext: readAgain,
    refresh() {
      setIsPulled(true);
      readAgain();
    },
    isRefreshing: isPulled && status === 'waiting',
    hasRefreshFailed: status === 'failed' && rows.length > 0,
  };
}
