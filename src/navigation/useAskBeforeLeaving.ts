import type { NavigationAction } from '@react-navigation/native';
import { useEffect, useEffectEvent, useRef } from 'react';

import { now } from '@/platform/now';

import { comeToFront } from './comeToFront';
import { useAppNavigation } from './useAppNavigation';

let isAskingOff = false;

/**
 * Lets no form ask while `leave` navigates: for what the app does itself, such as a log-out, and for a member who has
 * already answered.
 */
export function withoutAsking(leave: () => void): void {
  const before = isAskingOff;
  isAskingOff = true;
  try {
    leave();
  } finally {
    isAskingOff = before;
  }
}

/** Called when the member has agreed to leave a form. Has to call `closeForm`, and can then open further screens. */
type OnAgreed = (closeForm: () => void) => void;

interface PendingNavigation {
  /** Whether a form has held it back. */
  isHeld: boolean;
  onAgreed: OnAgreed;
}

/** The navigation that `wasHeldBack` is trying at the moment: forms mark it if they hold it back. */
let currentNavigation: PendingNavigation | undefined;

/**
 * Calls `navigate`, and returns whether a form with unsaved changes has held the navigation back. Such a form then asks
 * the member. `onAgreed` is only called if they agree to leave it.
 */
export function wasHeldBack(navigate: () => void, onAgreed: OnAgreed): boolean {
  const navigation = { isHeld: false, onAgreed };
  const before = currentNavigation;
  currentNavigation = navigation;
  try {
    navigate();
  } finally {
    currentNavigation = before;
  }
  return navigation.isHeld;
}

/** Marks the current navigation as held back, and returns its `onAgreed`. */
function holdCurrentNavigation(): OnAgreed {
  // After a swipe or a press of a back button, there is nothing to do but close the form.
  if (!currentNavigation) return (closeForm) => closeForm();
  currentNavigation.isHeld = true;
  return currentNavigation.onAgreed;
}

/** For each open form in a modal, a function that asks if necessary, and returns whether it holds the screen back. */
const modalForms = new Set<(opening: NavigationAction) => boolean>();

/**
 * Whether a form in a modal holds back a screen that is about to open. If the screen opened, the modal would close, and
 * the form could no longer ask.
 */
export const isHeldByModalForm = (opening: NavigationAction): boolean => [...modalForms].some((hold) => hold(opening));

/** In ms. A second press within this time does not ask again. After that, the question covers the screen. */
const UNTIL_ASKED = 500;

interface Options {
  /** For a form in a modal, which closes whenever another screen opens: asks before that, too. */
  isInModal?: boolean;
}

/**
 * Asks before the screen is left in any way: by its own buttons, the phone's back button, a swipe, the browser's back
 * button or a link. `ask` shows the question, and calls `leave` if the person confirms. If the form is covered or in
 * another tab, it comes to the front first.
 */
export function useAskBeforeLeaving(
  hasChanges: boolean,
  ask: (leave: () => void) => void,
  { isInModal = false }: Options = {},
): void {
  const navigation = useAppNavigation();
  const askedAt = useRef(-Infinity);

  const hold = useEffectEvent((action: NavigationAction): boolean => {
    if (!hasChanges || isAskingOff) return false;
    const onAgreed = holdCurrentNavigation();
    if (now() - askedAt.current < UNTIL_ASKED) return true;
    askedAt.current = now();
    ask(() => {
      // While the question was open, a save may have led to another screen, which must stay open.
      if (navigation.isFocused()) onAgreed(() => withoutAsking(() => navigation.dispatch(action)));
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
