import { useEffect, useRef, type ReactNode } from 'react';
import { Pressable, type GestureResponderEvent } from 'react-native';

interface Props {
  /** Runs once no second tap can follow. */
  singleTap?: () => void;
  /** Runs with the second tap. */
  doubleTap: () => void;
  children: ReactNode;
}

/** The longest pause, in ms, between two taps that belong together. */
const PAUSE = 250;

/** The time of the touch itself: a busy phone reports taps late, and then two at once. */
const timeOf = ({ nativeEvent, timeStamp }: GestureResponderEvent) => nativeEvent.timestamp || timeStamp;

/** Distinguishes single and double taps. Further quick taps are ignored. */
export function TapGestures({ singleTap, doubleTap, children }: Props) {
  const taps = useRef({ count: 0, latest: 0 });
  const waiting = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(waiting.current), []);

  /** Waits once more, so that a second tap that is already in the event queue comes first. */
  const open = () => {
    waiting.current = setTimeout(() => singleTap?.());
  };
  const tap = (event: GestureResponderEvent) => {
    const now = timeOf(event);
    const { count, latest } = taps.current;
    taps.current = { count: now - latest < PAUSE ? count + 1 : 1, latest: now };
    clearTimeout(waiting.current);
    if (taps.current.count === 2) doubleTap();
    else if (taps.current.count === 1 && singleTap) waiting.current = setTimeout(open, PAUSE);
  };

  return (
    <Pressable accessibilityRole={singleTap && 'button'} tabIndex={singleTap ? 0 : -1} onPress={tap}>
      {children}
    </Pressable>
  );
}
