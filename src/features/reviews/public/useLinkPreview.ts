import { useEffect, useState } from 'react';

import { getValidLinks } from '@/app/utils/links';
import { readPreview } from '@/services/post/linkPreview';
import type { LinkPreviewRecord } from '@/state/records/review';

/** How long typing has to pause before a preview is requested, in ms. */
const PAUSE = 200;

/** The preview of the first link in a text that is being typed. */
export function useLinkPreview(text: string) {
  const [link] = getValidLinks(text);
  const [answer, setAnswer] = useState<{ link?: string; linkPreview?: LinkPreviewRecord }>({});

  useEffect(() => {
    if (!link) return;
    let isWanted = true;
    const timer = setTimeout(async () => {
      const linkPreview = await readPreview(link);
      if (isWanted) setAnswer({ link, linkPreview });
    }, PAUSE);
    return () => {
      isWanted = false;
      clearTimeout(timer);
    };
  }, [link]);

  const isAnswered = answer.link === link;
  return { linkPreview: isAnswered ? answer.linkPreview : undefined, isLoading: Boolean(link) && !isAnswered };
}
