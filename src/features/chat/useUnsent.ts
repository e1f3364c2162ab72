import { useSyncExternalStore } from 'react';

import { onUnsentChange, type Unsent, unsentAt } from '@/services/chat/unsent';

/** What the viewer has written in a place and nobody has received. */
export const useUnsent = (place: string): Unsent => useSyncExternalStore(onUnsentChange, () => unsentAt(place));
