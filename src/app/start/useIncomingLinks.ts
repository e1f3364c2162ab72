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

/** Handles the one link that opens no screen: it brings a seller back from the pages of the payment service. */
export function handleNonStandardLinks(dispatch: AppDispatch, url: string | null): void {
  if (!url || !NavigationService.getNavigationState()) return;
  if (!parseURL(url)?.query.comingFromStripeOnboarding) return;
  const countryCode = selectChosenCountryCode(store.getState());
  dispatch(services.stripeOnboarding.setIsCheckingStripeStatus({ countryCode, val: true }));
  void webBrowser.close();
}

export function useIncomingLinks(): void {
  const dispatch = useAppDispatch();

  useEffect(() => {
    const handle = (url: string | null) => handleNonStandardLinks(dispatch, url);
    links.initial().then(handle, () => {});
    const listener = links.onOpen(({ url }) => handle(url));
    return () => listener.remove?.();
  }, [dispatch]);
}
