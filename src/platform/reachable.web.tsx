import { useEffect, useRef } from 'react';

import type { ReachableProps } from './reachable.types';

/** By then the browser knows what else can be reached no more. */
const CHANGE_MS = 100;

const isEditable = (element: HTMLElement) => element.matches('input, textarea, [contenteditable]');

/** Whether the keyboard has no place of its own any more. */
const isPlaceLost = ({ activeElement }: Document) =>
  !activeElement || activeElement === document.body || activeElement.closest('[inert]') !== null;

/**
 * While something covers it, its content gets no focus and is not read aloud. The browser forgets where the keyboard
 * was then, and whoever comes back goes on from there; only to a field nobody is led, which would bring up a phone's
 * keyboard.
 */
export function Reachable({ when, children }: ReachableProps) {
  const place = useRef<HTMLElement>(null);

  useEffect(() => {
    if (!when || !place.current) return;
    const timer = setTimeout(() => {
      const left = place.current;
      if (left?.isConnected && !isEditable(left) && isPlaceLost(document)) left.focus({ preventScroll: true });
    }, CHANGE_MS);
    return () => clearTimeout(timer);
  }, [when]);

  return (
    <div
      inert={!when}
      onFocus={({ target }) => {
        place.current = target;
      }}
      style={{ display: 'contents' }}
    >
      {children}
    </div>
  );
}
