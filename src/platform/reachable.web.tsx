import { useEffect, useRef } from 'react';

import type { ReachableProps } from './reachable.types';

/** After this time the browser has taken the focus away from whatever has become inert. */
const FOCUS_LOSS_MS = 100;

const isEditable = (element: HTMLElement) => element.matches('input, textarea, [contenteditable]');

/** Whether nothing has the focus any more, or only something inert. */
const isFocusLost = ({ activeElement }: Document) =>
  !activeElement || activeElement === document.body || activeElement.closest('[inert]') !== null;

/**
 * Makes its content inert while something covers it: it gets no focus and is not read aloud. Browsers forget the
 * focused element then, so it gets the focus back afterwards. Text fields do not, since that would open a phone's
 * keyboard.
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
