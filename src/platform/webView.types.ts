import type { ReactNode, Ref } from 'react';

/** Something that the app does inside a page, see `pageScripts.ts`. */
export interface PageScript {
  /** The JavaScript that phones run in the page. */
  code: string;
  /** The same as a command for browsers, where the app cannot run code in a page. */
  command: { name: 'post'; text: string } | { name: 'scrollToTop' };
}

export interface WebViewHandle {
  injectJavaScript(script: PageScript): void;
  reload(): void;
}

export interface PageMessage {
  data: string;
  /** The address of the sender, or at least its origin: it may be a frame of another site inside the page. */
  url: string;
}

export interface LoadRequest {
  url: string;
  /** False for the frames inside a page. */
  isTopFrame: boolean;
}

export interface LoadError {
  code: number;
  description: string;
  url: string;
}

export interface HttpError {
  statusCode: number;
  url: string;
}

export interface NavigationReport {
  /** Where the page is now. */
  url: string;
}

/** A web page that fills the view around it. */
export interface WebViewProps {
  ref?: Ref<WebViewHandle>;
  uri: string;
  /** Called with each address that the page leads to. All may load by default. */
  shouldLoad?: (request: LoadRequest) => boolean;
  /** Also called after an HTTP error, once its page has loaded. */
  onLoad?: () => void;
  onLoadError?: (event: LoadError) => void;
  onHttpError?: (event: HttpError) => void;
  onMessage?: (message: PageMessage) => void;
  onNavigationStateChange?: (report: NavigationReport) => void;
  /** The system has ended the page's process; only a reload brings the page back. */
  onProcessLost?: () => void;
  /** Covers the page while it loads. */
  loadingView: ReactNode;
  /** Covers the page when it could not load; without it, the web view shows its own message. */
  errorView?: ReactNode;
  scrollEnabled?: boolean;
  backgroundColor?: string;
  /** Only a phone runs these. */
  injectedJavaScript?: string;
  injectedJavaScriptBeforeContentLoaded?: string;
  allowsInlineMediaPlayback?: boolean;
}
