/*
 * Builds the explore page's address from the route, the store and the position, and shows it
 * through TabPage. Navigation inside the page passes its URL to getSelectedChipFromUrl, and the
 * result is kept for the back button. Back and a press on the tab talk to the page by injected
 * messages, so the page itself changes its sections.
 */
import { useRoute, type RouteProp } from '@react-navigation/native';
import { useRef } from 'react';

import type { WebViewRef } from '@/components/webPages/SeamlessWebView';
import { leaveScreen } from '@/navigation/leaving';
import type { RouteParams } from '@/navigation/routes';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { postToPage } from '@/platform/pageScripts';
import { selectDeviceLanguage } from '@/state/deviceInfo/selectors';
import { useAppSelector } from '@/state/hooks';
import { selectViewerId } from '@/state/users/selectors';
import { EVENT_NAMES } from '@/tracking/eventNames';

import { getSelectedChipFromUrl } from './getSelectedChipFromUrl';
import { onRequestLocationMessage } from './onRequestLocationMessage';
import { siteAddress } from './siteAddress';
import { TabPage } from './TabPage';
import { usePositionParams } from './usePositionParams';
import { useViewEvent } from './useViewEvent';

function useExploreAddress(): string {
  const { sectionKey, searchTerm } = useRoute<RouteProp<RouteParams, 'Explore'>>().params ?? {};
  const language = useAppSelector(selectDeviceLanguage);
  const userID = useAppSelector(selectViewerId);
  const countryCode = useAppSelector((state) => state.location.country.countryCode);
  const { lat, lng } = usePositionParams();
  const currency = useAppSelector((state) => state.currencyCode.currencyCode);

  // Encoding keeps a key with a slash in one path part. The key 'dishes' gives '/dishes', and no
  // key leaves plain 'en/explore'.
  const section = sectionKey ? `/${encodeURIComponent(sectionKey)}` : '';
  const parameters = { source: 'mobile', userID, countryCode, lat, lng, currency, q: searchTerm };
  return siteAddress(`${language}/explore${section}`, parameters).href;
}

/** The explore tab. */
export function Explore() {
  const navigation = useAppNavigation();
  const address = useExploreAddress();
  // A ref is enough, as the value is only read on back and a change needs no new render.
  const chip = useRef('');
  useViewEvent(EVENT_NAMES.explore.viewExplore, address);

  const resetChips = (webViewRef: WebViewRef) => {
    if (navigation.isFocused()) webViewRef.current?.injectJavaScript(postToPage('resetHorizontalChips'));
  };
  /** First shows all sections again, then leaves the tab. */
  const goBack = (webViewRef: WebViewRef) => {
    // For '.../explore/all' the chip is 'all' and the screen is left. Before the page has reported
    // a URL it is '', which is not 'all' either, so the page gets the message.
    if (chip.current === 'all') leaveScreen(navigation);
    else webViewRef.current?.injectJavaScript(postToPage('resetHorizontalChipsOnBackPress'));
    // Both branches have dealt with the press, so the usual back action must not follow.
    return true;
  };

  return (
    <TabPage
      address={address}
      onBackPress={goBack}
      onMessage={onRequestLocationMessage}
      onNavigationStateChange={({ url }) => {
        chip.current = getSelectedChipFromUrl(url);
      }}
      onNavTabPress={resetChips}
      screen="Explore"
    />
  );
}
