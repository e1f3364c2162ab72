import { useEffect, useEffectEvent, useRef } from 'react';

import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import type { AppThunk } from '@/state/types';

import { useKeptDraft } from './useKeptDraft';

interface Form {
  /** As it is written now. */
  draft: { draftId: number; loading: boolean };
  /** Its member would miss what it holds. */
  isWorthKeeping: boolean;
  leave: (draftId: number) => AppThunk;
  discard: AppThunk;
}

/**
 * What becomes of a post when its form closes, whichever way: it is remembered for its member, unless they have given it
 * up or nothing was written. What is on its way needs its form no more, and is offered again should it fail.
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
    // While the form was open there was no place for any other.
    dispatch(services.post.offerUnsent());
  });
  useEffect(() => () => end(), []);

  return {
    close,
    /** Leaves nothing behind; by the way out that a question has held back, if there is one. */
    giveUp(leave: () => void = close) {
      isGivenUp.current = true;
      leave();
    },
  };
}
