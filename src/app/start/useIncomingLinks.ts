import { useEffect } from 'react';

import { NavigationService } from '@/navigation/NavigationService';
import { parseURL } from '@/navigation/linking';
import { links } from '@/platform/links';
import { webBrowser } from '@/platform/webBrowser';
import { selectChosenCountryCode } from '@/services/location/selectors';
import { services } from '@/services/services';
import { useAppDispatch } from '@/state/hooks';
import { store } from '@/state/store';
import type { AppDispatch } from '@/state/types';

/**
 * Handles the one link that opens no screen. It brings a seller back from the payment service: the page of the service
 * closes, and the seller's status is checked again.
 */
export function handleNonStandardLinks(dispatch: AppDispatch, url: string | null): void {
  // Without a navigation state, the app is still starting. The status is checked after that anyway.
  if (!url || !NavigationService.getNavigationState()) return;
  if (!parseURL(url)?.query.comingFromStripeOnboarding) return;
  const countryCode = selectChosenCountryCode(store.getState());
  dispatch(services.stripeOnboarding.setIsCheckingStripeStatus({ countryCode, val: true }));
  void webBrowser.close();
}

/** Handles the link that has opened the app, and those that arrive while it is open. */
export function useIncomingLinks(): void {
  const dispatch = useAppDispatch();

  useEffect(() => {
    const handle = (url: string | null) => handleNonStandardLinks(dispatch, url);
    links.initial().then(handle, () => {});
    const listener = links.onOpen(({ url }) => handle(url));
    return () => listener.remove?.();
  }, [dispatch]);
}
