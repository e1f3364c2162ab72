import { useEffect, useEffectEvent, useRef } from 'react';

import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppDispatch } from '@/state/hooks';
import type { AppThunk } from '@/state/types';

import { useAutosave } from './useAutosave';

interface ClosingForm {
  draft: { draftId: number; loading: boolean };
  /** Whether the draft holds something that the member would miss. */
  isWorthKeeping: boolean;
  /** Takes the draft out of the form, and stores it. */
  keep: (draftId: number) => AppThunk;
  discard: AppThunk;
}

/**
 * Keeps or discards a draft when its form closes in any way. The draft is kept, unless the member has discarded it or has
 * written nothing. A post that is being sent is kept as well, and offered again if it fails.
 */
export function useDraftOnClose({ draft, isWorthKeeping, keep, discard }: ClosingForm) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isDiscarded = useRef(false);
  const { draftId, loading } = draft;
  useAutosave(draft);

  const close = () => {
    leaveScreen(navigation);
    return true as const;
  };
  useAndroidBackButton(close);

  const finish = useEffectEvent(() => {
    const isKept = (loading || isWorthKeeping) && !isDiscarded.current;
    dispatch(isKept ? keep(draftId) : discard);
  });
  useEffect(() => () => finish(), []);

  return {
    close,
    /** If a question has held up a navigation, pass it as `leave`. */
    discardAndClose(leave: () => void = close) {
      isDiscarded.current = true;
      leave();
    },
  };
}
