import { useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, View } from 'react-native';
import { WebView as NativeWebView } from 'react-native-webview';

import type { WebViewProps } from './webView.types';

/** Android first reports a failed page as loaded, and the error within this time. */
const ERROR_DELAY_MS = 50;

export function WebView({
  ref,
  uri,
  shouldLoad,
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
  const [mountCount, setMountCount] = useState(0);
  const hasProcessEnded = useRef(false);
  const loadTimer = useRef<ReturnType<typeof setTimeout>>(undefined);

  useImperativeHandle(ref, () => ({
    injectJavaScript: ({ code }) => view.current?.injectJavaScript(code),
    reload() {
      if (hasProcessEnded.current) setMountCount((count) => count + 1);
      else view.current?.reload();
      hasProcessEnded.current = false;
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
      key={mountCount}
      mediaCapturePermissionGrantType="deny"
      onContentProcessDidTerminate={onProcessLost}
      onError={({ nativeEvent: { code, description, url } }) => {
        clearTimeout(loadTimer.current);
        onLoadError?.({ code, description, url });
      }}
      onHttpError={({ nativeEvent: { statusCode, url } }) => onHttpError?.({ statusCode, url })}
      onLoad={() => {
        loadTimer.current = setTimeout(() => onLoad?.(), ERROR_DELAY_MS);
      }}
      // A page gets the bridge to the app only if there is a listener.
      onMessage={onMessage && (({ nativeEvent: { data, url } }) => onMessage({ data, url }))}
      onNavigationStateChange={({ url }) => onNavigationStateChange?.({ url })}
      onRenderProcessGone={() => {
        hasProcessEnded.current = true;
        onProcessLost?.();
      }}
      // Android asks only about the top frame, and does not set `isTopFrame`. iOS asks about every reload, too.
      onShouldStartLoadWithRequest={({ url, isTopFrame = true, navigationType }) =>
        navigationType === 'reload' || (shouldLoad?.({ url, isTopFrame }) ?? true)
      }
      // Otherwise the library would pass unknown schemes to the system, without asking `shouldLoad`.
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
