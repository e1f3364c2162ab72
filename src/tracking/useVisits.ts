import { useNavigation } from '@react-navigation/native';
import { useEffect, useEffectEvent, type RefObject } from 'react';
import { Dimensions } from 'react-native';

import { appState } from '@/platform/appState';
import type { Rectangle, WatchedView } from '@/platform/intersection.types';

interface Visits {
  /** How long to wait before a look, in ms, after the screen came into focus and after the app came back. */
  focusDelay: number;
  returnDelay: number;
  /** Called when the middle of the view is found to be on the screen. */
  onSeen(): void;
  onBlur(): void;
  onAppStateChange?(): void;
}

/** A view that was never laid out measures as zeros. */
function isCentreOnScreen({ top, left, width, height }: Rectangle): boolean {
  const screen = Dimensions.get('window');
  const middle = top + height / 2;
  const centre = left + width / 2;
  return middle !== 0 && top >= 0 && middle <= screen.height && centre > 0 && centre <= screen.width;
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

  const look = useEffectEvent(async () => {
    const place = await view.current?.measure();
    if (place && view.current && isCentreOnScreen(place) && navigation.isFocused()) visits.onSeen();
  });

  useEffect(() => {
    let previous = appState.current();
    let pending: ReturnType<typeof setTimeout>;
    const cancelLook = () => clearTimeout(pending);
    const lookIn = (delay: number) => {
      cancelLook();
      pending = setTimeout(() => void look(), delay);
    };

    if (navigation.isFocused()) lookIn(focusDelay);
    const endings = [
      cancelLook,
      navigation.addListener('focus', () => lookIn(focusDelay)),
      navigation.addListener('blur', () => {
        cancelLook();
        onBlur();
      }),
      appState.onChange((next) => {
        onAppStateChange();
        if (previous && previous !== 'active' && next === 'active') lookIn(returnDelay);
        previous = next;
      }),
    ];
    return () => endings.forEach((end) => end());
  }, [navigation, focusDelay, returnDelay]);

  return () => navigation.isFocused();
}
