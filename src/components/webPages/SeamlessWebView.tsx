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
import { useIsAwake } from './useIsAwake';
import { useTabPress } from './useTabPress';

/** Empty while no web view is shown. */
export type WebViewRef = RefObject<WebViewHandle | null>;

type PassedOn = Pick<
  WebViewProps,
  'injectedJavaScript' | 'injectedJavaScriptBeforeContentLoaded' | 'allowsInlineMediaPlayback'
>;

interface Props extends PassedOn {
  ref?: Ref<Pick<WebViewHandle, 'injectJavaScript'>>;
  /** The one address that opens in here; links lead to the app's own screens. */
  uri: string;
  /** Under this key the page's loading is kept while the app runs. */
  screen?: string;
  scrollEnabled?: boolean;
  showErrors?: boolean;
  /** The page says itself when it is ready; presses of the tab are repeated then. */
  hasIncrementalLoading?: boolean;
  onMessage?: (event: PageMessage, webViewRef: WebViewRef) => void;
  onNavTabPress?: (webViewRef: WebViewRef) => void;
  /** Answers true when the press of Android's back button ends here. */
  onBackPress?: (webViewRef: WebViewRef) => boolean;
  sendTapEvent?: (url: string) => void;
  onNavigationStateChange?: (state: NavigationReport) => void;
  webViewBackgroundColor?: string;
}

/** What a page posts once it is ready. */
const READY = 'SUCCESS';

/** A page that loses its process again within this time may be what kills it. */
const RELAPSE = 60_000;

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
  const isAwake = useIsAwake();

  useImperativeHandle(ref, () => ({ injectJavaScript: (script) => view.current?.injectJavaScript(script) }));
  // A page that has not come cannot answer.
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
    dispatch(pageLost({ screen, uri, isAgain: now() - lostAt.current < RELAPSE }));
    lostAt.current = now();
  };

  // What does not scroll by itself has its full height.
  const isTall = !scrollEnabled;
  const errorView = (
    <PageCover isTall={isTall}>
      <SeamlessWebViewError handleRefresh={handleRefresh} isStrip={!showErrors} />
    </PageCover>
  );
  if (hasGivenUp && showErrors) return errorView;
  const isCovered = loadingState !== WebViewState.SUCCESS && !hasGivenUp;
  /** Nobody shall come upon anything below the cover, by keyboard or by ear. */
  const unlessCovered = (content: ReactNode) => (isCovered ? <View /> : content);
  return (
    <View pointerEvents={isAwake ? 'auto' : 'none'} style={styles.view}>
      <WebView
        {...passedOn}
        backgroundColor={webViewBackgroundColor}
        decide={(request) => handleLink(request, { uri, navigation, sendTapEvent })}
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
