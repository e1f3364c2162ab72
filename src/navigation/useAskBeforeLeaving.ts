import { useEffect, useEffectEvent, useRef } from 'react';

import { useAppNavigation } from './useAppNavigation';

let isDecided = false;

/** For what the app does by itself, such as a log-out, and for whoever has answered: no form asks then. */
export function withoutAsking(leave: () => void): void {
  const before = isDecided;
  isDecided = true;
  try {
    leave();
  } finally {
    isDecided = before;
  }
}

/** By then the question is on the screen, which takes the presses that follow. */
const UNTIL_ASKED = 500;

/**
 * Asks before the screen is left, whichever way: its own buttons, the phone's back button, a swipe, the
 * browser's arrow, a link. `ask` shows the question and calls `leave` when the person means it. Nothing is
 * asked while another screen is in front.
 */
export function useAskBeforeLeaving(hasChanges: boolean, ask: (leave: () => void) => void): void {
  const navigation = useAppNavigation();
  const askedAt = useRef(-Infinity);

  const hold = useEffectEvent((event: Parameters<Parameters<typeof navigation.addListener<'beforeRemove'>>[1]>[0]) => {
    if (!hasChanges || isDecided || !navigation.isFocused()) return;
    event.preventDefault();
    if (Date.now() - askedAt.current < UNTIL_ASKED) return;
    askedAt.current = Date.now();
    ask(() => {
      // While the question stood there, a save may have led elsewhere.
      if (navigation.isFocused()) withoutAsking(() => navigation.dispatch(event.data.action));
    });
  });
  useEffect(() => navigation.addListener('beforeRemove', (event) => hold(event)), [navigation]);
}
