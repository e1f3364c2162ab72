import type { ReactNode, Ref } from 'react';

/** Something that the app does inside a page; `pageScripts` has them. */
export interface PageScript {
  /** What a phone runs in the page. */
  code: string;
  /** The same for a browser, where no page runs code from outside. */
  command: { name: 'post'; text: string } | { name: 'scrollToTop' };
}

export interface WebViewHandle {
  injectJavaScript(script: PageScript): void;
  reload(): void;
}

export interface PageMessage {
  data: string;
  /** The address of whoever sent it, or at least its origin: a page can hold frames of others. */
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
  /** Asked before anything loads that the page leads to; without it, everything does. */
  decide?: (request: LoadRequest) => boolean;
  /** Also after an answer that is an HTTP error, once its page is there. */
  onLoad?: () => void;
  onLoadError?: (event: LoadError) => void;
  onHttpError?: (event: HttpError) => void;
  onMessage?: (message: PageMessage) => void;
  onNavigationStateChange?: (report: NavigationReport) => void;
  /** The system has ended the page's process; only a reload brings the page back. */
  onProcessLost?: () => void;
  /** Covers the page while it loads. */
  loadingView: ReactNode;
  /** Covers the page when it could not load; without it the web view has words of its own. */
  errorView?: ReactNode;
  scrollEnabled?: boolean;
  backgroundColor?: string;
  /** Only a phone runs these. */
  injectedJavaScript?: string;
  injectedJavaScriptBeforeContentLoaded?: string;
  allowsInlineMediaPlayback?: boolean;
}
