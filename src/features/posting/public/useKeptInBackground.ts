import { useEffect, useEffectEvent } from 'react';

import { appState } from '@/platform/appState';

/** Phones end apps that lie behind others, such as the camera: `keep` puts what is written into the storage before that. */
export function useKeptInBackground(keep: () => void): void {
  const follow = useEffectEvent(keep);
  useEffect(() => appState.onChange((state) => void (state === 'background' && follow())), []);
}
