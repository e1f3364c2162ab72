import type { Ref } from 'react';

import type { PageScript } from './webView.types';

/** What happens to a page in the browser. Where nothing else is said, `url` is the page's own address. */
export type PageReport = { url: string } & (
  | { kind: 'loaded'; status: number }
  | { kind: 'failed'; description: string }
  /** The page speaks to the app; `url` is the sender's origin. */
  | { kind: 'message'; text: string }
  /** The page wants to navigate to `url`. */
  | { kind: 'link' }
  /** The page has changed its address by itself. */
  | { kind: 'moved' }
  /** Escape, which stands in for the phone's back button, was pressed inside the page. */
  | { kind: 'back' }
);

export interface PageCommands {
  run(command: PageScript['command']): void;
}

/** The view of a page in the browser. It loads one address once: a reload needs a new view. */
export interface PageSurfaceProps {
  ref: Ref<PageCommands>;
  url: string;
  scrollEnabled: boolean;
  onReport: (report: PageReport) => void;
}
