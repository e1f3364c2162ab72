import { isSame } from '@/app/utils/changedFields';
import { beforeEdit } from '@/services/post/edits';
import type { OutgoingPost } from '@/services/post/outgoingPost';

/** Whether the photos, text or stars of an edited review have changed. */
export function hasChanges(draft: OutgoingPost): boolean {
  const original = beforeEdit(draft);
  return !isSame([draft.images, draft.text ?? '', draft.rating], [original.images, original.text, original.rating]);
}
