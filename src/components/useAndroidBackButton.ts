import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { backButton } from '@/platform/backButton';

/** Hands the phone's back button to a screen while it is in front; a true answer ends the press there. */
export function useAndroidBackButton(handler: () => boolean | null | undefined | void): void {
  const isFocused = useIsFocused();
  const handle = useEffectEvent(handler);
  useEffect(() => (isFocused ? backButton.onPress(() => handle() === true) : undefined), [isFocused]);
}
