import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/** How long people need, in ms, to see that a screen has closed, and not to press again. */
const REACTION = 300;

/**
 * False until people have had time to see that the screen is in front again. Web pages get their touches directly from
 * the system, so `PressGuard` cannot stop them: of two quick taps that close the screen above, the second one would
 * follow a link in the page.
 */
export function useAcceptsTouches(): boolean {
  const isFocused = useIsFocused();
  const [acceptsTouches, setAcceptsTouches] = useState(false);
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setAcceptsTouches(true), REACTION);
    return () => {
      clearTimeout(timer);
      setAcceptsTouches(false);
    };
  }, [isFocused]);
  return acceptsTouches;
}
