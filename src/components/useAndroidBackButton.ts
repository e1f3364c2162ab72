import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';
import { BackHandler } from 'react-native';

/** Hands the phone's back button to a screen while it is in front; a true answer ends the press there. */
export function useAndroidBackButton(handler: () => boolean | null | undefined): void {
  const isFocused = useIsFocused();
  const handle = useEffectEvent(handler);
  useEffect(() => {
    if (!isFocused) return undefined;
    const subscription = BackHandler.addEventListener('hardwareBackPress', () => handle());
    return () => subscription.remove();
  }, [isFocused]);
}
