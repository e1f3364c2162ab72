import { useEffect, useEffectEvent, useRef } from 'react';

import { appState } from '@/platform/appState';
import type { AppStateName } from '@/platform/appState.types';

/**
 * Phones end apps that lie behind others, such as the camera: until its owner is back, a post waits in the storage.
 * `keep` puts it there, if there is something to lose, and answers how to forget it again.
 */
export function useKeptInBackground(keep: () => (() => void) | undefined): void {
  const forget = useRef<() => void>(undefined);

  const follow = useEffectEvent((state: AppStateName) => {
    forget.current?.();
    forget.current = state === 'background' ? keep() : undefined;
  });
  useEffect(() => appState.onChange((state) => follow(state)), []);
}
