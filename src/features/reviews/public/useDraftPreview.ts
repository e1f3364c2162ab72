import { getValidLinks } from '@/app/utils/links';
import { useAppSelector } from '@/state/hooks';
import type { LinkPreviewRecord } from '@/state/records/review';
import { selectReview } from '@/state/reviews/selectors';

import { useLinkPreview } from './useLinkPreview';

interface Draft {
  _id?: string;
  text: string;
  linkPreview: Partial<LinkPreviewRecord>;
  /** Of an edited post, as it was. */
  originalText?: string;
}

/** The preview that belongs to a text: an edited post keeps its own as long as it begins with the same link. */
export function useDraftPreview({ _id, linkPreview, originalText, text }: Draft) {
  const isOwn = _id !== undefined && getValidLinks(text)[0] === getValidLinks(originalText)[0];
  const found = useLinkPreview(isOwn ? '' : text);
  // The draft may have that of a link that was tried in vain.
  const own = useAppSelector((state) => selectReview(state, _id ?? '')?.linkPreview) ?? linkPreview;
  return isOwn ? { linkPreview: own.url ? own : undefined, isLoading: false } : found;
}
