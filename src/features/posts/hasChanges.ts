import type { GeneralPostDraft } from '@/state/reviews/generalPost';

/** A post needs words or something to look at. */
export const hasContent = ({ images }: GeneralPostDraft, text: string): boolean => images.length > 0 || text.trim() !== '';

/** Whether something would be lost: of a new post all that it has, of an edited one what differs from the post. */
export function hasChanges(draft: GeneralPostDraft, text: string): boolean {
  const { _id, images, originalImages = [], originalText } = draft;
  if (!_id) return hasContent(draft, text);
  return text !== originalText || JSON.stringify(images) !== JSON.stringify(originalImages);
}
