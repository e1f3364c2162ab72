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
const MAX_PAUSE = 250;

/** The time of the touch itself: a busy phone reports taps late, and then two at once. */
const touchTime = ({ nativeEvent, timeStamp }: GestureResponderEvent) => nativeEvent.timestamp || timeStamp;

/** Distinguishes single and double taps. Further quick taps are ignored. */
export function TapGestures({ singleTap, doubleTap, children }: Props) {
  const taps = useRef({ count: 0, latest: 0 });
  const singleTapTimer = useRef<ReturnType<typeof setTimeout>>(undefined);
  useEffect(() => () => clearTimeout(singleTapTimer.current), []);

  /** Waits once more, so that a second tap that is already in the event queue comes first. */
  const endWait = () => {
    singleTapTimer.current = setTimeout(() => singleTap?.());
  };
  const tap = (event: GestureResponderEvent) => {
    const now = touchTime(event);
    const { count, latest } = taps.current;
    taps.current = { count: now - latest < MAX_PAUSE ? count + 1 : 1, latest: now };
    clearTimeout(singleTapTimer.current);
    if (taps.current.count === 2) doubleTap();
    else if (taps.current.count === 1 && singleTap) singleTapTimer.current = setTimeout(endWait, MAX_PAUSE);
  };

  return (
    <Pressable accessibilityRole={singleTap && 'button'} tabIndex={singleTap ? 0 : -1} onPress={tap}>
      {children}
    </Pressable>
  );
}
