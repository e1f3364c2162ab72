import { getValidLinks } from '@/app/utils/links';
import { useLinkPreview } from '@/features/reviews/public/useLinkPreview';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';

/** The preview that belongs to a text: an edited post keeps its own as long as it begins with the same link. */
export function useDraftPreview({ linkPreview, originalText, text }: GeneralPostDraft) {
  const isOwn = getValidLinks(text)[0] === getValidLinks(originalText)[0];
  const found = useLinkPreview(isOwn ? '' : text);
  return isOwn ? { linkPreview: linkPreview.url ? linkPreview : undefined, isLoading: false } : found;
}
