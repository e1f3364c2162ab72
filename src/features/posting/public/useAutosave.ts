import { useEffect, useEffectEvent } from 'react';

import { appState } from '@/platform/appState';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';

const TYPING_PAUSE = 300;

/** Stores the draft when typing pauses, when its form closes, and when the app goes to the background. */
export function useAutosave(draft: object | undefined): void {
  const dispatch = useAppDispatch();
  const save = useEffectEvent(() => dispatch(services.post.keepDrafts()));

  useEffect(() => {
    const timer = setTimeout(() => save(), TYPING_PAUSE);
    return () => clearTimeout(timer);
  }, [draft]);
  useEffect(() => () => void save(), []);
  useEffect(() => appState.onChange((state) => void (state === 'background' && save())), []);
}
