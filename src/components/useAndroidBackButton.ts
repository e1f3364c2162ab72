import { useIsFocused } from '@react-navigation/native';
import { useEffect, useEffectEvent } from 'react';

import { backButton } from '@/platform/backButton';

/** Lets a screen handle Android's back button while it is in front. If `handler` returns true, nothing else happens. */
export function useAndroidBackButton(handler: () => boolean | null | undefined | void): void {
  const isFocused = useIsFocused();
  const handle = useEffectEvent(handler);
  useEffect(() => (isFocused ? backButton.onPress(() => handle() === true) : undefined), [isFocused]);
}
