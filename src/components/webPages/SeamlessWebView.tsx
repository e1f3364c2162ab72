import { useImperativeHandle, useRef, useState, type ReactNode, type Ref, type RefObject } from 'react';
import { StyleSheet, View } from 'react-native';

import { WebViewState } from '@/app/constants/webViewState';
import { useAppNavigation } from '@/navigation/useAppNavigation';
import { now } from '@/platform/now';
import { WebView } from '@/platform/webView';
import type { HttpError, NavigationReport, PageMessage, WebViewHandle, WebViewProps } from '@/platform/webView.types';
import { useAppDispatch, useAppSelector } from '@/state/hooks';
import { selectWebViewState } from '@/state/webView/selectors';

import { useAndroidBackButton } from '../useAndroidBackButton';
import { isSameOrigin } from './addresses';
import { handleLink } from './handleLink';
import { PageCover } from './PageCover';
import { pageFailed, pageLoaded, pageLost, restartPage } from './pageLoading';
import { SeamlessWebViewError } from './SeamlessWebViewError';
import { SeamlessWebViewLoading } from './SeamlessWebViewLoading';
import { useAcceptsTouches } from './useAcceptsTouches';
import { useTabPress } from './useTabPress';

/** Gives access to the web view; `current` is null while none is shown. */
export type WebViewRef = RefObject<WebViewHandle | null>;

type PassedOn = Pick<
  WebViewProps,
  'injectedJavaScript' | 'injectedJavaScriptBeforeContentLoaded' | 'allowsInlineMediaPlayback'
>;

interface Props extends PassedOn {
  ref?: Ref<Pick<WebViewHandle, 'injectJavaScript'>>;
  /** The page to show. Most of its links open elsewhere: in the app's own screens, or in another app (`handleLink`). */
  uri: string;
  /** The key under which the store keeps the state of the page's loading. */
  screen?: string;
  scrollEnabled?: boolean;
  showErrors?: boolean;
  /** The page posts a message once it is ready. If the tab is pressed before that, the press is repeated then. */
  hasIncrementalLoading?: boolean;
  onMessage?: (event: PageMessage, webViewRef: WebViewRef) => void;
  onNavTabPress?: (webViewRef: WebViewRef) => void;
  /** Called for Android's back button. Returns true if the page has handled the press. */
  onBackPress?: (webViewRef: WebViewRef) => boolean;
  sendTapEvent?: (url: string) => void;
  onNavigationStateChange?: (state: NavigationReport) => void;
  webViewBackgroundColor?: string;
}

/** The message that a page posts once it is ready. */
const READY = 'SUCCESS';

/** In ms. If the page's process ends again within this time, the page itself may be the cause. */
const RELAPSE_TIME = 60_000;

/** A page of the web site as a part of the app's own screen. */
export function SeamlessWebView({
  ref,
  uri,
  screen = uri,
  scrollEnabled = true,
  showErrors = true,
  hasIncrementalLoading = false,
  onMessage,
  onNavTabPress,
  onBackPress,
  sendTapEvent,
  onNavigationStateChange,
  webViewBackgroundColor = 'transparent',
  ...passedOn
}: Props) {
  const dispatch = useAppDispatch();
  const navigation = useAppNavigation();
  const { loadingState, error: hasGivenUp } = useAppSelector((state) => selectWebViewState(state, screen));
  const view = useRef<WebViewHandle>(null);
  const isErrorPage = useRef(false);
  const lostAt = useRef(-Infinity);
  const [isReady, setIsReady] = useState(false);
  const acceptsTouches = useAcceptsTouches();

  useImperativeHandle(ref, () => ({ injectJavaScript: (script) => view.current?.injectJavaScript(script) }));
  // A page that has not loaded cannot handle the press.
  useAndroidBackButton(() => loadingState === WebViewState.SUCCESS && onBackPress?.(view));
  useTabPress({
    onPress: onNavTabPress && (() => onNavTabPress(view)),
    isReady: isReady || !hasIncrementalLoading,
  });

  const reload = () => {
    isErrorPage.current = false;
    view.current?.reload();
  };
  const handleRefresh = () => {
    dispatch(restartPage({ screen }));
    reload();
  };
  const handleMessage = (event: PageMessage) => {
    if (!isSameOrigin(event.url, uri)) return;
    if (event.data === READY) setIsReady(true);
    onMessage?.(event, view);
  };
  const handleHttpError = (error: HttpError) => {
    isErrorPage.current = true;
    dispatch(pageFailed({ screen, error }));
  };
  const handleLoad = () => {
    if (!isErrorPage.current) dispatch(pageLoaded({ screen, uri }));
    isErrorPage.current = false;
  };
  const handleProcessLost = () => {
    dispatch(pageLost({ screen, uri, isAgain: now() - lostAt.current < RELAPSE_TIME }));
    lostAt.current = now();
  };

  // A view that does not scroll is as tall as its page.
  const isTall = !scrollEnabled;
  const errorView = (
    <PageCover isTall={isTall}>
      <SeamlessWebViewError handleRefresh={handleRefresh} isStrip={!showErrors} />
    </PageCover>
  );
  if (hasGivenUp && showErrors) return errorView;
  const isCovered = loadingState !== WebViewState.SUCCESS && !hasGivenUp;
  /** While a cover hides the page, neither the keyboard nor a screen reader may reach anything behind it. */
  const unlessCovered = (content: ReactNode) => (isCovered ? <View /> : content);
  return (
    <View pointerEvents={acceptsTouches ? 'auto' : 'none'} style={styles.view}>
      <WebView
        {...passedOn}
        backgroundColor={webViewBackgroundColor}
        shouldLoad={(request) => handleLink(request, { uri, navigation, sendTapEvent })}
        errorView={unlessCovered(errorView)}
        loadingView={unlessCovered(<PageCover isTall={isTall} />)}
        onHttpError={handleHttpError}
        onLoad={handleLoad}
        onLoadError={(error) => dispatch(pageFailed({ screen, error }))}
        onMessage={handleMessage}
        onNavigationStateChange={onNavigationStateChange}
        onProcessLost={handleProcessLost}
        ref={view}
        scrollEnabled={scrollEnabled}
        uri={uri}
      />
      {isCovered && <SeamlessWebViewLoading isTall={isTall} refresh={reload} screen={screen} />}
    </View>
  );
}

const styles = StyleSheet.create({ view: { flex: 1, width: '100%', height: '100%' } });
