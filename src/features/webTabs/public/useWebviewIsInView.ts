import type { WebViewRef } from '@/components/webPages/SeamlessWebView';
import { scrollPageToTop } from '@/platform/pageScripts';

interface Screen {
  navigation: { isFocused(): boolean };
}

/** Returns the handler for a press on the tab. If the page is in front, it scrolls back to the top. */
export const useWebviewIsInView =
  ({ navigation }: Screen) =>
  (webViewRef: WebViewRef): void => {
    if (navigation.isFocused()) webViewRef.current?.injectJavaScript(scrollPageToTop);
  };
