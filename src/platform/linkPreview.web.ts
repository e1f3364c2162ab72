import type { LinkPreview, LinkPreviewReader } from './linkPreview.types';
import { sandboxOrigin } from './sandboxAddress';

/** Browsers keep a page from reading another site's pages. */
export const linkPreview: LinkPreviewReader = {
  async preview(address) {
    const answer = await fetch(`${sandboxOrigin}/links/preview?url=${encodeURIComponent(address)}`);
    if (!answer.ok) throw new Error('The address shows no page');
    return (await answer.json()) as LinkPreview;
  },
};
