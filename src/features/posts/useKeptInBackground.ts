import { useEffect, useEffectEvent, useRef } from 'react';

import { appState } from '@/platform/appState';
import type { AppStateName } from '@/platform/appState.types';
import { services } from '@/services/services';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';

import { hasChanges } from './hasChanges';

/** Phones end apps that lie behind others, such as the camera: until its owner is back, a post waits in the storage. */
export function useKeptInBackground(owner: string | undefined, draft: GeneralPostDraft): void {
  const forget = useRef<() => void>(undefined);

  const follow = useEffectEvent((state: AppStateName) => {
    forget.current?.();
    const isAtRisk = state === 'background' && !draft.loading && hasChanges(draft);
    forget.current = owner && isAtRisk ? services.generalPost.keep(owner, draft) : undefined;
  });
  useEffect(() => appState.onChange((state) => follow(state)), []);
}
