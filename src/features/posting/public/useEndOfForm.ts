import { useEffect, useEffectEvent, useRef, useState } from 'react';

import { useAndroidBackButton } from '@/components/useAndroidBackButton';
import { leaveScreen } from '@/navigation/leaving';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import type { OutgoingPost } from '@/services/post/outgoingPost';
import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import type { AppThunk } from '@/state/types';
import { selectViewerId } from '@/state/users/selectors';

import { useKeptInBackground } from './useKeptInBackground';

interface Form {
  /** As it is written now. */
  draft: OutgoingPost;
  /** Its member would miss what it holds. */
  isWorthKeeping: boolean;
  keep: (owner: string, draft: OutgoingPost) => void;
  leave: (owner: string, draft: OutgoingPost) => AppThunk;
  discard: AppThunk;
}

/**
 * What becomes of a post when its form closes, whichever way: it is remembered for its member, unless they have given it
 * up or nothing was written. What is on its way needs its form no more, and is offered again should it fail.
 */
export function useEndOfForm({ draft, isWorthKeeping, keep, leave, discard }: Form) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const viewerId = useAppSelector(selectViewerId);
  /** After a log-out it is still theirs. */
  const [owner, setOwner] = useState(viewerId);
  if (viewerId && viewerId !== owner) setOwner(viewerId);
  const isGivenUp = useRef(false);
  const { loading } = draft;

  useKeptInBackground(() => {
    if (owner && !loading && isWorthKeeping) keep(owner, draft);
  });

  const close = () => {
    leaveScreen(navigation);
    return true as const;
  };
  useAndroidBackButton(close);

  const end = useEffectEvent(() => {
    if (owner && (loading || isWorthKeeping) && !isGivenUp.current) dispatch(leave(owner, draft));
    else dispatch(discard);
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
