import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewProps } from './webView.types';

/** In ms. Android reports a failed page as loaded first, and its failure right after that. */
const UNTIL_CERTAIN = 50;

export function WebView({
  ref,
  uri,
  decide,
  onLoad,
  onLoadError,
  onHttpError,
  onMessage,
  onNavigationStateChange,
  onProcessLost,
  loadingView,
  errorView,
  backgroundColor,
  ...props
}: WebViewProps) {
  const view = useRef<NativeWebView>(null);
  // On Android the view is lost with its render process, and has to be mounted again.
  const [lives, setLives] = useState(0);
  const isDead = useRef(false);
  const arrival = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(ref, () => ({
    injectJavaScript: ({ code }) => view.current?.injectJavaScript(code),
    reload() {
      if (isDead.current) setLives((count) => count + 1);
      else view.current?.reload();
      isDead.current = false;
    },
  }));

  return (
    <NativeWebView
      {...props}
      decelerationRate="normal"
      domStorageEnabled
      // No page gets the position, the camera or the microphone: people have allowed these to the app alone. Android
      // has no property for the last two, see `plugins/withoutCapture.js`.
      geolocationEnabled={false}
      javaScriptEnabled
      key={lives}
      mediaCapturePermissionGrantType="deny"
      onContentProcessDidTerminate={onProcessLost}
      onError={({ nativeEvent: { code, description, url } }) => {
        clearTimeout(arrival.current);
        onLoadError?.({ code, description, url });
      }}
      onHttpError={({ nativeEvent: { statusCode, url } }) => onHttpError?.({ statusCode, url })}
      onLoad={() => {
        arrival.current = setTimeout(() => onLoad?.(), UNTIL_CERTAIN);
      }}
      // Only with a listener does a page get the bridge to the app.
      onMessage={onMessage && (({ nativeEvent: { data, url } }) => onMessage({ data, url }))}
      onNavigationStateChange={({ url }) => onNavigationStateChange?.({ url })}
      onRenderProcessGone={() => {
        isDead.current = true;
        onProcessLost?.();
      }}
      // Android asks only about the top frame, and does not set `isTopFrame`. iOS asks about every reload, too.
      onShouldStartLoadWithRequest={({ url, isTopFrame = true, navigationType }) =>
        navigationType === 'reload' || (decide?.({ url, isTopFrame }) ?? true)
      }
      // Otherwise the library would pass unknown schemes to the system, without asking `decide`.
      originWhitelist={['*']}
      ref={view}
      renderError={errorView ? () => <View style={StyleSheet.absoluteFill}>{errorView}</View> : undefined}
      renderLoading={() => <View style={StyleSheet.absoluteFill}>{loadingView}</View>}
      setSupportMultipleWindows={false}
      showsHorizontalScrollIndicator={false}
      showsVerticalScrollIndicator={false}
      source={{ uri }}
      startInLoadingState
      // Android's views can crash at full opacity while screens slide over each other.
      style={{ backgroundColor, opacity: 0.99 }}
    />
  );
}
