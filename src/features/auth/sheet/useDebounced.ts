import { useRef } from 'react';

/**
 * A debounce: each call replaces the action that the one before has planned. The last one also runs after the form has
 * been unmounted, since it changes the store.
 */
export function useDebounced(milliseconds: number): (action?: () => void) => void {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined);
  return (action) => {
    clearTimeout(timer.current);
    if (action) timer.current = setTimeout(action, milliseconds);
  };
}
