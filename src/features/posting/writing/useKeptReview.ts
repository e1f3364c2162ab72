import { useEffect, useEffectEvent } from 'react';

import { services } from '@/services/services';
import type { OutgoingPost } from '@/services/post/outgoingPost';
import { useAppDispatch } from '@/state/hooks';

import { useKeptInBackground } from '../public/useKeptInBackground';

const PAUSE = 300;

/** Remembers a review that is written or edited in the pauses of typing, and when its form goes away or behind another app. */
export function useKeptReview(draft: OutgoingPost): void {
  const dispatch = useAppDispatch();
  const keep = useEffectEvent(() => dispatch(services.post.keepReview()));

  useEffect(() => {
    const timer = setTimeout(() => keep(), PAUSE);
    return () => clearTimeout(timer);
  }, [draft]);
  useEffect(() => () => void keep(), []);
  useKeptInBackground(() => dispatch(services.post.keepReview()));
}
