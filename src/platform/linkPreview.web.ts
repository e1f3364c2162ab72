import type { LinkPreview, LinkPreviewReader } from './linkPreview.types';
import { sandboxOrigin } from './sandboxAddress';

/** Asks the sandbox, since browsers do not let a page read other sites. */
export const linkPreview: LinkPreviewReader = {
  async preview(address) {
    const answer = await fetch(`${sandboxOrigin}/links/preview?url=${encodeURIComponent(address)}`);
    if (!answer.ok) throw new Error('The address shows no page');
    return (await answer.json()) as LinkPreview;
  },
};
