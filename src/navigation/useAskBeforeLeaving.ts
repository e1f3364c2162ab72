import type { NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { now } from '@/platform/now';

import { comeToFront } from './comeToFront';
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

/** Closes the form after all. */
type Leave = () => void;

interface Step {
  isHeld: boolean;
  whenLeft: (leave: Leave) => void;
}

/** The step that is being made, for the form that holds it back. */
let current: Step | undefined;

/** Makes a step and tells whether a form holds it back. When its writer leaves then, `whenLeft` does the rest. */
export function isHeld(makeStep: () => void, whenLeft: Step['whenLeft']): boolean {
  const step = { isHeld: false, whenLeft };
  const before = current;
  current = step;
  try {
    makeStep();
  } finally {
    current = before;
  }
  return step.isHeld;
}

/** Stops the step that is being made, and gives what to do when the form is left. */
function holdStep(): Step['whenLeft'] {
  if (!current) return (leave) => leave();
  current.isHeld = true;
  return current.whenLeft;
}

/** Forms that lie over their screen and close when another one opens. */
const coveringForms = new Set<(action: NavigationAction) => boolean>();

/** Asks in the name of such a form before anything opens. */
export const isHeldBack = (opening: NavigationAction): boolean => [...coveringForms].some((hold) => hold(opening));

/** By then the question is on the screen, which takes the presses that follow. */
const UNTIL_ASKED = 500;

interface Options {
  /** The form lies over its screen, in a modal: it ends also when another screen opens. */
  isInModal?: boolean;
}

/**
 * Asks before the screen is left, whichever way: its own buttons, the phone's back button, a swipe, the browser's
 * arrow, a link. `ask` shows the question and calls `leave` when the person means it. A form that lies below other
 * screens, or in another tab, comes to the front for that.
 */
export function useAskBeforeLeaving(
  hasChanges: boolean,
  ask: (leave: Leave) => void,
  { isInModal = false }: Options = {},
): void {
  const navigation = useAppNavigation();
  const askedAt = useRef(-Infinity);

  const hold = useEffectEvent((action: NavigationAction): boolean => {
    if (!hasChanges || isDecided) return false;
    const whenLeft = holdStep();
    if (now() - askedAt.current < UNTIL_ASKED) return true;
    askedAt.current = now();
    ask(() => {
      // While the question stood there, a save may have led elsewhere.
      if (navigation.isFocused()) whenLeft(() => withoutAsking(() => navigation.dispatch(action)));
    });
    return true;
  });

  useEffect(() => {
    return navigation.addListener('beforeRemove', (event) => {
      if (!hold(event.data.action)) return;
      event.preventDefault();
      if (!navigation.isFocused()) comeToFront(navigation, event.target);
    });
  }, [navigation]);

  useEffect(() => {
    if (!isInModal) return;
    const holdOpening = (opening: NavigationAction) => navigation.isFocused() && hold(opening);
    coveringForms.add(holdOpening);
    return () => void coveringForms.delete(holdOpening);
  }, [isInModal, navigation]);
}
