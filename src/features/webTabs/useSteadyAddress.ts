import type { BottomTabNavigationProp } from '@react-navigation/bottom-tabs';
import type { ParamListBase } from '@react-navigation/native';
import { useEffect, useState, useSyncExternalStore } from 'react';

import { useAppNavigation } from '@/navigation/useAppNavigation';
import { useAppSelector } from '@/state/hooks';
import type { RootState } from '@/state/types';

type TabNavigation = BottomTabNavigationProp<ParamListBase>;

/** Nobody waits longer for a page, whatever is still unknown. */
const PATIENCE = 5000;
/** After a request for the member has failed they are known from last time, or not soon. */
const PATIENCE_AFTER_FAILURE = 500;

/** Whether it is known who looks, from where, and in which currency they reckon. */
function selectIsSettled({ users: { viewer }, currencyCode, location: { country, position } }: RootState): boolean {
  const isViewerKnown = viewer.fetched && !viewer.isLoading && !viewer.error;
  return isViewerKnown && currencyCode.fetched && country.fetched && !position.isLoading;
}

/** Whether the screen's tab is the chosen one, also while other screens stand above it. */
function useIsTabChosen(): boolean {
  const navigation = useAppNavigation();
  const tab = navigation.getParent<TabNavigation>();
  return useSyncExternalStore(
    (onChange) => tab?.addListener('state', onChange) ?? (() => {}),
    () => {
      const { routes = [], index = 0 } = tab?.getState() ?? {};
      const chosen = routes[index]?.state?.key;
      // A tab in which nobody has gone anywhere yet has told nothing of its screens.
      return chosen ? chosen === navigation.getState().key : (tab?.isFocused() ?? true);
    },
  );
}

function useHasPassed(time: number): boolean {
  const [hasPassed, setHasPassed] = useState(false);
  useEffect(() => {
    const timer = setTimeout(() => setHasPassed(true), time);
    return () => clearTimeout(timer);
  }, [time]);
  return hasPassed;
}

/** What the person asked for: the language and part of the site, and what they search. */
const wishIn = (address: string): string => {
  const { pathname, searchParams } = new URL(address);
  return `${pathname}?${searchParams.get('q') ?? ''}`;
};

/**
 * The address at which a tab's page is loaded; none until the start has settled what it tells of the viewer.
 * What becomes known later waits until the tab is left: a page in use keeps what was typed into it.
 */
export function useSteadyAddress(newest: string): string | undefined {
  const isSettled = useAppSelector(selectIsSettled);
  const isInUse = useIsTabChosen();
  const hasFailed = useAppSelector(({ users }) => users.viewer.error);
  const isLate = useHasPassed(hasFailed ? PATIENCE_AFTER_FAILURE : PATIENCE);
  const [address, setAddress] = useState<string>();

  const mayChange =
    address === undefined ? isSettled || isLate : wishIn(address) !== wishIn(newest) || (isSettled && !isInUse);
  if (mayChange && address !== newest) setAddress(newest);
  return address;
}
