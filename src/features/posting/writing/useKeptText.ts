import { useEffect, useEffectEvent, useState } from 'react';

import { services } from '@/services/services';
import { useAppDispatch, useAppSelector } from '@/state/hooks';

import type { Writing } from './useWriting';

const PAUSE = 300;

/**
 * Brings what is typed in the hub into its draft, where it outlives the hub: in the pauses of typing, for another
 * review may take its place at any time, and at the end. Choosing another restaurant empties the draft's text, while
 * the hub stays open below.
 */
export function useKeptText({ text, annotatedText = '', taggedEntities = [] }: Writing['written']): void {
  const dispatch = useAppDispatch();
  const draft = useAppSelector(({ reviews }) => reviews.post);
  const [draftId] = useState(draft.draftId);

  const keep = useEffectEvent(() =>
    dispatch(services.post.keepText({ draftId, text, annotatedText, taggedEntities })),
  );
  useEffect(() => {
    const timer = setTimeout(() => keep(), PAUSE);
    return () => clearTimeout(timer);
  }, [text, annotatedText, draft]);
  useEffect(() => () => void keep(), []);
}
