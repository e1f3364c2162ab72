import { useEffect, useRef } from 'react';

import type { ReachableProps } from './reachable.types';

/** After this time, browsers have taken the focus away from whatever has become inert. */
const FOCUS_LOSS_MS = 100;

const isEditable = (element: HTMLElement) => element.matches('input, textarea, [contenteditable]');

/** Whether nothing has the focus any more, or only something inert. */
const isFocusLost = ({ activeElement }: Document) =>
  !activeElement || activeElement === document.body || activeElement.closest('[inert]') !== null;

/**
 * Makes the children inert while something covers them: they get no focus and are not read aloud. Browsers then forget
 * which element had the focus, so this restores the focus afterwards. Only text fields do not get it back, since that
 * would open a phone's keyboard.
 */
export function Reachable({ when, children }: ReachableProps) {
  const lastFocused = useRef<HTMLElement>(null);

  useEffect(() => {
    if (!when || !lastFocused.current) return;
    const timer = setTimeout(() => {
      const element = lastFocused.current;
      if (element?.isConnected && !isEditable(element) && isFocusLost(document)) element.focus({ preventScroll: true });
    }, FOCUS_LOSS_MS);
    return () => clearTimeout(timer);
  }, [when]);

  return (
    <div
      inert={!when}
      onFocus={({ target }) => {
        lastFocused.current = target;
      }}
      style={{ display: 'contents' }}
    >
      {children}
    </div>
  );
}
