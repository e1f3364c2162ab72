import { isEdited } from '@/services/post/edits';
import type { GeneralPostDraft } from '@/state/reviews/generalPost';

/** A post needs a text, a photo or a video. */
export const hasContent = ({ images, text }: GeneralPostDraft): boolean => images.length > 0 || text.trim() !== '';

/** Whether there is anything to lose: any content of a new post, or changes of an edited one. */
export const hasChanges = (draft: GeneralPostDraft): boolean => (draft._id ? isEdited(draft) : hasContent(draft));
