import { useIsFocused } from '@react-navigation/native';
import { useEffect, useState } from 'react';

/** A finger that is on its way cannot be held back any more when a screen goes. */
const REACTION = 300;

/**
 * False until people can have seen that the screen is in front again. Pages get their touches from the system,
 * so the second of two quick presses that closed what lay above would follow a link in them.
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
