import type { ReviewRecord } from '@/state/records/review';
import { UPDATED_REVIEWS } from '@/state/reviews/actionTypes';
import type { AppThunk } from '@/state/types';

import { editBody } from './bodies';
import { deleteImages, handleImages } from './images';
import { type EditedFields, editedFieldsOf, ownUploads } from './outgoingPost';
import { readPosted } from './publish';
import { putEdit } from './saveEdit';
import type { UnsentPost } from './unsent';

async function putBack({ _id, type }: ReviewRecord, original: EditedFields, triedText: string): Promise<void> {
  const { text = '', annotatedText = text, images } = original;
  // Without mentions and links of its own the former text gets rid of those that were tried.
  const post = { ...original, _id, type, text, annotatedText, originalText: triedText };
  await putEdit(_id, editBody(post));
  if (images?.length) await handleImages(post).attached;
}

/**
 * Takes discarded changes back that have reached their post without an answer. What was changed there since, as on
 * another phone, stays. In the end the member sees what everybody else does.
 */
export const undoEdit =
  ({ saved, draft }: UnsentPost): AppThunk<Promise<void>> =>
  async (dispatch) => {
    const { _id } = draft;
    if (!saved || !_id) return;
    const { body, original } = saved;
    await deleteImages(ownUploads(draft));
    const post = await readPosted(_id);
    const isUndone = original && (post.text ?? '').trim() === body.text;
    if (isUndone) await putBack(post, original, body.text);
    dispatch({ type: UPDATED_REVIEWS, _id, value: editedFieldsOf(isUndone ? original : post) });
  };
