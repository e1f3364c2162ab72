/*
 * Shows the marketplace page for the category in the route and reports its view. TabPage gets two
 * handlers: a press on the tab scrolls the page up, and a tapped link goes to logListingTap, which
 * sends an event for listings and reviews alone.
 */
import { useEffect } from 'react';

import { showFlashMessage } from '@/components/flash/showFlashMessage';
import { ComingSoonToast } from '@/features/marketplace/public/ComingSoonToast';
import type { ScreenProps } from '@/navigation/routes';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { logListingTap } from './logListingTap';
import { useMonorepoURL } from './public/useMonorepoURL';
import { useWebviewIsInView } from './public/useWebviewIsInView';
import { TabPage } from './TabPage';
import { useViewEvent } from './useViewEvent';

/** The marketplace tab. */
export function Marketplace({ navigation, route }: ScreenProps<'Marketplace'>) {
  const { category = 'all', showInterestSubmittedToast } = route.params ?? {};
  const language = useAppSelector(selectDeviceLanguage);
  const viewerId = useAppSelector(selectViewerId);
  // The category goes into the path, where it must be encoded here, and into the query, where URL
  // encodes it. 'npo' gives 'en/marketplace/npo' with category=npo.
  const { href: address } = useMonorepoURL(`${language}/marketplace/${encodeURIComponent(category)}`, { category });
  const scrollToTop = useWebviewIsInView({ navigation });
  useViewEvent(EVENT_NAMES.marketplace.viewMarketplace);

  useEffect(() => {
    // The flag is the effect's only dependency, so other renders do not show the toast again.
    if (!showInterestSubmittedToast) return;
    showFlashMessage({ autoHide: false, renderCustomContent: () => <ComingSoonToast /> });
  }, [showInterestSubmittedToast]);

  return (
    <TabPage
      address={address}
      hasIncrementalLoading
      onNavTabPress={scrollToTop}
      screen="Marketplace"
      sendTapEvent={(url) => logListingTap(url, viewerId)}
    />
  );
}
