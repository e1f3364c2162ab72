import { isEdited } from '@/services/post/edits';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';

/** A post needs words or something to look at. */
export const hasContent = ({ images, text }: GeneralPostDraft): boolean => images.length > 0 || text.trim() !== '';

/** Whether something would be lost: of a new post all that it has, of an edited one what differs from the post. */
export const hasChanges = (draft: GeneralPostDraft): boolean => (draft._id ? isEdited(draft) : hasContent(draft));
