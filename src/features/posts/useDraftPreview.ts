import { getValidLinks } from '@/app/utils/links';
import { useLinkPreview } from '@/features/reviews/public/useLinkPreview';
import { useAppSelector } from '@/state/hooks';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';
import { selectReview } from '@/state/reviews/selectors';

/** The preview that belongs to a text: an edited post keeps its own as long as it begins with the same link. */
export function useDraftPreview({ _id, linkPreview, originalText, text }: GeneralPostDraft) {
  const isOwn = _id !== undefined && getValidLinks(text)[0] === getValidLinks(originalText)[0];
  const found = useLinkPreview(isOwn ? '' : text);
  // The draft may have that of a link that was tried in vain.
  const own = useAppSelector((state) => selectReview(state, _id ?? '')?.linkPreview) ?? linkPreview;
  return isOwn ? { linkPreview: own.url ? own : undefined, isLoading: false } : found;
}
