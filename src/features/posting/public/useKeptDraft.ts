import { useEffect, useEffectEvent } from 'react';

import { appState } from '@/platform/appState';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';

const PAUSE = 300;

/** Stores the draft when typing pauses, when its form closes, and when the app goes to the background. */
export function useKeptDraft(draft: object | undefined): void {
  const dispatch = useAppDispatch();
  const keep = useEffectEvent(() => dispatch(services.post.keepDrafts()));

  useEffect(() => {
    const timer = setTimeout(() => keep(), PAUSE);
    return () => clearTimeout(timer);
  }, [draft]);
  useEffect(() => () => void keep(), []);
  useEffect(() => appState.onChange((state) => void (state === 'background' && keep())), []);
}
