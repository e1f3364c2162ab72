import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { useEffect, useState, useSyncExternalStore } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/types';

type TabNavigation = BottomTabNavigationProp<ParamListBase>;

/** After this time a page is loaded even if something about the viewer is still unknown. */
const MAX_WAIT_MS = 5000;
/** Once a request for the viewer has failed, there is little use in waiting longer. */
const MAX_WAIT_AFTER_FAILURE_MS = 500;

/** Whether the viewer, their country, position and currency are known. */
function selectIsViewerDataKnown({
  users: { viewer },
  currencyCode,
  location: { country, position },
}: RootState): boolean {
  const isViewerKnown = viewer.fetched && !viewer.isLoading && !viewer.error;
  return isViewerKnown && currencyCode.fetched && country.fetched && !position.isLoading;
}

/** Whether the screen's tab is the active one, even if other screens of the tab cover this one. */
function useIsTabChosen(): boolean {
  const navigation = useAppNavigation();
  const tab = navigation.getParent<TabNavigation>();
  return useSyncExternalStore(
    (onChange) => tab?.addListener('state', onChange) ?? (() => {}),
    () => {
      const { routes = [], index = 0 } = tab?.getState() ?? {};
      const chosen = routes[index]?.state?.key;
      // The stack of a tab has no state here until somebody navigates in it.
      return chosen ? chosen === navigation.getState().key : (tab?.isFocused() ?? true);
    },
  );
}

function useHasTimePassed(time: number): boolean {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPassed(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return hasPassed;
}

/** The part of the address that people choose: the language, the page and the search term. */
const chosenPartOf = (address: string): string => {
  const { pathname, searchParams } = new URL(address);
  return `${pathname}?${searchParams.get('q') ?? ''}`;
};

/**
 * The address from which a tab loads its page. Undefined until the address is complete, with the viewer's data. If these
 * data change later, the page is reloaded only after the member has left the tab: a reload loses what they have typed.
 */
export function useSteadyAddress(newest: string): string | undefined {
  const isViewerDataKnown = useAppSelector(selectIsViewerDataKnown);
  const isInUse = useIsTabChosen();
  const hasFailed = useAppSelector(({ users }) => users.viewer.error);
  const hasWaitedLong = useHasTimePassed(hasFailed ? MAX_WAIT_AFTER_FAILURE_MS : MAX_WAIT_MS);
  const [address, setAddress] = useState<string>();

  const mayChange =
    address === undefined
      ? isViewerDataKnown || hasWaitedLong
      : chosenPartOf(address) !== chosenPartOf(newest) || (isViewerDataKnown && !isInUse);
  if (mayChange && address !== newest) setAddress(newest);
  return address;
}
