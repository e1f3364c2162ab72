import type { Ref } from 'react';

import type { PageScript } from './webView.types';

/** What happens to a page in the browser; `url` is the page's own address where nothing else is said. */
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

/** Shows one load of one address. */
export interface PageSurfaceProps {
  ref: Ref<PageCommands>;
  url: string;
  scrollEnabled: boolean;
  onReport: (report: PageReport) => void;
}
