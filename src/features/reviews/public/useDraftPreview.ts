import { getValidLinks } from '@/app/utils/links';
import { useAppSelector } from '@/state/hooks';
import type { LinkPreviewRecord } from '@/state/records/review';
import { selectReview } from '@/state/reviews/selectors';

import { useLinkPreview } from './useLinkPreview';

interface Draft {
  _id?: string;
  text: string;
  linkPreview: Partial<LinkPreviewRecord>;
  /** The text of an edited post before the changes. */
  originalText?: string;
}

/** The link preview of a draft. An edited post keeps its preview as long as its first link is the same. */
export function useDraftPreview({ _id, linkPreview, originalText, text }: Draft) {
  const isSameLink = _id !== undefined && getValidLinks(text)[0] === getValidLinks(originalText)[0];
  const newPreview = useLinkPreview(isSameLink ? '' : text);
  // The record comes first: after a failed try, the draft may have the preview of another link.
  const savedPreview = useAppSelector((state) => selectReview(state, _id ?? '')?.linkPreview) ?? linkPreview;
  return isSameLink ? { linkPreview: savedPreview.url ? savedPreview : undefined, isLoading: false } : newPreview;
}
