import type { NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { now } from '@/platform/now';

import { comeToFront } from './comeToFront';
import { useAppNavigation } from './useAppNavigation';

let isAskingOff = false;

/** Navigates without a question from any form: for the app itself, as at a log-out, or when the member has answered. */
export function withoutAsking(leave: () => void): void {
  const before = isAskingOff;
  isAskingOff = true;
  try {
    leave();
  } finally {
    isAskingOff = before;
  }
}

/** Closes the form after all. */
type Leave = () => void;

interface PendingNavigation {
  isHeld: boolean;
  whenLeft: (leave: Leave) => void;
}

/** The navigation that is under way, so that a form can hold it back. */
let currentNavigation: PendingNavigation | undefined;

/**
 * Navigates, and returns whether a form has held that back. If the member leaves the form after all, `whenLeft` gets
 * the function that closes it, and continues from there.
 */
export function wasHeldBack(navigate: () => void, whenLeft: PendingNavigation['whenLeft']): boolean {
  const navigation = { isHeld: false, whenLeft };
  const before = currentNavigation;
  currentNavigation = navigation;
  try {
    navigate();
  } finally {
    currentNavigation = before;
  }
  return navigation.isHeld;
}

/** Marks the current navigation as held back, and returns what to do when the form is left. */
function holdNavigation(): PendingNavigation['whenLeft'] {
  if (!currentNavigation) return (leave) => leave();
  currentNavigation.isHeld = true;
  return currentNavigation.whenLeft;
}

/** Forms in a modal, which close when another screen opens. */
const modalForms = new Set<(action: NavigationAction) => boolean>();

/** Whether such a form holds back a screen that is about to open. */
export const isHeldByModalForm = (opening: NavigationAction): boolean => [...modalForms].some((hold) => hold(opening));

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
    if (!hasChanges || isAskingOff) return false;
    const whenLeft = holdNavigation();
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
    modalForms.add(holdOpening);
    return () => void modalForms.delete(holdOpening);
  }, [isInModal, navigation]);
}
