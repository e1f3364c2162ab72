/*
 * Embeds a page of the web site as a banner that does not scroll.
 */
import { useWindowDimensions, View } from 'react-native';

import { config } from '@/app/config';
import { SeamlessWebView } from '@/components/webPages/SeamlessWebView';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';

/** The page exists in English only. */
const ADDRESS = `${config.app.webRootURL}en/our-impact-banner`;

/**
 * The campaign is what follows the last slash: ".../spring" gives "spring". Without a slash the
 * index is -1, and the whole url is sent.
 */
const trackTap = (url: string) =>
  void sendEvent({ event: EVENT_NAMES.impact.tapBanner, data: { campaign: url.slice(url.lastIndexOf('/') + 1) } });

/** A banner whose content comes from the web site. */
export function WebflowImpactBanner() {
  // The height follows the window: a width of 402 gives 100.
  const { width } = useWindowDimensions();
  return (
    <View style={{ width, height: (width - 2) / 4 }}>
      <SeamlessWebView
        screen="WebflowImpactBanner"
        scrollEnabled={false}
        sendTapEvent={trackTap}
        showErrors={false}
        uri={ADDRESS}
      />
    </View>
  );
}
