import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

type TabNavigation = BottomTabNavigationProp<ParamListBase>;

/** How long a page that has just become ready needs before it answers a press. */
const SETTLING_TIME = 1000;

interface TabPress {
  onPress: (() => void) | undefined;
  /** While this is false, the page cannot answer a press. One press is then repeated when it becomes true. */
  isReady: boolean;
}

/** Calls `onPress` when the bottom tab that holds the screen is pressed, also while another tab is shown. */
export function useTabPress({ onPress, isReady }: TabPress): void {
  const navigation = useAppNavigation();
  const [isPending, setIsPending] = useState(false);
  const press = useEffectEvent(() => {
    if (!onPress) return;
    if (!isReady) setIsPending(true);
    onPress();
  });

  useEffect(() => {
    const tab = navigation.getParent<TabNavigation>();
    return tab?.getState().type === 'tab' ? tab.addListener('tabPress', () => press()) : undefined;
  }, [navigation]);

  const repeat = useEffectEvent(() => onPress?.());
  useEffect(() => {
    if (!isReady || !isPending) return undefined;
    const timer = setTimeout(() => {
      setIsPending(false);
      repeat();
    }, SETTLING_TIME);
    return () => clearTimeout(timer);
  }, [isPending, isReady]);
}
