import { useEffect, useEffectEvent, useRef } from 'react';

import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { AppThunk } from '@/state/types';

import { useKeptDraft } from './useKeptDraft';

interface Form {
  draft: { draftId: number; loading: boolean };
  /** It holds something that the member would miss. */
  isWorthKeeping: boolean;
  leave: (draftId: number) => AppThunk;
  discard: AppThunk;
}

/**
 * Decides what becomes of a draft when its form closes, whichever way. It is kept, unless the member has given it up or
 * has written nothing. A post that is being sent is kept as well, and offered again if it fails.
 */
export function useEndOfForm({ draft, isWorthKeeping, leave, discard }: Form) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const isGivenUp = useRef(false);
  const { draftId, loading } = draft;
  useKeptDraft(draft);

  const close = () => {
    leaveScreen(navigation);
    return true as const;
  };
  useAndroidBackButton(close);

  const end = useEffectEvent(() => {
    dispatch((loading || isWorthKeeping) && !isGivenUp.current ? leave(draftId) : discard);
    // Other unsent posts could not be offered while the form was open.
    dispatch(services.post.offerUnsent());
  });
  useEffect(() => () => end(), []);

  return {
    close,
    /** Closes the form and discards the draft. `leave` is the navigation that the question has held back, if any. */
    giveUp(leave: () => void = close) {
      isGivenUp.current = true;
      leave();
    },
  };
}
