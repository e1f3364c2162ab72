import { useSyncExternalStore } from 'react';

import { onUnsentChange, type Unsent, unsentAt } from '@/services/chat/unsent';

/** What the viewer has written in a conversation or thread, and the chat service does not have yet. */
export const useUnsent = (conversationKey: string): Unsent =>
  useSyncExternalStore(onUnsentChange, () => unsentAt(conversationKey));
