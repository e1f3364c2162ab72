import type { Share, SharedContent, ShareOptions } from './share.types';
import { showShareSheet } from './browser/shareSheet';

/** What was shared in tests, which have no page to show a sheet on, the latest last. */
export const sharedContents: { content: SharedContent; options?: ShareOptions }[] = [];

export const share: Share = async (content, options) => {
  if (typeof document === 'undefined') sharedContents.push({ content, options });
  else await showShareSheet(content, options);
};
