import { useRef } from 'react';

/**
 * Waits until the typing rests: each call replaces the action that an earlier one has planned. What is
 * planned still happens when the form has gone, since it belongs to the store.
 */
export function useRest(milliseconds: number): (action?: () => void) => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (action) => {
    clearTimeout(timer.current);
    if (action) timer.current = setTimeout(action, milliseconds);
  };
}
