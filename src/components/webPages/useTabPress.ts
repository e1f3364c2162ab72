import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { useEffect, useEffectEvent, useState } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';

type TabNavigation = BottomTabNavigationProp<ParamListBase>;

/** In ms. After a page has said that it is ready, it needs this long until it answers a press. */
const SETTLING_TIME = 1000;

interface TabPress {
  onPress: (() => void) | undefined;
  /** Whether the page can answer a press. If the tab is pressed before that, one press is repeated later. */
  isReady: boolean;
}

/** Calls `onPress` whenever somebody presses the tab that the screen is in, even while another tab is shown. */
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
