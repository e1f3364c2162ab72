/*
 * Shows a web page in browsers with the same props and handle as the phone version. One `load`
 * state says which address is open and how far it has come, and each new load raises its count,
 * which remounts the page surface. Reports from the surface come up through `handleReport`, which
 * updates that state and calls the app's callbacks; commands go down through the `commands` ref.
 * Without a DOM, as in tests, a recorder takes the place of the page.
 */
import { useEffect, useImperativeHandle, useRef, useState } from 'react';
import { StyleSheet, Text, View, type ViewProps } from 'react-native';

import { settings } from './settings';

import { pressBack } from './backButton.web';
import { OutsidePage } from './browser/OutsidePage';
import { PageFrame } from './browser/PageFrame';
import { pageWords } from './browser/pageWords';
import type { PageCommands, PageReport, PageSurfaceProps } from './pageSurface.types';
import { createRecorder } from './browser/recorder';
import type { WebViewProps } from './webView.types';

/** For tests: the pages that were loaded, and what the app ran in them. */
export const webViewRecorder = createRecorder();

/** Stands in for a page in tests, which say what happens to it: `fireEvent(view, 'report', {kind: 'loaded', ...})`. */
function TestPage({ ref, url, onReport }: PageSurfaceProps) {
  useEffect(() => webViewRecorder.record('load', url), [url]);
  useImperativeHandle(ref, () => ({ run: (command) => webViewRecorder.record('run', command) }));
  return <View testID="web-view" {...({ onReport } as ViewProps)} />;
}

const siteOrigin = new URL(settings.webRootUrl).origin;

/** Shows the product's own pages in a frame, which other sites do not allow. */
function PageSurface(props: PageSurfaceProps) {
  if (typeof document === 'undefined') return <TestPage {...props} />;
  // `new URL` throws on an address without a scheme and host, so `canParse` goes first; such an
  // address counts as an outside page.
  const isOwn = URL.canParse(props.url) && new URL(props.url).origin === siteOrigin;
  return isOwn ? <PageFrame {...props} /> : <OutsidePage {...props} />;
}

/** Covers the browser's own error page. */
const DefaultError = () => (
  <View style={styles.failed}>
    <Text style={styles.words}>{pageWords().noPage}</Text>
  </View>
);

/**
 * For example, the app asks for /a, a link opens /b, and that page moves on to /c: `uri` is /a,
 * `url` is /b, `currentUrl` is /c and `count` is 1.
 */
interface Load {
  /** What the app asked for. */
  uri: string;
  /** The address that was loaded. */
  url: string;
  /** Where the page has gone since then. */
  currentUrl: string;
  /** Counts the loads, each of which gets a new frame. */
  count: number;
  progress: 'loading' | 'loaded' | 'failed';
}

const loadOf = (uri: string, url: string, count: number): Load => ({
  uri,
  url,
  currentUrl: url,
  count,
  progress: 'loading',
});

export function WebView({
  ref,
  uri,
  shouldLoad = () => true,
  onLoad,
  onLoadError,
  onHttpError,
  onMessage,
  onNavigationStateChange,
  loadingView,
  errorView = <DefaultError />,
  scrollEnabled = true,
  backgroundColor,
}: WebViewProps) {
  const [load, setLoad] = useState(() => loadOf(uri, uri, 0));
  const commands = useRef<PageCommands>(null);

  const open = (url: string) => setLoad(({ count }) => loadOf(uri, url, count + 1));
  const setProgress = (progress: Load['progress']) => setLoad((before) => ({ ...before, progress }));
  const moveTo = (address: string) => {
    // `url` stays as it is: changing it would pass a new address to a frame that has already gone
    // there by itself.
    setLoad((before) => ({ ...before, currentUrl: address }));
    onNavigationStateChange?.({ url: address });
  };
  // Setting state while rendering makes React render again at once. The new load holds the new
  // `uri`, so this happens once per change. Comparing with `load.url` instead would undo every
  // followed link.
  if (load.uri !== uri) open(uri);

  const handleReport = (report: PageReport) => {
    const { url } = report;
    switch (report.kind) {
      case 'loaded':
        setProgress('loaded');
        moveTo(url);
        // A page with status 404, say, still counts as loaded: its own content is shown, and
        // `onHttpError` runs before `onLoad`.
        if (report.status >= 400) onHttpError?.({ statusCode: report.status, url });
        return onLoad?.();
      case 'failed':
        setProgress('failed');
        return onLoadError?.({ code: -1, description: report.description, url });
      case 'message':
        return onMessage?.({ data: report.text, url });
      case 'link':
        // A refused link changes nothing, so the current page stays.
        return shouldLoad({ url, isTopFrame: true }) ? open(url) : undefined;
      case 'moved':
        return moveTo(url);
      case 'back':
        return void pressBack();
    }
  };

  useImperativeHandle(ref, () => ({
    injectJavaScript: ({ command }) => commands.current?.run(command),
    // Opens the address where the page is now, not the one it started from. The higher count gives
    // a new frame even if the address is the same.
    reload: () => setLoad(({ currentUrl, count }) => loadOf(uri, currentUrl, count + 1)),
  }));

  return (
    <View style={[styles.view, { backgroundColor }]}>
      <PageSurface
        key={load.count}
        onReport={handleReport}
        ref={commands}
        scrollEnabled={scrollEnabled}
        url={load.url}
      />
      {load.progress !== 'loaded' && (
        <View style={StyleSheet.absoluteFill}>{load.progress === 'failed' ? errorView : loadingView}</View>
      )}
    </View>
  );
}

const styles = StyleSheet.create({
  view: { flex: 1 },
  failed: { flex: 1, justifyContent: 'center', padding: 24, backgroundColor: '#FFFFFF' },
  words: { fontFamily: 'Montserrat-Regular', fontSize: 14, lineHeight: 20, color: '#616161', textAlign: 'center' },
});
