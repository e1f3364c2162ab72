import type { ReactNode, Ref } from 'react';

/** Something that the app can do inside a page, such as scrolling to its top (`pageScripts.ts`). */
export interface PageScript {
  /** The JavaScript that phones run in the page. */
  code: string;
  /** Asks the page to do the same in browsers, where the app cannot run code in a page. */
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
  /** Returns whether the page may go to an address. By default it may go anywhere. */
  shouldLoad?: (request: LoadRequest) => boolean;
  /** Also called when the page of an HTTP error has loaded. */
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
  /** Only phones run these scripts. */
  injectedJavaScript?: string;
  injectedJavaScriptBeforeContentLoaded?: string;
  allowsInlineMediaPlayback?: boolean;
}
