import type { NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { now } from '@/platform/now';

import { comeToFront } from './comeToFront';
import { useAppNavigation } from './useAppNavigation';

let isDecided = false;

/** For navigation by the app itself, such as a log-out, or after the person has answered: no form asks then. */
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

/** The navigation that is under way, for the form that holds it back. */
let current: Step | undefined;

/** Navigates, and returns whether a form holds it back. When its writer leaves after all, `whenLeft` does the rest. */
export function wasHeldBack(makeStep: () => void, whenLeft: Step['whenLeft']): boolean {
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

/** Marks the current navigation as held back, and returns what to do when the form is left. */
function holdStep(): Step['whenLeft'] {
  if (!current) return (leave) => leave();
  current.isHeld = true;
  return current.whenLeft;
}

/** Forms in a modal, which close when another screen opens. */
const coveringForms = new Set<(action: NavigationAction) => boolean>();

/** Whether such a form holds back a screen that is about to open. */
export const isHeldByModalForm = (opening: NavigationAction): boolean =>
  [...coveringForms].some((hold) => hold(opening));

/** In ms. By then the question is on the screen, and takes the presses that follow. */
const UNTIL_ASKED = 500;

interface Options {
  /** The form is in a modal: it also closes when another screen opens. */
  isInModal?: boolean;
}

/**
 * Asks before the screen is left in any way: by its own buttons, the phone's back button, a swipe, the browser's arrow
 * or a link. `ask` shows the question, and calls `leave` if the person confirms. A form that lies below other screens,
 * or in another tab, comes to the front for that.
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
      // While the question was open, a save may have led elsewhere.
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
