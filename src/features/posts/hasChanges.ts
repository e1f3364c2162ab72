import type { GeneralPostDraft } from '@/state/reviews/generalPost';

/** A post needs words or something to look at. */
export const hasContent = ({ images, text }: GeneralPostDraft): boolean => images.length > 0 || text.trim() !== '';

/** Whether something would be lost: of a new post all that it has, of an edited one what differs from the post. */
export function hasChanges(draft: GeneralPostDraft): boolean {
  const { _id, images, originalImages = [], originalText, text } = draft;
  if (!_id) return hasContent(draft);
  return text !== originalText || JSON.stringify(images) !== JSON.stringify(originalImages);
}
