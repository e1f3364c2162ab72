import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, type RefObject } from 'react';
import { Dimensions } from 'react-native';

import { appState } from '@/platform/appState';
import type { Rectangle, WatchedView } from '@/platform/intersection.types';

interface Visits {
  /** How long the check waits, in ms: after the screen has come into focus, and after a return to the app. */
  focusDelay: number;
  returnDelay: number;
  /** Called when the centre of the view is found to be on the screen. */
  onSeen(): void;
  onBlur(): void;
  onAppStateChange?(): void;
}

/** False for a view that was never laid out, which measures as zeros. */
function isCentreOnScreen({ top, left, width, height }: Rectangle): boolean {
  const screen = Dimensions.get('window');
  const centreY = top + height / 2;
  const centreX = left + width / 2;
  return centreY !== 0 && top >= 0 && centreY <= screen.height && centreX > 0 && centreX <= screen.width;
}

/**
 * Checks whether a view is seen each time the user comes to its screen, or back to the app. Returns a function that
 * tells whether the screen is in front: views of covered screens keep their position, but cannot be seen.
 */
export function useVisits(view: RefObject<WatchedView | null>, visits: Visits): () => boolean {
  const navigation = useNavigation();
  const { focusDelay, returnDelay } = visits;
  const onBlur = useEffectEvent(visits.onBlur);
  const onAppStateChange = useEffectEvent(() => visits.onAppStateChange?.());

  const check = useEffectEvent(async () => {
    const bounds = await view.current?.measure();
    if (bounds && view.current && isCentreOnScreen(bounds) && navigation.isFocused()) visits.onSeen();
  });

  useEffect(() => {
    let previous = appState.current();
    let pending: ReturnType<typeof setTimeout>;
    const cancelCheck = () => clearTimeout(pending);
    const checkAfter = (delay: number) => {
      cancelCheck();
      pending = setTimeout(() => void check(), delay);
    };

    if (navigation.isFocused()) checkAfter(focusDelay);
    const endings = [
      cancelCheck,
      navigation.addListener('focus', () => checkAfter(focusDelay)),
      navigation.addListener('blur', () => {
        cancelCheck();
        onBlur();
      }),
      appState.onChange((next) => {
        onAppStateChange();
        if (previous && previous !== 'active' && next === 'active') checkAfter(returnDelay);
        previous = next;
      }),
    ];
    return () => endings.forEach((end) => end());
  }, [navigation, focusDelay, returnDelay]);

  return () => navigation.isFocused();
}
