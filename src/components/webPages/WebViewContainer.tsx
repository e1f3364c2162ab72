/*
 * Shows a web page under a header with its host and buttons to close, share or open it elsewhere.
 * The address from the route is completed first; if that gives a web address, the web view loads
 * it with tracking parameters, otherwise a message takes its place. Each navigation report then
 * replaces the route's address in the title, in what is shared and in the analytics events. Before
 * a page loads, `shouldLoad` decides whether it stays here or goes to the system.
 */
import { useEffect, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { SafeAreaView } from 'react-native-safe-area-context';

import { COLORS } from '@/app/constants/colors';
import { FONTS } from '@/app/constants/fonts';
import { openWebAddress } from '@/app/utils/links';
import { useTranslation } from '@/i18n/i18n';
import { leaveScreen } from '@/navigation/leaving';
import type { ScreenProps } from '@/navigation/routes';
import { share } from '@/platform/share';
import { WebView } from '@/platform/webView';
import type { LoadRequest, NavigationReport } from '@/platform/webView.types';
import { sendEvent } from '@/tracking/analytics';
import { EVENT_NAMES } from '@/tracking/eventNames';
import { screens } from '@/tracking/vocabulary';

import { CustomText } from '../CustomText';
import { CustomTouchableHighlight } from '../CustomTouchableHighlight';
import { FetchingData } from '../FetchingData';
import { CloseIcon } from '../icons/CloseIcon';
import { ShareIcon } from '../icons/ShareIcon';
import { hostOf, toWebAddress, withoutQuery, withTracking } from './addresses';
import { OpenInBrowserButton } from './OpenInBrowserButton';

const { viewBrowser, closeBrowser, shareLink } = EVENT_NAMES.navigation;

/** Whether an address may open in this browser. For others, such as mails and calls, the system opens another app. */
function shouldLoad({ url, isTopFrame }: LoadRequest): boolean {
  if (!isTopFrame || url === 'about:blank' || toWebAddress(url)) return true;
  // The web view needs its answer at once, so the opening of the other app is not awaited.
  void openWebAddress(url, { alsoMailAndPhone: true });
  return false;
}

/** The browser inside the app. */
export function WebViewContainer({ navigation, route }: ScreenProps<'WebViewContainer'>) {
  const { uri = '', screen = screens.webViewContainer } = route.params ?? {};
  const { t } = useTranslation();
  const [report, setReport] = useState<NavigationReport>();
  const opened = toWebAddress(uri);
  const address = report?.url ?? opened ?? uri;
  const data = { screen_name: screen, link_url: withoutQuery(address) };

  // The web view reports each page that it opens. Every report counts as a view, even if the address is still the same.
  useEffect(() => {
    // This also runs on mount, before there is a report, so the address from the route counts as
    // the first view, even if it cannot be loaded.
    void sendEvent({ event: viewBrowser, data });
    // eslint-disable-next-line react-hooks/exhaustive-deps -- the data follow from the report
  }, [report]);

  const close = () => {
    // Leaving does not wait for the event.
    void sendEvent({ event: closeBrowser, data });
    leaveScreen(navigation);
  };
  const sharePage = () => {
    void sendEvent({ event: shareLink, data });
    // Unlike the events, the shared address keeps its query and fragment, which the page may need
    // to open at the same place.
    share({ message: address }).catch(() => {
      // The person still sees the page and can try again.
    });
  };

  return (
    <SafeAreaView style={styles.screen}>
      <View style={styles.header}>
        <CustomTouchableHighlight
          accessibilityLabel="close"
          accessibilityRole="button"
          onPress={close}
          style={styles.button}
        >
          <CloseIcon height={24} width={24} />
        </CustomTouchableHighlight>
        <CustomText accessibilityRole="header" numberOfLines={1} style={styles.title}>
          {hostOf(address) ?? address}
        </CustomText>
        <OpenInBrowserButton url={uri} />
        <CustomTouchableHighlight
          accessibilityLabel="share"
          accessibilityRole="button"
          onPress={sharePage}
          style={styles.button}
        >
          <ShareIcon height={24} width={24} />
        </CustomTouchableHighlight>
      </View>
      {opened ? (
        <WebView
          shouldLoad={shouldLoad}
          loadingView={
            <View style={styles.middle}>
              <FetchingData />
            </View>
          }
          onNavigationStateChange={setReport}
          uri={withTracking(opened)}
        />
      ) : (
        <View style={styles.middle}>
          <FetchingData hideLoading text={t('webview.error.message')} />
        </View>
      )}
    </SafeAreaView>
  );
}

/**
 * The title takes the width that the buttons leave.
 */
const styles = StyleSheet.create({
  screen: { flex: 1, backgroundColor: COLORS.white },
  header: {
    flexDirection: 'row',
    alignItems: 'center',
    paddingHorizontal: 6,
    borderBottomWidth: 1,
    borderBottomColor: COLORS.liquorice.p40,
  },
  button: { width: 44, height: 44, alignItems: 'center', justifyContent: 'center' },
  middle: { flex: 1, justifyContent: 'center', backgroundColor: COLORS.white },
  title: { flex: 1, marginHorizontal: 6, fontFamily: FONTS.Montserrat[600], fontSize: 16, lineHeight: 24 },
});
