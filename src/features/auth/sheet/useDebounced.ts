import { useRef } from 'react';

/**
 * Each call replaces the action that the previous call has scheduled. The last action also runs after the form has been
 * unmounted, since it changes the store.
 */
export function useDebounced(milliseconds: number): (action?: () => void) => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (action) => {
    clearTimeout(timer.current);
    if (action) timer.current = setTimeout(action, milliseconds);
  };
}
