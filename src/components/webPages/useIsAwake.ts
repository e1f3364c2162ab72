import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/** How long people need, in ms, to see that a screen has closed and to hold back their finger. */
const REACTION = 300;

/**
 * False until people have had time to see that the screen is in front again. Web pages get their touches from the
 * system: when two quick taps close the screen above, the second one would follow a link in the page.
 */
export function useIsAwake(): boolean {
  const isFocused = useIsFocused();
  const [isAwake, setIsAwake] = useState(false);
  useEffect(() => {
    if (!isFocused) return;
    const timer = setTimeout(() => setIsAwake(true), REACTION);
    return () => {
      clearTimeout(timer);
      setIsAwake(false);
    };
  }, [isFocused]);
  return isAwake;
}
